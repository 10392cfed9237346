import { ActAndFunType, FixedItemId, ItemKind } from '../../src/core/config/ids';
import type { Cfg } from '../../src/core/config/tables';
import { ModuleId } from '../../src/core/ui/screen/moduleId';
import { FLOWERS } from '../art/flowerKinds';
import { VASES } from '../art/vases';
import { DEW, LEAF_MOULD, POLLEN } from './items';
import { diamond, exp, gold, item, items, NEVER, orders, type Rows, texts } from './rows';

const HERB = 1;
const SHRUB = 2;
const BULB = 3;
const POND = 4;
const [RED, ORANGE, YELLOW, GREEN, BLUE, PURPLE, PINK, WHITE] = [1, 2, 3, 4, 5, 6, 7, 8];

/** The level of flowers that are only given, won or exchanged: never for money alone. At any level they can grow. */
const PRIZE = -1;
/** Those that everybody gets in his first week. */
export const SECOND_DAY_FLOWER = '珊瑚';
export const SEVENTH_DAY_FLOWER = '白蝶';

/** New ones stand at the end, as the ids go by the place: quality, level, kind, months, colour, language of the flower, a curious fact. */
const book: [string, number, number, number, number[], number, string, string][] = [
  ['初雪', 1, 1, HERB, [3, 4, 5], WHITE, '藏在心底的爱', '太阳下山，雏菊就合上花瓣睡觉。'],
  ['晴天', 1, 1, HERB, [7, 8, 9], YELLOW, '沉默的仰慕', '一个花盘能结出上千粒瓜子。'],
  ['粉颊', 1, 2, BULB, [3, 4, 5], PINK, '初次的心动', '剪下来插在瓶里，郁金香还会继续长高。'],
  ['绯霞', 2, 4, SHRUB, [5, 6, 9, 10], RED, '热烈的爱', '玫瑰的香气在清晨最浓。'],
  ['秋樱', 1, 3, HERB, [8, 9, 10], PINK, '少女的纯真', '土地越贫瘠，波斯菊开得越多。'],
  ['紫烟', 1, 5, SHRUB, [6, 7, 8], PURPLE, '等待重逢', '把薰衣草放进衣柜，虫子就不来了。'],
  ['白鸽', 3, 6, BULB, [5, 6, 7], WHITE, '百年好合', '百合的花粉沾在衣服上很难洗掉。'],
  ['珊瑚', 1, PRIZE, HERB, [4, 5, 6], RED, '快活的一天', '雏菊的每一片花瓣，其实都是一朵小花。'],
  ['朱颜', 1, 8, HERB, [4, 5, 6], RED, '温柔的安慰', '虞美人的花苞低着头，开花时才抬起来。'],
  ['蓝铃', 2, 9, BULB, [3, 4], BLUE, '浪漫的记忆', '把风信子的种球养在水里，冬天也能开花。'],
  ['蜜桃', 2, 10, SHRUB, [5, 6, 9, 10], ORANGE, '感谢有你', '蔷薇的刺是用来攀爬的。'],
  ['焰心', 2, 11, BULB, [4, 5], ORANGE, '照亮你的光', '郁金香的花瓣白天张开，夜里收拢。'],
  ['泰迪', 2, 12, HERB, [7, 8, 9], YELLOW, '毛茸茸的拥抱', '重瓣的向日葵几乎不结籽。'],
  ['天青', 2, 13, SHRUB, [6, 7, 8], BLUE, '圆满的团聚', '土越酸，绣球就越蓝。'],
  ['杏子', 2, 14, HERB, [3, 4, 5], ORANGE, '明天会更好', '冰岛虞美人的花瓣，薄得能透过阳光。'],
  ['粉黛', 2, 15, SHRUB, [4, 5], PINK, '富贵吉祥', '牡丹可以活上一百年。'],
  ['虹塔', 2, 16, HERB, [4, 5, 6], PINK, '步步高升', '羽扇豆能让泥土变得更肥。'],
  ['素月', 2, 17, POND, [6, 7, 8], WHITE, '一尘不染', '雨水落在荷叶上，会滚成珠子。'],
  ['紫蝶', 2, 18, BULB, [4, 5], PURPLE, '好消息就要到了', '鸢是一种鹰，鸢尾的花瓣就像它的尾巴。'],
  ['虎纹', 2, 19, BULB, [7, 8], ORANGE, '骄傲的心', '卷丹在叶子旁边结出会发芽的小黑珠。'],
  ['红绒', 3, 20, HERB, [7, 8, 9], RED, '深藏的热情', '小向日葵跟着太阳转，长大了就只朝东。'],
  ['粉云', 3, 22, SHRUB, [6, 7, 8], PINK, '轻轻的希望', '我们看到的绣球花瓣，其实是萼片。'],
  ['雪盏', 3, 25, SHRUB, [1, 2, 12], WHITE, '理想的爱', '茶花凋谢时，整朵一起落下。'],
  ['碧落', 3, 30, HERB, [6, 7], BLUE, '高处的梦', '蓝色的绿绒蒿，长在高高的雪山上。'],
  ['红荷', 3, 32, POND, [6, 7, 8], PINK, '清雅脱俗', '千年前的莲子，今天还能发芽。'],
  ['金缕', 3, 34, BULB, [4, 5, 6], YELLOW, '闪光的信使', '鸢尾花瓣上的花纹，是给蜜蜂看的路标。'],
  ['青柠', 3, 36, HERB, [1, 2, 3], GREEN, '君子之交', '蕙兰的一枝花能开两个月。'],
  ['青瓷', 3, 37, SHRUB, [7, 8, 9], GREEN, '慢慢变美', '圆锥绣球从绿开到白，再从白开到粉。'],
  ['白蝶', 4, PRIZE, HERB, [1, 2, 3], WHITE, '幸福飞来了', '蝴蝶兰的根也像叶子一样，靠阳光长大。'],
  ['紫雾', 4, PRIZE, SHRUB, [5, 6, 9, 10], PURPLE, '一见钟情', '世上没有真正的蓝玫瑰，紫色最接近。'],
  ['冰川', 4, PRIZE, BULB, [4, 5], BLUE, '冷静的智慧', '鸢尾的根茎晒干三年，才会有香气。'],
  ['晚霞', 4, PRIZE, SHRUB, [4, 5], PINK, '盛大的落幕', '牡丹里面的花瓣，是雄蕊变成的。'],
  ['紫翎', 4, 47, HERB, [10, 11, 12], PURPLE, '优雅的朋友', '兰花的种子像灰尘一样细。'],
  ['夜曲', 5, PRIZE, BULB, [4, 5], PURPLE, '神秘的夜晚', '黑色郁金香在阳光下是深紫色的。'],
  ['星语', 5, PRIZE, BULB, [6, 7, 8], PINK, '说给星星听', '百合在夜里最香，等着飞蛾来。'],
  ['星河', 5, PRIZE, POND, [7, 8, 9], BLUE, '梦里的远方', '睡莲每天准时开门，准时关门。'],
  ['胭脂', 3, 38, SHRUB, [1, 2, 3], RED, '谦逊的美', '山茶树能活几百年，年年开花。'],
  ['奶糖', 3, 39, BULB, [7, 8, 9, 10], PINK, '大方又温柔', '大丽花的根，像一串小红薯。'],
  ['可可', 3, 40, HERB, [7, 8, 9], RED, '甜甜的回忆', '巧克力秋英闻起来，真的像巧克力。'],
  ['翠微', 3, 44, HERB, [10, 11], GREEN, '清淡高雅', '绿菊晒多了太阳，会慢慢变白。'],
  ['朝晖', 4, 46, BULB, [6, 7, 8], YELLOW, '新的一天', '百合的球根一瓣一瓣的，像蒜头。'],
  ['流萤', 4, 50, HERB, [5, 6, 7], YELLOW, '夜里的微光', '羽扇豆成熟时，豆荚会啪地弹开。'],
  ['云锦', 4, 54, SHRUB, [4, 5], WHITE, '雍容大方', '芍药长得像牡丹，开得晚一些。'],
  ['羽衣', 4, 56, BULB, [4, 5], PINK, '轻盈的梦', '鹦鹉郁金香的花瓣边，像剪碎的羽毛。'],
  ['霓裳', 4, 60, POND, [7, 8, 9], PURPLE, '最美的相遇', '睡莲的叶子有一道缺口，荷叶没有。'],
];

/** The ids go by the shelves of the book: the first flower of each. */
const SHELVES = [0, 10, 20, 28, 33];

export const varieties = book.map(([name, quality, level, type, months, colour, meaning, interest], index) => {
  const number = (SHELVES.findLastIndex((first) => first <= index) + 1) * 1000 + index + 1;
  return {
    name,
    quality,
    level,
    type,
    months,
    colour,
    meaning,
    interest,
    flowerId: ItemKind.Flower * 10_000 + number,
    cardId: ItemKind.FlowerCard * 10_000 + number,
    seedId: ItemKind.Seed * 10_000 + number,
  };
});

/** The item of a flower. */
export const flowerOf = (name: string): number => varieties.find((flower) => flower.name === name)!.flowerId;
/** The same by its place among the drawn flowers. */
export const flowerOfKind = (kind: number): number => flowerOf(FLOWERS[kind].name);

/** Lets a player breed the flower before he has its level. */
export const cardOf = (name: string): number => varieties.find((flower) => flower.name === name)!.cardId;
export const card = (name: string) => item(cardOf(name), 1);

const BEST = 5;
const SHOWN = 4;
const isOf = (flowerId: number, quality: number) =>
  varieties.some((flower) => flower.flowerId === flowerId && flower.quality >= quality);
/** The best flowers don't stand still. */
export const isMoving = (flowerId: number): boolean => isOf(flowerId, BEST);
/** Those that are shown where one can win them move there. */
export const isShown = (flowerId: number): boolean => isOf(flowerId, SHOWN);

/** How a flower stands on its page: on the ground, in a pot, or moving. */
const stand = ({ quality, flowerId }: { quality: number; flowerId: number }): Partial<Cfg<'Flower'>> => {
  if (quality === BEST) return { module: `${flowerId}`, aniName: ['animation', 'dance'], aniX: 375, aniY: 650 };
  if (quality < 3) return { imgX: 185, imgY: 85 };
  const pot = { imgX: 185, imgY: 2, showVase: 1, vaseShow: `${quality - 1}`, vaseX: 255, vaseY: 225 };
  return quality === SHOWN ? { ...pot, module: `${flowerId}` } : pot;
};

const GOLD = [9, 15, 24, 39, 63];
const EXP = [2, 3, 5, 8, 13];

/** Where the card of one comes from that no level brings. */
const fromCollector = { moduleId1: ModuleId.CollectModule, wayId1: 1025, sourceDes1: 'flowerSource_collector' };
const fromFirstWeek: Record<string, object | undefined> = {
  [SECOND_DAY_FLOWER]: { moduleId1: ModuleId.SevenDayModule, wayId1: 1012, sourceDes1: 'flowerSource_day2' },
  [SEVENTH_DAY_FLOWER]: { moduleId1: ModuleId.LoginRewardModule, wayId1: 1020, sourceDes1: 'flowerSource_day7' },
};

/** Leads to what is told of the flower itself. */
const profileWay = (flowerId: number) => 3000 + (flowerId % 1000);

const flowerItems = items(
  varieties.flatMap(({ name, quality, flowerId, cardId, seedId, meaning }) => [
    {
      itemId: flowerId,
      name,
      about: meaning,
      type: ItemKind.Flower,
      quality,
      // Guild coins for a portion that others take.
      price: 2 * quality,
      source: [1003, profileWay(flowerId)],
      ...(quality === BEST ? { aniRes: `${flowerId}` } : {}),
    },
    { itemId: cardId, name: `${name}花卡`, type: ItemKind.FlowerCard, quality, icon: String(flowerId), source: [1002] },
    { itemId: seedId, name: `${name}花种`, type: ItemKind.Seed, quality, icon: String(flowerId), source: [1003] },
  ]),
);

const flowers: Rows = {
  GetWay: varieties.map(({ flowerId }) => ({
    id: profileWay(flowerId),
    funId: ActAndFunType.Plant,
    type: 1,
    closeType: 1,
    openModuleId: ModuleId.FlowerTypeModule,
    params: String(flowerId),
    desc: 'CN_281',
  })),
  Flower: varieties.map((flower, index) => ({
    flowerId: flower.flowerId,
    unlockLv: flower.level,
    sourceDes1: 'flowerSource_level',
    ...(flower.level === PRIZE && (fromFirstWeek[flower.name] ?? fromCollector)),
    effectTime: NEVER,
    quality: flower.quality,
    cardId: flower.cardId,
    seedId: flower.seedId,
    rewardItems: [gold(GOLD[flower.quality - 1] * 50)],
    costItems: [DEW, POLLEN, LEAF_MOULD].map((material) => item(material, flower.quality * 2 + 1)),
    minPrice: GOLD[flower.quality - 1],
    rdPrice: GOLD[flower.quality - 1] * 2,
    maxPrice: GOLD[flower.quality - 1] * 4,
    exp: EXP[flower.quality - 1],
    gold: GOLD[flower.quality - 1],
    sort: index + 1,
    // Moving flowers are drawn for their page, and are larger than a card.
    scaleX: flower.quality === BEST ? 0.39 : 1,
    scaleY: flower.quality === BEST ? 0.39 : 1,
    staticScaleX: 1,
    staticScaleY: 1,
    ...stand(flower),
    bgDes: `flowerPage_${flower.type}`,
    meaning: `meaning_${flower.flowerId}`,
    interest: `interest_${flower.flowerId}`,
    type: flower.type,
    monthType: flower.months,
    colorType: flower.colour,
  })),
  // Ten levels each. The simplest flowers are for those who stay, the better ones bloom again for those who come back:
  // after half an hour, after some hours, or after a night.
  FlowerQuality: GOLD.map((price, i) => ({
    quality: i + 1,
    showQuailty: i + 1,
    cropCount: [4, 5, 6, 6, 6, 7, 7, 8, 9, 10],
    exp: EXP[i],
    upgrade: [5, 10, 20, 40, 70, 110, 160, 220, 300, 400].map((seeds) => Math.ceil(seeds / (i + 1))),
    coin: [100, 300, 1000, 3000, 8000, 20_000, 60_000, 100_000, 150_000, 200_000].map((coins) => coins * (i + 1)),
    interval: [12, 12, 11, 11, 10, 10, 9, 8, 8, 7].map((part) => part * [1, 150, 600, 2400, 3000][i]),
    // The simplest flowers bloom once, until they have grown.
    frequency: i ? [2, 2, 2, 2, 2, 2, 2, 3, 3, 3] : [1, 2, 2, 3, 3, 4, 4, 5, 5, 5],
    stealing: [1, 1, 1, 1, 1, 1, 1, 1, 1, 1],
    baodi: [2, 3, 4, 4, 4, 5, 5, 6, 7, 8],
    seedProp: [20, 22, 24, 26, 28, 30, 32, 35, 35, 35],
    seedWeight: 100 - i * 20,
    waitingTime: [30, 180, 900, 3600, 10800][i],
    addSpeedCost: i ? '5,1' : '5,0',
    // What a guild pays for its request comes back in the end.
    guildCostItems: [gold(price * 10)],
    guildRewardItems: [gold(price * 10)],
    guildCommitReward: [item(FixedItemId.GuildCoin, 2 * (i + 1))],
    progress: i + 2,
    spectrumReward: [diamond((i + 1) * 5), exp(EXP[i] * 10)],
    videoNum: 3,
  })),
};

const flowerTexts = texts({
  flowerSource_level: '提升等级后就能培育',
  flowerSource_collector: '收藏家有它的花卡',
  flowerSource_day2: '七日礼第二天能领',
  flowerSource_day7: '签到第七天能领',
  ...Object.fromEntries(
    varieties.flatMap(({ flowerId, meaning, interest }) => [
      [`meaning_${flowerId}`, meaning],
      [`interest_${flowerId}`, interest],
    ]),
  ),
  ...named('FQ_', ['普通', '优良', '稀有', '珍品', '传说']),
  ...named('flowerType_', ['草花', '花木', '球根', '水生']),
  ...named('flowerColor_', ['红色', '橙色', '黄色', '绿色', '蓝色', '紫色', '粉色', '白色', '黑色', '多彩']),
  ...named(
    'flowerTime_',
    ['一', '二', '三', '四', '五', '六', '七', '八', '九', '十', '十一', '十二'].map((month) => `${month}月`),
  ),
});

function named(prefix: string, names: string[]): Record<string, string> {
  return Object.fromEntries(names.map((name, i) => [prefix + (i + 1), name]));
}

export const vaseId = (vase: number) => ItemKind.Vase * 10_000 + vase + 1;
/** The player's levels that bring the vases. */
const VASE_LEVELS = [1, 3, 6, 9, 12, 15, 18, 23, 31, 33, 35, 48, 42, 52, 58];

/** Each place of a vase takes one of two flowers: its own, or one that everybody has had before. */
const choicesOf = (vase: number) =>
  [0, 1, 2].map((place) => {
    const others = vase ? Array.from({ length: vase }, (_, i) => vase - 1 - i) : [1];
    const common = others.map((other) => varieties[other * 3 + place]).find(({ level }) => level !== PRIZE)!;
    return [varieties[vase * 3 + place], common];
  });
/** The same as numbers of drawn flowers. */
export const vaseChoices = (vase: number): number[][] =>
  choicesOf(vase).map((flowers) => flowers.map(({ name }) => FLOWERS.findIndex((one) => one.name === name)));

/** What the first vase is offered first. */
export const firstBunch = choicesOf(0).map(([{ flowerId }]) => flowerId);

/** What customers say who want a bunch in a vase. Neighbours in the shop seldom say the same. */
const WISHES = [
  [
    '好朋友过生日，花束越亮堂越好！',
    '窗台上空空的，放一瓶花就不一样了。',
    '第一次去朋友家，带瓶花准没错。',
    '今天心情好，想看花！',
    '外面在下雨，屋里得有个小太阳。',
    '送给老师的，要让人一看就笑。',
    '刚搬了新家，想先请花住进来。',
    '闻着香味就找来了，也给我插一瓶吧！',
  ],
  [
    '桌角空着，插一瓶细细高高的花吧。',
    '高高的书架顶上，还差一瓶花。',
    '想要一瓶走到哪儿都看得见的花。',
    '门口摆一瓶，谁来了都高兴。',
    '钢琴上放一瓶花，弹错了也好听。',
    '走廊尽头有点暗，让花去站个岗。',
    '妹妹说，花要和她一样高才行。',
    '镜子旁边放一瓶，就变成两瓶啦！',
  ],
  [
    '家里的老陶罐，配什么花都好看。',
    '奶奶说，陶罐里的花开得最久。',
    '下午茶的桌子上，就差它了。',
    '想让厨房也香香的。',
  ],
  ['要有海边吹来的风的感觉。', '海鸥路过，也会停下来看看吧？'],
  ['床头放一瓶花，梦也是香的吧？', '想在睡前多看它一眼。'],
  ['今晚有客人，要热闹一点的。', '饭菜都好了，就等花上桌。'],
  ['想把春天装进水壶里。', '浇花的水壶，也想开花呢。'],
  ['今天是我们的纪念日，要甜一点的。', '有句话说不出口，让花替我说。'],
  ['放在书桌上的，安静一些就好。', '写信写累了，就抬头看看花。'],
  ['看着水里的花，心就静下来了。', '想听听花瓣落进水里的声音。'],
  ['想把夏天搬回家里。', '太阳下山了，夏天还在花瓶里。'],
  ['给晚上看星星的人，留一瓶花。', '夜里醒来，有花陪着就不怕黑。'],
  ['想把一杯彩虹，摆在阳光里。', '下雨天，更要有颜色。'],
  ['外婆的老家具旁边，正缺这样一瓶。', '旧相册旁边，放一瓶新开的花。'],
  ['提着它去看朋友，一路都是香的。', '野餐的时候，篮子里得有花。'],
];

const wishKey = (vase: number, i: number) => `arrangement_${vase + 1}_${i % WISHES[vase].length}`;

/** Whatever is chosen for the three places makes an arrangement. */
const recipes = VASES.flatMap((_, vase) => {
  const [front, side, back] = choicesOf(vase);
  return front.flatMap((a) => side.flatMap((b) => back.map((c) => ({ vase, flowers: [a, b, c] }))));
});
/** The arrangement of a vase with its own flowers. */
export const ownBunch = (name: string) => recipes.findIndex(({ vase }) => VASES[vase][0] === name) + 1;

const vases: Rows = {
  FlowerVase: VASES.map((_, i) => ({
    vaseId: vaseId(i),
    flowerIds: choicesOf(i)
      .flat()
      .map(({ flowerId }) => flowerId)
      .sort((a, b) => a - b),
    unlockLv: VASE_LEVELS[i],
    bgDes: `vasePage_${(i % 4) + 1}`,
    scaleX: 1,
    scaleY: 1,
    sourceDes: 'flowerSource_level',
    sort: i + 1,
    rewardItems: [orders(4, VASE_LEVELS[i])],
    collectRewards: [diamond(20)],
    vsRewards: [diamond(10)],
    cion: `N${vaseId(i)}`,
  })),
  Ikebana: recipes.map(({ vase, flowers }, i) => ({
    id: i + 1,
    flowerCombinationId: flowers.map(({ flowerId }) => item(flowerId, 1)),
    vaseId: vaseId(vase),
    // The first vase sells while one watches, the others take their time for a better price.
    sellTime: vase === 0 ? 60 : 300,
    goldAdditionRatio: vase === 0 ? 350 : 400,
    probability: 100,
    desId: wishKey(vase, i),
    level: Math.max(VASE_LEVELS[vase], ...flowers.map(({ level }) => level)),
    integral: vase + 1,
  })),
};

export const flowerRows: Rows[] = [
  flowerItems,
  flowers,
  flowerTexts,
  items(VASES.map(([name], i) => ({ itemId: vaseId(i), name, type: ItemKind.Vase, quality: 1 + Math.floor(i / 3) }))),
  vases,
  texts({
    ...Object.fromEntries(WISHES.flatMap((said, vase) => said.map((words, i) => [wishKey(vase, i), words]))),
  }),
];
