import { ActAndFunType, ItemKind, LimitGiftType } from '../../src/core/config/ids';
import type { Cfg } from '../../src/core/config/tables';
import type { CfgItem } from '../../src/core/config/tables/cells';
import { type Bloom, bloomSign, type GIFT_NAMES } from '../art/giftPictures';
import { card, cardOf, flowerOf } from './flowers';
import { DEW, LEAF_MOULD, POLLEN } from './items';
import { discount, price } from './prices';
import { BY_CALENDAR, coupon, diamond, gold, item, NEVER, type Rows, speedUp, texts, water } from './rows';

type Gift = Partial<Cfg<'PaymentLevel'>>;

const F = ActAndFunType;
/** In these days a pack can be bought once; then it comes anew. */
const WEEK = 7;
const HOUR = 3600;

/** Pieces of the moonlit suit, by their places in the shop. */
const moonlit = (...places: number[]) => places.map((place) => item(ItemKind.Dress * 10_000 + 100 + place, 1));

/** How the packs look, by `type`. */
const Type = { level: 1, flower: 2, things: 4, hurry: 5, hurryFlower: 6, more: 7, dress: 8 } as const;

// Where the large picture lies: over the row of packs, and in the middle when the pack is alone.
const HEAP = { aposX: 165, aposY: 274, posX: 165, posY: 398 };
const POTTED = { aposX: 215, aposY: 202, apPosX: 285, apPosY: 398, posX: 215, posY: 326, pPosX: 285, pPoxY: 522 };
const heap = (sIcon: string, bg: string, name = sIcon): Gift => ({
  ...HEAP,
  sIcon,
  bg: `gift_${bg}`,
  giftIcon: name,
  giftName: name,
});
const potted = (flower: Bloom, bg: string, pot: 2 | 3): Gift => ({
  ...POTTED,
  sIcon: String(cardOf(flower)),
  pShow: String(pot),
  bg: `gift_${bg}`,
  giftIcon: bloomSign(flower),
  giftName: bloomSign(flower),
});
const dress = (name: keyof typeof GIFT_NAMES): Gift => ({ bg: name, giftIcon: name, giftName: name });

interface Pack extends Gift {
  goodId: number;
  /** Its title; decorations have a line about them instead. */
  name: string;
  /** The function whose activity sells it; packs of tours and levels have none. */
  funId?: number;
}

/** What the dearest pack costs, and what it is worth. */
const DEAREST = [68, 198] as const;
/** No flower that comes with the sign-in. */
const weekly: Pack[] = [
  {
    goodId: 2001,
    funId: F.Flower_Gift1,
    type: Type.flower,
    name: '紫雾花礼',
    rechargeId: price(18, 45),
    ...potted('紫雾', 'lilac', 3),
    rewardItems: [card('紫雾'), gold(30_000), speedUp(8)],
  },
  {
    goodId: 2002,
    funId: F.Flower_Gift2,
    type: Type.things,
    name: '晚霞花礼',
    rechargeId: price(6, 18),
    ...heap('gift_peony', 'morning', bloomSign('晚霞')),
    rewardItems: [card('晚霞'), gold(10_000), water(60)],
  },
  {
    goodId: 2003,
    funId: F.Flower_Gift3,
    type: Type.more,
    name: '星河典藏礼',
    rechargeId: price(...DEAREST),
    ...heap('gift_waterlily', 'sunset', bloomSign('星河')),
    rewardItems: [card('星河'), gold(80_000), speedUp(20), diamond(300)],
    zkShow: 'gift_third',
    extraName: 'gift_extra',
  },
  {
    goodId: 2004,
    funId: F.Dress_Gift,
    type: Type.dress,
    name: '在月光下喝一杯茶',
    rechargeId: price(30, 78),
    ...dress('gift_moon'),
    rewardItems: moonlit(10, 2, 4, 3),
  },
  {
    goodId: 2005,
    funId: F.LIMIT_GIFT2,
    type: Type.hurry,
    name: '花匠百宝袋',
    rechargeId: price(12, 30),
    ...heap('gift_care', 'lake'),
    zkShow: 'img_zk4',
    rewardItems: [speedUp(25), water(100), item(LEAF_MOULD, 15)],
  },
  {
    goodId: 2006,
    funId: F.LIMIT_GIFT2,
    type: Type.hurryFlower,
    name: '冰川花礼',
    rechargeId: price(18, 36),
    ...potted('冰川', 'petals', 2),
    zkShow: 'img_zk5',
    rewardItems: [card('冰川'), diamond(120), coupon(5)],
  },
  {
    goodId: 2007,
    funId: F.LIMIT_GIFT2,
    type: Type.dress,
    name: '把海边的晚风搬进花店',
    rechargeId: price(30, 78),
    ...dress('gift_tide'),
    rewardItems: moonlit(8, 7, 6, 9),
  },
  {
    goodId: 2008,
    funId: F.Item_Gift,
    type: Type.things,
    name: '闪亮财宝',
    rechargeId: price(6, 15),
    ...heap('gift_riches', 'sunset'),
    rewardItems: [diamond(60), gold(15_000), coupon(3)],
  },
  {
    goodId: 2009,
    funId: F.Water_Gift,
    type: Type.things,
    name: '清泉水滴',
    rechargeId: price(3, 9),
    ...heap('gift_water', 'lake'),
    rewardItems: [water(120), speedUp(3), item(DEW, 5)],
  },
];

/** Offered for some hours to whoever reaches the level. */
const levels: [level: number, name: string, yuan: number, picture: string, scene: string, ...rewards: CfgItem[]][] = [
  [10, '新芽礼包', 6, 'gift_sprout', 'morning', diamond(60), speedUp(8), water(60)],
  [15, '初绽礼包', 12, 'gift_bloom', 'petals', diamond(120), speedUp(12), item(DEW, 12)],
  [20, '盛放礼包', 18, 'gift_blossom', 'lake', diamond(180), coupon(8), item(POLLEN, 12)],
  [25, '丰收礼包', 30, 'gift_harvest', 'lilac', diamond(300), speedUp(25), item(LEAF_MOULD, 20)],
  [30, '花宴礼包', 45, 'gift_feast', 'sunset', diamond(450), speedUp(30), gold(100_000)],
  [35, '园主礼包', 68, 'gift_feast', 'petals', diamond(680), speedUp(40), gold(200_000)],
];
const levelGifts = levels.map(
  ([level, name, yuan, picture, scene, ...rewardItems], i): Pack => ({
    goodId: 1001 + i,
    type: Type.level,
    level,
    name,
    rechargeId: price(yuan, yuan * 3),
    ...heap(picture, scene, ''),
    limitedTime: 6 * HOUR,
    rewardItems,
  }),
);

/** Three flowers that belong together; what two of them bring, and what all three do. */
const tours: [yuan: number, scene: string, flowers: Bloom[], two: CfgItem, three: CfgItem, instead: CfgItem][] = [
  [6, 'lake', ['珊瑚', '白蝶', '晚霞'], diamond(60), card('紫雾'), diamond(120)],
  [18, 'petals', ['冰川', '夜曲', '星语'], diamond(180), card('星河'), diamond(360)],
];
const tourGifts = tours.map(([yuan, scene, flowers], tour) =>
  flowers.map(
    (flower, i): Pack => ({
      goodId: 3001 + 10 * tour + i,
      type: Type.flower,
      name: `${flower}花礼`,
      rechargeId: price(yuan, yuan * 2),
      ...potted(flower, scene, i % 2 ? 2 : 3),
      startTime: -1,
      endTime: -1,
      rewardItems: [card(flower), gold(5000 * yuan), speedUp(yuan / 2)],
    }),
  ),
);

const packs = [...levelGifts, ...weekly, ...tourGifts.flat()];

/** Water for whoever runs dry: more of it each time. */
const springs = [
  [80, 1, 3],
  [260, 3, 9],
  [600, 6, 24],
];

const always = (funId: number) => ({
  activityId: funId * 10_000 + 1,
  funId,
  timeType: BY_CALENDAR,
  endTime: NEVER,
});

const tables: Rows = {
  Activity: [
    ...weekly.map(({ goodId, funId }) => ({
      activityId: funId! * 10_000 + (goodId % 100),
      funId,
      param: goodId,
      timeType: BY_CALENDAR,
      timePass: WEEK,
    })),
    always(F.Circle_Gift),
    always(F.WATER_GIFT_LIMIT),
  ],
  PaymentLevel: packs.map(({ name: _name, funId: _funId, ...row }) => ({ ...row, giftNameDes: `gift_${row.goodId}` })),
  TourGift: tours.map(([, , flowers, two, three, instead], tour) => ({
    tourId: tour + 1,
    giftId: tourGifts[tour].map(({ goodId }) => goodId),
    endTime: NEVER,
    flowerId: flowers.map(flowerOf),
    rewardItems1: [two],
    rewardItems2: [three],
    replaceReward: [instead],
  })),
  TimeLimitedTriggerGift: springs.map(([count, yuan, original], i) => ({
    goodId: 4001 + i,
    index: i + 1,
    type: LimitGiftType.Water,
    giftNameDes: 'gift_spring',
    timeLimit: HOUR / 2,
    rewardItems: [water(count)],
    rechargeId: price(yuan, original),
    zkShow: `gift_praise${i + 1}`,
  })),
};

export const giftRows: readonly Rows[] = [
  tables,
  texts({
    ...Object.fromEntries(packs.map(({ goodId, name }) => [`gift_${goodId}`, name])),
    ...Object.fromEntries(springs.map(([, yuan, original], i) => [`gift_praise${i + 1}`, discount(yuan, original)])),
    gift_third: discount(...DEAREST),
    gift_extra: '再送钻石',
    gift_spring: '及时雨',
    CN_712: '巡游花礼',
    CN_713: '三种花，一起带回花园',
    CN_714: '集齐两种、集齐三种，都有好礼',
  }),
];
