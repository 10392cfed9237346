import type { Cfg } from '../../core/config/tables';

/** Where decorations come from. */
export const From = { shop: 1, giftPack: 2, feature: 3 } as const;
/** A suit has one piece for each slot of the shop. */
export const SLOTS = 12;

/** Shop pieces without a price belong to everybody. */
export const isFree = ({ from, costItems }: Pick<Cfg<'Toft'>, 'from' | 'costItems'>): boolean =>
  from === From.shop && !Number(costItems[0]?.entityID || 0);
