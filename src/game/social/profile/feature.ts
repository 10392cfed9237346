import type { S_FLOWER_HALL_FRIEND } from '../../../core/net/messages';
import type { Feature } from '../../../core/session/feature';
import { question, type RequestMethods } from '../../../core/session/requests/request';
import { MainCmd } from '../../../core/ui/notify/names';

const requests = { getFriendInfo: question('C_FLOWER_HALL_FRIEND', (friendId: number) => ({ friendId })) };

/** The pages of other players. */
export const profiles: Feature = {
  requests: { MainController: requests },
  replies: {
    MainController: {
      S_FLOWER_HALL_FRIEND(reply) {
        this.dispatch(MainCmd.FRIEND_INFO_UPDATE, reply);
      },
    },
  },
  later: () => import('./screens'),
};

declare module '../../../core/session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof requests> {}
}
declare module '../../../core/ui/notify/notices' {
  interface NoticeData {
    FRIEND_INFO_UPDATE: S_FLOWER_HALL_FRIEND;
  }
}
