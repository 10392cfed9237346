import { ActAndFunType, ItemKind } from '../../src/core/config/ids';
import type { Cfg } from '../../src/core/config/tables';
import type { CfgItem } from '../../src/core/config/tables/cells';
import { ExchangeLimitType } from '../../src/core/session/records/kinds';
import { CANDIES, Shoot, Sweet } from '../../src/game/events/halloween/plan';
import { cardOf, flowerOf } from './flowers';
import { helps } from './help';
import { price } from './prices';
import { BY_CALENDAR, coupon, diamond, gold, item, items, onDay, type Rows, speedUp, texts } from './rows';

const STREET = 1820001;
const GHOSTS = 1840001;
const street = { activityId: STREET };
const ghosts = { activityId: GHOSTS };
const id = (i: number) => 18_200 + i;

const score = (count: number) => item(Sweet.score, count);
const kitchen = (count: number) => [item(Sweet.sugar, count), item(Sweet.paper, count)];

// ---- candy
/** What it takes of the first flower; of rarer ones less is enough. */
const FLOWERS = 8;
const candies: [name: string, icon: string, about: string, minutes: number, points: number, ...flowers: string[]][] = [
  ['南瓜棒棒糖', 'sweet1', '舔一口，整张脸都笑了。', 3, 6, '晴天', '绯霞', '蜜桃'],
  ['幽灵棉花糖', 'sweet2', '轻飘飘的，一碰就化。', 8, 10, '粉颊', '白鸽', '素月'],
  ['蝙蝠巧克力', 'sweet3', '苦苦的翅膀，甜甜的肚子。', 15, 15, '秋樱', '朱颜', '焰心'],
  ['星月软糖', 'sweet4', '据说是从天上掉下来的。', 30, 24, '紫烟', '蓝铃', '天青'],
];

// ---- ghosts
/** From which score on a level begins, how many ghosts there are at once, and how soon the next one comes (ms). */
const levels: [from: number, ghosts: number, pause: number][] = [
  [0, 3, 1500],
  [60, 4, 1300],
  [160, 5, 1200],
  [320, 6, 1100],
  [540, 7, 1000],
  [820, 8, 900],
  [1180, 9, 820],
  [1620, 10, 740],
  [2150, 11, 670],
  [2800, 12, 600],
];
/** What reaches the ghosts of each lane: the light of its own lantern, and the two that others can be mixed to. */
const LANES = [
  { a: 1, b: 4, c: 6 },
  { a: 2, b: 4, c: 5 },
  { a: 3, b: 5, c: 6 },
];
/** The ghosts of each level; a second letter is the bubble round one. Later levels have those of the last. */
const GHOSTS_OF = [
  'a',
  'a a b c a',
  'b a b c a c',
  'a b c ab a c',
  'a ab b c ac b',
  'b a ab c ac ba c',
  'ab b ac c ba ca a',
  'ab b ac c ba ca bc cb',
];
const SHIELD = 10;
const haunting = levels.flatMap((_, i) =>
  LANES.flatMap((lights, lane) =>
    GHOSTS_OF[Math.min(i, GHOSTS_OF.length - 1)].split(' ').map((ghost, k): Partial<Cfg<'HalloweenShoot'>> => {
      const [color, shield = 0] = [...ghost].map((light) => lights[light as keyof typeof lights]);
      return {
        index: 1000 * (i + 1) + 100 * (lane + 1) + k,
        level: i + 1,
        pos: lane + 1,
        color,
        shield,
        speed: +(1.5 + 0.2 * i + 0.16 * (k % 3)).toFixed(2),
        score: (ghost[0] === 'a' ? 10 : 15) + (shield ? SHIELD : 0),
      };
    }),
  ),
);
// The street closes before the ghosts go: its sugar and paper would be lost with it.
const targets: [target: number, ...rewards: CfgItem[]][] = [
  [100, gold(3000), speedUp(2)],
  [300, speedUp(3), gold(6000)],
  [700, diamond(15), speedUp(5)],
  [1300, coupon(3), diamond(25)],
  [2200, diamond(60), speedUp(10)],
];

// ---- what both bring
const rungs: [number, CfgItem][] = [
  [20, gold(5000)],
  [60, speedUp(3)],
  [120, item(Sweet.sugar, 20)],
  [200, diamond(20)],
  [320, item(Sweet.paper, 20)],
  [480, coupon(5)],
  [700, diamond(40)],
  [1000, item(cardOf('晚霞'), 1)],
  [1400, diamond(100)],
];
const packs: [yuan: number, name: string, about: string, limit: number, ...rewards: CfgItem[]][] = [
  [1, '小糖袋', '今天也甜一点点', 1, ...kitchen(12), diamond(10)],
  [6, '南瓜提篮', '够煮好几锅', 2, ...kitchen(45), diamond(60)],
  [18, '女巫的厨房', '整条街都闻得到香味', 2, ...kitchen(120), diamond(160), speedUp(8)],
  [30, '万圣大礼', '满满一车糖果', 2, ...kitchen(200), coupon(10), diamond(320)],
];
const places = (activity: { activityId: number }, from: number) =>
  (
    [
      [1, 1, diamond(200), coupon(5), speedUp(20)],
      [2, 2, diamond(150), coupon(3), speedUp(15)],
      [3, 3, diamond(100), speedUp(10)],
      [4, 10, diamond(60), speedUp(6)],
      [11, 50, diamond(30), speedUp(3)],
    ] as [number, number, ...CfgItem[]][]
  ).map(([min, max, ...rewardItems], i) => ({ ...activity, indexId: from + i, min, max, rewardItems }));

/** Whoever comes for the first time is told what the children want. */
const GUIDE = 1820;
const guide: Rows['Guide'] = [
  {
    idx: id(1),
    guideId: GUIDE,
    step: 1,
    moduleId: 331,
    isWeak: 1,
    showSkip: 1,
    type: 1,
    npcName: 'name_npc_07',
    npcRes: 'npc_07',
    npcPlace: 1,
    dialog: 'halloween_guide',
  },
];

const help = helps({
  331: [
    '万圣花会',
    '孩子们提着灯来要糖啦！\n在糖果屋里，用糖粉、糖纸和一种鲜花煮出糖果，再交给敲门的孩子，就能得到糖果积分、经验和金币。金色订单要得多，给得也多。\n积分够了，可以在奖励页领取礼物；活动结束时，还会按积分排名寄出奖励。',
  ],
  334: [
    '幽灵来了',
    '点一下南瓜灯，灯光就往前飞。光和幽灵颜色一样，才能逗笑它。\n把一盏灯拖到另一盏上，两种颜色会混在一起：粉加黄是橙，黄加蓝是绿，粉加蓝是紫。\n有泡泡的幽灵，要先用泡泡的颜色把它戳破。\n别让幽灵跑到灯前面来！每天都有免费的幽灵券。',
  ],
});

export const halloweenRows: readonly Rows[] = [
  help,
  items(
    [
      ...candies.map(([name, icon, about], i) => ({ itemId: CANDIES[i], name, icon, about, quality: 3 })),
      { itemId: Sweet.sugar, name: '星光糖粉', icon: 'sweetSugar', about: '煮糖果用的，夜里会发光。', quality: 2 },
      { itemId: Sweet.paper, name: '彩条糖纸', icon: 'sweetPaper', about: '糖果的新衣裳。', quality: 2 },
      { itemId: Shoot.ticket, name: '幽灵券', icon: 'ghostTicket', about: '凭它可以和幽灵玩一局。', quality: 2 },
    ].map((row) => ({ ...row, type: ItemKind.Item })),
  ),
  items([
    { itemId: Sweet.score, name: '糖果积分', icon: 'sweetScore', type: ItemKind.EventPoint, quality: 3 },
    { itemId: Shoot.best, name: '幽灵纪录', icon: 'ghostBest', type: ItemKind.EventPoint, quality: 3 },
  ]),
  {
    Activity: [
      {
        ...street,
        funId: ActAndFunType.Halloween,
        timeType: BY_CALENDAR,
        startTime: onDay(18),
        guide: GUIDE,
      },
      { ...ghosts, funId: ActAndFunType.SHOOT, timeType: BY_CALENDAR, startTime: onDay(21) },
    ],
    Guide: guide,
    Halloween: [
      {
        ID: 1,
        limit: 3,
        freeReward: [...kitchen(6), gold(2000)],
        // One diamond for each three minutes that have begun.
        speedCost: [3, 1],
        unlockCost: [diamond(30)],
        orderCd: 300,
        orderSpeed: [diamond(5)],
        orderRefresh: [gold(100)],
      },
    ],
    HalloweenCandy: candies.map(([, , , minutes, points, ...flowers], i) => ({
      index: i + 1,
      rewardItems: [item(CANDIES[i], 2)],
      costItems: kitchen(2),
      makeTime: 60 * minutes,
      flowerIds: flowers.map((name, k) => item(flowerOf(name), FLOWERS - 2 * k)),
      rankReward: [score(points)],
      candyGold: 60 + 40 * i,
      candyExp: 8 + 6 * i,
      num: 1,
      goldenNum: 3,
    })),
    ExchangeShop: [
      {
        ...street,
        id: id(1),
        isOnly: 0,
        limitType: ExchangeLimitType.DAY,
        limit: 20,
        costItems: [gold(200)],
        rewardItems: kitchen(4),
      },
    ],
    ActivityProgressReward: rungs.map(([num, reward], i) => ({
      ...street,
      indexId: id(i + 1),
      itemId: Sweet.score,
      num,
      rewardItems: [reward],
      replaceRewards: [diamond(80)],
    })),
    PaymentActivityShop: packs.map(([yuan, , , limit, ...rewardItems], i) => ({
      ...street,
      goodId: id(i + 1),
      sort: i,
      giftNameDes: `halloween_pack_${i}`,
      zkShow: `halloween_about_${i}`,
      limitType: ExchangeLimitType.DAY,
      limit,
      rechargeId: price(yuan),
      rewardItems,
    })),
    RankActivity: [
      { ...street, rankItemId: Sweet.score, target: 10 },
      { ...ghosts, rankItemId: Shoot.best, target: 10 },
    ],
    RankActivityReward: [...places(street, id(1)), ...places(ghosts, id(21))],
    HalloweenGame: [
      {
        ...ghosts,
        costItems: [item(Shoot.ticket, 1)],
        spendBuy: [diamond(10)],
        spendMax: 10,
        free: 3,
        resurrection: [diamond(10)],
        itemSpeed: 20,
        scores: levels.map(([from]) => from),
        maxGoast: levels.map(([, most]) => most),
        freshTime: levels.map(([, , pause]) => pause),
      },
    ],
    HalloweenShoot: haunting,
    HalloweenGameReward: targets.map(([target, ...rewardItems], i) => ({
      ...ghosts,
      indexId: id(i + 1),
      target,
      rewardItems,
      show: targets.length - i,
    })),
  },
  texts({
    ...Object.fromEntries(
      packs.flatMap(([, name, about], i) => [
        [`halloween_pack_${i}`, name],
        [`halloween_about_${i}`, about],
      ]),
    ),
    halloween_guide: '不给糖，就捣蛋！我们想吃你煮的糖果，快去糖果屋看看吧！',
    halloween_change: '换一单',
    'halloween_free handfulOfCandy': '一把糖果',

    // The street
    'CN_2200 halloweenFair': '万圣花会',
    'CN_2202 pointsRanking': '积分排行',
    'CN_2203 candyHouse': '糖果屋',
    'CN_2204 halloweenPacks': '万圣礼包',
    'CN_2205 askAnotherChild': '花{0}，换一个孩子来敲门吗？',
    'CN_2206 askChildBackNow': '花{0}，让孩子马上回来吗？',
    CN_2210: '我的积分',
    'CN_2211 candyPoints': '糖果积分',
    'CN_2212 askAddPumpkinPot': '花{0}，再添一口南瓜锅吗？',
    CN_2213: '煮什么糖',
    CN_2214: '选一种鲜花，给糖果上色',
    'CN_2215 askCookNow': '花{0}，马上煮好吗？',
    'CN_2216 cookCandy': '煮糖',
    CN_2217: '糖粉、糖纸和鲜花，一起煮成糖果',
    'CN_2231 claimAtPoints': '攒到{0}积分才能领取',
    'CN_2232 askTradeCandy': '用{0}换{1}吗？',

    // The ghosts
    'CN_2218 bestScoreReached': '最高分：{0}',
    CN_2219: '点南瓜灯，让光和幽灵颜色一样\n把一盏灯拖到另一盏上，能混出新颜色',
    'CN_2221 bestScore': '最高分',
    CN_2222: '第一次达到分数，奖励会寄到邮箱',
    'CN_2223 askLeaveShooting': '现在离开，就按现在的得分结算。确定离开吗？',
    'CN_2224 scoreRewardsByMail': '得到{0}分，就有奖励寄到邮箱',
    CN_2226: '这一局重新点亮过南瓜灯',
    'CN_2227 askRelightLamp': '幽灵把灯吹灭了！花{0}重新点亮，接着玩吗？',
    CN_2228: '这一局',
    mail_ghosts: '幽灵的好朋友',
    mail_ghosts_text: '你在“幽灵来了”里打出了好成绩！\n\n幽灵们玩得很开心，托我们把这些送给你。',
  }),
];
