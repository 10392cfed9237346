import { ActAndFunType, FixedItemId } from '../../src/core/config/ids';
import type { CfgItem } from '../../src/core/config/tables/cells';
import { FIRST_OFFERS } from '../../src/game/commerce/firstRecharge/rules';
import { CardGood } from '../../src/game/commerce/purchase/goods';
import { card, flowerOf } from './flowers';
import { DEW, LEAF_MOULD, POLLEN } from './items';
import { price } from './prices';
import { frame } from './profile';
import { BY_CALENDAR, coupon, diamond, gold, item, NEVER, onDay, type Rows, speedUp, texts, vip, water } from './rows';
import { task, type Work } from './tasks';

const F = ActAndFunType;
const DAY = 86_400;

/** Belongs to an activity that runs for all players, always. */
const always = (activityId: number, funId: number) => ({
  activityId,
  funId,
  timeType: BY_CALENDAR,
  endTime: NEVER,
});
/** One that has no time of its own takes turns with the other events. */
const inTurn = (activityId: number, funId: number) => ({ activityId, funId, timeType: BY_CALENDAR });

// ---- the first offers: what they give at once, and on each of three days
interface FirstOffer {
  name: string;
  price: number;
  atOnce: CfgItem[];
  extra: CfgItem[];
  days: [senior: CfgItem, ...others: CfgItem[]][];
}
const firstOffers: FirstOffer[] = [
  {
    name: '首充好礼',
    price: price(6, 30),
    atOnce: [diamond(60)],
    extra: [speedUp(5)],
    days: [
      [card('晚霞'), gold(10_000), water(30)],
      [coupon(5), item(DEW, 10), speedUp(5)],
      [vip(3), diamond(60), item(POLLEN, 10)],
    ],
  },
  {
    name: '二充好礼',
    price: price(30, 98),
    atOnce: [diamond(300)],
    extra: [speedUp(10)],
    days: [
      [card('冰川'), gold(30_000), water(60)],
      [vip(3), item(LEAF_MOULD, 15), speedUp(10)],
      [diamond(200), item(POLLEN, 15), coupon(5)],
    ],
  },
  {
    name: '三充好礼',
    price: price(68, 198),
    atOnce: [diamond(680)],
    extra: [speedUp(20)],
    days: [
      [card('星语'), gold(80_000), water(100)],
      [vip(7), item(DEW, 30), speedUp(15)],
      [diamond(500), item(POLLEN, 30), coupon(10)],
    ],
  },
];
const offerDays = firstOffers.flatMap(({ days }, i) =>
  days.map(([senior, ...commRewards], j) => ({
    id: 10 * (i + 1) + j + 1,
    goodId: FIRST_OFFERS[i],
    day: j + 1,
    showWord: `first_word${j + 1}`,
    showPrice: `first_price${i + 1}`,
    showAni: 'firstGift',
    seniorRewards: [senior],
    commRewards,
    replaceRewards: [diamond(150)],
  })),
);

// ---- rewards for all purchases together: no flower that one has by then, from the first week or the first offers
const tiers: [yuan: number, senior: CfgItem[], common: CfgItem[], flowers: string[]][] = [
  [6, [speedUp(5)], [gold(5000), water(20)], []],
  [30, [coupon(5)], [gold(10_000), speedUp(5)], []],
  [98, [card('紫雾')], [diamond(100), item(DEW, 10)], ['紫雾']],
  [198, [vip(7)], [diamond(200), item(POLLEN, 20)], []],
  [328, [vip(30)], [diamond(300), speedUp(20)], []],
  // Some have made the frame themselves by then.
  [648, [frame('星夜花环'), vip(60)], [diamond(600), item(LEAF_MOULD, 40)], []],
];
/** They can be looked at before they are earned. */
export const SHOWN_FLOWERS = [...new Set(tiers.flatMap(([, , , flowers]) => flowers))].map((name) => ({
  name,
  flowerId: flowerOf(name),
  show: `show_${flowerOf(name)}`,
}));

// ---- the month card of the garden
const CARD = 1410001;
const MONTH = 30;
/** Points, the free reward, that of the card, and whether the offer shows it. The last tier is for its owners alone. */
const cardTiers: [points: number, common: CfgItem | null, senior: CfgItem, isShown?: boolean][] = [
  [5, gold(2000), speedUp(5)],
  [20, water(20), diamond(30)],
  [40, item(DEW, 3), item(DEW, 10)],
  [60, speedUp(2), card('晚霞'), true],
  [85, gold(5000), diamond(60)],
  [110, coupon(1), coupon(5)],
  [140, item(POLLEN, 3), item(POLLEN, 12)],
  [170, diamond(20), diamond(120)],
  [200, null, card('星河'), true],
];
const cardTasks: [name: string, Work, number, points: number][] = [
  ['丰收时节', 'harvest', 60, 2],
  ['清晨浇水', 'water', 20, 2],
  ['热心店主', 'order', 5, 3],
  ['巧手插花', 'arrange', 3, 3],
];

// ---- paying on many days: fourteen steps, the seventh and the last with a flower, but none that comes with the sign-in
const DAILY = 1970001;
const dailySteps: (CfgItem | string)[] = [
  speedUp(3),
  gold(8000),
  coupon(2),
  item(DEW, 5),
  diamond(30),
  water(40),
  '紫雾',
  speedUp(5),
  gold(15_000),
  coupon(3),
  item(POLLEN, 10),
  diamond(60),
  water(60),
  '星语',
];

const fixed = (goodId: number, name: string, rechargeId: number, rewardItems: CfgItem[]) => ({
  goodId,
  giftNameDes: `good_${goodId}`,
  rechargeId,
  rewardItems,
  name,
});
const goods = [
  fixed(CardGood.garden, '花园月卡', price(30), [diamond(300), vip(30), item(FixedItemId.MonthCardPoint, 20)]),
  fixed(CardGood.gardenPoints, '月卡积分', price(6), [item(FixedItemId.MonthCardPoint, 30)]),
  fixed(CardGood.magic, '魔法月卡', price(30), [diamond(300), item(FixedItemId.MagicCardPoint, 20)]),
  fixed(CardGood.magicPoints, '魔法月卡积分', price(6), [item(FixedItemId.MagicCardPoint, 30)]),
  ...firstOffers.map(({ name, price: rechargeId, atOnce, extra }, i) => ({
    ...fixed(FIRST_OFFERS[i], name, rechargeId, atOnce),
    previousId: FIRST_OFFERS[i - 1] ?? 0,
    nextId: FIRST_OFFERS[i + 1] ?? 0,
    extraItems: extra,
    extraTime: DAY,
  })),
];

const tables: Rows = {
  Activity: [
    always(1580001, F.First_Recharge),
    always(1240001, F.Flower_Act),
    { ...inTurn(CARD, F.Big_MonthCard), timePass: MONTH },
    { ...inTurn(DAILY, F.DAY_RECHARGE), startTime: onDay(0) },
  ],
  PaymentFixed: goods.map(({ name: _name, ...good }) => good),
  TargetRecharge: offerDays.filter(({ goodId }) => goodId === FIRST_OFFERS[0]),
  SurprisePackage: offerDays.filter(({ goodId }) => goodId !== FIRST_OFFERS[0]),
  PaymentCumulative: tiers.map(([num, seniorRewards, commRewards, flowers], i) => {
    const { entityID } = seniorRewards[0];
    // The frame moves, and is placed by its middle.
    const thing =
      entityID === frame('星夜花环').entityID
        ? { showType: 2, aniShow: `${entityID}`, aniPosX: 375, aniPosY: 430 }
        : { showType: 1, iconShow: `tier${i + 1}`, aniPosX: 255, aniPosY: 310 };
    return {
      id: i + 1,
      num,
      seniorRewards,
      commRewards,
      replaceRewards: [diamond(150)],
      showFlowers: flowers.map(flowerOf),
      ...thing,
    };
  }),
  FlowerShow: SHOWN_FLOWERS.map(({ flowerId, show }) => ({ flowerId, iconShow: show, aniShow: show })),
  ContractReward: cardTiers.map(([target, common, senior, isShown], i) => ({
    id: 100_001 + i,
    activityId: CARD,
    target,
    commonReward: common ? [common] : [],
    seniorReward: [senior],
    replaceRewards: [diamond(150)],
    isRate: isShown ? 1 : 0,
    itemId: FixedItemId.MonthCardPoint,
  })),
  ContractTask: cardTasks.map(([_name, work, count, points], i) => ({
    ...task(100_001 + i, work, count),
    nameId: `cardTask_${work}`,
    activityId: CARD,
    rewardItems: [item(FixedItemId.MonthCardPoint, points)],
  })),
  DailyRecharge: dailySteps.map((step, i) => ({
    id: i + 1,
    activityId: DAILY,
    day: i + 1,
    ...(typeof step === 'string'
      ? {
          type: 2,
          rewardItems: [card(step), diamond(50)],
          replaceRewards: [diamond(200)],
          flowerId: flowerOf(step),
        }
      : { type: 1, rewardItems: [step] }),
  })),
};

export const offerRows: readonly Rows[] = [
  tables,
  texts({
    ...Object.fromEntries(goods.map(({ goodId, name }) => [`good_${goodId}`, name])),

    // The first offers
    'CN_2357 buyEarlierGiftsFirst': '先买下前面的好礼吧',
    'CN_994 claimableIn': '{0}后可以领取',

    // All purchases together
    CN_367: '累计好礼',
    'CN_368 everyRechargeCounts': '每次充值都算数，攒够就送',
    CN_369: '去充值',

    // The month card
    ...Object.fromEntries(cardTasks.map(([name, work]) => [`cardTask_${work}`, name])),
    CN_383: '花园月卡',
    CN_385: '开通月卡',
    CN_388: '月卡积分',
    CN_508: '奖励',
    CN_509: '任务',
    'CN_514 pointsTarget': '{0}积分',
    CN_516: '开通后每一档多一份奖励，达到了马上能领',
    CN_2124: '看月卡',

    // Water from the well
    CN_109: '每日水滴',
    CN_375: '井水会慢慢蓄满，满了就来打一桶',
    CN_376: '每天都有新井水',
    'CN_995 claimsLeftToday': '今天还能领{0}次',

    // Paying on many days
    'CN_2418 rechargedDaysAndSum': '已经充值{0}天，一共{1}元',
  }),
];
