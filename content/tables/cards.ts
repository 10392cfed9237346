import { ActAndFunType, FixedItemId, ItemKind } from '../../src/core/config/ids';
import type { Cfg } from '../../src/core/config/tables';
import type { CfgItem } from '../../src/core/config/tables/cells';
import { ExchangeLimitType } from '../../src/core/session/records/kinds';
import { CardItem } from '../../src/game/events/cards/plan';
import { card, flowerOf } from './flowers';
import { helps } from './help';
import { DEW, LEAF_MOULD, POLLEN } from './items';
import { SHOWN_FLOWERS } from './offers';
import { price } from './prices';
import {
  BY_CALENDAR,
  coupon,
  diamond,
  gold,
  item,
  items,
  NEVER,
  onDay,
  type Rows,
  speedUp,
  texts,
  vip,
  water,
} from './rows';

const F = ActAndFunType;
const GUIDE = 1740;
/** The evening's pool changes after so many days. */
const DAYS = 15;
const { All, DAY, MONTH } = ExchangeLimitType;

const { ticket, stamp, recall, craftTicket, craftStamp } = CardItem;
const nameOf = (flowerId: number) =>
  ['夜曲', ...signs.map(([, , flower]) => flower)].find((name) => flowerOf(name) === flowerId)!;
/** A piece of the moonlit suit, by its place in the shop. */
const dress = (place: number) => item(ItemKind.Dress * 10_000 + 100 + place, 1);

// ---- what the pools hold: rarity, chance (percent), the thing, and what comes for one that is there already
type Prize = [rarity: 1 | 2 | 3, rate: number, reward: CfgItem, replaced?: CfgItem];
const plain: Prize[] = [
  [3, 14, gold(6000)],
  [3, 14, speedUp(2)],
  [3, 13, item(DEW, 3)],
  [3, 13, item(POLLEN, 3)],
  [3, 10, item(LEAF_MOULD, 3)],
  [3, 10, water(20)],
];
const evening: Prize[] = [
  [1, 1, card('夜曲'), item(stamp, 60)],
  [1, 2, card('紫雾'), item(stamp, 40)],
  [2, 4, item(POLLEN, 12)],
  [2, 4, item(DEW, 12)],
  [2, 4, diamond(50)],
  [2, 5, speedUp(10)],
  ...plain,
  [3, 6, item(stamp, 2)],
];
const stars = (name: string): Prize[] => [
  [1, 2.5, card(name), item(stamp, 50)],
  [2, 4, item(LEAF_MOULD, 12)],
  [2, 4, water(80)],
  [2, 3, item(recall, 1)],
  [2, 6, coupon(4)],
  ...plain,
  [3, 6.5, item(stamp, 2)],
];
const craft: Prize[] = [
  [1, 2, dress(10), item(craftStamp, 40)],
  [1, 2, dress(3), item(craftStamp, 40)],
  [2, 5, item(FixedItemId.FreeVideo, 1)],
  [2, 5, diamond(30)],
  [2, 6, coupon(4)],
  ...plain,
  [3, 6, item(craftStamp, 2)],
];

// ---- the pools
type Pool = Partial<Cfg<'Lottery'>> & { activityId: number; prizes: readonly Prize[] };
const STAND = { flowerX: 375, flowerY: 1110, scaleX: 1.3, scaleY: 1.3 };
const TITLE = { logoX: 185, logoY: 30 };
const DRAW = { aniName: 'tx_draw_cards', aniShow: 'animation', aniTime: 1700 };
const button = <N extends string>(name: N, picture: string) =>
  ({ [`${name}Icon`]: picture, [`${name}Name`]: picture }) as Record<`${N}Icon` | `${N}Name`, string>;
const looks = { ...STAND, ...TITLE, ...DRAW, otherX: 375, otherY: 600 };
const paid = { costItems: [item(ticket, 1)], rewardItems: [item(stamp, 1)] };

const EVENING = 1740001;
const CRAFT = 1920001;
const STARS = 1760001;
const BOOK = 1980001;
/** The signs whose flowers can be won: the last of them now, the others by a recall. */
const signs: [sign: number, name: string, flower: string][] = [
  [3, '双子座', '白蝶'],
  [4, '巨蟹座', '冰川'],
  [5, '狮子座', '晚霞'],
  [8, '天蝎座', '紫雾'],
  [9, '射手座', '星河'],
  [12, '双鱼座', '星语'],
];
const isNow = (i: number) => i === signs.length - 1;
const starPool = (i: number) => STARS + (isNow(i) ? 0 : i + 1);

const pools: Pool[] = [
  {
    activityId: EVENING,
    flowerShow: 'cardStory_evening',
    prizes: evening,
    tabIndex: 1,
    ...looks,
    ...paid,
    baodi: 50,
    img_bg: 'card_stage.jpg',
    img_logo: 'card_logo',
    desColor: '#A9641B',
    showTime: 1,
    d_flower: flowerOf('夜曲'),
    otherSkel: 'tx_cards_lights',
    storyReward: [item(ticket, 3), diamond(30)],
    ...button('gift', 'card_gift'),
    giftTitle: 'cardTab_1',
    ...button('shop', 'card_shop'),
    ...button('exchange', 'card_only'),
    exchangeBg: 'card_only.png',
    showFlowers: [flowerOf('夜曲'), flowerOf('紫雾')],
    // The cards that one meets first.
    firstGuide: GUIDE,
  },
  ...signs.map(
    ([starType, , flower], i): Pool => ({
      activityId: starPool(i),
      flowerShow: `cardStory_${starType}`,
      prizes: stars(flower),
      tabIndex: 2,
      ...looks,
      ...paid,
      baodi: 60,
      starType,
      bookSort: starType,
      d_flower: flowerOf(flower),
      img_bg: 'card_stars.jpg',
      img_logo: 'card_logo_star',
      desColor: '#5E4499',
      otherSkel: 'tx_cards_stars',
      storyReward: [item(ticket, 2), diamond(20)],
      showFlowers: [flowerOf(flower)],
      ...button('shop', 'card_shop'),
      ...button('book', 'card_book'),
      ...button('recall', 'card_call'),
      ...(!isNow(i) && { isRecall: 1, recallTime: 1, showTime: 1 }),
    }),
  ),
  {
    activityId: CRAFT,
    prizes: craft,
    tabIndex: 3,
    ...looks,
    baodi: 40,
    costItems: [item(craftTicket, 1)],
    rewardItems: [item(craftStamp, 1)],
    img_bg: 'card_workshop.jpg',
    img_logo: 'card_logo_craft',
    desColor: '#8A5527',
    showTime: 1,
    otherSkel: 'tx_cards_tools',
    ...button('gift', 'card_gift'),
    giftTitle: 'cardTab_3',
    ...button('shop', 'card_shop'),
  },
];

const prizeRows = pools.flatMap(({ activityId, prizes }, pool) =>
  prizes.map(([rarityType, showRate, reward, replaced], i) => ({
    id: 17_400_001 + 100 * pool + i,
    activityId,
    rarityType,
    showRate,
    showPre: 1,
    rewardItems: [reward],
    type: replaced ? (isFlower(reward) ? 1 : 2) : 3,
    replaceItems: replaced ? [replaced] : [],
  })),
);
function isFlower({ entityID }: CfgItem): boolean {
  return Math.floor(Number(entityID) / 10_000) === ItemKind.FlowerCard;
}

/** They can be looked at before they are won. */
export const CARD_FLOWERS = [...new Set(pools.flatMap(({ showFlowers = [] }) => showFlowers))]
  .filter((id) => !SHOWN_FLOWERS.some(({ flowerId }) => flowerId === id))
  .map((flowerId) => ({ flowerId, name: nameOf(flowerId), show: `show_${flowerId}` }));

// ---- the shops
type Exchange = [limitType: number, limit: number, cost: CfgItem, reward: CfgItem, unlock?: CfgItem];
const stamps = (count: number) => item(stamp, count);
const craftStamps = (count: number) => item(craftStamp, count);
const shop: Exchange[] = [
  [DAY, 5, diamond(20), item(ticket, 1)],
  [All, 1, stamps(150), card('夜曲')],
  [MONTH, 3, stamps(30), item(recall, 1)],
  [All, -1, stamps(10), item(ticket, 1)],
  [DAY, 5, stamps(3), speedUp(2)],
  [DAY, 5, stamps(3), coupon(1)],
  [DAY, 5, diamond(20), item(craftTicket, 1)],
  [All, 1, craftStamps(60), dress(4)],
  [All, 1, stamps(60), dress(2)],
  [All, -1, craftStamps(5), item(LEAF_MOULD, 5)],
];
/** Only for those who have the flower of the pool. */
const only: Exchange[] = [
  [All, 1, stamps(80), vip(7), card('夜曲')],
  [All, 1, stamps(50), dress(8), card('夜曲')],
  [All, 1, stamps(50), dress(7), card('夜曲')],
];
/** Each star has a shop of its own, as it can come back alone. */
const starShop = (flower: string): Exchange[] => [
  [All, 1, stamps(120), card(flower)],
  [All, -1, stamps(10), item(ticket, 1)],
  [DAY, 5, stamps(3), speedUp(2)],
];
const exchange = (activityId: number, id: number, list: readonly Exchange[], isOnly = 0) =>
  list.map(([limitType, limit, cost, reward, unlock], i) => ({
    id: id + i,
    activityId,
    isOnly,
    sort: i + 1,
    limitType,
    limit,
    costItems: [cost],
    rewardItems: [reward],
    unlock: unlock ? [unlock] : [],
    ...(activityId === EVENING ? {} : { endTime: NEVER }),
  }));
const exchanges = [
  ...exchange(EVENING, 17_410_001, shop),
  ...exchange(EVENING, 17_410_101, only, 1),
  ...signs.flatMap(([sign, , flower], i) => exchange(starPool(i), 17_410_201 + 10 * sign, starShop(flower))),
];

type Pack = [activityId: number, name: string, yuan: number, limitType: number, limit: number, ...rewards: CfgItem[]];
const packs: Pack[] = [
  [EVENING, '今日花牌', 1, DAY, 1, item(ticket, 3), gold(3000)],
  [EVENING, '一束花牌', 6, All, 5, item(ticket, 10), speedUp(5)],
  [EVENING, '重返星空', 12, All, 3, item(recall, 1), item(ticket, 12)],
  [EVENING, '一篮花牌', 30, All, 5, item(ticket, 55), diamond(100)],
  [EVENING, '满园花牌', 68, All, -1, item(ticket, 130), diamond(300), stamps(20)],
  [CRAFT, '今日工匠牌', 1, DAY, 1, item(craftTicket, 3), gold(3000)],
  [CRAFT, '工匠的口袋', 6, All, 5, item(craftTicket, 10), item(LEAF_MOULD, 5)],
  [CRAFT, '工匠的箱子', 30, All, -1, item(craftTicket, 55), diamond(100)],
];

// ---- where one gets tickets
/** The way to the shop of the cards. */
export const CARD_SHOP = 1502;
const Way = { gift: 1501, shop: CARD_SHOP, craftGift: 1503, recallGift: 1504 } as const;
const toGifts = (id: number, itemId: number) => ({
  id,
  funId: F.CARD,
  type: 1,
  closeType: 1,
  openModuleId: 338,
  params: `${-itemId}`,
  desc: 'cardWay_gift',
});

/** Whoever comes for the first time learns that the story brings tickets. */
const granny = { npcName: 'name_npc_01', npcRes: 'npc_01', npcPlace: 1 };
const guide = [
  { type: 1, ...granny, dialog: 'cardGuide' },
  { type: 2, targetType: 2, targetName: JSON.stringify(['btn_show']) },
].map((step, i) => ({ ...step, idx: 17_400 + i, guideId: GUIDE, step: i + 1, moduleId: 1015, isWeak: 1, showSkip: 1 }));

const activity = (activityId: number, funId: number) => ({ activityId, funId, timeType: BY_CALENDAR });
const boxes: [stars: number, ...rewards: CfgItem[]][] = [
  [1, item(ticket, 5), gold(10_000)],
  [2, item(recall, 1), speedUp(10)],
  [4, diamond(100), item(ticket, 10)],
  [6, diamond(300), item(ticket, 20)],
];

const tables: Rows = {
  Activity: [
    { ...activity(EVENING, F.CARD), timePass: DAYS },
    { ...activity(CRAFT, F.ITEM_CARD), startTime: onDay(45) },
    { ...activity(STARS, F.STAR_CARD), endTime: NEVER },
    { ...activity(BOOK, F.STAR_BOOK), endTime: NEVER },
  ],
  Lottery: pools.map(({ prizes: _prizes, ...pool }) => pool),
  LotteryItem: prizeRows,
  LotteryShow: [
    {
      activityId: EVENING,
      d_flower: flowerOf('夜曲'),
      flowerX: 0,
      flowerY: 24,
      scaleX: 0.18,
      scaleY: 0.18,
      tabIndex: 1,
    },
  ],
  ExchangeShop: exchanges,
  PaymentActivityShop: packs.map(([activityId, , yuan, limitType, limit, ...rewardItems], i) => ({
    goodId: 17_420_001 + i,
    activityId,
    giftNameDes: `cardPack_${i + 1}`,
    sort: i + 1,
    limitType,
    limit,
    rechargeId: price(yuan),
    rewardItems,
  })),
  Guide: guide,
  ActivityProgressReward: boxes.map(([num, ...rewardItems], i) => ({
    indexId: 19_800_001 + i,
    activityId: BOOK,
    num,
    rewardItems,
  })),
  FlowerShow: CARD_FLOWERS.map(({ flowerId, show }) => ({ flowerId, iconShow: show, aniShow: show })),
  GetWay: [
    toGifts(Way.gift, ticket),
    toGifts(Way.craftGift, craftTicket),
    toGifts(Way.recallGift, recall),
    { id: Way.shop, funId: F.CARD, type: 1, closeType: 1, openModuleId: 1017, desc: 'CN_2266' },
  ],
};

// ---- words
const stories: Record<string, string> = {
  evening:
    '每到傍晚，花园的小戏台就会亮起灯。\n从前有一位老花匠，他把每一朵种过的花都画在纸牌上。谁来看戏，就请谁抽一张。抽到的花，他会亲手教你种。\n老花匠最喜欢的是夜曲。它只在灯亮以后才肯抬头，像是在等谁唱第一句。\n今晚的戏台又亮了，花牌也洗好了。要不要抽一张？',
  3: '双子座的夜里，两只白色的蝴蝶停在同一根枝头，天亮时变成了两朵花。\n从那以后，白蝶总是成对地开。',
  4: '巨蟹座的月亮照着一条结冰的小溪。冰化的时候，溪边开出一片蓝色的花。\n它们还记得冬天的样子。',
  5: '狮子座的太阳落得最慢。它舍不得走，就把最后一点颜色留在了花瓣上。\n人们叫它晚霞。',
  8: '天蝎座的雾是紫色的。有人在雾里迷了路，闻着花香走回了家。\n他把那朵花种在门前，好让别人也能找到路。',
  9: '射手座的箭飞得太远，碰翻了银河，星星洒了一池塘。\n天亮时，水面上开满了星河。',
  12: '双鱼座的两条小鱼跃出水面，想听星星说话。\n星星的话太轻了，落到地上，就变成了花。把耳朵靠近星语，也许还能听见一句。',
};
const help = helps({
  1015: [
    '花牌',
    '用花牌券抽花牌，每抽一次都会送花签。花签可以在花牌商店里用。\n“详情”里写着每张花牌的概率，一定会抽到的那一次也算在里面。幸运值满了，一定会抽到传说花牌。\n已有的花卡和装饰，会换成别的礼物。',
  ],
  1020: ['星座图鉴', '抽到星座的花，就能点亮它的星座。点亮得越多，能打开的宝箱越多。'],
  1021: ['重返星空', '错过的星座花牌，可以用一枚星光沙漏请回来，停留三天。\n时间到了以前，想抽几次都可以。'],
});

export const cardRows: readonly Rows[] = [
  tables,
  help,
  items(
    [
      { itemId: ticket, name: '花牌券', icon: 'cards', about: '抽一张花牌。', source: [Way.gift, Way.shop] },
      { itemId: stamp, name: '花签', icon: 'slip', about: '抽花牌得到，在花牌商店里用。' },
      {
        itemId: recall,
        name: '星光沙漏',
        icon: 'hourglass',
        about: '请回一个错过的星座。',
        source: [Way.recallGift, Way.shop],
      },
      {
        itemId: craftTicket,
        name: '工匠牌券',
        icon: 'ticketWood',
        about: '抽一张工匠花牌。',
        source: [Way.craftGift, Way.shop],
      },
      { itemId: craftStamp, name: '木签', icon: 'slipWood', about: '抽工匠花牌时得到，在花牌商店里用。' },
    ].map((row) => ({ ...row, type: ItemKind.Point, quality: 0 })),
  ),
  texts({
    card_draws: '抽',
    ...Object.fromEntries(Object.entries(stories).map(([id, words]) => [`cardStory_${id}`, words])),
    ...Object.fromEntries(packs.map(([, name], i) => [`cardPack_${i + 1}`, name])),
    cardWay_gift: '花牌礼包',
    cardTab_1: '夜色花牌',
    cardTab_2: '星座花牌',
    cardTab_3: '工匠花牌',
    cardLuck: '幸运',
    cardGuide: '先听听花牌的故事吧，听完就送你花牌券！',
    'CN_2024 turnedIntoGift': '换成礼物',
    'CN_2032 drawn': '抽到了',
    'CN_2051 legendaryCardWithin': '{0}次之内必得传说花牌',
    'CN_2114 cardAmount': '数量',
    CN_2234: '专属兑换',
    CN_2236: '重返星空',
    'CN_2239 cardStory': '花牌故事',
    CN_2266: '兑换商店',
    'CN_2326 callBackConstellation': '请回',
    CN_2327: '用星光沙漏，请回错过的星座',
    'CN_2343 askCallBackConstellation': '用一枚星光沙漏，请它回来三天吗？',
    'CN_2420 constellationsNeeded': '点亮{0}个星座就能打开',
  }),
];
