import { TimeUtil } from '../../framework/time/timeUtil';

/** The level that the experience reaches, counted up from the present one: a level is never lost. */
export function levelFor(level: number, exp: number, expOf: (level: number) => number | undefined): number {
  let reached = level;
  while ((expOf(reached + 1) ?? Number.POSITIVE_INFINITY) <= exp) reached++;
  return reached;
}

/** How water comes back: up to the limit, one step each interval (ms). */
export interface WaterSupply {
  limit: number;
  interval: number;
}

/** The water that `amount` has grown to since `time`, and when the next step comes. */
export function waterSince(amount: number, time: number, now: number, { limit, interval }: WaterSupply) {
  const steps = Math.max(0, Math.floor((now - time) / interval));
  if (amount + steps < limit) return { water: amount + steps, next: time + (steps + 1) * interval };
  return { water: Math.max(amount, limit), next: TimeUtil.maxTime };
}

const LAST_DAY = 7;

/** On which day of the calendar after a player's registration a time lies; the first is 1, and 7 stands for any late one. */
export function dayOfPlayer(registered: number, now: number): number {
  const first = new Date(registered);
  const today = new Date(now);
  const months = (today.getFullYear() - first.getFullYear()) * 12 + today.getMonth() - first.getMonth();
  if (months !== 0 && months !== 1) return LAST_DAY;
  const before = months === 0 ? 0 : TimeUtil.monthDays(first.getFullYear(), first.getMonth());
  return before + today.getDate() - first.getDate() + 1;
}
