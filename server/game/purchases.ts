import type { Good } from '../../src/game/commerce/purchase/goods';
import type { Player } from './player';
import type { Sales } from './sales';
import { statePart } from './state';

/** A purchase, from the tap on its price to long after its delivery. */
export interface Order extends Good {
  readonly price: number;
  /** What it adds to all that the player has paid. */
  readonly points: number;
  /** What was ordered, by item: the tables may have changed when it is paid. */
  readonly content: Record<number, number>;
  /** Only the payment platform and the order's own payload know it. */
  readonly ticket: string;
  /** When it was made, and when it was paid (ms). */
  readonly made: number;
  paid?: number;
  /** Its money counts for events. Gardens saved earlier have orders that are paid, and count only with their goods. */
  isCounted?: boolean;
  /** What it has brought, by item; nothing before its delivery. */
  items?: Record<number, number>;
  /** The client has begun anew since, with all of it. */
  isKnown?: boolean;
}

export const purchases = statePart('purchases', () => ({
  /** How often each good was bought, by kind. */
  sold: {} as Record<number, Sales>,
  orders: {} as Record<string, Order>,
  /** When a good began to hold more than usual (ms). */
  privileges: {} as Record<number, number>,
  /** When the client began (ms): it asks for its orders from then on. */
  begun: 0,
}));

export const salesOf = (player: Player, goodType: number): Sales => (purchases(player).sold[goodType] ??= {});

export const wasBought = (player: Player, { goodType, goodId }: Good): boolean => goodId in salesOf(player, goodType);
