import type { Cfg } from '../../../core/config/tables';

/** What grows in a pot. Without a flower, or a time (ms), nothing does. */
interface Growth {
  readonly flowerId: number;
  /** From then on flowers gather. */
  readonly time: number;
}
type PotLevel = Pick<Cfg<'GuildPlantLevel'>, 'shorten' | 'store'>;

/** How long a pot takes for a flower (ms). */
export const potPeriod = (seconds: number, { shorten }: PotLevel): number => seconds * 10 * (100 - shorten);

/** The flowers that wait in a pot. */
export function potYield({ flowerId, time }: Growth, level: PotLevel, seconds: number, now: number): number {
  if (!flowerId || !time) return 0;
  return Math.max(0, Math.min(level.store, Math.floor((now - time) / potPeriod(seconds, level))));
}

/** When the next flower opens. */
export function nextFlower(time: number, period: number, now: number): number {
  return time > now ? time : time + period * Math.ceil((now - time) / period);
}

/** From when on a harvested pot gathers: a flower that has begun to grow goes on. A full pot has rested. */
export function regrowth(growth: Growth, level: PotLevel, seconds: number, now: number): number {
  const count = potYield(growth, level, seconds, now);
  return count < level.store ? growth.time + count * potPeriod(seconds, level) : now;
}
