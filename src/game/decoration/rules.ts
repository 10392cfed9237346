import type { Cfg } from '../../core/config/tables';

/** Where decorations come from. */
export const From = { shop: 1, giftPack: 2, feature: 3 } as const;
/** A suit has one piece for each slot of the shop. */
export const SLOTS = 12;

/** All pieces of this suit are there from the start. */
const FIRST_SUIT = 1;
/** How many pieces count for the rewards of a suit. */
export const collected = (suit: number, owned: number): number => (suit === FIRST_SUIT ? SLOTS : owned);

/** Shop pieces without a price belong to everybody. */
export const isFree = ({ from, costItems }: Pick<Cfg<'Toft'>, 'from' | 'costItems'>): boolean =>
  from === From.shop && !Number(costItems[0]?.entityID || 0);
