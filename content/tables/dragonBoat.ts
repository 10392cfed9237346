import { ActAndFunType, FixedItemId, ItemKind } from '../../src/core/config/ids';
import type { Cfg } from '../../src/core/config/tables';
import type { CfgItem } from '../../src/core/config/tables/cells';
import { ExchangeLimitType } from '../../src/core/session/records/kinds';
import { CellKind } from '../../src/game/events/dragonBoat/board';
import { COIN, Counted, DICE, INGREDIENTS } from '../../src/game/events/dragonBoat/plan';
import { cardOf } from './flowers';
import { helps } from './help';
import { DEW, POLLEN } from './items';
import { price } from './prices';
import { coupon, diamond, gold, item, items, onDay, type Rows, speedUp, texts, water } from './rows';
import { task, type Work } from './tasks';

const ACTIVITY = 1960001;
const id = (shelf: number, i: number) => 1960000 + 100 * shelf + i;
const dice = (count: number) => item(DICE, count);
const coins = (count: number) => item(COIN, count);
const [RICE, LEAVES, DATES, YOLKS, THREAD] = INGREDIENTS;

// ---- the river: two rings of water lilies, the second one wider and richer
/** A lily of the board; the boat lies 50 above its lower edge. */
export const LILY = { width: 124, height: 128, anchor: 50 };
interface Ring {
  x: number;
  y: number;
  wide: number;
  high: number;
  /** What lies on its lilies, from the start on. */
  cells: string;
}
/** c coins, i an ingredient, t a treasure, g a game, s a story, l a leap, w wind, . nothing. */
export const RINGS: Ring[] = [
  { x: 478, y: 771, wide: 300, high: 272, cells: '.cicglcsictwcigc' },
  { x: 733, y: 695, wide: 558, high: 470, cells: '.ctigcslicwtcgicltscwicgti' },
];
const LEAP = 3;
const kindOf = { c: 1, i: 2, t: 3, g: CellKind.game, s: CellKind.story, l: CellKind.leap, w: CellKind.wind };
const treasures = [diamond(5), speedUp(1), dice(2), coupon(1)];

/** The ring on which they lie, squarer than a circle: so the boat lies between its neighbours and not on them. */
const outline = Array.from({ length: 721 }, (_, i): [across: number, down: number] => {
  const angle = (i / 360) * Math.PI;
  const square = (value: number) => Math.sign(value) * Math.abs(value) ** 0.66;
  return [square(Math.sin(angle)), square(Math.cos(angle))];
});
let length = 0;
const ways = outline.map(([x, y], i) => {
  const [fromX, fromY] = outline[Math.max(0, i - 1)];
  length += Math.hypot(x - fromX, y - fromY);
  return length;
});
/** The lilies go round with the sun, from the one at the foot. */
export const lilyAt = ({ x, y, wide, high, cells }: Ring, i: number): [x: number, y: number] => {
  const [across, down] = outline[ways.findIndex((way) => way >= (i / cells.length) * length)];
  return [Math.round(x - wide * across), Math.round(y + high * down)];
};
const board = RINGS.flatMap((ring, map) =>
  [...ring.cells].map((sign, i): Partial<Cfg<'Monopoly'>> => {
    const [x, y] = lilyAt(ring, i);
    const girdId = 100 * (map + 1) + i + 1;
    const gifts: Record<string, CfgItem> = {
      c: coins(8 * (map + 1) + 2 * (i % 3)),
      i: item(INGREDIENTS[i % INGREDIENTS.length], map + 1),
      t: treasures[i % treasures.length],
    };
    return {
      girdId,
      type: map + 1,
      typeGrid: kindOf[sign as keyof typeof kindOf] ?? CellKind.rest,
      posX: x - LILY.width / 2,
      posY: y - LILY.height + LILY.anchor,
      goodGrid: gifts[sign] ? [gifts[sign]] : [],
      targetGrid: sign === 'l' ? girdId + LEAP : 0,
    };
  }),
);

// ---- stories
const words: Record<string, string> = {};
const said = (line: string): string => {
  const key = `boat_line_${Object.keys(words).length + 1}`;
  words[key] = line;
  return key;
};
const [GRANNY, CHILD, OLD_MAN, PADDLER, TRAVELLER] = ['npc_01', 'npc_07', 'npc_13', 'npc_14', 'npc_06'];
type Line = readonly [role: string, line: string];
interface Story {
  /** Those who speak stand on the left and on the right. */
  left: string;
  lines: readonly Line[];
  /** What the player may answer, what is said to it, and what he gets. */
  answers?: readonly (readonly [answer: string, reply: Line, ...reward: CfgItem[]])[];
  reward?: CfgItem[];
}
const stories: Story[] = [
  {
    left: GRANNY,
    lines: [
      [GRANNY, '粽叶洗好了，糯米也泡好了。你来得正好！'],
      [CHILD, '奶奶，甜的好吃还是咸的好吃？'],
      [GRANNY, '让我们的小园丁来说吧。'],
    ],
    answers: [
      ['甜甜的红枣粽', [GRANNY, '甜到心里去！这些红枣你带上。'], item(DATES, 2), coins(10)],
      ['香香的蛋黄粽', [CHILD, '我也喜欢蛋黄！分你两个。'], item(YOLKS, 2), coins(10)],
    ],
  },
  {
    left: OLD_MAN,
    lines: [
      [OLD_MAN, '听见鼓声了吗？我年轻的时候，坐的就是船头。'],
      [PADDLER, '老白叔，现在换我来敲！'],
      [OLD_MAN, '好！鼓点要稳，桨才会齐。这几颗骰子送你们。'],
    ],
    reward: [dice(2), coins(10)],
  },
  {
    left: TRAVELLER,
    lines: [
      [TRAVELLER, '我的彩线被风吹到河里去了……'],
      [PADDLER, '别急，船上有长竹竿。'],
      [TRAVELLER, '捞上来以后，系在哪里好呢？'],
    ],
    answers: [
      ['系在手腕上', [TRAVELLER, '保佑平安！你也来一条。'], item(THREAD, 2), coins(10)],
      ['系在船头', [PADDLER, '龙头更神气啦！划得更快了。'], dice(2), coins(5)],
      ['系在荷花上', [TRAVELLER, '风一吹，整条河都亮了。'], item(LEAVES, 2), coins(10)],
    ],
  },
  {
    left: CHILD,
    lines: [
      [CHILD, '快看，水里有一条红鲤鱼，一直跟着我们的船！'],
      [GRANNY, '它是来闻粽子香的。撒一点糯米给它吧。'],
      [CHILD, '它跳起来了！哇，嘴里还衔着东西！'],
    ],
    reward: [item(RICE, 2), diamond(3)],
  },
];
const [LEFT, RIGHT, CHOICE] = [1, 2, 3];
const cartons = stories.flatMap(({ left, lines, answers = [], reward = [] }, story) => {
  const line = ([role, line]: Line, step: number, jumpTo: number[], given: CfgItem[]): Partial<Cfg<'DBCarton'>> => ({
    step,
    type: role === left ? LEFT : RIGHT,
    role,
    name: `name_${role}`,
    dialog: said(line),
    // They look at each other.
    isRoleC: role === left ? 0 : 1,
    jumpTo,
    reward: given,
  });
  const choice = lines.length + 1;
  const isLast = (i: number) => i === lines.length - 1 && answers.length === 0;
  const rows = [
    ...lines.map((one, i) => line(one, i + 1, isLast(i) ? [] : [i + 2], i === 0 ? reward : [])),
    ...(answers.length > 0
      ? [
          {
            step: choice,
            type: CHOICE,
            choose: answers.map(([answer]) => said(answer)),
            jumpTo: answers.map((_, i) => choice + i + 1),
          },
        ]
      : []),
    ...answers.map(([, reply, ...given], i) => line(reply, choice + i + 1, [], given)),
  ];
  return rows.map((row, i) => ({ index: 100 * (story + 1) + i + 1, group: story + 1, ...row }));
});

// ---- what there is to do, to get and to buy
const TASKS: [Work, number, ...CfgItem[]][] = [
  ['harvest', 30, dice(3), coins(10)],
  ['water', 20, dice(2), item(RICE, 1)],
  ['plant', 20, dice(2), item(LEAVES, 1)],
  ['order', 3, dice(3), item(DATES, 1)],
  ['serve', 2, dice(3), item(YOLKS, 1)],
  ['arrange', 2, dice(2), item(THREAD, 1)],
  ['sell', 3, dice(2), coins(10)],
];

const DAYS: CfgItem[][] = [
  [dice(5)],
  [gold(3000)],
  [item(RICE, 2)],
  [speedUp(2)],
  [dice(5)],
  [item(LEAVES, 2)],
  [diamond(20)],
  [water(30)],
  [item(DATES, 2)],
  [dice(6)],
  [coupon(2)],
  [item(YOLKS, 2)],
  [gold(8000)],
  [item(THREAD, 2)],
  [diamond(50), dice(10)],
];

const rungs = (type: number, steps: readonly (readonly [num: number, ...rewards: CfgItem[]])[]) =>
  steps.map(([num, ...rewardItems], i) => ({
    indexId: id(3 + type, i + 1),
    activityId: ACTIVITY,
    itemId: type,
    type,
    num,
    rewardItems,
  }));

const { DAY, All } = ExchangeLimitType;
const zongzi = (count: number) => INGREDIENTS.map((one) => item(one, count));
const exchanges: [isOnly: number, limitType: number, limit: number, costs: CfgItem[], reward: CfgItem][] = [
  [1, All, 1, zongzi(4), item(cardOf('晚霞'), 1)],
  [1, All, 1, zongzi(3), speedUp(20)],
  [1, DAY, 1, [item(RICE, 1), item(LEAVES, 1)], speedUp(3)],
  [1, DAY, 1, [item(DATES, 1), item(YOLKS, 1), item(THREAD, 1)], diamond(10)],
  [2, All, 1, [coins(600)], item(cardOf('冰川'), 1)],
  [2, DAY, 5, [coins(20)], dice(1)],
  [2, All, 20, [coins(30)], item(POLLEN, 3)],
  [2, All, 20, [coins(30)], item(DEW, 3)],
  [2, DAY, 3, [coins(40)], coupon(1)],
  [2, All, -1, [coins(10)], gold(500)],
];

const packs: [name: string, yuan: number, limitType: number, limit: number, ...rewards: CfgItem[]][] = [
  ['粽香小礼', 1, DAY, 1, dice(8), diamond(10)],
  ['鼓点礼包', 6, DAY, 2, dice(25), diamond(60)],
  ['五彩礼包', 12, DAY, 2, dice(45), item(THREAD, 3), diamond(120)],
  ['龙舟礼包', 30, All, 5, dice(110), coins(100), diamond(300)],
  ['骰子补给', 6, All, -1, dice(30)],
];

const PLACES: [min: number, max: number, ...rewards: CfgItem[]][] = [
  [1, 1, diamond(200), coupon(5), speedUp(20)],
  [2, 2, diamond(150), speedUp(15)],
  [3, 3, diamond(100), speedUp(10)],
  [4, 10, diamond(60), speedUp(6)],
  [11, 50, diamond(30), speedUp(3)],
];

/** Whoever comes to the festival for the first time is shown the river. */
const GUIDE = 1960;
const HUB = 397;
const guide = [
  { type: 1, npcName: `name_${OLD_MAN}`, npcRes: OLD_MAN, npcPlace: 1, dialog: 'boat_guide' },
  { type: 2, targetType: 2, targetName: JSON.stringify(['btn_map']) },
].map((step, i) => ({
  ...step,
  idx: id(0, i + 1),
  guideId: GUIDE,
  step: i + 1,
  moduleId: HUB,
  isWeak: 1,
  showSkip: 1,
}));

const activity = { activityId: ACTIVITY };
/** Where dice come from. */
const [TO_TASKS, TO_SHOP] = [id(0, 1), id(0, 2)];
const way = (id: number, openModuleId: number, desc: string) => ({
  id,
  openModuleId,
  desc,
  funId: ActAndFunType.DRAGON_BOAT,
  type: 1,
  // The river stays open below.
  closeType: 1,
});
const tables: Rows = {
  Activity: [{ ...activity, funId: ActAndFunType.DRAGON_BOAT, timeType: 1, startTime: onDay(48) }],
  MonopolyOther: [
    {
      indexId: 1,
      costItems: [dice(1)],
      rewardItems: [coins(30), dice(2)],
      // Rowing: some forty points are a good race.
      game1Target: [36, 46],
      game1Time: 40,
      game1Pass: 3,
      game1Rate: [40],
      // Until after the next button: whoever holds the drum goes on when another drum follows.
      game1LongTime: 4,
      game1LongPass: 300,
      game1LongScore: 1,
      game1ShortTime: 2,
      game1ShortScore: 1,
      // Picking: five rows of at least three.
      game2MaxTurn: 5,
      game2Score: 1,
      game2Time: 12,
      game2Num: [3, 6],
      game2Target: [10, 14],
    },
  ],
  Guide: guide,
  GetWay: [way(TO_TASKS, 399, 'CN_2370'), way(TO_SHOP, 401, 'CN_2395')],
  Monopoly: board,
  DBCarton: cartons,
  DragonBoat: [
    {
      ...activity,
      firstGuide: GUIDE,
      flowerShow: 'boat_story',
      storyReward: [dice(5), coins(20)],
      firstPlayReward: [dice(3)],
      firstShareReward: [dice(2)],
    },
  ],
  RankTask: TASKS.map(([work, count, ...rewardItems], i) => {
    const { nameId: _name, wayId: _way, ...row } = task(id(2, i + 1), work, count);
    return { ...row, ...activity, rewardItems };
  }),
  ActivitySignIn: DAYS.map((rewardItems, i) => ({ ...activity, indexId: id(3, i + 1), day: i + 1, rewardItems })),
  ActivitySignInOther: [{ ...activity, itemId: FixedItemId.Diamond, itemNum: [10, 20, 30, 50] }],
  ActivityProgressReward: [
    ...rungs(Counted.plays, [
      [1, dice(2)],
      [3, dice(4), coins(20)],
      [7, diamond(50), dice(8)],
    ]),
    ...rungs(Counted.shares, [
      [1, dice(2)],
      [3, dice(3), gold(5000)],
      [5, dice(5), speedUp(3)],
      [8, diamond(50), dice(8)],
    ]),
    ...rungs(Counted.days, [
      [3, dice(3), speedUp(3)],
      [7, diamond(30), coupon(3)],
      [11, dice(8), coins(60)],
      [15, diamond(100), item(THREAD, 3)],
    ]),
  ],
  ExchangeShop: exchanges.map(([isOnly, limitType, limit, costItems, reward], i) => ({
    ...activity,
    id: id(8, i + 1),
    sort: i + 1,
    isOnly,
    limitType,
    limit,
    costItems,
    rewardItems: [reward],
  })),
  PaymentActivityShop: packs.map(([, yuan, limitType, limit, ...rewardItems], i) => ({
    ...activity,
    goodId: id(1, i + 1),
    giftNameDes: `boat_pack_${i + 1}`,
    sort: i + 1,
    limitType,
    limit,
    rechargeId: price(yuan),
    rewardItems,
  })),
  RankActivity: [{ ...activity, rankItemId: COIN, target: 50 }],
  RankActivityReward: PLACES.map(([min, max, ...rewardItems], i) => ({
    ...activity,
    indexId: id(9, i + 1),
    min,
    max,
    rewardItems,
  })),
};

const help = helps({
  398: [
    '划龙舟',
    '掷一次骰子，龙舟就往前划几步。停在哪片荷叶上，上面的东西就归你。一次用五颗或十颗骰子，荷叶上的东西也是五倍、十倍；小游戏和故事的奖励不变。\n鼓声荷叶有小游戏，灯笼荷叶有故事，浪花会把船送得更远，风会把船吹到别处。\n绕完一圈，可以划到更大的湖面去。',
  ],
  407: ['河上小游戏', '划桨或者采莲，随机玩一个。分数到了目标，就能得到上面的奖励。'],
  410: ['划桨', '出现小桨时，快快点它；出现大鼓时，按住别松手。\n时间到的时候，分数到了目标就能领奖。'],
  411: ['采莲', '上面一排是篮子里要装的东西。按从左到右的顺序，在下面把它们找出来。\n篮子装满，就换下一篮。'],
});

export const dragonBoatRows: readonly Rows[] = [
  tables,
  help,
  items([
    ...[{ itemId: COIN, name: '龙舟币', icon: 'boatCoin', about: '划龙舟赢来的，可以在龙舟花会的商店里用。' }].map(
      (row) => ({ ...row, type: ItemKind.EventPoint }),
    ),
    ...[
      { itemId: DICE, name: '龙舟骰子', icon: 'dice', about: '掷出去，龙舟就往前划。', source: [TO_TASKS, TO_SHOP] },
      { itemId: RICE, name: '糯米', icon: 'rice', about: '包粽子用的，泡了一整夜。' },
      { itemId: LEAVES, name: '粽叶', icon: 'reedLeaf', about: '包粽子用的，有竹子的清香。' },
      { itemId: DATES, name: '红枣', icon: 'dates', about: '包粽子用的，甜甜的。' },
      { itemId: YOLKS, name: '蛋黄', icon: 'yolk', about: '包粽子用的，流着油。' },
      { itemId: THREAD, name: '五彩线', icon: 'thread', about: '把粽子扎紧，也保佑平安。' },
    ].map((row) => ({ ...row, type: ItemKind.Point })),
  ]),
  texts({
    ...words,
    ...Object.fromEntries(packs.map(([name], i) => [`boat_pack_${i + 1}`, name])),
    boat_guide: '龙舟花会开始啦！掷一掷骰子，坐上龙舟，去河上转一圈吧。',
    boat_story:
      '很久以前，河边的花田遭了大水。村里的人划着船，一户一户地把花种救了出来。\n从那以后，每到荷花开的时候，大家都要把船打扮成龙的样子，敲着鼓在河上绕一圈，谢谢这条河，也谢谢彼此。\n今年，轮到你坐船头了。',

    // The festival, and its board
    'CN_2389 festivalShop': '商店',
    CN_2390: '划龙舟',
    'CN_2391 dragonBoatSong': '龙舟曲',
    'CN_2392 festivalSignIn': '签到',
    CN_2397: '骰子转呀转',
    CN_2398: '点一下，继续',
    'CN_2399 askBiggerLake': '绕完一圈啦！要划到更大的湖面去吗？\n留下来，就接着把这一步划完。',
    'CN_2422 throwDice': '掷骰子 ×',
    'CN_2423 riverRanking': '排行',
    'CN_2424 riverShop': '商店',
    'CN_2425 materials': '材料',

    // Its games
    CN_2403: '河上小游戏',
    CN_1032: '去玩',
    'CN_2413 holdDown': '按住',
    'CN_2414 tapFast': '快快点',
    'CN_2417 basket': '篮子',

    // Days, shop and ranks
    CN_2334: '按赢得的龙舟币排名',
    'CN_2335 boatCoinsToRank': '赢得{0}枚龙舟币就能上榜',
    CN_2393: '包粽子，换好礼',
    CN_2394: '用龙舟币兑换',
    'CN_2395 giftPacks': '礼包',
    'CN_2396 exchangeShop': '兑换',
    CN_2400: '包好粽子，就能换到它',
    'CN_2401 askSignInLate': '花{0}补签这一天吗？',
    'CN_2402 signInDaysNeeded': '签到{0}天就能打开',
    'CN_2412 signInLate': '补签',

    // The song
    CN_2405: '每天来听一遍，天数够了就能打开宝盒',
    'CN_2406 songDays': '天',
    CN_2407: '听歌有礼',
    'CN_2408 listenMoreDays': '多听几天，就能打开',
    CN_2409: '累计好礼',
    'CN_2410 timesShared': '分享次数 ',
    CN_2411: '每天分享一次就能领取',
  }),
];
