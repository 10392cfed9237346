/**
 * The common settings (rows of the table `CommonConfig`), for client and server. A row gets its name here when a feature
 * first reads it. Prices and rewards are item maps.
 */
export const SettingId = {
  Water: 1006, // minutes until some comes back, and how many drops
  WaterLimit: 1007,
  VipWaterLimit: 1008,
  VipExp: 1009, // what VIP adds (percent)
  Thefts: 1010, // a day

  // Orders and sales
  CustomerGold: 1016, // of the flowers' worth (percent)
  CustomerExp: 1017,
  VideoGold: 1019, // factors while the reward of a video lasts: for orders,
  VideoFlower: 1042, // for single flowers,
  VideoArrangement: 1043, // and for arrangements
  OrderPause: 1038, // until another video helps with flower orders (s)
  TrainPrice: 1021, // of other goods for the train at the flower market
  TrainLevel: 1052,
  Trains: 1085, // a day
  TrainPause: 1086, // from train to train (s)

  // Breeding, research and stars
  ResearchSpeed: 1024, // minutes and diamonds per step
  FreeSeedOffers: 1033, // a day; each further one has its price
  SeedOfferPrices: 1034,
  BreedingHelps: 1100, // by friends, for one flower
  StarLevels: 1025, // per star: the flower's level that opens it
  StarPrices: 1026, // per star: diamonds

  // Rabbits
  RabbitPause: 1049, // from rabbit to rabbit (ms)
  RabbitsBeforeVideo: 1065,
  RabbitHintLevel: 1092,

  // The player
  LastGuide: 1087, // of the beginning
  RenamePrice: 1048,
  BindReward: 1077,
  VipReward: 1037, // a day
  InviteReward: 1097,
  SubscribeReward: 1099,
  DesktopReward: 9002, // for the game's icon on the desktop

  // Other players
  Friends: 1005, // that a player can have
  InviteSlots: 1096, // places for those who came by an invitation

  // Trade
  TradePrices: 1028, // of further trades
  StallOffer: 1029, // the least and the most flowers of an offer
  StallLock: 1046, // the price of a password

  // New flowers and vases that bring a reward for a video or a share
  FlowerBonusLevel: 1088,
  VaseBonusLevel: 1089,
  VideoWeight: 1090, // how often it is which
  ShareWeight: 1091,

  // Texts
  GuildNameLength: 1069,
  NameLength: 1070,
  GuildRankLength: 1071,
  GuildConditionLength: 1081,
  GuildNoticeLength: 1082,
  ChatMessages: 1063, // that are kept
  ChatLength: 1064,
  CoveredWords: 9003, // in players' names
  PictureHosts: 9004, // where the pictures lie that players bring along

  // Boxes with a task each
  BoxPlaces: 1060, // the price of each further place
  BoxRefresh: 1061,

  // The guild league
  LeagueHour: 1104, // how long an hour of its calendar takes (s)
  LeagueMapColumns: 1084, // pictures in a row of its map

  // How long something is shown (ms)
  FirstNotice: 1066,
  NextNotice: 1067,
  NoticeSpeed: 1068, // per character
  TaskSlide: 1078,
  TaskStay: 1079,
} as const;

export type SettingName = keyof typeof SettingId;
