import type { Cfg } from '../../core/config/tables';
import type { CfgItem } from '../../core/config/tables/cells';
import { isOpen } from '../../core/config/timeWindow';

/** The rules of the magic garden, for the client and for the server. Times are the server's, in ms. */

type MagicFlower = Cfg<'GildingVariationFlower'>;

export const MagicItem = { coin: 20030056, tickets: [20030053, 20030054, 20030055] } as const;
/** The tickets that open magic flowers, as the messages number them. */
export const TICKETS = [1, 2, 3] as const;
/** Star signs. */
export const SIGNS = 12;
const ALWAYS = -1;

/** Some magic flowers exist for a time only. The tables may hold their times as texts. */
export function isListed(row: Pick<MagicFlower, 'startTime' | 'endTime'>, now: number): boolean {
  const [startTime, endTime] = [row.startTime, row.endTime].map((time) => Number.parseInt(String(time), 10));
  return (startTime === ALWAYS && endTime === ALWAYS) || isOpen({ startTime, endTime }, now);
}

/** How many magic flowers the own field gives in a day. The month card adds some. */
export const mostFinds = (settings: Cfg<'Gilding'>, hasCard: boolean): number =>
  settings.gainMutantMy + (hasCard ? settings.gainMutantAdd : 0);

/** The price list begins with the step from level 1, and ends with the last one. */
export const isHighest = ({ coin }: Pick<MagicFlower, 'coin'>, level: number): boolean => level >= coin.length;

/** What it costs to end a waiting time. `cost` holds the minutes of a step and its price. */
export const speedPrice = (left: number, [minutes, price]: readonly number[]): number =>
  Math.ceil(left / (60_000 * minutes)) * price;

/** What one flower of a quality brings on the prayer table. */
export function coinsFor(quality: number, rewards: readonly CfgItem[], isDoubled: boolean): number {
  const entry = rewards.find(({ entityID }) => Number.parseInt(String(entityID), 10) === quality);
  return (entry?.value ?? 0) * (isDoubled ? 2 : 1);
}

export interface Heap {
  readonly id: number;
  readonly count: number;
}

/** Lays flowers on all empty places, one kind on each: the first that still has some. */
export function layAll(places: readonly number[], flowers: readonly Heap[], most: number) {
  const left = new Map(flowers.map(({ id, count }) => [id, count]));
  return places.flatMap((pos) => {
    const [itemId, count] = [...left].find(([, count]) => count > 0) ?? [0, 0];
    if (!itemId) return [];
    const num = Math.min(count, most);
    left.set(itemId, count - num);
    return [{ pos, itemId, num }];
  });
}

/** 0.125 as "12.5%", 0.1 as "10%". */
export const rateText = (rate: number): string => `${(100 * rate).toFixed(2).replace('.50', '.5').replace('.00', '')}%`;
