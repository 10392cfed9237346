import type { Cfg } from '../../../core/config/tables';
import { whole } from '../../../core/session/records/numbers';

/** The game buys a lot of one flower at a time, from those who have far more. */
export const SURPLUS = { needed: 10_000, sold: 5000 } as const;
const SURPLUS_SHARE = 0.4;

/** What it pays: less than customers do, and more while a video's reward lasts. */
export const surplusPrice = (gold: number, isDoubled: boolean): number =>
  Math.floor(SURPLUS.sold * gold * SURPLUS_SHARE) * (isDoubled ? 2 : 1);

/** A place that opens for its price; the others open by videos. */
export const isForSale = ({ type }: Pick<Cfg<'TradeIte'>, 'type'>): boolean => type === 1;

/** The least and the most flowers of one offer, from the setting "1,20". */
export function offerCounts(setting: string): { least: number; most: number } {
  const [least, most] = setting.split(',').map(whole);
  return { least, most };
}

/** A password has four digits; "0000" stands for none. */
export function readPassword(text: string): number | undefined {
  const password = Number(text);
  return /^\d{4}$/.test(text) && password > 0 ? password : undefined;
}
