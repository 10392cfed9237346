import { ActAndFunType } from '../../../core/config/ids';
import type { CfgItem } from '../../../core/config/tables/cells';
import type { Feature } from '../../../core/session/feature';
import { settle } from '../../../core/session/items/settle';
import { Mgr } from '../../../core/session/locator/mgr';
import { whole } from '../../../core/session/records/numbers';
import type { Replies } from '../../../core/session/replies/replies';
import { question, type RequestMethods, request } from '../../../core/session/requests/request';
import { CommonActivityCmd } from '../../../core/ui/notify/names';
import { CircleGiftData } from './circleGiftData';
import { tourReward } from './rules';

const requests = {
  getCircleGiftInfo: question('C_TOUR_GIFT'),
  /** A tour has two rewards, 1 and 2. */
  getCircleGiftReward: request('C_TOUR_GIFT_REWARD', (tourId: number, indexId: number) => ({ tourId, indexId })),
};

const isOwned = ({ entityID }: CfgItem) => Mgr.data.isOwned(whole(entityID));

const replies: Replies = {
  S_TOUR_GIFT(reply) {
    Mgr.data.CommonActivity.CircleGift.parseInfo(reply);
    this.dispatch(CommonActivityCmd.GIFT_BAG_UPDATE);
  },
  S_TOUR_GIFT_REWARD({ tourId, indexId }) {
    const row = Mgr.cfg.row('TourGift', tourId);
    if (row) settle({ rewards: tourReward(row, indexId, isOwned), show: 'dialog' });
    Mgr.data.CommonActivity.CircleGift.addCircleGiftReward(tourId, indexId);
    this.dispatch(CommonActivityCmd.GIFT_BAG_UPDATE);
  },
};

/** Whoever has the flowers of a tour gets something for the set. */
export const tourGift: Feature = {
  offers: { CircleGift: () => new CircleGiftData() },
  requests: { CommonActivityController: requests },
  replies: { CommonActivityController: replies },
  functions: { [ActAndFunType.Circle_Gift]: { isPaid: true } },
};

declare module '../offers/commonActivityData' {
  interface OfferModels {
    CircleGift: CircleGiftData;
  }
}
declare module '../../../core/session/controller/controllers' {
  interface OfferRequests extends RequestMethods<typeof requests> {}
}
