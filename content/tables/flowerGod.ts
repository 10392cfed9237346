import { ActAndFunType, ItemKind } from '../../src/core/config/ids';
import type { Cfg } from '../../src/core/config/tables';
import type { CfgItem } from '../../src/core/config/tables/cells';
import { ExchangeLimitType } from '../../src/core/session/records/kinds';
import { FOOD, POINT } from '../../src/game/events/flowerGod/plan';
import { type Bloom, bloomSign } from '../art/giftPictures';
import { cardOf, flowerOf } from './flowers';
import { helps } from './help';
import { DEW, POLLEN } from './items';
import { discount, price } from './prices';
import { coupon, diamond, gold, item, items, onDay, type Rows, speedUp, texts, water } from './rows';
import { task, type Work } from './tasks';

const ACTIVITY = 1940001;
const id = (shelf: number, i: number) => 1940000 + 100 * shelf + i;
const [NECTAR, CAKE, WREATH, WINE] = FOOD;
const nectar = (count: number) => item(NECTAR, count);
const cake = (count: number) => item(CAKE, count);
const wreath = (count: number) => item(WREATH, count);
const wine = (count: number) => item(WINE, count);
const flower = (name: string, count: number) => item(flowerOf(name), count);

// ---- what she eats, and what it brings
const VALUES = [10, 30, 100, 300];

// ---- gifts for all, by how far all have come together (percent)
type Box = Partial<Cfg<'FlowerGodGift'>>;
const [SMALL, LARGE] = [1, 2];
const [HONEY, LEAF, PETAL, LILAC] = [1, 2, 3, 4];
const free = (targetPoint: number, color: number, ...rewardItems: CfgItem[]): Box => ({
  targetPoint,
  color,
  rewardItems,
  boxType: rewardItems.length > 1 ? LARGE : SMALL,
});
/** Sold once she has come so far. */
const packs: [goodId: number, name: string, yuan: number, icon: string, ...rewards: CfgItem[]][] = [
  [194001, '百花贺礼', 6, 'chooseTools', cake(6), speedUp(6), diamond(60)],
  [194002, '花宴贺礼', 30, 'chooseFlowers', wine(4), coupon(10), diamond(300)],
];
/** By so much their price is cut. */
const PRICE_CUT = 3;
/** Not one that everybody is given in his first week. */
const BLOOM: Bloom = '紫雾';
const bloomPack = 194101;
const boxes: Box[] = [
  free(3, LEAF, gold(5000)),
  free(8, LEAF, speedUp(5)),
  free(15, HONEY, nectar(5), diamond(10)),
  { targetPoint: 20, color: PETAL, boxType: SMALL, giftId: packs[0][0], giftType: 1 },
  free(25, LEAF, water(60)),
  free(35, HONEY, cake(5), coupon(2)),
  { targetPoint: 45, color: LILAC, boxType: LARGE, giftId: bloomPack, giftType: 2 },
  free(55, LEAF, item(DEW, 10)),
  free(65, LEAF, item(POLLEN, 10)),
  free(75, HONEY, wreath(3), diamond(30)),
  { targetPoint: 85, color: PETAL, boxType: SMALL, giftId: packs[1][0], giftType: 1 },
  free(90, LEAF, speedUp(15)),
  free(100, HONEY, diamond(100), gold(50_000)),
];

// ---- rungs of the player's own points
const flowerCard = item(cardOf('晚霞'), 1);
const rungs: [num: number, ...rewards: CfgItem[]][] = [
  [50, gold(3000)],
  [150, speedUp(3)],
  [300, diamond(10)],
  [500, cake(2), item(DEW, 5), speedUp(2), water(20)],
  [800, coupon(2)],
  [1200, speedUp(5), gold(8000)],
  [1700, diamond(20)],
  [2400, flowerCard, cake(2), item(DEW, 5), water(20)],
  [3200, coupon(3), item(POLLEN, 8)],
  [4200, diamond(40)],
  [5500, speedUp(15)],
  [7000, wine(1), diamond(100), coupon(8), gold(50_000)],
];
const RUNG = { small: 1, large: 2 };

const TASKS: [Work, number, ...CfgItem[]][] = [
  ['water', 10, nectar(3)],
  ['harvest', 20, nectar(4), gold(1000)],
  ['plant', 30, nectar(5), speedUp(1)],
  ['order', 3, cake(2), nectar(2)],
  ['harvest', 80, cake(3), gold(3000)],
  ['serve', 3, cake(3), diamond(5)],
  ['arrange', 3, cake(2), item(DEW, 3)],
  ['sell', 6, wreath(1), gold(5000)],
  ['order', 12, wreath(2), diamond(10)],
  ['harvest', 300, wine(1), diamond(20)],
];

/** What the spirit of the mushroom wishes for, and what it gives. */
const WISHES: [costs: CfgItem[], rewards: CfgItem[]][] = [
  [[flower('初雪', 8)], [nectar(4), gold(800)]],
  [[flower('晴天', 8)], [nectar(4), gold(800)]],
  [
    [flower('初雪', 5), flower('晴天', 5)],
    [cake(1), nectar(2)],
  ],
  [
    [flower('粉颊', 6), flower('晴天', 4)],
    [cake(2), gold(1000)],
  ],
  [
    [flower('秋樱', 6), flower('初雪', 6)],
    [cake(2), speedUp(1)],
  ],
];

const { DAY, All } = ExchangeLimitType;
const goods: [name: string, yuan: number, limitType: number, limit: number, ...rewards: CfgItem[]][] = [
  ['清晨花礼', 1, DAY, 1, cake(3), diamond(10)],
  ['花冠礼包', 6, DAY, 2, wreath(3), diamond(60)],
  ['百花酿礼包', 18, DAY, 2, wine(4), diamond(180)],
  ['花神盛宴', 68, All, 3, wine(16), diamond(680), speedUp(20)],
  ['一篮鲜花饼', 3, All, -1, cake(12)],
];

const PLACES: [min: number, max: number, ...rewards: CfgItem[]][] = [
  [1, 1, diamond(200), speedUp(20), coupon(10)],
  [2, 2, diamond(150), speedUp(15)],
  [3, 3, diamond(100), speedUp(10)],
  [4, 10, diamond(60), speedUp(6)],
  [11, 50, diamond(30), speedUp(3)],
];

const activity = { activityId: ACTIVITY };
const tables: Rows = {
  Activity: [{ ...activity, funId: ActAndFunType.FLOWER_GOD, timeType: 1, startTime: onDay(51) }],
  FlowerGodOther: [
    {
      indexId: 1,
      isOpenTask: 1,
      submitLimit: 5,
      refreshCost: [diamond(10)],
      cdTime: 7200,
      totalPoints: 60_000,
      criticalStrikeNum: 10,
      img_bg: 'fg_tip.png',
      showFlowers: ['晚霞', BLOOM].map(flowerOf), // that can be had from her
      d_flower: flowerOf('星语'),
      flowerX: 375,
      flowerY: 880,
      scaleX: 0.5,
      scaleY: 0.5,
    },
  ],
  // Other gardens bring something every half hour, and more towards the end.
  FlowerGodAutoPoint: [
    { index: 1, startHour: 0, endHour: 360, point: 60, time: 30 },
    { index: 2, startHour: 168, endHour: 360, point: 40, time: 30 },
  ],
  FlowerGodItems: FOOD.map((itemId, i) => ({ itemId, getValue: VALUES[i], getExtraValue: VALUES[i] })),
  FlowerGodGift: boxes.map((box, i) => ({ indexId: i + 1, ...box })),
  FlowerGodTask: WISHES.map(([costItems, rewardItems], i) => ({ taskId: i + 1, costItems, rewardItems })),
  PaymentGood: packs.map(([goodId, , yuan, icon, ...rewardItems]) => ({
    goodId,
    icon,
    rewardItems,
    rechargeId: price(yuan, yuan * PRICE_CUT),
    limit: -1,
    giftNameDes: `god_${goodId}`,
    show: 'god_praise',
  })),
  PaymentLevel: [
    {
      goodId: bloomPack,
      type: 2,
      giftNameDes: `god_${bloomPack}`,
      rechargeId: price(12, 12 * PRICE_CUT),
      bg: 'gift_petals',
      sIcon: String(cardOf(BLOOM)),
      pShow: '2',
      giftIcon: bloomSign(BLOOM),
      giftName: bloomSign(BLOOM),
      posX: 215,
      posY: 326,
      pPosX: 285,
      pPoxY: 522,
      startTime: -1,
      endTime: -1,
      rewardItems: [item(cardOf(BLOOM), 1), diamond(120), wreath(2)],
    },
  ],
  Task: TASKS.map(([work, count, ...rewardItems], i) => ({
    ...task(id(2, i + 1), work, count),
    ...activity,
    rewardItems,
    claimTimes: 1,
  })),
  ActivityProgressReward: rungs.map(([num, ...rewardItems], i) => ({
    ...activity,
    indexId: id(3, i + 1),
    num,
    rewardItems,
    // Who has the flower gets the rest all the same.
    replaceRewards: rewardItems.map((reward) => (reward === flowerCard ? diamond(60) : reward)),
    rewardType: rewardItems.length > 2 ? RUNG.large : RUNG.small,
  })),
  PaymentActivityShop: goods.map(([, yuan, limitType, limit, ...rewardItems], i) => ({
    ...activity,
    goodId: id(1, i + 1),
    giftNameDes: `god_good_${i + 1}`,
    sort: i + 1,
    limitType,
    limit,
    rechargeId: price(yuan),
    rewardItems,
  })),
  RankActivity: [{ ...activity, rankItemId: POINT, target: 50 }],
  RankActivityReward: PLACES.map(([min, max, ...rewardItems], i) => ({
    ...activity,
    indexId: id(9, i + 1),
    min,
    max,
    rewardItems,
  })),
};

export const flowerGodRows: readonly Rows[] = [
  tables,
  helps({
    362: [
      '花神祭',
      '做任务、实现蘑菇小屋的心愿，都能得到供品。把供品送给花神，你会得到祝福，整个小镇的进度也会前进。\n进度到了，人人都能领“大家的礼物”。自己的祝福越多，“我的礼物”也越多，还能登上排行榜。\n有时花神会特别眷顾你，祝福就会更多。',
    ],
    372: [
      '蘑菇小屋',
      '小精灵每天有几个心愿。把它想要的花交给它，就能得到供品。\n实现一个心愿以后，它要休息一会儿。花一点钻石，可以马上听到下一个。',
    ],
  }),
  items([
    { itemId: POINT, type: ItemKind.EventPoint, name: '花神祝福', icon: 'fgPoint', about: '供奉花神得到的祝福。' },
    ...[
      { itemId: NECTAR, name: '晨露花蜜', icon: 'fgNectar', about: '花瓣上第一滴蜜，花神很喜欢。' },
      { itemId: CAKE, name: '鲜花饼', icon: 'fgCake', about: '用新摘的花瓣烤的，还热着呢。' },
      { itemId: WREATH, name: '百花冠', icon: 'fgWreath', about: '花神戴上它，会开心一整天。' },
      { itemId: WINE, name: '百花酿', icon: 'fgWine', about: '一百种花酿的，一年只有几坛。' },
    ].map((row, i) => ({ ...row, type: ItemKind.Point, quality: i + 2 })),
  ]),
  texts({
    ...Object.fromEntries(packs.map(([goodId, name]) => [`god_${goodId}`, name])),
    ...Object.fromEntries(goods.map(([name], i) => [`god_good_${i + 1}`, name])),
    [`god_${bloomPack}`]: `${BLOOM}花礼`,
    god_praise: discount(1, PRICE_CUT),

    // Her page, and what one brings
    'CN_2340 goddessBlessingGain': '花神祝福 +',
    CN_2342: '供奉花神',
    'CN_2346 noSuchOffering': '还没有这种供品，去做任务吧',
    CN_2347: '我的祝福',
    CN_2348: '花神眷顾',
    CN_2349: '供奉时，花神有时会特别眷顾你，\n这份祝福就会加倍。',
    god_percent: '大家一起供奉',

    CN_1312: '花神任务',
    CN_313: '做任务，得供品',

    // Gifts, rungs and ranks
    CN_2330: '我的礼物',
    CN_2331: '我得到的祝福',
    CN_2332: '花神礼包',
    CN_2336: '大家的礼物',
    CN_2337: '大家的供奉越多，打开的礼物越多',
    god_rank: '按得到的祝福排名',
    'god_rankFrom blessingsForRank': '得到{0}点祝福就能上榜',

    // Wishes
    CN_2350: '蘑菇小屋',
    'CN_2351 spiritWantsFlowers': '小精灵想要这些花',
    'CN_2352 wishesFulfilledToday': '今天实现的心愿 ',
    'CN_2353 nextWish': '下一个心愿',
    'CN_2354 allWishesFulfilledToday': '今天的心愿都实现啦，明天再来吧',
    CN_2355: '现在就想听',

    // The invitation
    CN_2338: '活动正在进行',
    CN_2339: '不再提醒',
    god_invite: '花神来到了小镇！\n和大家一起供奉她，礼物人人有份。',
  }),
];
