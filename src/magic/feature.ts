import type { Feature } from '../session/feature';
import { Mgr } from '../session/locator/mgr';
import type { RequestMethods } from '../session/requests/request';
import { MagicData } from './magicData';
import { magicReplies } from './magicReplies';
import { magicRequests } from './magicRequests';

/** The magic flowers. */
export const magic: Feature = {
  models: { Magic: () => new MagicData() },
  requests: { MainController: magicRequests },
  replies: { MainController: magicReplies },
  login: ({ gildingVariationList }) => Mgr.data.Main.Magic.parseList(gildingVariationList),
  later: () => import('./screens'),
};

declare module '../session/models/mainData' {
  interface Models {
    Magic: MagicData;
  }
}
declare module '../session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof magicRequests> {}
}
