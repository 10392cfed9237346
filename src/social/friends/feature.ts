/*
 * Registers the friends part with the session: its model, its requests and replies on
 * MainController, its red dot and the screens that load later. The replies store the FRIEND dot's
 * state and then dispatch REDPOINT_FRIEND; the icon entry here names that same notice and asks
 * isRed for its mark.
 */
import { isRed } from '../../session/dots';
import type { Feature } from '../../session/feature';
import { RedPointType } from '../../session/models/redPointData';
import type { RequestMethods } from '../../session/requests/request';
import { MainCmd } from '../../ui/notify/names';
import { FriendData } from './friendData';
import { friendReplies } from './friendReplies';
import { friendRequests } from './friendRequests';

const FRIENDS_ICON = 1109;

/** Friends, and who might become one. */
export const friends: Feature = {
  models: { Friend: () => new FriendData() },
  requests: { MainController: friendRequests },
  replies: { MainController: friendReplies },
  redDots: { 11: [RedPointType.FRIEND, MainCmd.REDPOINT_FRIEND] },
  // A function around the import, so that the screens' module is fetched when this is called and
  // not together with the feature.
  later: () => import('./screens'),
  iconDots: { [FRIENDS_ICON]: { on: [MainCmd.REDPOINT_FRIEND], isDue: () => isRed(RedPointType.FRIEND) } },
};

/**
 * The key has to be spelled as in `models` above, since one gives the type and the other the
 * instance.
 */
declare module '../../session/models/mainData' {
  interface Models {
    Friend: FriendData;
  }
}
declare module '../../session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof friendRequests> {}
}
