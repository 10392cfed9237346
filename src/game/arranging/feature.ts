import type { S_IKEBANA_MAKE } from '../../core/net/messages';
import type { Feature } from '../../core/session/feature';
import { type RequestMethods, request } from '../../core/session/requests/request';
import { FlowerMakerData } from './flowerMakerData';
import { makerReplies } from './makerReplies';

const makerRequests = {
  flowerMaker: request('C_IKEBANA_MAKE', (ikebanaId: number, count: number) => count > 0 && { ikebanaId, count }, {
    oneAtATime: true,
  }),
};

/** The arranging of flowers. */
export const arranging: Feature = {
  models: { FlowerMaker: () => new FlowerMakerData() },
  requests: { MainController: makerRequests },
  replies: { MainController: makerReplies },
  later: () => import('./screens'),
};

declare module '../../core/session/models/mainData' {
  interface Models {
    FlowerMaker: FlowerMakerData;
  }
}
declare module '../../core/session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof makerRequests> {}
}
declare module '../../core/ui/notify/notices' {
  interface NoticeData {
    FLOWER_MAKER_UPDATE: S_IKEBANA_MAKE;
  }
}
