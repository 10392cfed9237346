import { jsonList } from '../../../core/framework/text/json';
import { storage } from '../../../engine/display/storage';
import type { Good } from './goods';

/** How a platform proves a payment, where it tells the game alone of it. */
export interface Proof {
  sdkToken?: string;
  payTime?: number;
  transactionId?: string;
  transactionReceiptString?: string;
}

/** A purchase from the moment the service knows it until its goods have come. */
export interface Order extends Good {
  readonly orderNo: string;
  /** A `RechargePage`. */
  readonly pageType: number;
  readonly priceId: number;
  readonly price: number;
  readonly iosPayId: string;
  /** The platform's own name of the good, or ours. */
  readonly productId: string | number;
  /** When it was made (server ms). */
  readonly made: number;
  /** The items that it brings and that have totals. */
  readonly items: readonly number[];
  /**
   * The player is paying, its goods are asked for every second, or only now and then. An order of the last kind is in
   * nobody's way.
   */
  state: 'paying' | 'asked' | 'kept';
  /** The platform has said that it is paid; otherwise nobody knows. */
  isPaid: boolean;
  /** How often it is still asked for every second. */
  loopCount: number;
  /** When it is asked for next, unless that is every second. */
  askAt: number;
  proof: Proof;
}

const keyOf = (playerId: number) => `orders_${playerId}`;

/** The orders that this device has kept for a player. */
export const keptOrders = (playerId: number): Order[] =>
  jsonList<Order>(storage.get(keyOf(playerId)) ?? '').filter((order) => order?.orderNo);

export function keepOrders(playerId: number, orders: readonly Order[]): void {
  if (orders.length > 0) storage.set(keyOf(playerId), JSON.stringify(orders));
  else storage.remove(keyOf(playerId));
}
