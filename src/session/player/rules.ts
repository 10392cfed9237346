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
  return { water: Math.max(amount, limit), next: TimeUtil.Max_Time };
}
