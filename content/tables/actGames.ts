/*
 * Builds the table rows for three small games that run beside events: two of matching tiles and
 * one of growing flowers. Short lists of tasks, score steps and places become full rows, tied
 * together by the activityId made for each game. The tile games get tasks; the growing game gets
 * gifts for its total score and a ranking by its best round. The tables come first in the exported
 * list, then help, items and texts, and these must agree on ids and keys: the desId of a task has
 * its words among the texts.
 */
import { ActAndFunType, FixedItemId, ItemKind, TaskType } from '../../src/core/config/ids';
import type { CfgItem } from '../../src/core/config/tables/cells';
import { ActGameItem, GROWING } from '../../src/game/minigames/activity/plan';
import { helps } from './help';
import { DEW, LEAF_MOULD, POLLEN } from './items';
import { tileRows } from './park/clear';
import { BY_CALENDAR, diamond, gold, item, items, type Rows, texts, water } from './rows';
import { task, type Work } from './tasks';

/**
 * ACT_GAME numbers the games themselves. The other three are their hosts, matched to TILES,
 * MORE_TILES and GROW by position alone, so a change of order gives a game another event and
 * another activityId.
 */
const { ACT_GAME, SPRING, ETERNAL_FLOWER, WORKER } = ActAndFunType;
/**
 * A round costs one of these after the free ones. The tasks of one tile event bring 12, and 5 more
 * when all are done.
 */
const ticket = (count: number) => item(ActGameItem.ticket, count);

/** Each goes with an event, and takes place as long as that does. */
const [TILES, MORE_TILES, GROW] = [SPRING, ETERNAL_FLOWER, WORKER].map((host, i) => ({
  activityId: ACT_GAME * 10_000 + i + 1,
  funId: ACT_GAME,
  timeType: BY_CALENDAR,
  param: host * 10_000 + 1,
}));

/** Words, what is counted, how much of it, and what it brings. */
const TASKS: [work: Work | 'play', need: number, ...rewards: CfgItem[]][] = [
  ['play', 1, ticket(1), gold(2000)],
  ['harvest', 60, ticket(2)],
  ['order', 8, ticket(2)],
  ['play', 5, ticket(2), item(DEW, 5)],
  ['arrange', 6, ticket(2)],
  ['harvest', 200, ticket(3)],
  ['play', 12, item(FixedItemId.SpeedUp, 5), item(POLLEN, 5)],
  ['play', 25, diamond(40), item(LEAF_MOULD, 8)],
];
/**
 * The fields after the spread win over those that task sets. Work has no 'play', so that row is
 * made by hand. A new kind of work also needs an actTask_ text.
 */
const tasksOf = ({ activityId }: { activityId: number }, place: number): Rows['Task'] => {
  // Each place has 20 numbers: place 0 uses 17300 to 17308 and place 1 uses 17320 to 17328. With
  // more than 19 tasks, the closing row would run into the next place.
  const id = (i: number) => 17_300 + 20 * place + i;
  // The closing row, for finishing the others: its need is TASKS.length, now 8, so it does not
  // count itself.
  const all = { taskType: TaskType.others, desId: 'actTask_all', rewardItems: [diamond(100), ticket(5), water(30)] };
  return [
    ...TASKS.map(([work, need, ...rewardItems], i) => ({
      ...(work === 'play' ? { taskId: id(i), taskType: TaskType.eventPlayed, need } : task(id(i), work, need)),
      activityId,
      claimTimes: 1,
      desId: `actTask_${work}`,
      rewardItems,
    })),
    { taskId: id(TASKS.length), activityId, claimTimes: 1, need: TASKS.length, ...all },
  ];
};

/** What the tools of the tiles cost once their free uses are spent. */
const prices = { items1: [diamond(10)], items2: [diamond(5)], items3: [diamond(15)] };
/**
 * Shared by games 101 and 102, so a change here reaches both; they differ only in their ids,
 * deleteType and prize.
 */
const tiles = {
  costItems: [ticket(1)],
  freeNum: 3,
  deleteCount: 6,
  ...prices,
  freshTimes: 1,
  maxFresh: 3,
  undoTimes: 2,
  maxUndo: 5,
  topTimes: 1,
  maxTop: 3,
};
/** From this score on a round of the growing flowers is won. */
const WON = 600;

/** All points, and what they bring. */
const RUNGS: [num: number, reward: CfgItem][] = [
  [100, gold(3000)],
  [1000, ticket(2)],
  [2500, item(FixedItemId.SpeedUp, 5)],
  [5000, diamond(30)],
  [9000, item(DEW, 10)],
  [15_000, ticket(5)],
  [25_000, diamond(80)],
  [40_000, diamond(150)],
];
/**
 * Both ends count, and the ranges must neither overlap nor leave a gap: place 7 falls in 4 to 10
 * and brings 60 diamonds and 8000 gold. There is no row beyond place 50.
 */
const PLACES: [min: number, max: number, ...rewards: CfgItem[]][] = [
  [1, 1, diamond(200), gold(20_000)],
  [2, 2, diamond(150), gold(15_000)],
  [3, 3, diamond(100), gold(10_000)],
  [4, 10, diamond(60), gold(8000)],
  [11, 50, diamond(30), gold(5000)],
];
/**
 * The id of a GetWay row, which the ticket names as its source; the equal number in the Task table
 * is a separate row.
 */
const TO_TASKS = 17_301;

/**
 * Steps count the score item and ranking the best item, so the two must not be swapped. Their
 * indexId comes from the position in the list: a row put in the middle renumbers all after it.
 */
const tables: Rows = {
  Activity: [TILES, MORE_TILES, GROW],
  ActivityGame: [
    { gameId: 101, activityId: TILES.activityId, ...tiles, deleteType: 6, successItems: [diamond(10), gold(3000)] },
    {
      gameId: 102,
      activityId: MORE_TILES.activityId,
      ...tiles,
      deleteType: 8,
      successItems: [diamond(15), gold(4000)],
    },
    {
      gameId: GROWING,
      activityId: GROW.activityId,
      costItems: [ticket(1)],
      freeNum: 3,
      gameIcon: 'act_grow',
      changeScore: 1500,
      spendBuy: [diamond(20)],
      spendMax: 5,
      successItems: [gold(3000), item(FixedItemId.SpeedUp, 1)],
    },
  ],
  ActivityGameReward: [
    { indexId: 1, activityId: GROW.activityId, gameId: GROWING, minPoint: WON, maxPoint: 1_000_000 },
  ],
  ACTDelete: tileRows,
  Task: [...tasksOf(TILES, 0)!, ...tasksOf(MORE_TILES, 1)!],
  ActivityProgressReward: RUNGS.map(([num, reward], i) => ({
    indexId: 17_300_001 + i,
    activityId: GROW.activityId,
    itemId: ActGameItem.score,
    num,
    rewardItems: [reward],
  })),
  RankActivity: [{ activityId: GROW.activityId, rankItemId: ActGameItem.best, target: WON }],
  RankActivityReward: PLACES.map(([min, max, ...rewardItems], i) => ({
    indexId: 17_300_001 + i,
    activityId: GROW.activityId,
    min,
    max,
    rewardItems,
  })),
  GetWay: [{ id: TO_TASKS, funId: ACT_GAME, type: 1, closeType: 1, openModuleId: 1008, desc: 'act_tasks' }],
};

/** The small games that go with an event. */
export const actGameRows: readonly Rows[] = [
  tables,
  helps({
    386: [
      '花儿长大',
      `往上、下、左、右滑动手指，所有花砖都会滑到边上。两块一样的碰到一起，就会长大一步，并且得分。\n每滑一次，就长出新的花砖。分数高了，一次会长出两块。再也滑不动的时候，这一局就结束了。\n一局得到${WON}分就算挑战成功。所有得分加起来可以领好礼，一局的最高得分用来排名。\n每天第一次来，送三张游戏券。`,
    ],
    1006: [
      '花砖三消',
      '点一块没有被压住的花砖，它会落到下面的格子里。三块一样的花砖碰到一起就会消失，花砖全部消完就赢了。\n格子有七个，放满了就输了。\n上移、撤回和洗牌能帮你一把。免费的次数用完以后，可以用钻石再换几次。\n每天第一次来，送三张游戏券。',
    ],
  }),
  items(
    [
      {
        itemId: ActGameItem.ticket,
        name: '游戏券',
        icon: 'ticketGold',
        source: [TO_TASKS],
        about: '花会的小游戏，玩一局用一张。花会结束就没有用了。',
      },
      { itemId: ActGameItem.score, name: '游戏积分', icon: 'starPetal', about: '花儿长大时得到的分数。' },
      { itemId: ActGameItem.best, name: '最高得分', icon: 'trophy', about: '一局里得到的最高分数。' },
    ].map((row) => ({ ...row, type: ItemKind.Point, quality: 0 })),
  ),
  texts({
    'miniGame_101 growingGame': '花儿长大',
    act_tiles: '三块一样的花砖碰到一起就会消失。\n全部消完，就能赢得奖励！',
    act_grow: `滑动手指，让一样的花砖碰到一起，长大一步。\n得到${WON}分，就能赢得奖励！`,
    act_swipe: `让一样的花砖碰到一起，得到${WON}分就赢了`,
    act_rank: '按一局的最高得分排名',
    act_tasks: '小游戏任务',
    actTask_play: '玩{0}局小游戏（{1}）',
    actTask_harvest: '收获{0}朵鲜花（{1}）',
    actTask_order: '完成{0}份鲜花订单（{1}）',
    actTask_arrange: '插好{0}束花（{1}）',
    actTask_all: '完成全部{0}个任务（{1}）',
    'CN_2028 flowerTiles': '花砖三消',
    'CN_2046 startGame': '开始游戏',
    'CN_2048 askBuyUndo': '用{0}{1}，再撤回一次？',
    'CN_2049 askBuyShuffle': '用{0}{1}，再洗一次牌？',
    'CN_2273 askBuyLift': '用{0}{1}，再上移一次？',
    'CN_2374 growingBestScore': '最高分：',
    'CN_2375 totalScore': '总得分：',
    CN_2376: '得分好礼',
    'CN_2378 askLeaveScoredRound': '现在离开，这局就结束了，得分照样算。确定离开吗？',
    'CN_2388 growingScore': '得分：',
  }),
];
