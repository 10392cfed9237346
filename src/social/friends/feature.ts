import type { S_FLOWER_HALL_FRIEND, S_SOCIAL_MESSAGE } from '../../net/messages';
import { isRed } from '../../session/dots';
import type { Feature } from '../../session/feature';
import { RedPointType } from '../../session/models/redPointData';
import type { RequestMethods } from '../../session/requests/request';
import { MainCmd } from '../../ui/notify/names';
import { FriendData } from './friendData';
import { friendReplies } from './friendReplies';
import { friendRequests } from './friendRequests';
import { HomeData } from './homeData';
import { invitationReplies, invitationRequests } from './invitations';

const FRIENDS_ICON = 1109;
const requests = { ...friendRequests, ...invitationRequests };

/** Friends, their gardens, and who is invited into the game. */
export const friends: Feature = {
  models: { Friend: () => new FriendData(), Home: () => new HomeData() },
  requests: { MainController: requests },
  replies: { MainController: { ...friendReplies, ...invitationReplies } },
  redDots: { 11: [RedPointType.FRIEND, MainCmd.REDPOINT_FRIEND] },
  iconDots: { [FRIENDS_ICON]: { on: [MainCmd.REDPOINT_FRIEND], isDue: () => isRed(RedPointType.FRIEND) } },
};

declare module '../../session/models/mainData' {
  interface Models {
    Friend: FriendData;
    Home: HomeData;
  }
}
declare module '../../session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof requests> {}
}
declare module '../../ui/notify/notices' {
  interface NoticeData {
    SOCIAL_UPDATE: S_SOCIAL_MESSAGE;
    FRIEND_INFO_UPDATE: S_FLOWER_HALL_FRIEND;
  }
}
