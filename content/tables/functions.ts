import { ActAndFunType, WayId } from '../../src/core/config/ids';
import { ActorType } from '../../src/core/session/records/kinds';
import { placeOf } from './places';
import { type Rows, texts } from './rows';

const EVENT = 0;

/** Name, first level (events open with their activity instead), screen, and what is told when it opens. */
const functions: Record<keyof typeof ActAndFunType, [name: string, level: number, screen?: number, news?: string]> = {
  Shop: ['商店', 1],
  Cultivate: ['培育屋', 2, 121, '在培育屋里种出新的花！'],
  Plant: ['种植', 1],
  VaseBook: ['图鉴', 2, 116, '种过的花，都记在图鉴里。'],
  Bag: ['仓库', 1, 106],
  Flower_Made_Sell: ['花架', 3, 133, '插好的花摆上花架，自然有人来买。'],
  Flower_Make: ['插花', 3, 126, '挑一只花瓶，插上你的花。'],
  Code_Exchange: ['兑换码', 1, 153],
  Friend: ['好友', 4, 118, '去朋友的花园走一走吧！'],
  Steal_Message: ['留言板', 5, 214],
  New_Player: ['成长任务', 1, 108],
  Seven_Day_Task: ['七日礼', EVENT, 216],
  NPC: ['居民', 1],
  Order_Flower: ['鲜花订单', 1, 117, '客人在订单桌前等你。'],
  Recharge: ['充值', 1, 111],
  VIP_Right: ['贵宾特权', 1, 167],
  Rabbit: ['小兔', 5],
  Plant_Shop: ['花材店', 3, 143, '培育用的材料，这里都有。'],
  Mail: ['邮件', 1, 147],
  // The first steps in the garden come before it.
  Login_Reward: ['签到', 4, 142],
  Water_Gift: ['水滴礼包', EVENT, 257],
  Video_Income: ['双倍收益', 4, 113],
  Order_NPC: ['客人订单', 4, 132, '客人会点名要一束插花。'],
  Flower_Act: ['累积礼', EVENT, 260],
  Collect_Actor: ['收藏家', 7, 141, '收藏家来了，看看他带了什么。'],
  Item_Gift: ['道具礼包', EVENT, 257],
  Flower_Gift1: ['鲜花礼包', EVENT, 257],
  VIP_Shop: ['贵宾商店', 5, 227],
  Shop_Show: ['花店', 3, 122, '花店开张啦！把它打扮成你喜欢的样子。'],
  // A new player sees the garden first.
  Notice: ['公告', 2, 148],
  Level_Gift: ['等级礼包', 1, 261],
  Rank: ['排行', 6, 115, '看看谁的花园最热闹。'],
  Temp: ['新建筑', 99],
  Order_Shop: ['花市', 8, 131, '运花的火车进站了！'],
  Shop_Show2: ['装饰商店', 3, 122],
  LGSD: ['蓝光水滴', EVENT],
  Rob: ['夺宝', 99],
  Daily_Task: ['每日任务', 5, 140, '每天做完任务，领走宝箱。'],
  Plant_Money: ['成长基金', EVENT, 156],
  Guild: ['公会', 12, 119, '和大家一起种花吧！'],
  Big_MonthCard: ['花园月卡', EVENT, 110],
  Daily_Record: ['日记', 4, 144],
  Circle_Gift: ['巡游礼包', EVENT, 154],
  Friend_Shop: ['交易摊位', 10, 125, '多出来的花，可以卖给别的玩家。'],
  Tree: ['许愿树', 14, undefined, '对许愿树说出你的愿望。'],
  Technology: ['研究所', 16, 134, '博士想和你一起研究花。'],
  Material_Compose: ['材料合成', 10, 207],
  Hundred_Flower: ['百花会', EVENT, 235],
  Road_Grown: ['成长之路', 1, 140],
  Balloon: ['热气球', 7, 149],
  Personal_Goal1: ['勤劳花匠', EVENT, 246],
  Flower_Book: ['花园手册', 2, 243],
  Flower_Star: ['花星', 12],
  Happy_Game: ['欢乐园', 9, 248, '种花累了，就来玩一会儿。'],
  Personal_Goal2: ['蜜蜂的邀请', EVENT, 262],
  Personal_Goal3: ['晨露之约', EVENT, 263],
  Amazing_Box: ['惊喜宝箱', EVENT, 254],
  First_Recharge: ['首充好礼', EVENT, 109],
  Surprise_Find: ['寻宝之旅', EVENT, 267],
  Train_Gift: ['花车礼', EVENT, 276],
  Farm_Fight: ['花车大战', 15, 277, '推着花车，去赢更多的花。'],
  Flower_Gift2: ['鲜花礼包', EVENT, 257],
  Flower_Gift3: ['鲜花礼包', EVENT, 257],
  Flower_Challenge: ['挑战订单', 6, 299],
  Bind: ['绑定账号', 1, 904],
  Chris: ['圣诞花会', EVENT, 285],
  Dress_Gift: ['装饰礼包', EVENT, 257],
  ACT_Reward: ['累充好礼', EVENT],
  Daily_Water: ['晨间水滴', 4, 300, '每天都能领到几次水滴。'],
  Carton_re: ['故事', 2, 265],
  TIME_CULTIVATE: ['限时培育', EVENT],
  ETERNAL_FLOWER: ['永生花', EVENT, 1001],
  ACT_GAME: ['花会游戏', EVENT, 1005],
  CARD: ['花牌', EVENT, 1015],
  LUCK_TURN: ['幸运转盘', EVENT, 324],
  STAR_CARD: ['星座花牌', EVENT, 1015],
  INVITE_FRIEND: ['邀请好友', 5, 323],
  LIMIT_GIFT: ['精选礼包', EVENT, 297],
  MULTI_TIP: ['提示', 1],
  SECOND_DAY_REWARD: ['明日有礼', 1, 328],
  PET: ['宠物', 99],
  Halloween: ['万圣花会', EVENT, 331],
  RIGHT_CARD: ['特权卡', 6, 908],
  SHOOT: ['幽灵来了', EVENT, 334],
  LIMIT_GIFT2: ['限时礼包', EVENT, 330],
  WEEKEND_PK: ['周末投票', EVENT, 343],
  WATER_GIFT_LIMIT: ['限时水滴', EVENT, 342],
  LUCK_DRAW: ['幸运抽奖', EVENT, 345],
  MAGIC: ['魔法花园', EVENT, 351],
  // A page of the magic garden.
  MAGIC_BMC: ['魔法月卡', EVENT],
  SPRING: ['春日花会', EVENT, 139],
  ITEM_CARD: ['道具花牌', EVENT, 1015],
  BACK_ACT: ['回归好礼', EVENT],
  FLOWER_GOD: ['花神祭', EVENT, 362],
  WORKER: ['园丁节', EVENT, 378],
  DRAGON_BOAT: ['龙舟会', EVENT, 397],
  DAY_RECHARGE: ['每日充值', EVENT, 412],
  STAR_BOOK: ['星座图鉴', EVENT, 1020],
};

const BY_LEVEL = 1;

const all = Object.entries(functions).map(([key, [name, level, screen = 0, news = '']]) => {
  const funId = ActAndFunType[key as keyof typeof ActAndFunType];
  // The number of this one names the reminders of the hosts.
  const number = funId === ActAndFunType.SECOND_DAY_REWARD ? funId : funId - 100;
  return { funId, name, level, screen, news, nameKey: `funName_${String(number).padStart(2, '0')}` };
});

/** The way to the screen of a function, and the button of it. */
const wayOf = (funId: number) => 900 + funId;
const buttonOf = (funId: number) => buttons[funId] ?? 1000 + funId;

/** Ways into the field, besides that of planting, and to the next closed flower bed. */
export const FieldWay = { water: 1111, harvest: 1112, open: 1113, bed: 1114 } as const;
const toPlace = (id: number, funId: number, [posX, posY]: [number, number], mapNpc = 0) => ({
  id,
  funId,
  type: 2,
  posX,
  posY,
  mapNpc,
  desc: all.find((fun) => fun.funId === funId)!.nameKey,
});
const toField = (id: number, mapNpc = 0) => toPlace(id, Plant, placeOf('farm', 5), mapNpc);

const {
  VaseBook,
  Friend,
  New_Player,
  Guild,
  Rank,
  Plant,
  Order_Flower,
  Order_NPC,
  Flower_Challenge,
  Flower_Made_Sell,
  Shop_Show,
  SECOND_DAY_REWARD,
  MULTI_TIP,
  LUCK_DRAW,
  CARD,
  LUCK_TURN,
  Chris,
  ACT_Reward,
} = ActAndFunType;
/** Their screens belong to the customer or the flower bed that is tapped. */
const IN_GARDEN: readonly number[] = [Order_NPC, Flower_Challenge, Flower_Made_Sell];
/** The hand doesn't point at a customer's feet. */
const ABOVE = -50;
/** Where the usual number is taken. */
const buttons: Record<number, number | undefined> = {
  [SECOND_DAY_REWARD]: 1179,
  [MULTI_TIP]: 1180,
  [LUCK_DRAW]: 1288,
  [CARD]: 1175,
  [ActAndFunType.ETERNAL_FLOWER]: 1174,
  [Chris]: 1165,
  [ACT_Reward]: 1166,
  [LUCK_TURN]: 1289,
  [ActAndFunType.Happy_Game]: 7101,
  [ActAndFunType.Halloween]: 1181,
};
const STANDING = [VaseBook, Friend, New_Player, Guild, Rank];
const LEFT: (keyof typeof ActAndFunType)[] = [
  'Seven_Day_Task',
  'Chris',
  'Farm_Fight',
  'Happy_Game',
  'Level_Gift',
  'LIMIT_GIFT',
  'LIMIT_GIFT2',
  'Plant_Money',
  'LUCK_TURN',
  'Amazing_Box',
  'CARD',
  'WORKER',
  'SPRING',
  'ETERNAL_FLOWER',
  'FLOWER_GOD',
  'Surprise_Find',
  'Halloween',
  'SHOOT',
  'MULTI_TIP',
  'SECOND_DAY_REWARD',
];
const RIGHT: (keyof typeof ActAndFunType)[] = [
  'VIP_Right',
  'Video_Income',
  'First_Recharge',
  'Recharge',
  'Big_MonthCard',
  'DAY_RECHARGE',
  'Train_Gift',
  'LUCK_DRAW',
  'Circle_Gift',
  'Hundred_Flower',
  'Personal_Goal1',
  'Personal_Goal2',
  'Personal_Goal3',
  'WEEKEND_PK',
  'WATER_GIFT_LIMIT',
  'INVITE_FRIEND',
  'RIGHT_CARD',
];
const TIMED: (keyof typeof ActAndFunType)[] = [
  'VIP_Right',
  'Video_Income',
  'Level_Gift',
  'LIMIT_GIFT2',
  'Train_Gift',
  'LUCK_DRAW',
  'WATER_GIFT_LIMIT',
  'DAY_RECHARGE',
  'FLOWER_GOD',
  'Chris',
  'Halloween',
  'SHOOT',
];
/** Open with an activity, but not before this level. */
const FROM: Partial<Record<number, number>> = {
  [ActAndFunType.Seven_Day_Task]: 2,
  [ActAndFunType.First_Recharge]: 5,
  [ActAndFunType.LUCK_TURN]: 8,
};

/** Names of the pictures of a function. */
export const functionIcon = (funId: number) => `icon_fun_${funId}`;
export const functionTitle = (funId: number) => `name_fun_${funId}`;
export const functionNames = all.map(({ funId, name, nameKey }) => ({ funId, name, nameKey }));

const button = (funId: number) => ({
  id: buttonOf(funId),
  funId,
  getWayId: all.find((fun) => fun.funId === funId)?.screen ? wayOf(funId) : 0,
  iconRes: functionIcon(funId),
  nameRes: functionTitle(funId),
  soucePath: 1,
  effectRes: '-1',
});

const column = (names: (keyof typeof ActAndFunType)[], posType: number) =>
  names.map((name, sort) => ({
    ...button(ActAndFunType[name]),
    isShowMain: 1,
    posType,
    sort,
    needTime: TIMED.includes(name) ? 1 : 0,
  }));

export const functionRows: Rows[] = [
  {
    FunOpen: all.map(({ funId, nameKey, level, news }) => ({
      funId,
      funName: nameKey,
      condtions: BY_LEVEL,
      des: news && `funDes_${funId}`,
      minLevel: FROM[funId] ?? Math.max(1, level),
      icon: functionIcon(funId),
      getway: wayOf(funId),
      isCommon: level === EVENT ? 2 : 1,
    })),
    FunBtn: [
      // Their words stand on the main screen already.
      ...STANDING.map((funId) => ({ ...button(funId), nameRes: '-1' })),
      ...column(LEFT, 1),
      ...column(RIGHT, 2),
      {
        id: 7000,
        funId: ActAndFunType.Login_Reward,
        iconRes: 'icon_main_7000',
        nameRes: '-1',
        soucePath: 1,
        effectRes: '-1',
      },
    ],
    GetWay: [
      ...all
        .filter(({ screen, funId }) => screen > 0 && !IN_GARDEN.includes(funId))
        .map(({ funId, screen, nameKey }) => ({
          id: wayOf(funId),
          funId,
          type: 1,
          openModuleId: screen,
          desc: nameKey,
          // The second page of the tasks.
          index: funId === ActAndFunType.Road_Grown ? 1 : 0,
        })),
      { ...toPlace(wayOf(Order_NPC), Order_NPC, placeOf('npc_ike'), ActorType.customer), pY: ABOVE },
      // Whoever isn't here now is told of instead.
      {
        ...toPlace(wayOf(Flower_Challenge), Flower_Challenge, placeOf('npc_order'), ActorType.super_order),
        type: 5,
        pY: ABOVE,
      },
      toPlace(wayOf(Flower_Made_Sell), Flower_Made_Sell, placeOf('flowerBed', 101)),
      toPlace(FieldWay.bed, Shop_Show, placeOf('flowerBed', 102)),
      // The hand points at a plot that is good for it.
      toField(wayOf(Plant), ActorType.sowing),
      toField(FieldWay.water, ActorType.watering),
      toField(FieldWay.harvest, ActorType.harvest),
      toField(FieldWay.open, ActorType.farm),
      toField(WayId.Plots),
      { id: WayId.Experience, funId: Order_Flower, type: 1, openModuleId: 117, desc: 'funName_14' },
    ],
  },
  texts({
    ...Object.fromEntries(all.map(({ nameKey, name }) => [nameKey, name])),
    ...Object.fromEntries(all.filter(({ news }) => news).map(({ funId, news }) => [`funDes_${funId}`, news])),
    funName_197: '每日充值',
  }),
];
