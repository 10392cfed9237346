import type { CfgItem } from '../../../core/config/tables/cells';
import { isOpen } from '../../../core/config/timeWindow';

// The rules of all shops, for the client and for the server. Times are the server's, in ms.

/**
 * Something that is sold, whatever table it stands in. The rows of the tables are offers as they stand: a column that a
 * table lacks sets no condition.
 */
export interface Offer {
  readonly rewardItems: readonly CfgItem[];
  readonly costItems?: readonly CfgItem[];
  /** The price of what is sold for money. */
  readonly rechargeId?: number;
  /** The key of its name; other offers are called by what they bring. */
  readonly giftNameDes?: string;
  /** What the buyer must have before. */
  readonly unlock?: readonly CfgItem[];
  /** How often it can be bought; -1 is without end. */
  readonly limit?: number;
  /** Over which time the limit counts: an `ExchangeLimitType`. */
  readonly limitType?: number;
  /** In seconds. Without an end it is always there. */
  readonly startTime?: number;
  readonly endTime?: number;
}

/** One that is paid for with items. */
export type Priced = Offer & Required<Pick<Offer, 'costItems'>>;

/** What the rules ask of a player. */
export interface Buyer {
  /** Nobody needs it twice. */
  isUnique(itemId: number): boolean;
  count(itemId: number): number;
  meets(conditions: readonly CfgItem[]): boolean;
}

/** What keeps an offer from being bought; the price is another matter. */
export type OfferState = 'open' | 'ahead' | 'over' | 'owned' | 'soldOut' | 'locked';

const idsOf = (items: readonly CfgItem[]): number[] => items.map(({ entityID }) => Number(entityID));

export const isOnSale = ({ startTime, endTime }: Offer, now: number): boolean =>
  isOpen({ startTime, endTime: endTime || undefined }, now);

export const isOwned = ({ rewardItems }: Offer, buyer: Buyer): boolean =>
  idsOf(rewardItems).some((id) => buyer.isUnique(id) && buyer.count(id) > 0);

/** How often it can still be bought. `sold` is how often the buyer has had it within the time of its limit. */
export function leftOf({ limit = -1, rewardItems }: Offer, sold: number, buyer: Buyer): number {
  const left = limit < 0 ? Number.POSITIVE_INFINITY : Math.max(0, limit - sold);
  return idsOf(rewardItems).some((id) => buyer.isUnique(id)) ? Math.min(1, left) : left;
}

export function stateOf(offer: Offer, sold: number, buyer: Buyer, now: number): OfferState {
  if (!isOnSale(offer, now)) return now < (offer.startTime ?? 0) * 1000 ? 'ahead' : 'over';
  if (isOwned(offer, buyer)) return 'owned';
  if (leftOf(offer, sold, buyer) === 0) return 'soldOut';
  return buyer.meets(offer.unlock ?? []) ? 'open' : 'locked';
}

export const canBuy = (offer: Offer, sold: number, buyer: Buyer, now: number): boolean =>
  stateOf(offer, sold, buyer, now) === 'open';

/** Owned, or bought as often as one may. */
export const isGone = (offer: Offer, sold: number, buyer: Buyer): boolean =>
  isOwned(offer, buyer) || leftOf(offer, sold, buyer) === 0;

/** How many can be bought at once: as many as are left, and as the buyer can pay by the first price. */
export function mostOf(offer: Priced, sold: number, buyer: Buyer): number {
  const [{ entityID, value }] = offer.costItems;
  return Math.min(leftOf(offer, sold, buyer), Math.floor(buyer.count(Number(entityID)) / Number(value)));
}
