import { ActAndFunType, FixedItemId, ItemKind, TaskType } from '../../src/core/config/ids';
import type { IconName } from '../art/icons';
import { DEW, LEAF_MOULD, POLLEN } from './items';
import { BY_CALENDAR, diamond, exp, gold, item, items, NEVER, orders, type Rows, texts } from './rows';
import { task, type Work } from './tasks';

const ACTIVITY = 1450001;
const [MINUTE, HOUR] = [60, 3600];

/** What the tree grows with: planted on it, offered with a wish, or given to its roots. The better, the longer. */
const SEEDS: [name: string, about: string, seconds: number, exp: number, price: number][] = [
  ['青叶愿种', '刚好够许一个小小的愿望。', 2 * MINUTE, 5, 50],
  ['铃兰愿种', '风一吹，就会轻轻响。', 30 * MINUTE, 2, 100],
  ['暖阳愿种', '握在手心里，暖暖的。', 2 * HOUR, 2, 200],
  ['月光愿种', '只在夜里发芽。', 6 * HOUR, 1, 400],
  ['星河愿种', '传说它是从天上掉下来的。', 12 * HOUR, 1, 800],
];
export const TREE_SEEDS = SEEDS.length;
const seedId = (quality: number) => ItemKind.Item * 10_000 + 100 + quality;
const seed = (quality: number, count: number) => item(seedId(quality), count);
export const seedIcon = (quality: number) => `wish_${quality}`;
const COMPOSING = 900 + ActAndFunType.Material_Compose;
const FEED = 2;

const GROUPS: [tasks: [Work, number][], reward: ReturnType<typeof item>[]][] = [
  [
    [
      ['harvest', 30],
      ['water', 10],
      ['order', 3],
    ],
    [seed(1, 2), orders(3, 14)],
  ],
  [
    [
      ['harvest', 80],
      ['arrange', 3],
      ['order', 6],
    ],
    [diamond(20), seed(1, 2)],
  ],
  [
    [
      ['harvest', 150],
      ['serve', 4],
      ['sell', 5],
    ],
    [diamond(30), seed(2, 2)],
  ],
  [
    [
      ['plant', 60],
      ['arrange', 8],
      ['order', 12],
    ],
    [seed(3, 3), diamond(50)],
  ],
];

/** Wishes by quality: each kind of work brings a little more for a day. */
const { watered, planted, harvested, ordered, vases, earned, bred } = TaskType;
const { Gold, Exp, Water, Diamond } = FixedItemId;
const UNITS: Record<number, string> = { [Gold]: '金币', [Exp]: '经验', [Water]: '水滴', [Diamond]: '钻石' };
const WISHES: [
  name: string,
  icon: IconName,
  quality: number,
  work: string,
  type: number,
  item: number,
  value: number,
][] = [
  ['细雨之愿', 'can', 1, '每浇一块花田', watered, Gold, 5],
  ['春种之愿', 'seeds', 1, '每播种一块花田', planted, Exp, 1],
  ['金秋之愿', 'basket', 2, '每收获一朵花', harvested, Gold, 2],
  ['晨露之愿', 'drop', 2, '每完成一份鲜花订单', ordered, Water, 2],
  ['来信之愿', 'envelope', 3, '每完成一份鲜花订单', ordered, Gold, 100],
  ['巧手之愿', 'scissors', 3, '每插好一束花', vases, Exp, 20],
  ['花市之愿', 'stall', 4, '每卖出一束花', earned, Gold, 150],
  ['知己之愿', 'heart', 4, '每完成一份鲜花订单', ordered, Exp, 30],
  ['新芽之愿', 'pot', 5, '每培育出一种新花', bred, Diamond, 5],
  ['星光之愿', 'star', 5, '每完成一份鲜花订单', ordered, Diamond, 1],
];
export const wishIcons = WISHES.map(([, icon, quality]) => ({ name: `wish_${icon}`, icon, quality }));

/** By the level of the tree: what it takes, how many fruits, how likely they grow better, and the chance of each quality. */
const LEVELS: [exp: number, price: number, fruits: number, better: number, chances: number[]][] = [
  [0, 0, 2, 10, [70, 30, 0, 0, 0]],
  [60, 1000, 3, 20, [50, 35, 15, 0, 0]],
  [180, 3000, 3, 30, [35, 35, 20, 10, 0]],
  [400, 8000, 4, 40, [25, 30, 25, 15, 5]],
  [800, 20_000, 5, 50, [15, 25, 30, 20, 10]],
];
const FRUITS = [[orders(2, 14)], [exp(60)], [item(FixedItemId.SpeedUp, 2)], [diamond(4)], [seed(3, 1), diamond(4)]];

const tables: Rows = {
  Activity: [{ activityId: ACTIVITY, funId: ActAndFunType.Tree, level: 1, timeType: BY_CALENDAR, endTime: NEVER }],
  // The tree opens its own screen, as it stands: the way leads to it on the map.
  GetWay: [
    {
      id: 900 + ActAndFunType.Tree,
      funId: ActAndFunType.Tree,
      type: 2,
      posX: 35,
      posY: 68,
      pY: -90,
      desc: 'funName_45',
    },
  ],
  TreeTask: GROUPS.flatMap(([tasks], group) =>
    tasks.map(([work, count], i) => {
      const { wayId: _, ...row } = task(100 * (group + 1) + i + 1, work, count);
      return { ...row, groupId: group + 1, nextGroupId: group + 1 < GROUPS.length ? group + 2 : 0 };
    }),
  ),
  TreeGroupReward: GROUPS.map(([, rewardItems], group) => ({ groupId: group + 1, rewardItems })),
  TreeProp: SEEDS.map(([, , time, treeExp], i) => ({ itemId: seedId(i + 1), time, treeExp })),
  TreeLevel: [3, 8, 16, 30, 50].map((demand, i) => ({ taskId: i + 1, demand, addition: i >> 1 })),
  ItemCompose: SEEDS.map(([, , , , price], i) => ({
    itemId: seedId(i + 1),
    num: 2 * (i + 1),
    composeIds: [DEW, POLLEN, LEAF_MOULD],
    costItems: [gold(price)],
    type: FEED,
    quality: i + 1,
  })),

  TreeV2: [
    {
      CD: 1,
      freeWish: 1,
      wishMax: 5,
      cdMature1: 5 * MINUTE,
      speedCost1: [diamond(20)],
      cdMature2: 10 * MINUTE,
      speedCost2: [diamond(10)],
    },
  ],
  ItemQuality: SEEDS.map((_, i) => ({
    itemId: seedId(i + 1),
    quality: i + 1,
    lowestQuality: Math.max(1, i),
    treeExp: 20 * (i + 1),
    fruitNum: i < 2 ? 1 : 2,
  })),
  TreeLevelV2: LEVELS.map(([treeExp, price, pickMax, fruitProp, chances], i) => ({
    level: i + 1,
    treeExp,
    fruitProp,
    pickMax,
    buffProp: chances.flatMap((chance, quality) => (chance ? [item(quality + 1, chance)] : [])),
    upgradeCost: price ? [gold(price)] : [],
  })),
  TreeBuffV2: WISHES.map(([, , quality, , type, specifyParam, value], i) => ({
    Id: i + 1,
    type,
    icon: wishIcons[i].name,
    name: `treeWish_${i + 1}`,
    desc: `treeWishDes_${i + 1}`,
    quality,
    prop: 50,
    value,
    specifyParam,
  })),
  TreeFruitV2: FRUITS.map((pickReward, i) => ({ ID: i + 1, level: i + 1, pickReward })),
};

export const treeRows: Rows[] = [
  tables,
  items(
    SEEDS.map(([name, about], i) => ({
      itemId: seedId(i + 1),
      name,
      about,
      icon: seedIcon(i + 1),
      type: ItemKind.Item,
      quality: i + 1,
      source: [COMPOSING],
    })),
  ),
  texts({
    ...Object.fromEntries(
      WISHES.flatMap(([name, , , work, , item, value], i) => [
        [`treeWish_${i + 1}`, name],
        [`treeWishDes_${i + 1}`, `${work}，多得${value}${UNITS[item]}`],
      ]),
    ),
    // The young tree
    CN_412: '许愿树的心愿',
    'CN_231 treeGrowsWithWishes': '帮它完成这些心愿，它就会长大一些',
    'CN_989 lastTreeWish': '最后的心愿了，完成后它就能听见你的愿望',
    CN_807: '谢礼：',
    CN_411: '完成心愿',
    // The grown tree
    'CN_234 plantWishSeed': '选一颗愿种，种到树上吧',
    'CN_232 ripeIn': '{0}后成熟',
    'CN_233 wishingTreeLevel': '许愿树 {0}级',
    'CN_685 nextTreeLevel': '下一级：{0}级',
    'CN_413 plantingsToLevelUp': '种满{0}次就升级',
    CN_806: '已经攒下的经验',
    CN_809: '愿种',
    CN_810: '越珍贵的愿种，结的果实经验越多',
    CN_808: '成熟需要',
    CN_811: '种下',
    // The tree with levels: its words stand in the code
    描述: '愿种越珍贵，换来的祝福越好',
    描述1: '会结出果实',
    描述2: '许愿树的经验',
  }),
];
