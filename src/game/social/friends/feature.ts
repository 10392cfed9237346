import { ActAndFunType } from '../../../core/config/ids';
import { isRed } from '../../../core/session/dots';
import type { Feature } from '../../../core/session/feature';
import { RedPointType } from '../../../core/session/models/redPointData';
import type { RequestMethods } from '../../../core/session/requests/request';
import { MainCmd } from '../../../core/ui/notify/names';
import { FriendData } from './friendData';
import { friendReplies } from './friendReplies';
import { friendRequests } from './friendRequests';

/** Friends, and who might become one. */
export const friends: Feature = {
  models: { Friend: () => new FriendData() },
  requests: { MainController: friendRequests },
  replies: { MainController: friendReplies },
  redDots: { 11: [RedPointType.FRIEND, MainCmd.REDPOINT_FRIEND] },
  later: () => import('./screens'),
  iconDots: { [ActAndFunType.Friend]: { on: [MainCmd.REDPOINT_FRIEND], isDue: () => isRed(RedPointType.FRIEND) } },
};

declare module '../../../core/session/models/mainData' {
  interface Models {
    Friend: FriendData;
  }
}
declare module '../../../core/session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof friendRequests> {}
}
