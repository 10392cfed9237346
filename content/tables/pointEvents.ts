import { ActAndFunType, FixedItemId, ItemKind } from '../../src/core/config/ids';
import type { CfgItem } from '../../src/core/config/tables/cells';
import { pointPlans } from '../../src/core/session/events/pointPlans';
import { DEW, POLLEN } from './items';
import { BY_CALENDAR, coupon, diamond, gold, item, items, onDay, type Rows, speedUp, texts, water } from './rows';
import { task, type Work } from './tasks';

const F = ActAndFunType;

const pointOf = (functionId: number) => pointPlans.find((plan) => plan.functionId === functionId)!.points!;
const activityOf = (functionId: number) => functionId * 10_000 + 1;

/** What is asked for, and what it becomes. */
const goals: [functionId: number, name: string, about: string, offers: [number, CfgItem][]][] = [
  [
    F.Personal_Goal1,
    '巧手园丁',
    '浇水、收花、卖花，都能得到园丁币',
    [
      [5, gold(3000)],
      [8, water(5)],
      [12, speedUp(2)],
      [30, diamond(15)],
      [60, coupon(3)],
    ],
  ],
  [
    F.Personal_Goal2,
    '蜜蜂的邀请',
    '在花田和花架忙一忙，收集蜜蜂币',
    [
      [5, water(3)],
      [10, gold(7000)],
      [15, speedUp(3)],
      [40, diamond(20)],
      [60, item(FixedItemId.VipDays, 1)],
    ],
  ],
  [
    F.Personal_Goal3,
    '晨露之约',
    '早起干活的人，能攒下不少晨露币',
    [
      [5, gold(3000)],
      [10, speedUp(2)],
      [20, water(15)],
      [35, diamond(18)],
      [80, coupon(4)],
    ],
  ],
];

/** The pack that each of them has now and then: hours between, price in diamonds, points, and what lies beside them. */
const packs: Record<number, [hours: number, price: number, points: number, besides: CfgItem]> = {
  [F.Personal_Goal1]: [6, 30, 20, speedUp(4)],
  [F.Personal_Goal2]: [4, 20, 12, water(30)],
  [F.Personal_Goal3]: [8, 40, 28, item(DEW, 6)],
  [F.Hundred_Flower]: [5, 25, 30, item(POLLEN, 4)],
};
const pack = (functionId: number) => {
  const [hours, price, points, besides] = packs[functionId];
  return {
    activityId: activityOf(functionId),
    pointId: pointOf(functionId),
    giftPackCdTime: hours * 3600,
    giftPackCostItems: [diamond(price)],
    cdGiftPackCostItems: [diamond(10)],
    giftPackRewardItems: [item(pointOf(functionId), points), besides],
  };
};
/** The ladder of each: its steps, and what every other step brings besides gold. */
const ladders: Record<number, [steps: number[], besides: (step: number) => CfgItem]> = {
  [F.Personal_Goal1]: [[10, 30, 60, 100, 160, 240], speedUp],
  [F.Personal_Goal2]: [[15, 40, 75, 120, 180, 260], (step) => water(10 * step)],
  [F.Personal_Goal3]: [[8, 25, 55, 95, 150, 220], (step) => item(DEW, 2 * step)],
  [F.Hundred_Flower]: [[20, 60, 120, 200, 300, 450], (step) => item(POLLEN, 2 * step)],
  [F.Amazing_Box]: [[10, 30, 60, 100, 160, 240], coupon],
};

/** What opens a box, by its quality. */
const boxes: [quality: number, name: string, price: number, points: number][] = [
  [1, '青叶宝箱', 5, 3],
  [2, '晴空宝箱', 8, 5],
  [3, '紫藤宝箱', 12, 8],
  [4, '花心宝箱', 18, 13],
  [5, '金蜜宝箱', 25, 20],
];
/** Whoever comes three times a day opens some forty boxes until the event ends, and reaches the top of the ladder. */
const WORKS: [Work, number][] = [
  ['harvest', 300],
  ['water', 60],
  ['plant', 60],
  ['order', 15],
  ['serve', 12],
  ['arrange', 40],
];
const BOX = activityOf(F.Amazing_Box);
const boxPoint = pointOf(F.Amazing_Box);

/** Events whose points come from daily work. */
export const pointEventRows: readonly Rows[] = [
  items(
    (
      [
        [pointOf(F.Hundred_Flower), '花会邀请函', 'flowerInvitation'],
        [boxPoint, '宝箱徽章', 'boxBadge'],
      ] as const
    ).map(([itemId, name, icon]) => ({ itemId, name, icon, type: ItemKind.Item, quality: 2 })),
  ),
  {
    Activity: [
      ...goals.map(([funId], i) => ({
        funId,
        actName: `goal_${i + 1}`,
        param: `goal_about_${i + 1}`,
        startTime: onDay(24 + 3 * i),
      })),
      { funId: F.Hundred_Flower, actName: 'funName_hundred', startTime: onDay(33) },
      { funId: F.Amazing_Box, actName: 'funName_box', startTime: onDay(36) },
    ].map((row) => ({ activityId: activityOf(row.funId), timeType: BY_CALENDAR, ...row })),
    Goals: goals.map(([functionId]) => pack(functionId)),
    GoalsExchange: goals.flatMap(([functionId, , , offers]) =>
      offers.map(([price, reward], i) => ({
        indexId: functionId * 100 + i + 1,
        activityId: activityOf(functionId),
        costItems: [item(pointOf(functionId), price)],
        rewardItems: [reward],
      })),
    ),
    // In percent, for each plot that is watered or harvested, and for each arrangement that leaves a bed. Whoever comes three
    // times a day climbs these ladders, too. The points buy water, which must never bring as many points again.
    GoalsDrop: [
      { indexId: 1, min: 1, max: 1, probability: 2 },
      { indexId: 2, min: 1, max: 2, probability: 1 },
      { indexId: 3, min: 1, max: 2, probability: 5 },
    ],
    FlowersBlooming: [
      {
        ...pack(F.Hundred_Flower),
        orderNum: 4,
        orderGoldTimes: 2,
        orderCdTime: 600,
        cdCostItems: [diamond(3)],
        eachangeRatio: 100,
      },
    ],
    SurpriseBoxTask: WORKS.map(([work, need], i) => ({
      ...task(15_701 + i, work, need),
      activityId: BOX,
      progress: need,
    })).map(({ need: _need, wayId: _way, ...row }) => row),
    SurpriseBoxQuality: boxes.map(([quality, , price, points]) => ({
      quality,
      activityId: BOX,
      desId: `box_${quality}`,
      costItems: [diamond(price)],
      rewardItems: [item(boxPoint, points), gold(200 * points)],
    })),
    SurpriseBoxExchange: [
      [5, gold(3000)],
      [12, speedUp(2)],
      [30, diamond(12)],
    ].map(([price, reward], i) => ({
      indexId: 15_701 + i,
      activityId: BOX,
      itemId: boxPoint,
      costItems: [item(boxPoint, price as number)],
      rewardItems: [reward as CfgItem],
    })),
    ActivityProgressReward: pointPlans.flatMap(({ functionId, points }) => {
      const [steps, besides] = ladders[functionId];
      return steps.map((num, i) => ({
        indexId: functionId * 100 + i + 1,
        activityId: activityOf(functionId),
        itemId: points,
        num,
        rewardItems: [gold(2000 * (i + 1)), i % 2 ? diamond(5 * i) : besides(i + 1)],
      }));
    }),
  },
  texts({
    ...Object.fromEntries(
      goals.flatMap(([, name, about], i) => [
        [`goal_${i + 1}`, name],
        [`goal_about_${i + 1}`, about],
      ]),
    ),
    ...Object.fromEntries(boxes.map(([quality, name]) => [`box_${quality}`, name])),
    funName_hundred: '百花会',
    funName_box: '惊喜宝箱',
    hundred_deliver: '提交',
    CN_522: '完成任务，打开宝箱',
    CN_523: '用徽章换好礼，运气好还能翻倍',
    CN_525: '换任务',
    CN_533: '直接完成',
    CN_657: '兑换金币',
    CN_658: '限时好礼',
    'CN_661 nextOrder': '新订单：',
    CN_665: '所有邀请函会一次换完',
    CN_666: '积分奖励的进度不会减少',
    'CN_667 askBuyGift': '花费{0}购买这份好礼吗？',
    CN_673: '打开宝箱',
    CN_707: '攒够了就来换吧',
  }),
];
