import { ActAndFunType as F, WayId } from '../../src/core/config/ids';
import { ActorType } from '../../src/core/session/records/kinds';
import { ModuleId as M } from '../../src/core/ui/screen/moduleId';
import { christmasTree } from '../art/christmasPictures';
import { keptSign } from '../art/eternalFlowerPictures';
import { flowerGod } from '../art/flowerGod';
import { ghost, LIGHTS, pumpkin } from '../art/halloween';
import type { IconName } from '../art/icons';
import { bee, bouquet, chest, dawn, lilyBells } from '../art/pointEvents';
import { kite } from '../art/springPictures';
import { at, type Shapes } from '../art/svg';
import { placeOf } from './places';
import { type Rows, texts } from './rows';

/** All that the game knows of a function. The tables `FunOpen`, `FunBtn` and `GetWay`, and its pictures, come from here. */
interface GameFunction {
  /** One of `ActAndFunType`, or of the plan of an event that nothing else speaks of. */
  id: number;
  /** Stands under `funName_…`, with the number less 100. */
  name: string;
  icon: IconName | (() => Shapes);
  /**
   * It opens at this level; an event only on its days as well, which stand with the event. From level 6 on none brings more
   * than three new icons or places: `tools/checkTables.test.ts` counts them.
   */
  level?: number;
  isEvent?: true;
  screen?: number;
  /** Its place in the column beside the garden. */
  left?: number;
  right?: number;
  /** It has a button at the bottom, whose words stand there already. */
  isBelow?: true;
  /** Its icon counts down. */
  isTimed?: true;
  /** The number of its button, where the usual one is taken. */
  button?: number;
  /** What its building is for: it is told at the padlock. */
  news?: string;
}

// biome-ignore format: a row for each function
const functions: readonly GameFunction[] = [
  { id: F.Shop, name: '商店', icon: 'stall', level: 1 },
  { id: F.Cultivate, name: '培育屋', icon: 'breed', level: 2, screen: M.CultivateModule, news: '在培育屋里种出新的花！' },
  { id: F.Plant, name: '播种', icon: 'seeds', level: 1 },
  { id: F.VaseBook, name: '图鉴', icon: 'book', level: 2, screen: M.VaseBookModule, isBelow: true },
  { id: F.Bag, name: '仓库', icon: 'bag', level: 1, screen: M.BagModule, news: '收来的花和材料，都好好放在这里。' },
  { id: F.Flower_Made_Sell, name: '花架', icon: 'pot', level: 3, screen: M.FlowerSoldModule },
  { id: F.Flower_Make, name: '插花', icon: 'scissors', level: 3, screen: M.FlowerMakerModule },
  { id: F.Code_Exchange, name: '兑换码', icon: 'ticket', level: 1, screen: M.CodeModule },
  { id: F.Friend, name: '好友', icon: 'friends', level: 4, screen: M.FriendModule, isBelow: true },
  { id: F.Steal_Message, name: '访客簿', icon: 'chat', level: 4, screen: M.StealRecordModule },
  { id: F.New_Player, name: '成长任务', icon: 'task', level: 1, screen: M.NewPlayerModule, isBelow: true },
  { id: F.Seven_Day_Task, name: '七日礼', icon: 'week', isEvent: true, level: 1, screen: M.SevenDayModule, left: 0 },
  { id: F.NPC, name: '居民', icon: 'friends', level: 1 },
  { id: F.Order_Flower, name: '鲜花订单', icon: 'order', level: 1, screen: M.OrderModule, news: '客人在订单桌前等你。' },
  { id: F.Recharge, name: '充值', icon: 'diamond', level: 1, screen: M.RechargeModule, right: 3 },
  { id: F.VIP_Right, name: '贵宾礼遇', icon: 'crown', level: 1, screen: M.VIPModule, right: 0, isTimed: true },
  { id: F.Rabbit, name: '小兔', icon: 'star', level: 5 },
  { id: F.Plant_Shop, name: '花材店', icon: 'feed', level: 3, screen: M.CultivateShopModule },
  { id: F.Mail, name: '邮箱', icon: 'mail', level: 1, screen: M.MailModule },
  // The first steps in the garden come before it.
  { id: F.Login_Reward, name: '签到', icon: 'calendar', level: 4, screen: M.LoginRewardModule },
  { id: F.Water_Gift, name: '水滴礼包', icon: 'drop', isEvent: true, level: 29, screen: M.GiftOneModule },
  { id: F.Video_Income, name: '双倍收益', icon: 'video', level: 4, screen: M.VideoIncomeModule, right: 1, isTimed: true },
  { id: F.Order_NPC, name: '客人订单', icon: 'order', level: 4, screen: M.OrderNPCModule },
  { id: F.Flower_Act, name: '累计好礼', icon: 'daisy', isEvent: true, screen: M.FlowerActModule },
  { id: F.Collect_Actor, name: '收藏家', icon: 'basket', level: 7, screen: M.CollectModule },
  { id: F.Item_Gift, name: '道具礼包', icon: 'gift2', isEvent: true, level: 26, screen: M.GiftOneModule },
  { id: F.Flower_Gift1, name: '鲜花礼包', icon: 'cosmos', isEvent: true, level: 21, screen: M.GiftOneModule },
  { id: F.VIP_Shop, name: '贵宾商店', icon: 'stall', level: 5, screen: M.VIPShopModule },
  { id: F.Shop_Show, name: '花店', icon: 'pot', level: 3, screen: M.DressModule, news: '花店开张啦！攒够金币，就找门口的老白来打扮它。' },
  // A new player sees the garden first, and has by then what it tells of.
  { id: F.Notice, name: '公告', icon: 'horn', level: 5, screen: M.NoticeModule },
  { id: F.Level_Gift, name: '等级礼包', icon: 'levelGift', level: 1, screen: M.GiftLevelModule, left: 4, isTimed: true },
  { id: F.Rank, name: '排行', icon: 'cup', level: 6, screen: M.FlowerRankModule, isBelow: true },
  { id: F.Temp, name: '新建筑', icon: 'lock', level: 99 },
  { id: F.Order_Shop, name: '花市', icon: 'cart', level: 8, screen: M.OrderShopModule, news: '运花的火车进站了！' },
  { id: F.Shop_Show2, name: '装饰商店', icon: 'pot', level: 3, screen: M.DressModule },
  { id: F.LGSD, name: '蓝光水滴', icon: 'drop', isEvent: true },
  { id: F.Rob, name: '夺宝', icon: 'chest', level: 99 },
  { id: F.Daily_Task, name: '每日任务', icon: 'task', level: 5, screen: M.TaskModule },
  { id: F.Plant_Money, name: '成长基金', icon: 'fund', isEvent: true, screen: M.PlantingMoneyModule, left: 7 },
  { id: F.Guild, name: '公会', icon: 'guild', level: 12, screen: M.GuildModule, isBelow: true, news: '和大家一起种花吧！' },
  { id: F.Big_MonthCard, name: '花园月卡', icon: 'ticketGold', isEvent: true, level: 3, screen: M.BigMonthCardModule, right: 4 },
  { id: F.Daily_Record, name: '日记', icon: 'diary', level: 4, screen: M.DailyRecordModule },
  { id: F.Circle_Gift, name: '巡游花礼', icon: 'gift3', isEvent: true, level: 19, screen: M.GiftCircleModule, right: 8 },
  { id: F.Friend_Shop, name: '交易摊位', icon: 'stall', level: 10, screen: M.TradeModule, news: '多出来的花，可以卖给朋友们。' },
  { id: F.Tree, name: '许愿树', icon: 'star', level: 14, news: '许愿树醒了！帮它完成心愿，它就会长大。' },
  { id: F.Technology, name: '研究所', icon: 'guide', level: 16, screen: M.TechnologModule },
  { id: F.Material_Compose, name: '材料合成', icon: 'feedGold', level: 10, screen: M.MaterialComposeModule },
  { id: F.Hundred_Flower, name: '百花会', icon: bouquet, isEvent: true, level: 17, screen: M.HunddadAdurorModule, right: 9 },
  { id: F.Road_Grown, name: '成长之路', icon: 'task', level: 1, screen: M.TaskModule },
  { id: F.Balloon, name: '热气球', icon: 'cosmos', level: 7, screen: M.BallonModule },
  { id: F.Personal_Goal1, name: '巧手园丁', icon: lilyBells, isEvent: true, level: 14, screen: M.GoalsModule, right: 10 },
  { id: F.Flower_Book, name: '花园手册', icon: 'guide', level: 2, screen: M.FlowerBookModule },
  { id: F.Flower_Star, name: '花星', icon: 'star', level: 12 },
  { id: F.Happy_Game, name: '欢乐园', icon: 'candy', level: 9, screen: M.HappyGameModule, left: 3, button: 7101, news: '种花累了，就来玩一会儿。' },
  { id: F.Personal_Goal2, name: '蜜蜂的邀请', icon: bee, isEvent: true, level: 20, screen: M.GoalsModule2, right: 11 },
  { id: F.Personal_Goal3, name: '晨露之约', icon: dawn, isEvent: true, level: 25, screen: M.GoalsModule3, right: 12 },
  { id: F.Amazing_Box, name: '惊喜宝箱', icon: () => chest('lilac'), isEvent: true, level: 23, screen: M.AmazingBoxModule, left: 9 },
  { id: F.First_Recharge, name: '首充好礼', icon: 'gift4', isEvent: true, level: 5, screen: M.FirstRechargeModule, right: 2 },
  { id: F.Surprise_Find, name: '寻宝之旅', icon: 'key', isEvent: true, level: 12, screen: M.SurpriseFindModule, left: 15 },
  { id: F.Train_Gift, name: '礼物列车', icon: 'cartGift', isEvent: true, level: 16, screen: M.TrainGiftModule, right: 6, isTimed: true },
  { id: F.Farm_Fight, name: '花车大战', icon: 'cart', level: 15, screen: M.FarmFightModule, left: 2 },
  { id: F.Flower_Gift2, name: '鲜花礼包', icon: 'violet', isEvent: true, level: 30, screen: M.GiftOneModule },
  { id: F.Flower_Gift3, name: '鲜花礼包', icon: 'sun', isEvent: true, level: 30, screen: M.GiftAllModule },
  { id: F.Flower_Challenge, name: '挑战订单', icon: 'order', level: 6, screen: M.SuperOrderModule },
  { id: F.Bind, name: '绑定账号', icon: 'keyGold', level: 1, screen: M.BindModule },
  { id: F.Chris, name: '圣诞花会', icon: () => at(0, 0, christmasTree(), 0.2), isEvent: true, level: 5, screen: M.ChrisModule, left: 1, button: 1165 },
  { id: F.Dress_Gift, name: '装饰礼包', icon: 'gift1', isEvent: true, level: 27, screen: M.GiftAllModule },
  { id: F.ACT_Reward, name: '累充好礼', icon: 'gemChest', isEvent: true, level: 5, screen: M.ChrisRewardModule, left: 20, button: 1166 },
  { id: F.Daily_Water, name: '每日水滴', icon: 'can', level: 4, screen: M.DailyWaterModule },
  { id: F.Carton_re, name: '故事', icon: 'story', level: 2, screen: M.CartonReModule },
  { id: F.TIME_CULTIVATE, name: '限时培育', icon: 'breed', isEvent: true },
  { id: F.ETERNAL_FLOWER, name: '永生花会', icon: keptSign, isEvent: true, level: 13, screen: M.EternalFlowerModule, left: 13, button: 1174 },
  { id: F.ACT_GAME, name: '花会游戏', icon: 'candy', isEvent: true, level: 13, screen: M.ActGameModule },
  { id: F.CARD, name: '花牌', icon: 'cards', isEvent: true, level: 18, screen: M.CardModule, left: 10, button: 1175 },
  { id: F.LUCK_TURN, name: '幸运转盘', icon: 'star', isEvent: true, level: 9, screen: M.LuckTurnModule, left: 8, button: 1289 },
  { id: F.STAR_CARD, name: '星座花牌', icon: 'cards', isEvent: true, level: 24, screen: M.CardModule },
  { id: F.INVITE_FRIEND, name: '邀请好友', icon: 'envelope', level: 5, screen: M.IFriendModule, right: 15 },
  { id: F.LIMIT_GIFT, name: '精选礼包', icon: 'gift2', isEvent: true, screen: M.GiftAllModule, left: 5 },
  { id: F.MULTI_TIP, name: '提示', icon: 'horn', level: 1, left: 19, button: 1180 },
  { id: F.SECOND_DAY_REWARD, name: '明日有礼', icon: 'dayGift', level: 1, screen: M.SecondDayModule, left: 18, button: 1179 },
  { id: F.PET, name: '宠物', icon: 'heart', level: 99 },
  { id: F.Halloween, name: '万圣花会', icon: pumpkin, isEvent: true, level: 11, screen: M.HalloweenModule, left: 16, button: 1181 },
  { id: F.RIGHT_CARD, name: '特权卡', icon: 'ticketLilac', level: 6, screen: M.RightCardModule, right: 16 },
  { id: F.SHOOT, name: '幽灵来了', icon: () => ghost(LIGHTS[5]), isEvent: true, level: 11, screen: M.HalloweenShootModule, left: 17 },
  { id: F.LIMIT_GIFT2, name: '限时礼包', icon: 'hourglass', isEvent: true, level: 28, screen: M.GiftAllModule2, left: 6 },
  { id: F.WEEKEND_PK, name: '周末投票', icon: 'medal', isEvent: true, level: 7, screen: M.WeekendPkModule, right: 13 },
  { id: F.WATER_GIFT_LIMIT, name: '限时水滴', icon: 'drop', isEvent: true, level: 13, screen: M.WaterGiftModule, right: 14, isTimed: true },
  { id: F.LUCK_DRAW, name: '幸运抽奖', icon: 'ticket', isEvent: true, level: 15, screen: M.LuckDrawModule, right: 7, button: 1288 },
  { id: F.MAGIC, name: '魔法花园', icon: 'wand', isEvent: true, level: 8, screen: M.MagicModule },
  // A page of the magic garden.
  { id: F.MAGIC_BMC, name: '魔法月卡', icon: 'wand', isEvent: true, level: 8 },
  { id: F.SPRING, name: '春日花会', icon: () => at(0, -10, kite('#FF8FAE', '#FFD978', 2), 0.9, 16), isEvent: true, level: 8, screen: M.SpringModule, left: 12 },
  { id: F.ITEM_CARD, name: '道具花牌', icon: 'cards', isEvent: true, level: 18, screen: M.CardModule },
  { id: F.BACK_ACT, name: '回归好礼', icon: 'gift', isEvent: true },
  { id: F.FLOWER_GOD, name: '花神祭', icon: () => at(0, 6, flowerGod(), 0.36), isEvent: true, level: 10, screen: M.FlowerGodModule, left: 14 },
  { id: F.WORKER, name: '园丁节', icon: 'shovel', isEvent: true, level: 9, screen: M.WorkerModule, left: 11 },
  { id: F.DRAGON_BOAT, name: '龙舟花会', icon: 'ribbon', isEvent: true, level: 11, screen: M.DragonBoatModule },
  { id: F.DAY_RECHARGE, name: '每日充值', icon: 'dayGem', isEvent: true, level: 22, screen: M.DailyRechargeModule, right: 5 },
  { id: F.STAR_BOOK, name: '星座图鉴', icon: 'book', isEvent: true, level: 24, screen: M.CardBookModule },
];

const BY_LEVEL = 1;

const all = functions.map(({ id: funId, ...fun }) => {
  // The number of this one names the reminders of the hosts.
  const number = funId === F.SECOND_DAY_REWARD ? funId : funId - 100;
  return { funId, nameKey: `funName_${String(number).padStart(2, '0')}`, ...fun };
});

/** The way to the screen of a function. */
export const wayOf = (funId: number) => 900 + funId;

/** Ways to the next closed plot, and to a flower bed that can be bought. */
export const FieldWay = { open: 1113, bed: 1114 } as const;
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

const { Plant, Order_Flower, Order_NPC, Flower_Challenge, Flower_Made_Sell, Shop_Show } = F;
/** One is led to where they are in the garden: whoever comes for the first time finds the padlock there, or is greeted. */
const HOUSES = {
  [F.Order_Shop]: 'npc_station',
  [F.Friend_Shop]: 'npc_trade',
  [F.Technology]: 'npc_researcher',
  [F.MAGIC]: 'building_temp3',
};
/** Their screens belong to the customer, the flower bed or the house that is tapped. */
const IN_GARDEN: readonly number[] = [
  Order_NPC,
  Flower_Challenge,
  Flower_Made_Sell,
  F.Collect_Actor,
  ...Object.keys(HOUSES).map(Number),
];
/** The hand doesn't point at the feet of customers and stands. */
const ABOVE = -50;
/** From the middle of the first field: the hand shows all of it, and no plot that may need something else. */
const BEFORE_FIELD = 140;

/** Names of the pictures of a function. */
export const functionIcon = (funId: number) => `icon_fun_${funId}`;
export const functionTitle = (funId: number) => `name_fun_${funId}`;
/** From which level on there is a function. */
export function levelOf(funId: number): number {
  const fun = all.find((one) => one.funId === funId);
  if (!fun) throw new Error(`The function ${funId} has no row in content/tables/functions.ts`);
  return fun.level ?? 1;
}
export const functionNames = all.map(({ funId, name, nameKey }) => ({ funId, name, nameKey }));
export const functionIcons = all.map(({ funId, icon }) => ({ name: functionIcon(funId), icon }));

const button = ({ funId, screen, button = 1000 + funId }: (typeof all)[number]) => ({
  id: button,
  funId,
  getWayId: screen ? wayOf(funId) : 0,
  iconRes: functionIcon(funId),
  nameRes: functionTitle(funId),
  soucePath: 1,
  effectRes: '-1',
});

const column = (side: 'left' | 'right', posType: number) =>
  all
    .filter((fun) => fun[side] !== undefined)
    .sort((a, b) => a[side]! - b[side]!)
    .map((fun) => ({ ...button(fun), isShowMain: 1, posType, sort: fun[side], needTime: fun.isTimed ? 1 : 0 }));

export const functionRows: Rows[] = [
  {
    FunOpen: all.map(({ funId, nameKey, level = 1, isEvent, news }) => ({
      funId,
      funName: nameKey,
      condtions: BY_LEVEL,
      des: news ? `funDes_${funId}` : '',
      minLevel: level,
      icon: functionIcon(funId),
      getway: wayOf(funId),
      isCommon: isEvent ? 2 : 1,
    })),
    FunBtn: [
      ...all.filter(({ isBelow }) => isBelow).map((fun) => ({ ...button(fun), nameRes: '-1' })),
      ...column('left', 1),
      ...column('right', 2),
      {
        id: 7000,
        funId: F.Login_Reward,
        iconRes: 'icon_main_7000',
        nameRes: '-1',
        soucePath: 1,
        effectRes: '-1',
      },
    ],
    GetWay: [
      ...all
        .filter(({ screen, funId }) => screen && !IN_GARDEN.includes(funId))
        .map(({ funId, screen, nameKey }) => ({
          id: wayOf(funId),
          funId,
          type: 1,
          openModuleId: screen,
          desc: nameKey,
          // The second page of the tasks.
          index: funId === F.Road_Grown ? 1 : 0,
        })),
      { ...toPlace(wayOf(Order_NPC), Order_NPC, placeOf('npc_ike'), ActorType.customer), pY: ABOVE },
      // Whoever isn't here now is told of instead.
      {
        ...toPlace(wayOf(Flower_Challenge), Flower_Challenge, placeOf('npc_order'), ActorType.super_order),
        type: 5,
        pY: ABOVE,
      },
      {
        ...toPlace(wayOf(F.Collect_Actor), F.Collect_Actor, placeOf('farm', 5), ActorType.collect),
        type: 5,
        pY: ABOVE,
      },
      { ...toPlace(wayOf(Flower_Made_Sell), Flower_Made_Sell, placeOf('flowerBed', 101)), pY: ABOVE },
      ...Object.entries(HOUSES).map(([id, house]) => ({
        ...toPlace(wayOf(Number(id)), Number(id), placeOf(house)),
        pY: ABOVE,
      })),
      { ...toPlace(FieldWay.bed, Shop_Show, placeOf('flowerBed', 102)), pY: ABOVE },
      { ...toField(wayOf(Plant)), pY: BEFORE_FIELD },
      toField(FieldWay.open, ActorType.farm),
      toField(wayOf(F.Rabbit), ActorType.rabbit),
      toField(WayId.Plots),
      { id: WayId.Experience, funId: Order_Flower, type: 1, openModuleId: 117, desc: 'funName_14' },
    ],
  },
  texts({
    ...Object.fromEntries(all.map(({ nameKey, name }) => [nameKey, name])),
    ...Object.fromEntries(all.flatMap(({ funId, news }) => (news ? [[`funDes_${funId}`, news]] : []))),
    funName_197: '每日充值',
  }),
];
