/** The functions and activities, as the server and the tables number them. */
export const ActAndFunType = {
  Shop: 101,
  Cultivate: 102,
  Plant: 103,
  VaseBook: 104,
  Bag: 105,
  Flower_Made_Sell: 106,
  Flower_Make: 107,
  Code_Exchange: 108,
  Friend: 109,
  Steal_Message: 110,
  New_Player: 111,
  Seven_Day_Task: 112,
  NPC: 113,
  Order_Flower: 114,
  Recharge: 115,
  VIP_Right: 116,
  Rabbit: 117,
  Plant_Shop: 118,
  Mail: 119,
  Login_Reward: 120,
  Water_Gift: 121,
  Video_Income: 122,
  Order_NPC: 123,
  Flower_Act: 124,
  Collect_Actor: 125,
  Item_Gift: 126,
  Flower_Gift1: 127,
  VIP_Shop: 128,
  Shop_Show: 129,
  Notice: 130,
  Level_Gift: 131,
  Rank: 132,
  Temp: 133,
  Order_Shop: 134,
  Shop_Show2: 135,
  LGSD: 136,
  Rob: 137,
  Daily_Task: 138,
  Plant_Money: 139,
  Guild: 140,
  Big_MonthCard: 141,
  Daily_Record: 142,
  Circle_Gift: 143,
  Friend_Shop: 144,
  Tree: 145,
  Technology: 146,
  Material_Compose: 147,
  Hundred_Flower: 148,
  Road_Grown: 149,
  Balloon: 150,
  Personal_Goal1: 151,
  Flower_Book: 152,
  Flower_Star: 153,
  Happy_Game: 154,
  Personal_Goal2: 155,
  Personal_Goal3: 156,
  Amazing_Box: 157,
  First_Recharge: 158,
  Surprise_Find: 159,
  Train_Gift: 160,
  Farm_Fight: 161,
  Flower_Gift2: 162,
  Flower_Gift3: 163,
  Flower_Challenge: 164,
  Bind: 165,
  Chris: 166,
  Dress_Gift: 167,
  ACT_Reward: 168,
  Daily_Water: 169,
  Carton_re: 170,
  TIME_CULTIVATE: 171,
  ETERNAL_FLOWER: 172,
  ACT_GAME: 173,
  CARD: 174,
  LUCK_TURN: 175,
  STAR_CARD: 176,
  INVITE_FRIEND: 177,
  LIMIT_GIFT: 178,
  MULTI_TIP: 179,
  SECOND_DAY_REWARD: 180,
  PET: 181,
  Halloween: 182,
  RIGHT_CARD: 183,
  SHOOT: 184,
  LIMIT_GIFT2: 185,
  WEEKEND_PK: 186,
  WATER_GIFT_LIMIT: 187,
  LUCK_DRAW: 188,
  MAGIC: 189,
  MAGIC_BMC: 190,
  SPRING: 191,
  ITEM_CARD: 192,
  BACK_ACT: 193,
  FLOWER_GOD: 194,
  WORKER: 195,
  DRAGON_BOAT: 196,
  DAY_RECHARGE: 197,
  STAR_BOOK: 198,
} as const;

/** The kinds of the player's profile records, as the server numbers them. */
export const ProfileType = {
  USER_INFO_TYPE_EMPTY: 0,
  USER_INFO_TYPE_VIDEO_FREE: 101,
  USER_INFO_TYPE_WATER: 102,
  USER_INFO_TYPE_RANK_TITLE: 103,
  USER_INFO_TYPE_TRIMMING_INFO: 105,
  USER_INFO_TYPE_TRIMMING_WEAR_INFO: 106,
  USER_INFO_TYPE_SEED_LEVEL: 107,
  USER_INFO_TYPE_FLOWER_ORDER_BOX: 108,
  USER_INFO_TYPE_VIDEO_BUFF: 109,
  USER_INFO_TYPE_SKIP_VIDEO_CARD: 110,
  USER_INFO_TYPE_FUND_STATUS: 111,
  USER_INFO_TYPE_FUND: 112,
  USER_INFO_TYPE_HEAD_FRAME: 113,
  USER_INFO_TYPE_VALLEY_WISH_STATUS: 114,
  USER_INFO_TYPE_VALLEY_WISH_TIME: 115,
  USER_INFO_TYPE_VIP_REWARD: 116,
  USER_INFO_TYPE_FLOWER_ORDER_VIDEO_CD: 117,
  USER_INFO_TYPE_GUILD_ID: 118,
  USER_INFO_TYPE_EDIT_NAME: 119,
  USER_INFO_TYPE_TOFT_GROUP_REWARD: 120,
  USER_INFO_TYPE_SEVEN_DAY_LOGIN: 121,
  USER_INFO_TYPE_PROGRESS_REWARD_STATUS: 122,
  USER_INFO_TYPE_GUIDE: 123,
  USER_INFO_TYPE_PROGRESS_INTEGRAL: 124,
  USER_INFO_TYPE_FLOWER_TREASURE_GUIDE: 125,
  USER_INFO_TYPE_FLOWER_TREASURE_COLLECT: 126,
  USER_INFO_TYPE_FRIST_PAY_CLOSE: 127,
  USER_INFO_TYPE_BUILDDING: 128,
  USER_INFO_TYPE_ENEMY: 129,
  USER_INFO_TYPE_BIND_STATUS: 130,
  USER_INFO_TYPE_BIND_INFO: 131,
  USER_INFO_TYPE_TRADEITE_VIDEO: 133,
  USER_INFO_TYPE_NPC: 134,
  USER_TNEO_TVOE_CUSTOMER_ORDER_NUM: 135,
  USER_INFO_TYPE_COMPLETE_ANIMATION: 136,
  USER_INFO_TYPE_USER_WECHAT_CD: 139,
  USER_INFO_TYPE_FLOWER_ORDER_NUM: 140,
  USER_INFO_TYPE_LIMIT_TASK_ID: 141,
  USER_INFO_TYPE_LIMIT_TASK: 142,
  USER_INFO_TYPE_USER_FRIEND_PATCH: 143,
  USER_INFO_TYPE_SUBSCRIBE_REWARD: 144,
  USER_INFO_TYPE_PET_VIP: 145,
  USER_INFO_TYPE_CZTQ: 146,
  USER_INFO_TYPE_PET_COLLECT: 147,
  USER_INFO_TYPE_ZODIAC: 148,
  USER_INFO_TYPE_TIME_LIMITED_TRIGGER: 149,
  USER_INFO_TYPE_CONSTELLATION: 150,
  USER_INFO_TYPE_CONSTELLATION_NUM: 151,
  USER_INFO_TYPE_VARIATION_OPEN: 152,
  USER_INFO_TYPE_TT_COLLECT_REWARDED: 153,
  USER_INFO_TYPE_GAME_CIRCLE_REWARD: 154,
  USER_INFO_TYPE_HAPPY_PARADISE_LEVEL: 155,
  USER_INFO_TYPE_GAME_CIRCLE_SIGN_DAY: 156,
  USER_INFO_TYPE_OFFLINE_TIME: 157,
  USER_INFO_TYPE_TRIGGER_TIME: 158,
  USER_INFO_TYPE_CZTQ_NEW: 159,
  USER_INFO_TYPE_CZTQ_NEW_EXTRA: 160,
  USER_INFO_TYPE_TT_SIDEBAR_DAY: 161,
  USER_INFO_TYPE_TT_FEED_SUBSCRIBE: 162,
  USER_INFO_TYPE_SURPRISE_PACKAGE_CLOSE: 163,
} as const;

/** The kinds of task progress: when each counts, and for which target. */
export const TaskType = {
  others: -1, // all of the activity are done
  bred: 20001, // a cultivation is harvested; its flower
  goldEarned: 20002, // gold is earned
  diamondsSpent: 20003, // diamonds are spent
  stolen: 20004, // a plot in another garden is stolen from; the item got
  seedsBought: 20005, // something is bought in the cultivation shop; its first reward
  watched: 20007, // a rewarded video is watched; the video
  served: 20008, // a customer is served; the place of the order
  ordered: 20009, // a flower order is completed
  displayed: 20010, // a flowerbed sells; the item
  planted: 20012, // plots are planted
  harvested: 20013, // flowers are harvested; the flower
  guildAsked: 20014, // a guild is asked to let the player in
  trainLoaded: 20016, // a train order is completed
  shared: 20017, // a flower is shared in the guild; the flower
  arranged: 20020, // arrangements are finished; the arrangement
  upgraded: 20021, // a flower gains a level; the flower
  vipBought: 20022, // something is bought in the VIP shop; the entry
  researched: 20023, // a research starts; the flower
  unlocked: 20025, // a plot is unlocked
  levelled: 20026, // a level is reached
  answered: 20027, // a friend is answered
  rabbits: 20028, // a rabbit is caught
  dailyDone: 20029, // a daily task is rewarded
  weekDone: 20030, // a seven-day task is rewarded
  collected: 20031, // a collection is rewarded; the entry
  decorated: 20032, // a decoration is bought
  traded: 20034, // a trade is made; the item
  stallBought: 20035, // something is bought in the trade shop; the item
  treePlanted: 20036, // the wish tree is planted
  composed: 20037, // materials are composed
  fought: 20038, // a farm fight ends
  balloons: 20039, // a balloon is rewarded
  played: 20040, // a game of the happy park ends
  vases: 20041, // arrangements are made; the vase
  diamondsEarned: 20042, // diamonds are earned
  watered: 20043, // plots are watered
  fightLevelled: 20044, // the farm-fight level rises
  recruited: 20045, // a worker is recruited for the farm fight
  earned: 20046, // a flowerbed's earnings are collected; the item
  cartsRefreshed: 20047, // the farm-fight boxes are refreshed
  challenged: 20048, // a super order is rewarded
  bedUnlocked: 20049, // a flowerbed is unlocked
  story: 20050, // never: its bar plays a story scene
  eventPlayed: 20051, // a mini-game of an event starts
  finished: 20054, // a game of the happy park ends
} as const;

/** The offers that appear for a time when something runs out. */
export const LimitGiftType = { Water: 1 } as const;

/** Ways (rows of the table `GetWay`) on which the game itself leads the player. */
export const WayId = {
  Breeding: 1002,
  Planting: 1003,
  Orders: 1014,
  Recharge: 1015,
  Plots: 1100,
  Experience: 1103,
} as const;

/** Goods of the table `PaymentFixed` that are offered in several places. */
export const FixedGood = {
  FirstRecharge: 10008,
  RightCard: 10011,
} as const;

/** The rewarded videos: what is watched for. */
export const VideoEnum = {
  moreGold: 10001, // for a while
  breedSooner: 10002,
  moreForRabbit: 10003,
  things: 10004,
  thingsBetweenOrders: 10005, // once in a while
  moreThings: 10006,
  ripeNow: 10007, // all that grows is ripe
  guildGift: 10008,
  guildBox: 10009, // another box that the guild shares
  leagueTasks: 10010, // other tasks of the guild league
  cartRefresh: 10011, // other boxes of the farm fight
  balloon: 10012, // what it brings
  stall: 10014, // another stall
  tilesShuffle: 10015, // the matching game: other places for all tiles,
  tilesUndo: 10016, // a step back,
  bonus: 10017, // a present for a new flower or vase
  parkCoin: 10018,
  goOn: 10019, // a game of the happy park goes on
  tilesLift: 10020, // and tiles back on top
  moreCups: 10021, // the composing game
  cupsGather: 10022,
  cupsShuffle: 10023,
  plotsGather: 10024, // the farm game of the happy park: composing
  plotsShuffle: 10025, // and other cards
} as const;

/** When the videos of a kind are counted anew: the column `freshTime`. */
export const VideoReset = { Midnight: 1, Five: 2 } as const;

/** How the screen of a new flower ends: it leads the player on to breed it, or it just closes. */
export const FlowerNews = { LeadsOn: 1, Closes: 2 } as const;

/** The `type` column of the items; it decides where the player keeps them. */
export const ItemKind = {
  Currency: 1001,
  Item: 2001,
  PlantItem: 2002,
  Point: 2003,
  GuildItem: 2005,
  EventPoint: 2007,
  Dress: 3001,
  Flower: 4001,
  Vase: 4002,
  FlowerCard: 4101,
  Seed: 4201,
  GuildFund: 5001,
  HeadFrame: 7001,
} as const;
/** Nobody needs a decoration, a vase or the card of a flower twice. */
export const isUnique = (kind: number | undefined): boolean =>
  kind === ItemKind.Dress || kind === ItemKind.Vase || kind === ItemKind.FlowerCard;

/** What the levels of the garden's decoration add to. */
export const DressAttType = {
  UpCount: 1, // arrangements on one bed
  FlowerMade_Price: 2,
  HP_Rate: 3,
  Exp_Rate: 4,
  FlowerMade_GetTime: 5,
} as const;

/** Items that are not kept in the bag, and a few that are named in the rules. */
export const FixedItemId = {
  Diamond: 10000001,
  Gold: 11000001,
  Exp: 12000001,
  SpeedUp: 20010001,
  Coupon: 20010002,
  GoalsPoint: 20030007, // falls off while the player works in the garden, during an event
  GuildCoin: 20050001, // spent in the guild's shop
  LeagueCoin: 20050002, // a member spends it on boxes
  LeagueKey: 20050003,
  GuildMatchPoint: 20050004,
  GuildMoney: 50010001,
  GuildFunds: 50010002,
  GuildExp: 50010003,
  VipDays: 60010001,
  FreeVideo: 60010002,
  Water: 60010003,
  MonthCardPoint: 60010006,
  MagicCardPoint: 60010008,
} as const;
