import { ActAndFunType } from '../../src/core/config/ids';
import type { CfgItem } from '../../src/core/config/tables/cells';
import { FUND_TIERS } from '../../src/game/commerce/fund/rules';
import { SPIN_GOOD } from '../../src/game/commerce/luck/wheel';
import { card, SECOND_DAY_FLOWER } from './flowers';
import { DEW, POLLEN } from './items';
import { price } from './prices';
import { frame } from './profile';
import { BY_CALENDAR, coupon, diamond, gold, item, NEVER, onDay, type Rows, speedUp, texts, vip, water } from './rows';

const F = ActAndFunType;

// ---- the planting fund: from which level each tier can be bought, and what it pays back at which level
const LEVELS = 6;
const [FIRST_LEVEL, STEP] = [
  [5, 10, 20],
  [3, 4, 4],
];
const fundGoods = [
  { ...FUND_TIERS[0], cost: price(18), name: '成长基金' },
  { ...FUND_TIERS[1], cost: price(30), name: '高级成长基金' },
  { ...FUND_TIERS[2], cost: price(68), name: '至尊成长基金' },
];
const fundRewards = (tier: number, step: number): CfgItem[] => [
  diamond((30 + 20 * step) * 2 ** tier),
  gold(5000 * (step + 1) * (tier + 1)),
  [speedUp, coupon][step % 2]((tier + 1) * (2 + step)),
  ...(step === LEVELS - 1 ? [vip(3 * (tier + 1))] : []),
];

// ---- the first week
const firstWeek: CfgItem[][] = [
  [gold(300)],
  [card(SECOND_DAY_FLOWER)],
  [speedUp(5), gold(1000)],
  [coupon(3)],
  [item(DEW, 8), gold(2000)],
  [diamond(60)],
  [speedUp(10), diamond(100), frame('向阳花环')],
];

// ---- the train: what a carriage costs, and what it holds
const TRAIN = 1600001;
const carriages: [yuan: number, first: CfgItem, second?: CfgItem][] = [
  [0, gold(3000)],
  [1, speedUp(5), diamond(10)],
  [0, water(20)],
  [3, coupon(5), diamond(30)],
  [0, item(DEW, 5)],
  [6, speedUp(15), diamond(60)],
  [0, coupon(2)],
  [12, item(POLLEN, 20), diamond(130)],
  [0, diamond(10)],
  [18, vip(7), diamond(200)],
  [0, speedUp(3)],
  [30, vip(15), diamond(300)],
];

// ---- the wheel: chance (percent) and prize; several things let choose one
const wheel: [rate: number, ...prize: CfgItem[]][] = [
  [3, card('白蝶'), card('晚霞'), card('紫雾'), diamond(300), speedUp(30), coupon(20), vip(7)],
  [20, speedUp(5)],
  [10, item(POLLEN, 10)],
  [16, water(60)],
  [7, diamond(200)],
  [18, gold(20_000)],
  [12, diamond(80)],
  [14, coupon(3)],
];

// ---- the draw: ten prizes, and what each draw after the first costs (diamonds)
const DRAW = 1880001;
const prizes = [
  gold(5000),
  card('冰川'),
  water(30),
  diamond(50),
  speedUp(3),
  coupon(1),
  diamond(150),
  item(DEW, 5),
  speedUp(10),
  item(POLLEN, 8),
];
const drawCosts = [10, 20, 30, 40, 60, 80, 100, 120, 150];

const diamondsOf = (tier: number) =>
  Array.from({ length: LEVELS }, (_, step) => fundRewards(tier, step)[0].value).reduce((sum, count) => sum + count);

const activity = (activityId: number, funId: number) => ({ activityId, funId, timeType: BY_CALENDAR });
const always = { endTime: NEVER };

/** What one takes step by step, or wins by luck. */
export const treatRows: readonly Rows[] = [
  {
    Activity: [
      // It comes with the weekend's vote, whose pool grows with its gifts.
      { ...activity(TRAIN, F.Train_Gift), actName: 'funName_60', startTime: onDay(42) },
      { ...activity(DRAW, F.LUCK_DRAW), startTime: onDay(6) },
      { ...activity(1390001, F.Plant_Money), ...always },
      { ...activity(1750001, F.LUCK_TURN), ...always },
    ],
    PaymentFixed: [
      ...fundGoods.map(({ goodId, markId, cost }) => ({ goodId, rechargeId: cost, rewardItems: [item(markId, 1)] })),
      { goodId: SPIN_GOOD, rechargeId: price(6) },
    ].map((good) => ({ ...good, giftNameDes: `good_${good.goodId}` })),
    Fund: Array.from({ length: FUND_TIERS.length * LEVELS }, (_, i) => {
      const [tier, step] = [Math.floor(i / LEVELS), i % LEVELS];
      const level = FIRST_LEVEL[tier] + STEP[tier] * step;
      return {
        id: 10 * (tier + 1) + step,
        type: tier + 1,
        level,
        minLevel: FIRST_LEVEL[tier],
        rewardItems: fundRewards(tier, step),
      };
    }),
    SevenLogin: firstWeek.map((rewardItems, i) => ({
      day: i + 1,
      rewardItems,
      replaceRewards: [diamond(50)],
      isLight: i === 1 || i === 6 ? 1 : 0,
    })),
    PropGift: carriages.map(([yuan, ...rewards], i) => ({
      indexId: i + 1,
      giftNameDes: 'good_train',
      activityId: TRAIN,
      before: i || -1,
      rewardItems: rewards.filter((reward) => reward !== undefined),
      ...(yuan && { type: 1, rechargeId: price(yuan) }),
    })),
    Turntable: wheel.map(([showRate, ...rewardItems], i) => ({
      id: i + 1,
      pos: i + 1,
      sort: i + 1,
      showRate,
      rewardItems,
      startTime: 1,
      endTime: NEVER,
      ...(rewardItems.length > 1
        ? { type: 2, ifPrize: 1, icon: 'wheelGift' }
        : { type: 1, icon: `${rewardItems[0].entityID}` }),
    })),
    LuckyTurntable: drawCosts.map((cost, i) => ({
      ID: i + 1,
      activityId: DRAW,
      count: i + 2,
      diamondConsumption: [diamond(cost)],
    })),
    LuckyTurntableReward: prizes.map((reward, i) => ({ ID: i + 1, activityId: DRAW, order: i, reward: [reward] })),
  },
  texts({
    ...Object.fromEntries(fundGoods.map(({ goodId, name }) => [`good_${goodId}`, name])),
    [`good_${SPIN_GOOD}`]: '幸运转盘',
    good_train: '礼物列车',

    // The wheel
    CN_2082: '幸运转盘',
    CN_2083: '转到花束礼盒，可以从里面任选一样',
    CN_2084: '转到每一格的机会',
    CN_2085: '花束礼盒里有',
    CN_2086: '每天可以买一次，转到什么都归你',
    'CN_2087 nextTurn': '下次转动',
    CN_2089: '选一份大奖',
    CN_2090: '好运来了！喜欢哪样就带走哪样',
    CN_2091: '好运记录',
    'CN_2092 congratulateWheelWinner': '恭喜{0}转到了{1}',
    CN_2093: '最近转到好东西的花友',
    Title_002: '奖品一览',

    // The draw
    CN_2251: '十份好礼，抽一份少一份',
    CN_2252: '全部抽走啦！',

    // The first week
    CN_560: '每日目标',
    CN_561: '登录有礼',
    CN_563: '完成目标攒星星，星星够了开宝箱',

    // The train
    'CN_255 trainLeavesIn': '发车倒计时 {0}',

    // The fund
    CN_365: '成长基金',
    CN_366: '高级基金',
    CN_377: '成长基金',
    CN_618: '至尊基金',
    'CN_621 smallFundOffer': `买一次，升级就能领钻石，一共${diamondsOf(0)}颗`,
    'CN_711 claimable': '可以领取',
    'CN_718 everythingClaimed': '全部领完',
    'CN_761 largeFundOffer': `花园越大，返还越多，一共${diamondsOf(1)}颗钻石`,
    'CN_762 greatestFundOffer': `给老园丁的重礼，一共${diamondsOf(2)}颗钻石`,
  }),
];
