import { FixedItemId } from '../../src/core/config/ids';
import type { Cfg } from '../../src/core/config/tables';
import { ExchangeLimitType } from '../../src/core/session/records/kinds';
import { card } from './flowers';
import { DEW, LEAF_MOULD, POLLEN } from './items';
import { diamond, gold, item, type Rows, texts, water } from './rows';

type Offer = Partial<Cfg<'VipShop'>>;
const [STANDING, DAY, MONTH] = [0, 1, 2];

/** Always there: what it brings, its price, and how often a day. */
const standing = [
  [water(40), gold(400), 3],
  [item(FixedItemId.SpeedUp, 2), gold(600), 3],
  [item(DEW, 5), gold(150), 5],
  [item(POLLEN, 5), gold(150), 5],
  [item(LEAF_MOULD, 5), gold(150), 5],
  [item(FixedItemId.Coupon, 2), gold(800), 2],
  [item(FixedItemId.SpeedUp, 5), diamond(8), 5],
  [gold(10_000), diamond(8), -1],
  [water(100), diamond(10), 5],
  [item(FixedItemId.Coupon, 5), diamond(16), 2],
  [gold(60_000), diamond(40), 1],
] as const;

/** They take turns, one a day. */
const ofTheDay = [
  [item(DEW, 20), diamond(6)],
  [water(150), diamond(8)],
  [item(FixedItemId.SpeedUp, 8), diamond(8)],
  [item(POLLEN, 20), diamond(6)],
  [gold(20_000), diamond(12)],
  [item(LEAF_MOULD, 20), diamond(6)],
  [item(FixedItemId.Coupon, 6), diamond(10)],
] as const;

/** One flower for each month of the year: they take turns. */
const flowers = ['晚霞', '冰川', '紫雾'];
const ofTheMonth = [...flowers, ...flowers, ...flowers, ...flowers];

const DAILY = { limitType: ExchangeLimitType.DAY };
const rows: Offer[] = [
  ...standing.map(([reward, cost, limit], i) => ({
    id: 101 + i,
    type: STANDING,
    rewardItems: [reward],
    costItems: [cost],
    limit,
    ...DAILY,
  })),
  ...ofTheDay.map(([reward, cost], i) => ({
    id: 201 + i,
    type: DAY,
    rewardItems: [reward],
    costItems: [cost],
    limit: 2,
    ...DAILY,
  })),
  ...ofTheMonth.map((name, i) => ({
    id: 301 + i,
    type: MONTH,
    rewardItems: [card(name)],
    costItems: [diamond(260)],
    limit: 1,
    limitType: ExchangeLimitType.MONTH,
  })),
];

const rights = [
  '播种、浇水、加速、铲除，一键做完',
  '水滴上限提高到150',
  '种花、订单和每日任务的经验多20%',
  '每天登录都能领取30钻石',
  '贵宾商店里有只卖给你的好东西',
];

/** The VIP card, and the shop that comes with it. */
export const vipRows: readonly Rows[] = [
  { VipShop: rows, VipDes: rights.map((_, i) => ({ desId: i + 1, des: `vip_des_${i + 1}` })) },
  texts({
    ...Object.fromEntries(rights.map((words, i) => [`vip_des_${i + 1}`, words])),
    CN_253: '今天的贵宾礼物在这里',
    'CN_555 mostToBuy': '最多可买：{0}',
    CN_620: '贵宾才能买到的好东西，每天都有新的',
    'CN_622 todaysOffer': '今日特惠',
    CN_733: '贵宾礼遇',
    'CN_987 monthlyFlowerCard': '本月花卡',
    'VP_001 sowAll': '一键播种',
    'VP_002 waterAll': '一键浇水',
    'VP_003 speedUpAll': '一键加速',
    'VP_004 clearAll': '一键铲除',
    'VP_005 vipShop': '贵宾商店',
    'VP_006 experienceBonus': '经验加成',
    'VP_007 waterLimit': '水滴上限',
    VP_008: '每日礼物',
  }),
];
