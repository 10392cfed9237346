import { ActAndFunType } from '../../../core/config/ids';
import { controllers } from '../../../core/session/controller/controllers';
import { isNewToday } from '../../../core/session/dots';
import { eventFeature } from '../../../core/session/events/eventFeature';
import { settle } from '../../../core/session/items/settle';
import { Mgr } from '../../../core/session/locator/mgr';
import type { Replies } from '../../../core/session/replies/replies';
import { question, type RequestMethods, request } from '../../../core/session/requests/request';
import { TodayOpenType } from '../../../core/session/settings/names';
import { ofActivity } from '../../../core/session/start/firstRequests';
import { ActivityCmd, MainCmd } from '../../../core/ui/notify/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { forgetRefused } from '../../minigames/run/roundData';
import { HalloweenData, streetSettings } from './halloweenData';
import { halloweenPlan, Shoot, shootPlan } from './plan';
import { askedBy, paidFor } from './rules';
import { ShootData } from './shootData';

const byActivity = (activityId: number) => ({ activityId });
const byPlace = (activityId: number, pos: number) => ({ activityId, pos });
const sweets = () => Mgr.data.Activity.Halloween;
const shoot = () => Mgr.data.Activity.Shoot;
const options = forgetRefused(shoot);

const requests = {
  getHalloweenInfo: question('C_HALLOWEEN', byActivity),
  halloweenGetReward: request('C_HALLOWEEN_REWARD', byActivity),
  halloweenCandyUnlock: request('C_HALLOWEEN_CANDY_UNLOCK', byPlace),
  halloweenCandyMake: request(
    'C_HALLOWEEN_CANDY_MAKE',
    (activityId: number, pos: number, indexId: number, flowerId: number) => ({ activityId, pos, indexId, flowerId }),
  ),
  halloweenCandySpeed: request('C_HALLOWEEN_CANDY_SPEEDUP', byPlace),
  halloweenCandyGet: request('C_HALLOWEEN_CANDY_COMMIT', byPlace),
  halloweenOrderCommit: request('C_HALLOWEEN_ORDER_COMMIT', byPlace),
  halloweenOrderFresh: request('C_HALLOWEEN_ORDER_REFRESH', byPlace),
  halloweenOrderSpeed: request('C_HALLOWEEN_ORDER_SPEEDUP', byPlace),

  getHalloweenGameInfo: question('C_HALLOWEEN_GAME', byActivity),
  halloweenGameBuy: request('C_HALLOWEEN_GAME_BUY', (activityId: number, num: number) => ({ activityId, num })),
  halloweenGameStart: request('C_HALLOWEEN_GAME_START', byActivity),
  halloweenGameCost: request(
    'C_HALLOWEEN_GAME_COST',
    (activityId: number) => shoot().gameKey && { activityId, gameKey: shoot().gameKey },
  ),
  halloweenGameEnd: request(
    'C_HALLOWEEN_GAME_END',
    (activityId: number, score: number) => shoot().end({ activityId, score }),
    options,
  ),
  /** The result may have been lost on its way, or the answer: the server counts it once. */
  repeatHalloweenGameEnd: request('C_HALLOWEEN_GAME_END', () => shoot().ending, options),
};

const replies: Replies = {
  S_HALLOWEEN(reply) {
    sweets().parseInfo(reply);
    const guide = Mgr.cfg.row('Activity', reply.activityId)?.guide;
    if (reply.info?.state && guide) Mgr.data.guide.startupWeak(guide);
    this.dispatch(ActivityCmd.HALLOWEEN_INFO_UPDATE);
  },
  S_HALLOWEEN_REWARD({ cdTime }) {
    const data = sweets();
    settle({ rewards: streetSettings()?.freeReward, show: 'fly' });
    data.time = cdTime;
    data.count++;
    this.dispatch(ActivityCmd.HALLOWEEN_REWARD_UPDATE);
  },

  // The kitchen. Diamonds are counted by the server alone.
  S_HALLOWEEN_CANDY_UNLOCK({ pos }) {
    sweets().candyUnlock(pos);
    settle({ costs: streetSettings()?.unlockCost, show: 'nothing' });
    this.dispatch(ActivityCmd.HALLOWEEN_CANDY_UPDATE);
  },
  S_HALLOWEEN_CANDY_MAKE({ info, flowerId }) {
    if (!info) return;
    sweets().parseCandy(info);
    const candy = Mgr.cfg.row('HalloweenCandy', info.indexId);
    const flowers = candy?.flowerIds.filter(({ entityID }) => Number(entityID) === flowerId) ?? [];
    settle({ costs: [...(candy?.costItems ?? []), ...flowers], show: 'nothing' });
    this.dispatch(ActivityCmd.HALLOWEEN_CANDY_UPDATE);
  },
  S_HALLOWEEN_CANDY_SPEEDUP({ info }) {
    if (!info) return;
    sweets().parseCandy(info);
    this.dispatch(ActivityCmd.HALLOWEEN_CANDY_UPDATE);
  },
  S_HALLOWEEN_CANDY_COMMIT({ info }) {
    if (!info) return;
    const candy = Mgr.cfg.row('HalloweenCandy', sweets().getCandy(info.pos)?.index ?? 0);
    const items = settle({ rewards: candy?.rewardItems, show: 'nothing' });
    sweets().parseCandy(info);
    const landed = () => this.dispatch(ActivityCmd.HALLOWEEN_CANDY_UPDATE);
    // The pot is empty once the candy has arrived.
    if (Mgr.cfg.row('Item', items[0]?.id)) Mgr.ani.showItemsGet(items, { landed });
    else landed();
  },

  // Orders: what was delivered is the one that stood there before the answer.
  S_HALLOWEEN_ORDER_COMMIT({ info }) {
    if (!info) return;
    const order = sweets().getOrder(info.pos);
    const candy = Mgr.cfg.row('HalloweenCandy', order?.index ?? 0);
    if (order && candy) {
      settle({ costs: askedBy(candy, order.type), rewards: paidFor(candy, order.type), show: 'fly' });
    }
    sweets().parseOrder(info);
    this.dispatch(ActivityCmd.HALLOWEEN_ORDER_UPDATE);
  },
  S_HALLOWEEN_ORDER_REFRESH({ info }) {
    if (!info) return;
    settle({ costs: streetSettings()?.orderRefresh, show: 'nothing' });
    sweets().parseOrder(info);
    this.dispatch(ActivityCmd.HALLOWEEN_ORDER_UPDATE);
  },
  S_HALLOWEEN_ORDER_SPEEDUP({ info }) {
    if (!info) return;
    settle({ costs: streetSettings()?.orderSpeed, show: 'nothing' });
    sweets().parseOrder(info);
    this.dispatch(ActivityCmd.HALLOWEEN_ORDER_UPDATE);
  },

  // Rounds against the ghosts
  S_HALLOWEEN_GAME({ num, buyCount, score }) {
    Object.assign(shoot(), { maxValue: score, buyCount: buyCount });
    Mgr.data.setItem(Shoot.ticket, num);
    this.dispatch(ActivityCmd.HALLOWEEN_GAME_UPDATE);
  },
  S_HALLOWEEN_GAME_BUY({ num, buyCount }) {
    Mgr.data.setItem(Shoot.ticket, num);
    shoot().buyCount = buyCount;
    this.dispatch(ActivityCmd.HALLOWEEN_GAME_UPDATE);
  },
  S_HALLOWEEN_GAME_START({ gameKey }) {
    Object.assign(shoot(), { gameKey: gameKey, gameSecond: false });
    Mgr.data.removeItem(Shoot.ticket, 1);
    this.dispatch(ActivityCmd.HALLOWEEN_GAME_START);
  },
  S_HALLOWEEN_GAME_COST({ activityId, gameKey }) {
    if (gameKey !== shoot().gameKey) return;
    settle({ costs: Mgr.cfg.row('HalloweenGame', activityId)?.resurrection, show: 'nothing' });
    this.dispatch(ActivityCmd.HALLOWEEN_GAME_COST);
  },
  S_HALLOWEEN_GAME_END({ activityId, gameKey, score, rank, userInfo }) {
    const data = shoot();
    if (gameKey !== data.ending?.gameKey) return;
    data.ending = null;
    const users = new Map(userInfo.map((user) => [user.userId, user]));
    const ranked = rank.map((place) => ({ ...users.get(place.userId)!, ...place }));
    Mgr.data.Activity.parseRank({ activityId, rank: ranked });
    // It may tell of some places only, from any on.
    for (const [i, place] of Mgr.data.Activity.getRank(activityId).entries()) place.index = rank[i].rank - 1;
    Mgr.module.openModule(ModuleId.HalloweenShootResultModule, [data.maxValue, score, activityId]);
    data.maxValue = Math.max(data.maxValue, score);
    this.dispatch(ActivityCmd.HALLOWEEN_GAME_END);
  },
};

/** What was on its way when the line broke may have been done, or not. A round that is played goes on. */
function askAgain(): void {
  const { events } = controllers;
  events.repeatHalloweenGameEnd();
  ofActivity(halloweenPlan.functionId, (id) => sweets().orders.size > 0 && events.getHalloweenInfo(id))();
  ofActivity(shootPlan.functionId, (id) => !shoot().gameKey && events.getHalloweenGameInfo(id))();
}

/** Halloween: candy is cooked for the children of the town, and ghosts are caught with coloured light. */
export const halloween = eventFeature(
  [
    { plan: halloweenPlan, models: { Halloween: () => new HalloweenData() } },
    { plan: shootPlan, models: { Shoot: () => new ShootData() } },
  ],
  {
    requests: { ActivityController: requests },
    replies: { ActivityController: replies },
    iconDots: {
      [ActAndFunType.Halloween]: { on: [MainCmd.REDPOINT_HALLOWEEN], isDue: () => isNewToday(TodayOpenType.HALLOWEEN) },
    },
    onConnected: askAgain,
    later: () => import('./screens'),
  },
);

declare module '../activityData' {
  interface EventModels {
    Halloween: HalloweenData;
    Shoot: ShootData;
  }
}
declare module '../../../core/session/controller/controllers' {
  interface EventRequests extends RequestMethods<typeof requests> {}
}
