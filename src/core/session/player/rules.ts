import { TimeUtil } from '../../framework/time/timeUtil';

/** The level that the experience reaches, counted up from the present one: a level is never lost. */
export function levelFor(level: number, exp: number, expOf: (level: number) => number | undefined): number {
  let reached = level;
  while ((expOf(reached + 1) ?? Number.POSITIVE_INFINITY) <= exp) reached++;
  return reached;
}

/** Something that comes back by itself, as it was at a time: water, and the rabbits in the garden. */
export interface Supply {
  amount: number;
  time: number;
}

export interface SupplyRules {
  limit: number;
  /** How long a step takes (ms), and how much it is. */
  interval: number;
  step: number;
}

/** The same supply at a later time. It grows by whole steps until it reaches the limit. A step that has begun goes on. */
export function refilled({ amount, time }: Supply, { limit, interval, step }: SupplyRules, now: number): Supply {
  if (amount >= limit || interval <= 0) return { amount, time: now };
  const steps = Math.min(Math.max(0, Math.floor((now - time) / interval)), Math.ceil((limit - amount) / step));
  const refill = amount + steps * step;
  return { amount: refill, time: refill >= limit ? now : time + steps * interval };
}

/** Water runs up to now by the rules that held: a VIP has more room for it until the last of his days. */
export function refilledWater(
  water: Supply,
  vipTime: number,
  rulesFor: (isVip: boolean) => SupplyRules,
  now: number,
): Supply {
  const kept = water.time < vipTime ? refilled(water, rulesFor(true), Math.min(vipTime, now)) : water;
  return vipTime <= now ? refilled(kept, rulesFor(false), now) : kept;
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
