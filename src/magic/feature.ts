/*
 * Registers the magic flowers as a feature: the session model, the requests and replies on the
 * main controller, and the event plan of the month card. Login fills the model from the list of
 * variations, and the screens are imported on demand. The declarations at the end merge the model,
 * the requests and one notice into shared types, which has no effect at run time.
 */
import { eventFeature } from '../events/kit/eventFeature';
import type { S_GILDING_VARIATION_LOG } from '../net/messages';
import { controllers } from '../session/controller/controllers';
import { Mgr } from '../session/locator/mgr';
import type { RequestMethods } from '../session/requests/request';
import { MagicData } from './magicData';
import { magicReplies } from './magicReplies';
import { magicRequests } from './magicRequests';
import { magicCard } from './plan';

/** The magic flowers. */
export const magic = eventFeature([{ plan: magicCard, ask: (id) => controllers.offers?.GetBMCInfo(id) }], {
  models: { Magic: () => new MagicData() },
  requests: { MainController: magicRequests },
  replies: { MainController: magicReplies },
  login: ({ gildingVariationList }) => Mgr.data.Main.Magic.parseList(gildingVariationList),
  later: () => import('./screens'),
});

declare module '../session/models/mainData' {
  interface Models {
    Magic: MagicData;
  }
}
declare module '../session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof magicRequests> {}
}
declare module '../ui/notify/notices' {
  interface NoticeData {
    MAGIC_BOOK_LOG: S_GILDING_VARIATION_LOG;
  }
}
