import type { S_TREASURE_OPEN } from '../../../core/net/messages';
import { eventFeature } from '../../../core/session/events/eventFeature';
import { Mgr } from '../../../core/session/locator/mgr';
import type { Replies } from '../../../core/session/replies/replies';
import { question, type RequestMethods, request } from '../../../core/session/requests/request';
import { ActivityCmd } from '../../../core/ui/notify/names';
import { surpriseFindPlan } from './plan';
import { SurpriseFindData } from './surpriseFindData';

const hunt = () => Mgr.data.Activity.SurpriseFind;
const byActivity = (activityId: number) => ({ activityId });

const requests = {
  surpriseFindInfo: question('C_TREASURE', byActivity),
  surpriseFindOpen: request('C_TREASURE_OPEN', (activityId: number, floor: number, cell: number) => ({
    activityId,
    floor,
    cell,
  })),
  surpriseFindBoxReward: request('C_TREASURE_BOX_REWARD', (activityId: number, floor: number) => ({
    activityId,
    floor,
  })),
  surpriseFindOrderReward: request('C_TREASURE_COMMIT', (activityId: number, orderId: string) => ({
    activityId,
    orderId,
  })),
  surpriseFindExchange: request('C_TREASURE_EXCHANGE', (activityId: number, indexId: number, num: number) => ({
    activityId,
    indexId,
    num,
  })),
  surpriseFindFriendDo: request(
    'C_TREASURE_GIFT',
    (activityId: number, friendId: number | undefined, hasBox: boolean, type: number, giftId?: string) => ({
      activityId,
      hasBox: hasBox ? 1 : 0,
      type,
      ...(friendId && { friendId }),
      ...(giftId && { giftId }),
    }),
  ),
  surpriseFriendInfo: question('C_TREASURE_FRIEND', (activityId: number, type: number) => ({ activityId, type })),
  surpriseOrderInfo: question('C_TREASURE_ORDER', byActivity),
  surpriseFindLevelChange: request('C_TREASURE_FLOOR', (activityId: number, floor: number) => ({ activityId, floor })),
};

const replies: Replies = {
  S_TREASURE(reply) {
    hunt().parseInfo(reply);
    this.dispatch(ActivityCmd.SURPRISE_FIND_INFO);
  },
};

/** A treasure hunt: what lies under the ground is dug up cell by cell, and friends give each other some of it. */
export const surpriseFind = eventFeature(
  [{ plan: surpriseFindPlan, models: { SurpriseFind: () => new SurpriseFindData() } }],
  {
    requests: { ActivityController: requests },
    replies: { ActivityController: replies },
    later: () => import('./screens'),
  },
);

declare module '../activityData' {
  interface EventModels {
    SurpriseFind: SurpriseFindData;
  }
}
declare module '../../../core/session/controller/controllers' {
  interface EventRequests extends RequestMethods<typeof requests> {}
}
declare module '../../../core/ui/notify/notices' {
  interface NoticeData {
    SURPRISE_FIND_OPEN: S_TREASURE_OPEN;
  }
}
