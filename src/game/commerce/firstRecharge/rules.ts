import { FixedGood } from '../../../core/config/ids';

/** The first offers, in the order in which they are sold: each comes after the one before it. */
export const FIRST_OFFERS: readonly number[] = [FixedGood.FirstRecharge, 10012, 10013];

/** An offer gives something on the day of its purchase and on the two days after it. */
export const OFFER_DAYS: readonly number[] = [1, 2, 3];

/** When that day begins, by the calendar (ms). */
export function dayOpens(bought: number, day: number): number {
  const time = new Date(bought);
  time.setDate(time.getDate() + day - 1);
  return time.setHours(0, 0, 0, 0);
}
