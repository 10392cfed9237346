import { ActAndFunType, FixedItemId, TaskType } from '../../src/core/config/ids';
import type { CfgItem } from '../../src/core/config/tables/cells';
import type { IconName } from '../art/icons';
import { firstBunch, flowerOf } from './flowers';
import { FieldWay, wayOf } from './functions';
import { TaskGuide } from './guide';
import { DEW, LEAF_MOULD, POLLEN } from './items';
import { BY_CALENDAR, diamond, exp, gold, item, NEVER, type Rows, texts, water } from './rows';
import { storyRows, storyTask } from './stories';

const { Plant, Order_Flower, Order_NPC, Cultivate, Flower_Make, Flower_Made_Sell, VaseBook, Shop_Show } = ActAndFunType;
const { Plant_Shop, Order_Shop, Happy_Game, Material_Compose, Daily_Task, Balloon, Technology, Rabbit } = ActAndFunType;
const fieldWays: Partial<Record<Work, number>> = {
  unlock: FieldWay.open,
  bed: FieldWay.bed,
};

/** What is to be done, by the kind of its counter: icon, words, and the way there. */
const WORK = {
  plant: [TaskType.planted, 'seeds', '播种{0}块花田', Plant],
  water: [TaskType.watered, 'can', '给{0}块花田浇水', Plant],
  harvest: [TaskType.harvested, 'basket', '收获{0}朵鲜花', Plant],
  unlock: [TaskType.unlocked, 'shovel', '开垦{0}块花田', Plant],
  level: [TaskType.levelled, 'star', '升级{0}次', Plant],
  order: [TaskType.ordered, 'envelope', '完成{0}份鲜花订单', Order_Flower],
  breed: [TaskType.bred, 'pot', '培育出{0}种新花', Cultivate],
  arrange: [TaskType.vases, 'ribbon', '插好{0}束花', Flower_Make],
  sell: [TaskType.displayed, 'coin', '把{0}束花摆上花架', Flower_Made_Sell],
  serve: [TaskType.served, 'heart', '满足{0}位客人的心愿', Order_NPC],
  upgrade: [TaskType.upgraded, 'book', '在图鉴里让花升{0}级', VaseBook],
  bed: [TaskType.bedUnlocked, 'stall', '添置{0}个花架', Shop_Show],
  decorate: [TaskType.decorated, 'chest', '给花店添{0}件装饰', Shop_Show],
  shop: [TaskType.seedsBought, 'feed', '在花材店买{0}次材料', Plant_Shop],
  train: [TaskType.trainLoaded, 'cart', '装满{0}趟花市的火车', Order_Shop],
  park: [TaskType.played, 'candy', '在欢乐园玩{0}局', Happy_Game],
  compose: [TaskType.composed, 'feedGold', '合成{0}份材料', Material_Compose],
  rabbit: [TaskType.rabbits, 'star', '敲开{0}只小兔的门', Rabbit],
  balloon: [TaskType.balloons, 'cosmos', '收下{0}次热气球的礼物', Balloon],
  research: [TaskType.researched, 'guide', '请陆博士研究{0}次', Technology],
  daily: [TaskType.dailyDone, 'task', '领取{0}份每日任务奖励', Daily_Task],
} as const satisfies Record<string, readonly [counter: number, icon: IconName, words: string, functionId: number]>;
export type Work = keyof typeof WORK;

export const TASK_ICONS: readonly IconName[] = [...new Set(Object.values(WORK).map(([, icon]) => icon))];

/** The name of a task holds its number; what it says of itself is filled with how far it has come. */
const names: Record<string, string> = Object.fromEntries(
  Object.entries(WORK).map(([work, [, , words]]) => [`taskDes_${work}`, words]),
);
export function task(taskId: number, work: Work, count: number) {
  const [taskType, iconId, words, functionId] = WORK[work];
  const nameId = `task_${work}_${count}`;
  names[nameId] = words.replace('{0}', String(count));
  return {
    taskId,
    taskType,
    iconId,
    nameId,
    desId: `taskDes_${work}`,
    itemId: 0,
    need: count,
    wayId: fieldWays[work] ?? wayOf(functionId),
  };
}

/**
 * The tasks that lead a player on, one after the other. What can be done again and again counts from then on, flowers that
 * were bred, upgraded or arranged also before.
 */
// biome-ignore format: five tasks a line
const BEGINNING: [Work | 'story', number][] = [
  ['harvest', 4], ['order', 1], ['plant', 4], ['breed', 1], ['harvest', 16],
  ['arrange', 1], ['sell', 1], ['order', 2], ['harvest', 24], ['order', 3],
  // The beginning is over. Now and then a story is told.
  ['upgrade', 1], ['story', 1], ['plant', 20], ['serve', 2], ['order', 4],
  ['harvest', 40], ['arrange', 3], ['sell', 3], ['arrange', 5], ['serve', 3],
  ['harvest', 60], ['upgrade', 2], ['order', 3], ['story', 2], ['sell', 3],
  ['water', 20], ['order', 4], ['story', 3], ['serve', 3], ['harvest', 80],
  ['upgrade', 2], ['arrange', 8], ['story', 4], ['serve', 3], ['sell', 5],
  ['harvest', 150], ['arrange', 6], ['plant', 40], ['serve', 6], ['order', 10],
  ['harvest', 400], ['story', 5], ['arrange', 15], ['serve', 6], ['plant', 50],
  ['story', 6], ['sell', 20],
];
/** The work of the later seasons: in each there is as much more of it, and a story at its end. */
// biome-ignore format: one season
const SEASON: [Work, number][] = [
  ['harvest', 300], ['order', 8], ['arrange', 20], ['serve', 6], ['plant', 40], ['sell', 6],
];
const SEASONS = 8;
/** In these there is less to do before the story: saved gardens know the tasks by their numbers. */
const SHORT = [3, 4, 5, 6, 7];
const TRAINING = [
  ...BEGINNING,
  ...Array.from({ length: SEASONS }, (_, i): typeof BEGINNING => [
    ...SEASON.slice(0, SHORT.includes(i + 1) ? -1 : undefined).map(([work, count]): [Work, number] => [
      work,
      count * (i + 3),
    ]),
    ['story', 7 + i],
  ]).flat(),
];
const STORIES = TRAINING.flatMap(([work], i) => (work === 'story' ? i + 1 : []));
/** Besides gold and experience: water to go on, what the next flower is bred from, or a treasure. */
const EXTRAS = [water(10), item(DEW, 5), item(POLLEN, 5), item(LEAF_MOULD, 5), diamond(10)];
/** What begins with the end of a task, by its number: a guide; and what else it brings. */
const GUIDES: Record<number, number | undefined> = {
  3: TaskGuide.breeding,
  5: TaskGuide.shop,
  8: TaskGuide.customers,
  10: TaskGuide.book,
  15: TaskGuide.handbook,
};
const GIFTS: Record<number, CfgItem[] | undefined> = { 5: firstBunch.map((flowerId) => item(flowerId, 2)) };
/**
 * Each day has some of these, of different kinds: what is to be done, from which level on, and the title. New ones stand at
 * the end.
 */
const DAILY: [work: Work, count: number, level: number, title: string][] = [
  ['plant', 20, 1, '播种时光'],
  ['water', 20, 1, '雨露滋润'],
  ['harvest', 80, 1, '满篮芬芳'],
  ['order', 5, 1, '有求必应'],
  ['arrange', 4, 1, '巧手插花'],
  ['sell', 4, 1, '花香四溢'],
  ['plant', 30, 6, '满园新绿'],
  ['water', 30, 6, '一场及时雨'],
  ['harvest', 120, 7, '丰收的一天'],
  ['order', 8, 7, '订单桌前排长队'],
  ['arrange', 10, 7, '花瓶都满了'],
  ['sell', 10, 7, '花架不空'],
  ['serve', 2, 1, '说到心里去'],
  ['serve', 5, 7, '客人都笑了'],
  ['shop', 2, 1, '花材店的早晨'],
  ['train', 2, 9, '开往花市'],
  ['park', 2, 10, '歇一歇，玩一会儿'],
  ['compose', 1, 11, '变废为宝'],
  ['upgrade', 1, 1, '一天天长大'],
  ['rabbit', 1, 7, '长耳朵的客人'],
  ['balloon', 1, 8, '天上掉下来的礼物'],
  ['research', 1, 17, '博士的问题'],
];
/** Now and then a day has its flower: how many of it, and the title. */
const FLOWER_DAYS: [flower: string, count: number, title: string][] = [
  ['初雪', 24, '今天的花：初雪'],
  ['晴天', 24, '今天的花：晴天'],
  ['粉颊', 24, '今天的花：粉颊'],
  ['绯霞', 12, '今天的花：绯霞'],
  ['秋樱', 24, '今天的花：秋樱'],
  ['紫烟', 24, '今天的花：紫烟'],
  ['白鸽', 10, '今天的花：白鸽'],
  ['朱颜', 24, '今天的花：朱颜'],
];
const ROAD: [Work, number][] = [
  ['harvest', 100],
  ['harvest', 500],
  ['order', 20],
  ['order', 100],
  ['breed', 5],
  ['breed', 12],
  ['unlock', 10],
  ['unlock', 25],
  ['arrange', 20],
  ['sell', 20],
];

/**
 * What a new player should reach in his first week: some targets for each day, all counted from the first. He has done a
 * part of them when their day comes, and goes on for about a day. Only the daily tasks can't be done ahead: there are six
 * a day, so that each day opens with something to do, however long he plays.
 */
// biome-ignore format: one day a line
const SEVEN_DAYS: [Work, number][][] = [
  [['harvest', 40], ['order', 3], ['plant', 20], ['arrange', 2]],
  [['breed', 4], ['order', 30], ['unlock', 8], ['daily', 7]],
  [['serve', 24], ['harvest', 1800], ['unlock', 12], ['daily', 13]],
  [['order', 70], ['upgrade', 28], ['train', 7], ['daily', 19]],
  [['level', 13], ['serve', 60], ['breed', 12], ['daily', 25]],
  [['order', 90], ['decorate', 3], ['train', 13], ['daily', 31]],
  [['upgrade', 50], ['level', 16], ['unlock', 22], ['daily', 37]],
];

/** What daily tasks and targets give, and their boxes ask for. */
const POINTS = 20030001;
const TARGET_POINTS = 20030005;
const TRAINING_ACTIVITY = 1110001;
const DAILY_ACTIVITY = 1380001;
const ROAD_ACTIVITY = 1490001;
const TARGET_ACTIVITY = 1120001;

/** Runs for all players, always. */
const always = (activityId: number, funId: number) => ({
  activityId,
  funId,
  level: 1,
  timeType: BY_CALENDAR,
  endTime: NEVER,
});

const tables: Rows = {
  Activity: [
    always(TRAINING_ACTIVITY, ActAndFunType.New_Player),
    { ...always(DAILY_ACTIVITY, ActAndFunType.Daily_Task), param: '0,1' },
    always(ROAD_ACTIVITY, ActAndFunType.Road_Grown),
    always(TARGET_ACTIVITY, ActAndFunType.Seven_Day_Task),
  ],
  Training: TRAINING.map(([work, count], i) => {
    const { need: progress, ...row } = work === 'story' ? storyTask(i + 1, count) : task(i + 1, work, count);
    const guide = GUIDES[i + 1];
    return {
      ...row,
      progress,
      rewardItems: [
        gold(35 * (i + 1) + Math.round(i ** 3 / 30)),
        exp(10 + 5 * i),
        EXTRAS[i % EXTRAS.length],
        ...(GIFTS[i + 1] ?? []),
      ],
      ...(guide && { completeGuideId: guide, rewardGuideId: guide }),
      nextId: i + 1 < TRAINING.length ? i + 2 : 0,
      lastId: i,
      order: i + 1,
    };
  }),
  DailyTask: [
    ...DAILY.map(([work, count, level]) => ({ ...task(0, work, count), level })),
    ...FLOWER_DAYS.map(([name, count]) => ({
      ...task(0, 'harvest', count),
      itemId: flowerOf(name),
      desId: `dailyTask_${name}`,
      level: 1,
    })),
  ].map((row, i) => ({
    ...row,
    taskId: 1001 + i,
    nameId: `dailyTask_${i + 1}`,
    activityId: DAILY_ACTIVITY,
    // For each piece of the work; more with the player's level.
    rewardItems: [gold(300 / row.need), exp(130 / row.need), item(POINTS, 20)],
  })),
  Task: ROAD.map(([work, count], i) => ({
    ...task(2001 + i, work, count),
    activityId: ROAD_ACTIVITY,
    rewardItems: [[diamond(10 + 5 * i), item(FixedItemId.SpeedUp, 2 + i), item(FixedItemId.Coupon, 1 + i)][i % 3]],
    claimTimes: 1,
  })),
  SevenTargetTask: SEVEN_DAYS.flatMap((targets, i) =>
    targets.map(([work, count], j) => {
      const { desId, ...row } = task(3001 + 10 * i + j, work, count);
      return {
        ...row,
        taskDes: desId,
        day: i + 1,
        rewardItems: [gold(50 * (i + 1) * (i + 2)), item(TARGET_POINTS, 10)],
      };
    }),
  ),
  TaskProgressReward: [
    ...[40, 80, 120].map((target, i) => ({
      indexId: i + 1,
      target,
      rewardItems: [diamond(5 * (i + 1))],
      activityId: DAILY_ACTIVITY,
      itemId: POINTS,
    })),
    ...[60, 120, 190, 260].map((target, i) => ({
      indexId: i + 11,
      target,
      rewardItems: [diamond(20 * (i + 1)), item([FixedItemId.SpeedUp, FixedItemId.Coupon][i % 2], 3 + i)],
      activityId: TARGET_ACTIVITY,
      itemId: TARGET_POINTS,
    })),
  ],
};

export const taskRows: Rows[] = [
  tables,
  ...storyRows(STORIES),
  texts({
    ...Object.fromEntries([...DAILY, ...FLOWER_DAYS].map((row, i) => [`dailyTask_${i + 1}`, String(row.at(-1))])),
    ...Object.fromEntries(FLOWER_DAYS.map(([name]) => [`dailyTask_${name}`, `收获{0}朵${name}`])),
  }),
  {
    // Also of the tasks that other files make.
    get ClientCn() {
      return texts(names).ClientCn;
    },
  },
];
