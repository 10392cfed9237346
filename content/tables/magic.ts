import { ActAndFunType, FixedItemId, ItemKind } from '../../src/core/config/ids';
import { MagicItem } from '../../src/game/magic/rules';
import { card, flowerOf } from './flowers';
import { BY_CALENDAR, diamond, gold, item, items, NEVER, type Rows, texts, water } from './rows';
import { task, type Work } from './tasks';

const ALWAYS = -1;
const GARDEN = 1890001;
/** The month card of the magic garden: each season has its own. */
const CARD = 1900001;
const SPEED_UP = 20010001;
const [SEEDS, RARE_SEEDS, FINE_SEEDS] = MagicItem.tickets;

/** The flower of each star sign, and the magic flowers that can grow from it: the same plant in a rarer dress. */
// biome-ignore format: one sign a line
const SIGNS: [sign: string, flower: string, magic: [name: string, quality: number][]][] = [
  ['白羊座', '绯霞', [['蜜桃', 2], ['紫雾', 4]]],
  ['金牛座', '粉黛', [['晚霞', 4]]],
  ['双子座', '粉颊', [['焰心', 1], ['夜曲', 4]]],
  ['巨蟹座', '天青', [['粉云', 3], ['青瓷', 3]]],
  ['狮子座', '晴天', [['泰迪', 1], ['红绒', 2]]],
  ['处女座', '白鸽', [['虎纹', 2], ['星语', 4]]],
  ['天秤座', '初雪', [['珊瑚', 1]]],
  ['天蝎座', '朱颜', [['杏子', 2], ['碧落', 3]]],
  ['射手座', '紫烟', [['虹塔', 2]]],
  ['摩羯座', '青柠', [['白蝶', 3], ['紫翎', 4]]],
  ['水瓶座', '素月', [['红荷', 3], ['星河', 4]]],
  ['双鱼座', '紫蝶', [['金缕', 3], ['冰川', 4]]],
];
const PRICES = [0, 100, 200, 400, 700, 1100, 1600, 2300, 3200];
const magicFlowers = SIGNS.flatMap(([, constellation, magic], sign) =>
  magic.map(([name, quality], i) => ({
    id: (sign + 1) * 10 + i + 1,
    flowerId: flowerOf(name),
    quality,
    constellation: flowerOf(constellation),
    type: sign + 1,
    showType: quality,
    coin: PRICES.map((price) => gold(price * quality)),
    startTime: ALWAYS,
    endTime: ALWAYS,
  })),
);

const SEEDS_TO_LEVEL = [0, 3, 5, 8, 12, 18, 25, 35, 50];
const RATES = [0.05, 0.06, 0.075, 0.09, 0.11, 0.125, 0.15, 0.175, 0.2];

const OFFERS: [reward: ReturnType<typeof item>, price: number, oldPrice: number, limit: number][] = [
  [item(SEEDS, 1), 30, 50, 30],
  [item(RARE_SEEDS, 1), 80, 120, 20],
  [item(FINE_SEEDS, 1), 180, 260, 10],
  [card('星河'), 1200, 2000, 1],
  [item(SPEED_UP, 5), 40, 60, 20],
  [water(20), 20, 30, 50],
];

/** The shop is filled anew with every season: the first days of quarters, from 2025 on. */
const SEASONS = Array.from({ length: 48 }, (_, i) => Date.UTC(2025, 3 * i, 1) / 1000);

const TIERS = [10, 30, 60, 100, 150, 200];
const CARD_TASKS: [Work, number, points: number][] = [
  ['harvest', 60, 2],
  ['order', 5, 3],
  ['arrange', 3, 3],
];
const cards = SEASONS.slice(1).map((endTime, i) => ({ activityId: CARD + i, startTime: SEASONS[i], endTime }));

const tables: Rows = {
  Activity: [
    { activityId: GARDEN, funId: ActAndFunType.MAGIC, timeType: BY_CALENDAR, endTime: NEVER },
    ...cards.map((card) => ({ ...card, funId: ActAndFunType.MAGIC_BMC, timeType: BY_CALENDAR })),
  ],
  Gilding: [
    {
      ID: 1,
      gainMutantMy: 10,
      stealVariationCount: 5,
      gainMutantAdd: 5,
      friendsHelpMax: 5,
      friendsHelpRate: 0.02,
      helpTime: 7200,
      grid: 2,
      gridMax: 6,
      unlockCost: [diamond(50)],
      switchTime: 1800,
      // By quality, not by item.
      prayerTableRewardCoin: [item(1, 5), item(2, 10), item(3, 20), item(4, 40)],
      maxNum: 10,
      speedCost: [10, 2],
      variationOpenCost: [diamond(20)],
    },
  ],
  GildingVariationFlower: magicFlowers,
  GildingVariationLevel: RATES.map((rate, i) => ({
    level: i + 1,
    seedCount: SEEDS_TO_LEVEL[i],
    seedTotal: SEEDS_TO_LEVEL.slice(0, i + 1).reduce((sum, seeds) => sum + seeds, 0),
    rate,
  })),
  GildingDoubleFlower: [{ id: 1, endTime: NEVER, flowerIds: [51, 71] }],
  GildingExchange: SEASONS.slice(1).flatMap((endTime, season) =>
    OFFERS.map(([reward, price, oPrice, limit], i) => ({
      id: season * 10 + i + 1,
      activityId: GARDEN,
      limit,
      costItems: [item(MagicItem.coin, price)],
      oPrice,
      rewardItems: [reward],
      startTime: SEASONS[season],
      endTime,
    })),
  ),
  ContractReward: cards.flatMap(({ activityId }, season) =>
    TIERS.map((target, i) => ({
      id: 100 * (season + 1) + i,
      activityId,
      target,
      commonReward: [i % 2 ? item(SEEDS, 1) : gold(2000 * (i + 1))],
      seniorReward: [i === TIERS.length - 1 ? card('星语') : item(i % 2 ? RARE_SEEDS : FINE_SEEDS, 1 + (i >> 1))],
      replaceRewards: [diamond(100)],
      itemId: FixedItemId.MagicCardPoint,
    })),
  ),
  ContractTask: cards.flatMap(({ activityId }, season) =>
    CARD_TASKS.map(([work, count, points], i) => ({
      ...task(100 * (season + 1) + i, work, count),
      activityId,
      rewardItems: [item(FixedItemId.MagicCardPoint, points)],
    })),
  ),
  // The fan of buttons round the house of magic, in its order.
  FunBtn: ['help', 'book', 'garden', 'cards'].map((name, i) => ({
    id: [1188, 1189, 1190, 1192][i],
    funId: ActAndFunType.MAGIC,
    iconRes: `icon_magic_${name}`,
    nameRes: `name_magic_${name}`,
    soucePath: 1,
    effectRes: '-1',
  })),
};

export const magicRows: Rows[] = [
  tables,
  items(
    (
      [
        [SEEDS, '魔法花种', 'seeds', 1],
        [RARE_SEEDS, '稀有魔法花种', 'seedsRare', 2],
        [FINE_SEEDS, '珍品魔法花种', 'seedsGold', 3],
        [MagicItem.coin, '魔法币', 'magicCoin', 0],
      ] as const
    ).map(([itemId, name, icon, quality]) => ({ itemId, name, icon, quality, type: ItemKind.Point })),
  ),
  texts({
    ...Object.fromEntries(SIGNS.map(([name], i) => [`starName_${i + 1}`, name])),
    // The garden
    CN_2300: '魔法花园',
    CN_2301: '祈愿台',
    CN_2302: '魔法商店',
    CN_2303: '魔法月卡',
    CN_2304: '一键摆放',
    CN_2305: '我的魔法花',
    CN_2311: '月卡任务',
    CN_2312: '还没有魔法花。种花、收花，它会偶尔开出来',
    'CN_2313 noMagicFlowers': '没有可以摆放的魔法花',
    'CN_2314 chooseEmptyPlace': '先选一个空位',
    'CN_2322 noEmptyPlace': '没有空位了',
    'CN_2323 askTradeMagicItems': '用{0}换{1}，可以吗？',
    'CN_195 askUnlockPlace': '花{0}解锁这个位置，可以吗？',
    'CN_473 askFinishNow': '花{0}，马上完成，可以吗？',
    'CN_170 unitPrice': '单价',
    'CN_174 owned': '拥有',
    // What it brings
    'CN_2290 magicPrefix': '魔法·',
    'CN_2291 seedsGained': '花种 x{0}',
    'CN_2292 coinsGained': '金币 x{0}',
    'CN_2317 totalGained': '一共得到 ',
    'CN_2318 commonQuality': '普通 ',
    'CN_2319 fineQuality': '优良 ',
    'CN_2320 rareQuality': '稀有 ',
    'CN_2321 treasuredQuality': '珍品 ',
    // The month card
    'CN_2306 moreMagicFlowersDaily': '每天多收获几朵魔法花',
    'CN_2307 diamondsAtOnce': '马上得到钻石',
    'CN_2308 cardPointsAtOnce': '马上得到月卡积分',
    'CN_2309 alsoReceive': '还能得到{0}',
    CN_2310: '开通以后，每一档都多一份奖励',
    // Friends
    CN_2276: '好友帮忙',
    CN_2277: '花田里会悄悄开出魔法花',
    'CN_2278 magicHarvestToday': '今天收获的魔法花：',
    'CN_2279 pickedFromFriends': '从好友家摘到：',
    CN_2280: '好友来你的花园，就能帮上忙',
    CN_2281: '来帮忙的好友',
    'CN_2282 magicChanceBonus': '魔法花更容易出现：+{0}',
    CN_2283: '请好友帮忙',
    // The book
    CN_2285: '魔法图鉴',
    'CN_2286 notOpenedYet': '还没打开',
    CN_2287: '打开记录',
    'CN_2288 openedAgainForSeeds': '又打开了{0}，得到{1}包花种',
    'CN_2289 firstOpened': '第一次打开了{0}',
    CN_2293: '等级说明',
    CN_2294: '现在',
    CN_2295: '下一级',
    CN_2296: '出现几率',
    'CN_2297 notEnoughSeeds': '花种还不够',
    CN_2298: '等级越高，它在花田里出现得越多',
    'CN_2299 chooseMagicSeeds': '先选一包魔法花种',
    'CN_2324 openedAgainForCoins': '又打开了{0}，得到{1}金币',
    'CN_2325 flowerNotOpened': '这朵花还没有打开',
    'CN_2358 randomConstellation': '随机星座',
    'CN_2359 chosenConstellation': '指定星座',
    'CN_2360 askOpenSameConstellation': '只打开和{0}同一个星座的花，可以吗？',
    'CN_2366 firstOpenedByConstellation': '指定星座，第一次打开了{0}',
  }),
];
