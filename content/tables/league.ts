import { FixedItemId, TaskType, VideoEnum, VideoReset } from '../../src/core/config/ids';
import type { CfgItem } from '../../src/core/config/tables/cells';
import type { IconName } from '../art/icons';
import { varieties } from './flowers';
import { DEW, LEAF_MOULD, POLLEN } from './items';
import { FRAMES, LEAGUE_FRAMES } from './profile';
import { diamond, gold, item, type Rows, texts, water } from './rows';

const HOUR = 3600;
/** The year 2100. */
const FOR_EVER = 4_102_416_000;

// ---- tasks: how much of them is asked for at least, and the points for each
const [EASY, MIDDLE, HARD] = [1, 2, 3];
const BY_SIGN = 3;
type Work = readonly [
  words: string,
  sign: IconName,
  counter: number,
  quality: number,
  least: number,
  score: number,
  hours: number,
  of?: readonly number[],
];
/** Flowers that every member can grow. */
const COMMON = varieties.filter(({ level }) => level > 0 && level <= 4).map(({ flowerId }) => flowerId);
const WORK: readonly Work[] = [
  ['收获{0}朵鲜花', 'basket', TaskType.harvested, EASY, 30, 0.8, 4],
  ['收获{0}朵{1}', 'basket', TaskType.harvested, MIDDLE, 20, 1.6, 6, COMMON],
  ['播种{0}块花田', 'seeds', TaskType.planted, EASY, 16, 1.5, 4],
  ['给{0}块花田浇水', 'can', TaskType.watered, EASY, 16, 1.5, 4],
  ['完成{0}份鲜花订单', 'envelope', TaskType.ordered, MIDDLE, 4, 9, 6],
  ['插好{0}束花', 'ribbon', TaskType.vases, MIDDLE, 8, 4.5, 6],
  ['满足{0}位客人的心愿', 'heart', TaskType.served, HARD, 5, 12, 8],
  ['把{0}束花摆上花架', 'stall', TaskType.displayed, MIDDLE, 8, 4, 6],
  ['装满{0}趟花市的火车', 'chest', TaskType.trainLoaded, HARD, 2, 30, 12],
];

// ---- tiers, from bronze to diamond
const tier = (i: number, rising: number, falling: number) => ({
  type: i,
  Name: `CN_${957 - i}`,
  promotion: [rising, falling],
  taskNum: 6 + 3 * i,
  taskLimit: 4 + i,
  goldenRequireNum: 1.5,
  flagNum: 4 + 2 * i,
  flagDistance: 60 * i,
  rankHeadFrame: [item(FRAMES.find(({ art }) => art === LEAGUE_FRAMES[i - 1][0])!.id, 1)],
});

// ---- boxes: the first costs a member's points, the others keys
const box = (quality: number, cost: CfgItem, rewardItems: CfgItem[]) => ({
  indexId: quality + 1,
  quality,
  rewardItems,
  costItems: [cost],
});
const key = (count: number) => item(FixedItemId.LeagueKey, count);

/** Guilds from elsewhere, which fill the groups. */
const ROBOTS = ['松果花坊', '星芒花坊', '小溪花坊', '蒲公英花坊', '四叶草花坊', '月光花坊', '蜂蜜花坊', '风铃花坊'];

/** Arrangements of the first vases, each with three flowers that go well together. */
const BEDS: readonly [recipe: number, count: number][] = [
  [1, 10],
  [4, 12],
  [9, 10],
  [12, 12],
  [17, 10],
  [25, 8],
];

const helper = (indexId: number, name: string, model: string, point: number, price: number) => ({
  indexId,
  Name: name,
  icon: `helper_${indexId - 100}`,
  Model: model,
  action: 'idle',
  point,
  hireCost: [item(4, price), item(12, price * 2.5)],
});

/** The league of the guilds. */
export const leagueRows: readonly Rows[] = [
  {
    GuildCompetitionOther: [
      {
        indexId: 1,
        guildNum: 5,
        needNum: 1,
        giveUpTaskCd: 600,
        delCd: 600,
        typeRate: 10,
        middleType: MIDDLE,
        seniorType: HARD,
        taskRefreshCost0: [gold(500)],
        taskRefreshCost1: [diamond(5)],
        taskRefreshCost2: [diamond(10)],
        goldenNum: 0.5,
        buyTaskLimit: 5,
        buyTaskCost: [diamond(20)],
        bedCostNum: 2,
        bedTime: 30,
        bedLimit: 2,
      },
    ],
    GuildCompetitionTask: WORK.map(([, sign, taskType, quality, least, score, hours, of = []], i) => ({
      indexId: i + 1,
      quality,
      taskType,
      IconType: of.length ? 1 : BY_SIGN,
      taskIcon: sign,
      taskItems: [...of],
      randomNum: least,
      limitedTime: hours * HOUR,
      score,
      weight: 10,
      description: `leagueTask_${i + 1}`,
    })),
    GuildCompetitionRank: [tier(1, 2, 0), tier(2, 1, 1), tier(3, 1, 2), tier(4, 0, 2)],
    GuildCompetitionReward: [
      box(0, item(FixedItemId.LeagueCoin, 30), [gold(4000), water(10), item(DEW, 3), item(POLLEN, 3)]),
      box(1, key(2), [gold(8000), water(15), item(LEAF_MOULD, 4), diamond(3)]),
      box(2, key(2), [gold(12_000), water(20), item(POLLEN, 6), diamond(5)]),
      box(3, key(3), [gold(20_000), item(DEW, 10), item(FixedItemId.SpeedUp, 2), diamond(10)]),
      box(4, key(3), [gold(30_000), item(LEAF_MOULD, 12), item(FixedItemId.SpeedUp, 3), diamond(15)]),
    ],
    GuildCompetitionRobot: ROBOTS.map((_, i) => ({ indexId: i + 1, robotName: `leagueRobot_${i + 1}` })),
    GuildCompetitionHire: [
      helper(101, 'leagueHelper_1', 'npc_04', 12, 100),
      helper(102, 'leagueHelper_2', 'npc_05', 30, 220),
    ],
    GuildCompetitionBed: BEDS.map(([ikebanaId, num], i) => ({
      indexId: i + 1,
      ikebanaId,
      num,
      startTime: 0,
      endTime: FOR_EVER,
    })),
    Video: [{ videoId: VideoEnum.leagueTasks, limit: 5, freshTime: VideoReset.Midnight }],
  },
  texts({
    ...Object.fromEntries(ROBOTS.map((name, i) => [`leagueRobot_${i + 1}`, name])),
    leagueHelper_1: '学徒小羊',
    leagueHelper_2: '花婶',

    // The map
    'CN_967 leagueChest': '联赛宝箱',
    CN_969: '赛季结束啦！',
    'CN_970 leagueFrameGift': '你的公会打完了{0}，送你一个头像框',
    CN_971: '公会联赛',
    'CN_972 leagueHistory': '历届战绩',
    'CN_973 nextLeagueIn': '距离下一场还有{0}',
    'CN_979 topTwoRise': '前两名晋级',
    'CN_980 firstRisesLastFalls': '第一名晋级，最后一名降级',
    'CN_981 oneRisesTwoFall': '第一名晋级，最后两名降级',
    'CN_982 lastTwoFall': '最后两名降级',
    CN_984: '公会还没有参加联赛，等下一场开战吧',

    // The task board
    'CN_571 askReplaceTask': '要花{0}换一个任务吗？',
    CN_912: '联赛任务',
    'CN_913 chooseTask': '选一个任务吧',
    'CN_914 allLeagueTasksDone': '这一场的任务都完成啦，辛苦了！',
    CN_915: '接取任务',
    'CN_916 askRemoveTask': '要删掉这个任务吗？过一会儿会有新的。',
    CN_917: '换什么样的任务',
    CN_918: '随便换一个',
    CN_919: '换一个中级任务',
    CN_920: '换一个高级任务',
    'CN_921 askReplaceGoldenTask': '这是金色任务，真的要换掉吗？',
    'CN_922 askMakeTaskGolden': '花{0}升级成金色任务？\n完成后得到{1}和{2}。',
    CN_923: '购买次数',
    'CN_924 purchasesLeft': '还能购买{0}次',
    'CN_925 memberDoingTask': '{0}正在做：{1}',
    CN_926: '贡献榜',
    CN_927: '每位成员完成的任务和赢得的奖章',
    'CN_944 askDropTask': '要放弃这个任务吗？进度不会保留。',
    'CN_945 waitAfterDroppingTask': '刚放弃过任务，还要等',
    'CN_946 askAcceptTask': '接下这个任务吗？要在时限内完成哦。',
    'CN_962 noTaskPurchasesLeft': '购买次数已经用完了',
    CN_2047: '大家最近的记录都在这里',
    'CN_2253 memberFinishedTask': '{0} {1}得{4}分：{2}',
    'CN_2254 memberDroppedTask': '{0} {1}放弃了“{2}”',

    // The beds
    CN_929: '联赛花台',
    'CN_930 bunchesNeeded': '需要花束',
    CN_931: '花台日志',
    'CN_932 ownStands': '我的花台：{0}',
    CN_933: '可以得到',
    CN_934: '去插花',
    'CN_935 memberPlacedBunches': '{0}摆上了{1}束花',
    'CN_936 memberSoldBunches': '{0}的花束卖完了，得到{1}和{2}',
    'CN_937 memberTookBunchesBack': '{0}收回了花束，得到{1}和{2}',
    'CN_939 standUsedBy': '{0}正在用这个花台',
    'CN_940 arrangeMoreBunches': '花束还不够，先去插一些吧',
    CN_941: '花台日志',
    CN_942: '花台上发生的事都记在这里',

    // The guild's house
    'CN_128 hireTimeLeft': '剩余',
    'CN_909 onlyOwnRankChest': '只能打开自己段位的宝箱',
    CN_947: '公会之家',
    'CN_948 helpers': '帮手',
    'CN_949 helperHourlyPoints': '帮手每小时赢得',
    'CN_950 renewHireAutomatically': '到期自动续请',
    'CN_951 hireHelper': '请来帮忙',
    'CN_952 hireDuration': '时长',
    'CN_957 pastSeasons': '历届战绩',
    'CN_958 placing': '排名',
    'CN_960 switchedOn': '开',
    'CN_961 switchedOff': '关',
    'CN_2005 hireHelperFirst': '请来以后才能打开',
    ...Object.fromEntries(WORK.map(([words], i) => [`leagueTask_${i + 1}`, words])),
  }),
];
