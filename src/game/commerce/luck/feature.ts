import type { Cfg } from '../../../core/config/tables';
import type { CfgItem } from '../../../core/config/tables/cells';
import { eventFeature } from '../../../core/session/events/eventFeature';
import { settle } from '../../../core/session/items/settle';
import { Mgr } from '../../../core/session/locator/mgr';
import { whole } from '../../../core/session/records/numbers';
import { cachePlayer } from '../../../core/session/records/playerRecord';
import type { Replies } from '../../../core/session/replies/replies';
import { question, type RequestMethods, request } from '../../../core/session/requests/request';
import { CommonActivityCmd } from '../../../core/ui/notify/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { claim } from '../offers/claim';
import { grants } from '../offers/grants';
import { LuckTurnData } from './luckTurnData';
import { drawPlan, wheelPlan } from './plan';
import { isChoice, WheelState } from './wheel';

const requests = {
  getLuckTurnLog: question('C_TURNTABLE_LOG'),
  /** Takes one of the things among which the last spin lets choose. */
  getLuckTurnReward: request('C_TURNTABLE_REWARD', (itemId: number) => ({ itemId })),
  getLuckDrawInfo: question('C_LUCKY_TURNTABLE', (activityId: number) => ({ activityId })),
  luckDraw: request('C_LUCKY_TURNTABLE_PLAY', (activityId: number) => ({ activityId })),
};

const chosenFrom = ({ rewardItems }: Cfg<'Turntable'>, itemId: number): CfgItem | undefined =>
  rewardItems.findLast(({ entityID }) => whole(entityID) === itemId);

const replies: Replies = {
  /** The wheel turns when its spin was paid for. It may be told again after the line was cut. */
  S_WS_DATA_TURNTABLE({ indexId, date }) {
    const { LuckTurn } = Mgr.data.CommonActivity;
    if (LuckTurn.state !== WheelState.open || LuckTurn.time === date) return;
    Object.assign(LuckTurn, { id: indexId, time: date });
    const won = Mgr.cfg.row('Turntable', indexId);
    if (won && !isChoice(won)) claim(grants.wheel, won);
    this.dispatch(CommonActivityCmd.LUCK_TURN_UPDATE);
  },
  S_TURNTABLE_REWARD({ itemId }) {
    if (!itemId) return;
    const row = Mgr.cfg.turnCfgs.findLast((one) => isChoice(one) && chosenFrom(one, itemId));
    if (row) {
      settle({ rewards: [chosenFrom(row, itemId)!], show: 'dialog' });
      Mgr.data.CommonActivity.LuckTurn.state = WheelState.done;
    }
    this.dispatch(CommonActivityCmd.LUCK_TURN_UPDATE);
  },
  S_TURNTABLE_LOG(reply) {
    for (const user of reply.userList) cachePlayer(user);
    Mgr.data.CommonActivity.LuckTurn.parseLog(reply);
    this.dispatch(CommonActivityCmd.LUCK_TURN_RECORD_UPDATE);
  },

  S_LUCKY_TURNTABLE({ info }) {
    const { LuckTurn } = Mgr.data.CommonActivity;
    LuckTurn.clearTaken();
    for (const order of info) LuckTurn.addTaken(order);
    this.dispatch(CommonActivityCmd.LUCK_DRAW_UPDATE);
  },
  S_LUCKY_TURNTABLE_PLAY({ activityId, id: order }) {
    // Whoever has left the page meanwhile doesn't see the lamp run to it.
    const show = Mgr.module.isOpen(ModuleId.LuckDrawModule) ? grants.draw.show : 'fly';
    claim({ ...grants.draw, show }, Mgr.cfg.lastRow('LuckyTurntableReward', { activityId, order }));
    Mgr.data.CommonActivity.LuckTurn.addTaken(order);
    this.dispatch(CommonActivityCmd.LUCK_DRAW_GET, order);
  },
};

/** The wheel that turns once a day, and the draw whose prizes are each there once. */
export const luck = eventFeature([{ plan: wheelPlan }, { plan: drawPlan }], {
  offers: { LuckTurn: () => new LuckTurnData() },
  requests: { CommonActivityController: requests },
  replies: { CommonActivityController: replies },
  login({ otherParams }) {
    Mgr.data.CommonActivity.LuckTurn.state = otherParams?.turntableStatus ?? 0;
  },
  onMidnight: { others: () => Mgr.data.CommonActivity.LuckTurn.startDay() },
  later: () => import('./screens'),
});

declare module '../offers/commonActivityData' {
  interface OfferModels {
    LuckTurn: LuckTurnData;
  }
}
declare module '../../../core/session/controller/controllers' {
  interface OfferRequests extends RequestMethods<typeof requests> {}
}
declare module '../../../core/ui/notify/notices' {
  interface NoticeData {
    /** The place of the prize. */
    LUCK_DRAW_GET: number;
  }
}
