import type { MainController } from '../../../core/session/controller/mainController';
import type { Feature } from '../../../core/session/feature';
import { Mgr } from '../../../core/session/locator/mgr';
import type { Replies } from '../../../core/session/replies/replies';
import { type RequestMethods, request } from '../../../core/session/requests/request';
import type { FriendInfo } from '../friends/friendInfo';
import { enterGarden } from './arrival';
import { HomeData } from './homeData';

const requests = {
  /** The garden on the screen stays until the other one comes. */
  visitFriend: request('C_VISIT_INIT', ({ id }: FriendInfo) => ({ friendId: id }), {
    before(friend) {
      Mgr.data.Main.Home.askedFriend = friend;
    },
  }),
  goHome: request('C_VISIT_INIT', () => ({ friendId: Mgr.data.User.userId })),
};

const replies: Replies<MainController> = { S_VISIT_INIT: enterGarden };

/** Walks in the gardens of others. */
export const visits: Feature = {
  models: { Home: () => new HomeData() },
  requests: { MainController: requests },
  replies: { MainController: replies },
};

declare module '../../../core/session/models/mainData' {
  interface Models {
    Home: HomeData;
  }
}
declare module '../../../core/session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof requests> {}
}
