import type { S_GILDING_VARIATION_LOG } from '../../core/net/messages';
import { controllers } from '../../core/session/controller/controllers';
import { eventFeature } from '../../core/session/events/eventFeature';
import { Mgr } from '../../core/session/locator/mgr';
import type { RequestMethods } from '../../core/session/requests/request';
import { MagicData } from './magicData';
import { magicReplies } from './magicReplies';
import { magicRequests } from './magicRequests';
import { magicCard } from './plan';

/** The magic flowers. */
export const magic = eventFeature([{ plan: magicCard, ask: (id) => controllers.offers.getBMCInfo(id) }], {
  models: { Magic: () => new MagicData() },
  requests: { MainController: magicRequests },
  replies: { MainController: magicReplies },
  login: ({ gildingVariationList }) => Mgr.data.Main.Magic.parseList(gildingVariationList),
  later: () => import('./screens'),
});

declare module '../../core/session/models/mainData' {
  interface Models {
    Magic: MagicData;
  }
}
declare module '../../core/session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof magicRequests> {}
}
declare module '../../core/ui/notify/notices' {
  interface NoticeData {
    MAGIC_BOOK_LOG: S_GILDING_VARIATION_LOG;
  }
}
