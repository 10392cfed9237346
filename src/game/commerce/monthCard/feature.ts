import { ActAndFunType } from '../../../core/config/ids';
import { controllers } from '../../../core/session/controller/controllers';
import { isRed } from '../../../core/session/dots';
import { eventFeature } from '../../../core/session/events/eventFeature';
import { RedPointType } from '../../../core/session/models/redPointData';
import type { RequestMethods } from '../../../core/session/requests/request';
import { MainCmd } from '../../../core/ui/notify/names';
import { BigMonthCardData } from './monthCardData';
import { cardReplies, cardRequests } from './monthCards';
import { gardenCard } from './plan';

/** Cards whose points open rewards for a month: that of the garden, and what all of them share. */
export const monthCard = eventFeature([{ plan: gardenCard, ask: (id) => controllers.offers.getBMCInfo(id) }], {
  offers: { BigMonthCard: () => new BigMonthCardData() },
  requests: { CommonActivityController: cardRequests },
  replies: { CommonActivityController: cardReplies },
  redDots: { 9: [RedPointType.BMC_REWARD, MainCmd.REDPOINT_BMC] },
  iconDots: {
    [ActAndFunType.Big_MonthCard]: { on: [MainCmd.REDPOINT_BMC], isDue: () => isRed(RedPointType.BMC_REWARD) },
  },
  later: () => import('./screens'),
});

declare module '../offers/commonActivityData' {
  interface OfferModels {
    BigMonthCard: BigMonthCardData;
  }
}
declare module '../../../core/session/controller/controllers' {
  interface OfferRequests extends RequestMethods<typeof cardRequests> {}
}
