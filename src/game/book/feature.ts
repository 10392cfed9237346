import type { S_FLOWER_STAR_REFRESH } from '../../core/net/messages';
import type { Feature } from '../../core/session/feature';
import { Mgr } from '../../core/session/locator/mgr';
import type { RequestMethods } from '../../core/session/requests/request';
import { bookReplies } from './bookReplies';
import { bookRequests } from './bookRequests';
import { VaseData } from './vaseData';

/** The book of flowers and vases. */
export const book: Feature = {
  models: { Vase: () => new VaseData() },
  requests: { MainController: bookRequests },
  replies: { MainController: bookReplies },
  login: ({ flowerStarList }) => Mgr.data.Main.Vase.parseStarInfo(flowerStarList),
  later: () => import('./screens'),
};

declare module '../../core/session/models/mainData' {
  interface Models {
    Vase: VaseData;
  }
}
declare module '../../core/session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof bookRequests> {}
}
declare module '../../core/ui/notify/notices' {
  interface NoticeData {
    FLOWER_STAR_REFRESH: S_FLOWER_STAR_REFRESH;
  }
}
