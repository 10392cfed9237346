import { ActAndFunType, FixedGood, ProfileType } from '../../../core/config/ids';
import { isRed } from '../../../core/session/dots';
import type { Feature } from '../../../core/session/feature';
import { Mgr } from '../../../core/session/locator/mgr';
import { RedPointType } from '../../../core/session/models/redPointData';
import type { Replies } from '../../../core/session/replies/replies';
import { question, type RequestMethods, request } from '../../../core/session/requests/request';
import { MainCmd } from '../../../core/ui/notify/names';
import { takeOfferDay, takeOfferState, updateOfferDot } from './firstOffers';
import { FirstOffersData } from './firstOffersData';
import { greeting } from './greeting';

/** Those of the later offers; the first one is told of with the flower act. */
const requests = {
  getSurpriseGiftInfo: question('C_SURPRISE_PACKAGE', (goodId: number) => ({ goodId })),
  getSurpriseGiftReward: request('C_SURPRISE_PACKAGE_REWARD', (indexId: number) => ({ indexId })),
};

const replies: Replies = {
  S_SURPRISE_PACKAGE: (reply) => takeOfferState(reply.goodId, reply),
  S_SURPRISE_PACKAGE_REWARD: ({ indexId }) => takeOfferDay(Mgr.cfg.row('SurprisePackage', indexId)),
};

/** What a player gets for his first payments: three offers, each with rewards on three days. */
export const firstRecharge: Feature = {
  offers: { FirstOffers: () => new FirstOffersData() },
  requests: { CommonActivityController: requests },
  replies: { CommonActivityController: replies },
  iconDots: {
    [ActAndFunType.First_Recharge]: { on: [MainCmd.REDPOINT_FIRST], isDue: () => isRed(RedPointType.FIRST_RECHARGE) },
  },
  redDots: { 5: [RedPointType.FIRST_RECHARGE, MainCmd.REDPOINT_FIRST] },
  functions: {
    [ActAndFunType.First_Recharge]: { isPaid: true, takesPlace: () => !Mgr.data.CommonActivity.FirstOffers.isComplete },
  },
  greetings: [greeting],
  profile(records) {
    const isFirstOver = records.number(ProfileType.USER_INFO_TYPE_FRIST_PAY_CLOSE) === 1;
    const others = records.list(ProfileType.USER_INFO_TYPE_SURPRISE_PACKAGE_CLOSE);
    Mgr.data.CommonActivity.FirstOffers.completed = [...(isFirstOver ? [FixedGood.FirstRecharge] : []), ...others];
  },
  /** Another day of an offer may open. What the server has told of is still there. */
  onMidnight: { others: () => isRed(RedPointType.FIRST_RECHARGE) || updateOfferDot() },
  later: () => import('./screens'),
};

declare module '../offers/commonActivityData' {
  interface OfferModels {
    FirstOffers: FirstOffersData;
  }
}
declare module '../../../core/session/controller/controllers' {
  interface OfferRequests extends RequestMethods<typeof requests> {}
}
