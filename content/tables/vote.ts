import { ActAndFunType, FixedItemId, ItemKind } from '../../src/core/config/ids';
import { votePlan } from '../../src/game/events/vote/plan';
import { ownBunch } from './flowers';
import { wayOf } from './functions';
import { diamond, gold, item, items, onDay, type Rows, texts } from './rows';

const activity = { activityId: 1860001 };
const [CAST, TICKET] = [votePlan.points!, votePlan.items![0]];

/** The weekend's vote between two arrangements. */
export const voteRows: readonly Rows[] = [
  items([
    { itemId: CAST, name: '投出的票', icon: 'voteCast', type: ItemKind.Item, quality: 2 },
    {
      itemId: TICKET,
      name: '投票券',
      icon: 'voteTicket',
      about: '完成每日任务就能得到。',
      source: [wayOf(ActAndFunType.Daily_Task)],
      type: ItemKind.Item,
      quality: 2,
    },
  ]),
  {
    Activity: [{ ...activity, funId: ActAndFunType.WEEKEND_PK, timeType: 1, startTime: onDay(42) }],
    Help: [{ helpId: 343, title: 'funName_86', content: 'helpWords_343' }],
    Pk: [
      {
        indexId: 1,
        pollNum: 300,
        coefficient: 1,
        addCoefficient: 0.05,
        maxCoefficient: 2,
        itemId: FixedItemId.Diamond,
        dailyReward: [item(TICKET, 1)],
      },
    ],
    PkDetail: [
      {
        ...activity,
        itemId1: ownBunch('木桶'),
        itemId2: ownBunch('星夜瓶'),
        scale1: [1, 1],
        scale2: [1, 1],
        vId: TICKET,
      },
    ],
    ActivityProgressReward: [5, 15, 30].map((num, i) => ({
      ...activity,
      indexId: 18_601 + i,
      itemId: CAST,
      num,
      rewardItems: [gold(5000 * (i + 1)), diamond(10 * (i + 1))],
    })),
  },
  texts({
    helpWords_343:
      '两束花，你更喜欢哪一束？选好以后，用投票券为它投票。完成每日任务就能得到投票券。\n投票结束时，票数多的一束获胜，支持它的人按自己投出的票数分享奖池。\n投票人越多，礼物列车的礼包买得越多，奖池就越大。',
    vote_total: '大家投出的票',
    vote_none: '还没有人买过礼包',
    vote_mine: '我支持它',
    mail_vote: '你选的花束赢了',
    mail_vote_text: '周末投票结束了，你支持的花束赢得了更多喜爱！\n\n这是奖池里属于你的一份，请收下。',
    CN_2240: '总奖池',
    CN_2241: '我投出的票',
    'CN_2242 supportIt': '支持它',
    'CN_2243 poolFactor': '奖池倍数：',
    'CN_2244 thinkAgain': '再想想',
    'CN_2245 askSupportBunch': '选好就不能换了，确定支持这束花吗？',
    'CN_2246 vote': '投票',
    CN_2247: '礼包记录',
    CN_2248: '购买礼包时不显示我的名字',
    'CN_2249 boughtAndPoolGrew': '{0}买下“{1}”，奖池变大了！',
    'CN_2250 playerBought': '{0}买下了“{1}”',
  }),
];
