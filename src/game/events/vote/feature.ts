import { controllers } from '../../../core/session/controller/controllers';
import { eventFeature } from '../../../core/session/events/eventFeature';
import { settle } from '../../../core/session/items/settle';
import { Mgr } from '../../../core/session/locator/mgr';
import type { Replies } from '../../../core/session/replies/replies';
import { question, type RequestMethods, request } from '../../../core/session/requests/request';
import { ActivityCmd } from '../../../core/ui/notify/names';
import { PKData } from './pkData';
import { votePlan } from './plan';

const byActivity = (activityId: number) => ({ activityId });
/** Whoever comes too late sees who has won. */
const askWhoWon = { refused: (activityId: number) => controllers.events.getPKInfo(activityId) };

const requests = {
  getPKInfo: question('C_PK', byActivity),
  pkSelect: request('C_PK_SELECT', (activityId: number, itemId: number) => ({ activityId, itemId }), askWhoWon),
  pkPut: request('C_PK_VOTE', (activityId: number, num: number) => ({ activityId, num }), askWhoWon),
  getPKLog: question('C_PK_LOG', byActivity),
};

const vote = () => Mgr.data.Activity.PK;
const replies: Replies = {
  S_PK(reply) {
    vote().parseInfo(reply);
    this.dispatch(ActivityCmd.PK_UPDATE);
  },
  S_PK_SELECT({ itemId }) {
    vote().id = itemId;
    this.dispatch(ActivityCmd.PK_UPDATE);
  },
  S_PK_VOTE({ activityId, num, vote: totals }) {
    const item = Mgr.cfg.row('PkDetail', activityId)?.vId;
    if (item) settle({ costs: new Map([[item, num]]) });
    vote().parseVote(totals);
    vote().count += num;
    this.dispatch(ActivityCmd.PK_UPDATE);
  },
  S_PK_LOG(reply) {
    vote().parseLog(reply);
    this.dispatch(ActivityCmd.PK_LOG_UPDATE);
  },
};

/** The weekend's vote between two arrangements. */
export const weekendVote = eventFeature([{ plan: votePlan, models: { PK: () => new PKData() } }], {
  requests: { ActivityController: requests },
  replies: { ActivityController: replies },
  later: () => import('./screens'),
});

declare module '../activityData' {
  interface EventModels {
    PK: PKData;
  }
}
declare module '../../../core/session/controller/controllers' {
  interface EventRequests extends RequestMethods<typeof requests> {}
}
