import { FixedGood } from '../../../core/config/ids';
import type { Feature } from '../../../core/session/feature';
import { Mgr } from '../../../core/session/locator/mgr';
import type { Replies } from '../../../core/session/replies/replies';
import { question, type RequestMethods, request } from '../../../core/session/requests/request';
import { takeTier, updateTierDot } from '../allPurchases/tiers';
import { takeOfferDay, takeOfferState } from '../firstRecharge/firstOffers';
import { CommonActivityData } from './commonActivityData';
import { FlowerAbout } from './flowerAbout';

const requests = {
  getFlowerActInfo: question('C_FLOWER_ABOUT', (type: number) => ({ type })),
  getFlowerActReward: request('C_FLOWER_ABOUT_REWARD', (type: number, indexId: number) => ({ type, indexId })),
};

/** The first offer and the rewards for all purchases share their messages. */
const replies: Replies = {
  S_FLOWER_ABOUT(reply) {
    if (reply.type === FlowerAbout.allPurchases) {
      Mgr.data.CommonActivity.FlowerAct.parseInfo(reply);
      updateTierDot();
    } else takeOfferState(FixedGood.FirstRecharge, reply.targetRecharge);
  },
  S_FLOWER_ABOUT_REWARD({ type, indexId }) {
    if (type === FlowerAbout.allPurchases) takeTier(indexId);
    else takeOfferDay(Mgr.cfg.row('TargetRecharge', indexId));
  },
};

/** What the recurring offers share. */
export const offers: Feature = {
  hubs: { CommonActivityData: () => new CommonActivityData() },
  requests: { CommonActivityController: requests },
  replies: { CommonActivityController: replies },
};

declare module '../../../core/session/controller/controllers' {
  interface OfferRequests extends RequestMethods<typeof requests> {}
}
