import { controllers } from '../../../core/session/controller/controllers';
import { eventFeature } from '../../../core/session/events/eventFeature';
import { settle } from '../../../core/session/items/settle';
import { Mgr } from '../../../core/session/locator/mgr';
import type { Replies } from '../../../core/session/replies/replies';
import { question, type RequestMethods, request } from '../../../core/session/requests/request';
import { ActivityCmd } from '../../../core/ui/notify/names';
import { givenBy } from '../../../widgets/rewards';
import { DailyRechargeData } from './dailyRechargeData';
import { dailyRechargePlan, isPlain } from './plan';

const requests = {
  getDailyRecharge: question('C_DAILY_RECHARGE', (activityId: number) => ({ activityId })),
  getDailyRechargeReward: request('C_DAILY_RECHARGE_REWARD', (activityId: number, indexId: number) => ({
    activityId,
    indexId,
  })),
};

const replies: Replies = {
  S_DAILY_RECHARGE(reply) {
    Mgr.data.Activity.DailyRecharge.parseInfo(reply);
    this.dispatch(ActivityCmd.DAILY_RECHARGE_UPDATE);
  },
  S_DAILY_RECHARGE_REWARD({ activityId, indexId }) {
    if (activityId && indexId) {
      Mgr.data.Activity.DailyRecharge.addTaken(activityId, indexId);
      const row = Mgr.cfg.row('DailyRecharge', indexId);
      if (row) settle({ rewards: givenBy(row, false), show: isPlain(row) ? 'fly' : 'dialog' });
    }
    this.dispatch(ActivityCmd.DAILY_RECHARGE_UPDATE);
  },
};

/** Rewards for paying something on many days. */
export const dailyRecharge = eventFeature(
  [
    {
      plan: dailyRechargePlan,
      ask: (activityId) => controllers.events.getDailyRecharge(activityId),
      models: { DailyRecharge: () => new DailyRechargeData() },
    },
  ],
  {
    requests: { ActivityController: requests },
    replies: { ActivityController: replies },
    later: () => import('./screens'),
  },
);

declare module '../../events/activityData' {
  interface EventModels {
    DailyRecharge: DailyRechargeData;
  }
}
declare module '../../../core/session/controller/controllers' {
  interface EventRequests extends RequestMethods<typeof requests> {}
}
