import { ActAndFunType } from '../../../core/config/ids';
import type { EventPlan } from '../../../core/session/events/plan';

const F = ActAndFunType;

/** The pools from which cards are drawn, and the book of the stars that some of them bring. */
export const cardPlans: readonly EventPlan[] = [
  { functionId: F.CARD, isPaid: true },
  { functionId: F.STAR_CARD },
  { functionId: F.ITEM_CARD },
  { functionId: F.STAR_BOOK },
];

/** What is paid with and gained in the pools. */
export const CardItem = {
  ticket: 20030002,
  stamp: 20030003,
  recall: 20030004,
  craftTicket: 20030059,
  craftStamp: 20030060,
} as const;
