import type { Cfg } from '../../src/core/config/tables';
import type { Rows } from './rows';

const prices = new Map<number, Partial<Cfg<'PaymentPrice'>>>();

/** The row of a price in yuan, and of what the good would cost without its discount. Purchases bring a point for each yuan. */
export function price(yuan: number, original = yuan): number {
  const id = yuan * 1000 + original;
  prices.set(id, {
    id,
    name: `price_${yuan}`,
    payId: `garden.${yuan}`,
    honorId: `garden.${yuan}`,
    iosId: `garden.${yuan}`,
    priceRMB: yuan,
    originalRMB: original,
    accumulateRMB: yuan,
    accumulate: yuan,
  });
  return id;
}

/** What is left of ten parts of the price, as shops tell it: 6 instead of 18 is 3.3折. */
export const discount = (yuan: number, original: number): string => `${Math.round((100 * yuan) / original) / 10}折`;

/** Those that the other tables have asked for. */
export const priceRows: Rows = {
  get PaymentPrice() {
    return [...prices.values()];
  },
  get ClientCn() {
    const names = new Map([...prices.values()].map(({ name, priceRMB }) => [name, `${priceRMB}元礼包`]));
    return [...names].map(([id, value]) => ({ id, value }));
  },
};
