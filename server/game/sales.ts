import type { Cfg, TableName } from '../../src/core/config/tables';
import { periodStart } from '../../src/core/session/records/periods';
import { leftOf, type Offer, type OfferState, type Priced, stateOf } from '../../src/game/commerce/shops/offer';
import type { Player } from './player';
import { Code, need, whole } from './refusal';

/**
 * How often the rows of a table were bought, each within the time that its limit counts over. A plain number counts for
 * ever.
 */
export type Sales = Record<number, number | { readonly count: number; readonly since: number }>;

/** The tables whose rows are sold for items. */
type ShopTable = { [N in TableName]: Cfg<N> extends Priced ? N : never }[TableName];

const refusals: Record<OfferState, number> = {
  open: 0,
  ahead: Code.locked,
  over: Code.over,
  locked: Code.locked,
  owned: Code.taken,
  soldOut: Code.spent,
};

/** How often it was bought within the time that its limit counts over. */
export function soldOf(sales: Sales, id: number, offer: Offer, now: number): number {
  const entry = sales[id] ?? 0;
  if (typeof entry === 'number') return entry;
  return entry.since === periodStart(now, offer.limitType) ? entry.count : 0;
}

/** It was bought at a time (ms), which may be over by now. */
export function countSale(sales: Sales, id: number, offer: Offer, time: number, times = 1): void {
  const count = soldOf(sales, id, offer, time) + times;
  const since = periodStart(time, offer.limitType);
  const last = sales[id];
  if (since && typeof last === 'object' && last.since > since) return;
  sales[id] = since ? { count, since } : count;
}

/** Takes the price and gives the goods, so many times, or refuses. `sold` is how often the player has had them. */
export function trade(player: Player, offer: Priced, sold: number, times = 1): void {
  const { bag, game } = player;
  const state = stateOf(offer, sold, bag, game.now);
  need(state === 'open', refusals[state]);
  need(whole(times) <= leftOf(offer, sold, bag), Code.spent);
  bag.pay(offer.costItems, times);
  bag.give(offer.rewardItems, times);
}

/** The same for a row of a table, which is counted. */
export function sell<N extends ShopTable>(player: Player, sales: Sales, table: N, id: number, times = 1): Cfg<N> {
  const { tables, now } = player.game;
  const row = tables.row(table, id);
  need(row, Code.locked);
  const offer = row as Priced;
  trade(player, offer, soldOf(sales, id, offer, now), times);
  countSale(sales, id, offer, now, times);
  return row;
}

/** The counts that hold now, by row, as clients ask for them. */
export function soldRows<N extends ShopTable>(
  { game }: Player,
  sales: Sales,
  table: N,
  isAsked: (row: Cfg<N>) => boolean = () => true,
): Map<number, number> {
  const counts = Object.keys(sales).flatMap((key): [number, number][] => {
    const row = game.tables.row(table, key);
    const count = row && isAsked(row) ? soldOf(sales, Number(key), row as Priced, game.now) : 0;
    return count > 0 ? [[Number(key), count]] : [];
  });
  return new Map(counts);
}
