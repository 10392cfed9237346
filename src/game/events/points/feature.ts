import { ActAndFunType } from '../../../core/config/ids';
import type { ItemInfo } from '../../../core/config/itemInfo';
import type { CfgItem } from '../../../core/config/tables/cells';
import { SdkReporterIns } from '../../../core/framework/records/sdkReporterIns';
import { serverTime } from '../../../core/framework/time/serverTime';
import type { S_SURPRISE_BOX_EXCHANGE } from '../../../core/net/messages';
import { TA_ReportEvent } from '../../../core/platform/reports';
import { controllers } from '../../../core/session/controller/controllers';
import { isRed } from '../../../core/session/dots';
import { eventFeature } from '../../../core/session/events/eventFeature';
import { boxPlan, goalPlans, hundredPlan } from '../../../core/session/events/pointPlans';
import { settle } from '../../../core/session/items/settle';
import { Mgr } from '../../../core/session/locator/mgr';
import { RedPointType } from '../../../core/session/models/redPointData';
import type { Replies } from '../../../core/session/replies/replies';
import { question, type RequestMethods, request } from '../../../core/session/requests/request';
import { ActivityCmd, MainCmd } from '../../../core/ui/notify/names';
import { TopEffectPlay } from '../../../widgets/topEffectPlay';
import type { PointsInfo } from '../activityData';
import { AmazingBoxData } from './amazingBoxData';
import { HunddadAdurorData } from './hunddadAdurorData';
import { qualityAt, refreshPrice, unlockPrice } from './prices';

const byActivity = (activityId: number) => ({ activityId });
const byPlace = (activityId: number, pos: number) => ({ activityId, pos });

const requests = {
  getHundredInfo: question('C_FLOWER_BLOOMING', byActivity),
  getOrderReward: request('C_FLOWER_BLOOMING_REWARD', byPlace),
  orderFresh: request('C_FLOWER_BLOOMING_CLEAR_CD', byPlace),
  giftBuy: request('C_FLOWER_BLOOMING_BUY', byActivity),
  giftFresh: request('C_FLOWER_BLOOMING_CLEAR_GIFT_CD', byActivity),
  hundredExchange: request('C_FLOWER_BLOOMING_EXCHANGE', byActivity),

  getGoalInfo: question('C_GOALS', byActivity),
  goalExchange: request('C_GOALS_EXCHANGE', (activityId: number, indexId: number, num: number) => ({
    activityId,
    indexId,
    num,
  })),
  goalGiftBuy: request('C_GOALS_BUY', byActivity),
  goalGiftFresh: request('C_GOALS_CLEAR_GIFT_CD', byActivity),

  getBoxInfo: question('C_SURPRISE_BOX', byActivity),
  unlockBox: request('C_SURPRISE_BOX_UNLOCK', byPlace),
  freshBox: request('C_SURPRISE_BOX_REFRESH', byPlace),
  completeBox: request('C_SURPRISE_BOX_COMPLETE', byPlace),
  getRewardBox: request('C_SURPRISE_BOX_REWARD', byPlace),
  exchangeBox: request('C_SURPRISE_BOX_EXCHANGE', (activityId: number, indexId: number) => ({ activityId, indexId })),
};

const hub = () => Mgr.data.Activity;
const report = (weekly_activity_rewarded: number) =>
  SdkReporterIns.me.reportAnalytics_Event(TA_ReportEvent.Activity, { weekly_activity_rewarded });

/** The points are things of the player as well: both tell the same. */
function takePoints(activityId: number, info: PointsInfo | null | undefined): void {
  const point = hub().pointId(activityId);
  if (point) Mgr.data.setItem(point, info?.num ?? 0);
  hub().parsePoints(activityId, info ?? {});
}

interface Pack {
  readonly giftPackCostItems: readonly CfgItem[];
  readonly giftPackRewardItems: readonly CfgItem[];
  readonly giftPackCdTime: number;
}
/** Settles a bought pack. Answers when it can be bought again (ms). */
function buyPack(pack: Pack | undefined): number {
  settle({ costs: pack?.giftPackCostItems, rewards: pack?.giftPackRewardItems, show: 'dialog' });
  return serverTime() + 1000 * (pack?.giftPackCdTime ?? 0);
}

const replies: Replies = {
  S_FLOWER_BLOOMING(reply) {
    takePoints(reply.activityId, reply.info);
    hub().HunddadAduror.parseInfo(reply);
    this.dispatch(ActivityCmd.HUNDRED_FLOWER_UPDATE);
  },
  S_FLOWER_BLOOMING_REWARD({ data }) {
    const orders = hub().HunddadAduror;
    const order = data && orders.order.getValue(data.pos);
    const amounts = (items: readonly ItemInfo[]) => new Map(items.map(({ id, count }) => [id, count]));
    if (order) settle({ costs: amounts(order.target), rewards: amounts(order.reward), show: 'fly' });
    if (data) orders.parseOrder(data);
    this.dispatch(ActivityCmd.HUNDRED_FLOWER_UPDATE);
    report(ActAndFunType.Hundred_Flower);
  },
  S_FLOWER_BLOOMING_CLEAR_CD({ activityId, data }) {
    if (data) hub().HunddadAduror.parseOrder(data);
    settle({ costs: Mgr.cfg.row('FlowersBlooming', activityId)?.cdCostItems });
    this.dispatch(ActivityCmd.HUNDRED_FLOWER_UPDATE);
  },
  S_FLOWER_BLOOMING_BUY({ activityId }) {
    hub().HunddadAduror.cdTime = buyPack(Mgr.cfg.row('FlowersBlooming', activityId));
    this.dispatch(ActivityCmd.HUNDRED_FLOWER_UPDATE);
    report(ActAndFunType.Hundred_Flower);
  },
  S_FLOWER_BLOOMING_CLEAR_GIFT_CD({ activityId }) {
    settle({ costs: Mgr.cfg.row('FlowersBlooming', activityId)?.cdGiftPackCostItems });
    hub().HunddadAduror.cdTime = 0;
    this.dispatch(ActivityCmd.HUNDRED_FLOWER_UPDATE);
  },
  S_FLOWER_BLOOMING_EXCHANGE({ activityId, rewardItems }) {
    const points = new Map([[hub().pointId(activityId), hub().pointNow(activityId)]]);
    settle({ costs: points, rewards: rewardItems, show: 'fly' });
    this.dispatch(ActivityCmd.HUNDRED_FLOWER_UPDATE);
  },

  S_GOALS({ activityId, info }) {
    takePoints(activityId, info);
    hub().GoalTime = info?.giftPackCdTime ?? 0;
    this.dispatch(ActivityCmd.GOALS_UPDATE);
  },
  S_GOALS_EXCHANGE({ indexId, num }) {
    const row = Mgr.cfg.row('GoalsExchange', indexId);
    settle({ costs: row?.costItems, rewards: row?.rewardItems, times: num, show: 'fly' });
    this.dispatch(ActivityCmd.GOALS_UPDATE);
  },
  S_GOALS_BUY({ activityId }) {
    hub().GoalTime = buyPack(Mgr.cfg.row('Goals', activityId));
    this.dispatch(ActivityCmd.GOALS_UPDATE);
    report(Mgr.cfg.row('Activity', activityId)?.funId ?? 0);
  },
  S_GOALS_CLEAR_GIFT_CD({ activityId }) {
    settle({ costs: Mgr.cfg.row('Goals', activityId)?.cdGiftPackCostItems });
    hub().GoalTime = 0;
    this.dispatch(ActivityCmd.GOALS_UPDATE);
  },

  S_SURPRISE_BOX({ activityId, info, taskList }) {
    takePoints(activityId, info);
    hub().AmazingBox.parseBoxTask(taskList);
    this.dispatch(ActivityCmd.AMAZING_BOX_UPDATE);
  },
  S_SURPRISE_BOX_UNLOCK({ pos, task }) {
    if (task) hub().AmazingBox.parseBoxTask([task]);
    settle({ costs: unlockPrice(pos) });
    this.dispatch(ActivityCmd.AMAZING_BOX_UPDATE);
  },
  S_SURPRISE_BOX_REFRESH({ task }) {
    if (task) hub().AmazingBox.parseBoxTask([task]);
    settle({ costs: refreshPrice() });
    this.dispatch(ActivityCmd.AMAZING_BOX_UPDATE);
  },
  S_SURPRISE_BOX_COMPLETE({ pos, task }) {
    settle({ costs: qualityAt(pos)?.costItems });
    if (task) hub().AmazingBox.parseBoxTask([task]);
    this.dispatch(ActivityCmd.AMAZING_BOX_UPDATE);
  },
  S_SURPRISE_BOX_REWARD({ activityId, pos, task }) {
    const rewards = qualityAt(pos)?.rewardItems ?? [];
    // The points are counted on the screen itself: only the rest flies.
    const isPoint = ({ entityID }: CfgItem) => Number(entityID) === hub().pointId(activityId);
    settle({ rewards: rewards.filter(isPoint), show: 'nothing' });
    settle({ rewards: rewards.filter((reward) => !isPoint(reward)), show: 'fly' });
    const { quality = 1 } = hub().AmazingBox.getBoxTask(pos) ?? {};
    TopEffectPlay.me.play(`surprise_box${quality}`, 'animation');
    if (task) hub().AmazingBox.parseBoxTask([task]);
    this.dispatch(ActivityCmd.AMAZING_BOX_UPDATE);
    report(ActAndFunType.Amazing_Box);
  },
  S_SURPRISE_BOX_EXCHANGE(reply) {
    const row = Mgr.cfg.row('SurpriseBoxExchange', reply.indexId);
    settle({ costs: row?.costItems });
    settle({ rewards: row?.rewardItems, times: reply.times, show: 'fly' });
    this.dispatch(ActivityCmd.AMAZING_BOX_UPDATE, reply);
  },
};

/** Events whose points come from daily work in the garden: goals, a hundred flowers, and boxes with a task each. */
export const pointEvents = eventFeature(
  [
    ...goalPlans.map((plan) => ({ plan, models: { GoalTime: () => hub()?.GoalTime ?? 0 } })),
    { plan: hundredPlan, models: { HunddadAduror: () => new HunddadAdurorData() } },
    {
      plan: boxPlan,
      models: { AmazingBox: () => new AmazingBoxData() },
      ask: (activityId: number) => controllers.events.getBoxInfo(activityId),
    },
  ],
  {
    requests: { ActivityController: requests },
    replies: { ActivityController: replies },
    iconDots: {
      [ActAndFunType.Amazing_Box]: { on: [MainCmd.REDPOINT_AMAZINGBOX], isDue: () => isRed(RedPointType.AMAZING_BOX) },
    },
    onWork: (counter, amount, itemId) => hub().AmazingBox.addTaskValue(counter, amount, itemId),
    later: () => import('./screens'),
  },
);

declare module '../activityData' {
  interface EventModels {
    AmazingBox: AmazingBoxData;
    /** When the pack of the goals can be bought again (ms). */
    GoalTime: number;
    HunddadAduror: HunddadAdurorData;
  }
}
declare module '../../../core/session/controller/controllers' {
  interface EventRequests extends RequestMethods<typeof requests> {}
}
declare module '../../../core/ui/notify/notices' {
  interface NoticeData {
    AMAZING_BOX_UPDATE: S_SURPRISE_BOX_EXCHANGE | undefined;
  }
}
