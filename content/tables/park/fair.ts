import { ActAndFunType, FixedItemId, ItemKind, TaskType, VideoEnum, VideoReset } from '../../../src/core/config/ids';
import type { CfgItem } from '../../../src/core/config/tables/cells';
import { ExchangeLimitType } from '../../../src/core/session/records/kinds';
import { GameId } from '../../../src/game/minigames/park/games';
import { PARK_COIN, PARK_TICKET } from '../../../src/game/minigames/park/rules';
import { wayOf } from '../functions';
import { DEW, LEAF_MOULD, POLLEN } from '../items';
import { BY_CALENDAR, diamond, gold, item, items, NEVER, type Rows, texts, water } from '../rows';
import { coins, tickets } from './game';

// What all games of the park share: its tasks, its shop, the prizes of its ranks, and its words.

const ACTIVITY = 1540001;
const id = (shelf: number, i: number) => 1540000 + 100 * shelf + i + 1;
const { Happy_Game, Plant, Order_Flower } = ActAndFunType;

/** Counter, how much for each reward, how often a day, words, coins, and where it is done. */
const TASKS: [counter: number, need: number, times: number, words: string, coins: number, wayId?: number][] = [
  [TaskType.played, 3, 2, '在欢乐园玩{0}局', 2, wayOf(Happy_Game)],
  [TaskType.harvested, 20, 3, '收获{0}朵鲜花', 2, wayOf(Plant)],
  [TaskType.ordered, 2, 3, '完成{0}份鲜花订单', 2, wayOf(Order_Flower)],
  [TaskType.watched, 1, 3, '看一段视频', 3],
];

const [WEEK, ALWAYS] = [ExchangeLimitType.WEEK, ExchangeLimitType.All];
const GOODS: [reward: CfgItem, price: number, limit: number, limitType?: number][] = [
  [diamond(20), 60, 3],
  [item(FixedItemId.SpeedUp, 5), 40, 5],
  [item(FixedItemId.Coupon, 3), 40, 5],
  [item(DEW, 5), 30, 5],
  [item(POLLEN, 5), 30, 5],
  [item(LEAF_MOULD, 5), 30, 5],
  [water(20), 25, 5],
  [gold(5000), 20, 10],
  [coins(2), 10, -1, ALWAYS],
];

const SCORE_GAMES = [GameId.FIND, GameId.DELETE, GameId.CARD, GameId.COMPOSE, GameId.FLOWER];
const PRIZES: [min: number, max: number, ...rewards: CfgItem[]][] = [
  [1, 1, diamond(10), tickets(50)],
  [2, 3, diamond(6), tickets(40)],
  [4, 10, diamond(4), tickets(30)],
  [11, 50, diamond(2), tickets(20)],
  [51, 0, tickets(10)],
];

/** Goes on with a round, and helps in it. */
const { tilesShuffle, tilesUndo, goOn, tilesLift, moreCups, cupsGather, cupsShuffle, plotsGather, plotsShuffle } =
  VideoEnum;
const HELP = [tilesShuffle, tilesUndo, goOn, tilesLift, moreCups, cupsGather, cupsShuffle, plotsGather, plotsShuffle];

const tables: Rows = {
  Activity: [{ activityId: ACTIVITY, funId: Happy_Game, level: 1, timeType: BY_CALENDAR, endTime: NEVER }],
  Task: TASKS.map(([taskType, need, claimTimes, , count, wayId = 0], i) => ({
    taskId: id(1, i),
    activityId: ACTIVITY,
    taskType,
    need,
    claimTimes,
    wayId,
    rewardItems: [coins(count)],
    nameId: `parkTask_${i + 1}`,
    desId: 'parkTask',
  })),
  ExchangeShop: GOODS.map(([reward, price, limit, limitType = WEEK], i) => ({
    id: id(2, i),
    activityId: ACTIVITY,
    sort: i + 1,
    limitType,
    limit,
    endTime: NEVER,
    rewardItems: [reward],
    costItems: [tickets(price)],
  })),
  RankDailyReward: SCORE_GAMES.flatMap((rankActivityId) =>
    PRIZES.map(([min, max, ...rewardItems], i) => ({
      indexId: rankActivityId * 100 + i + 1,
      rankActivityId,
      min,
      max,
      rewardItems,
    })),
  ),
  Video: [
    { videoId: VideoEnum.parkCoin, limit: 3, freshTime: VideoReset.Midnight },
    ...HELP.map((videoId) => ({ videoId, limit: 10, freshTime: VideoReset.Midnight })),
  ],
  Help: [{ helpId: 248, title: 'funName_54', content: 'parkRule' }],
};

export const parkFairRows: readonly Rows[] = [
  tables,
  items(
    [
      { itemId: PARK_COIN, name: '乐园币', icon: 'parkCoin', about: '在欢乐园玩一局要用一枚。做乐园任务就能得到。' },
      {
        itemId: PARK_TICKET,
        name: '欢乐券',
        icon: 'ticketSky',
        about: '在欢乐园的游戏里赢来的，可以在乐园商店里用。',
      },
    ].map((row) => ({ ...row, type: ItemKind.Point, source: [wayOf(Happy_Game)] })),
  ),
  texts({
    parkRule:
      '玩一局用一枚乐园币。积分游戏赢来的欢乐券，会计入当天的排行，零点结算，奖励寄到邮箱。\n闯关游戏一关比一关难，过了一关，下一关就会打开。\n欢乐券可以在乐园商店里换东西。',
    ...Object.fromEntries(TASKS.map(([, need, , words], i) => [`parkTask_${i + 1}`, words.replace('{0}', `${need}`)])),
    parkTask: '每完成一次，就能领一次',
    mail_park: '欢乐园排行奖励',
    mail_park_text: '恭喜你！昨天在“{0}”里，你得到了第{1}名。\n\n奖励随信送上，请收下。',
    'CN_110 start': '开始',
    CN_311: '好的',
    CN_314: '返回',
    'CN_499 wrongFlower': '不是这一朵，再找找看',
    CN_2054: '乐园商店',
    'CN_2055 parkShopRenewsIn': '{0}后上新',
    'CN_2056 todaysScore': '今日得分：',
    'CN_2057 roundsPlayedAndWon': '玩过{0}局，赢了{1}局',
    CN_2058: '找出这些花',
    'CN_2059 askTimeByVideo': '时间到了！看一段视频，再玩{0}秒？',
    'CN_2060 rankedScore': '得分：',
    CN_2061: '每天零点结算，奖励寄到邮箱',
    'CN_2259 stagesPassed': '已通过{0}/{1}关',
    CN_2377: '花儿成长表',
    park_grow: '两块一样的花砖碰到一起，就会长大一步',
    'CN_2260 scoreGames': '积分游戏',
    'CN_2261 stageGames': '闯关游戏',
  }),
];
