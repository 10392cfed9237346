const MINUTE = 60_000;

/** A price for time: so many diamonds for each step of minutes. It stands in the tables as "5,1". */
function timePrice(text: string): { minutes: number; diamonds: number } {
  const [minutes = 0, diamonds = 0] = text.split(',').map(Number);
  return { minutes: minutes || 1, diamonds: diamonds || 0 };
}

/** What it costs to let a flower ripen at once: each step that was begun counts in full. */
export function breedingSpeedPrice(left: number, text: string): number {
  const { minutes, diamonds } = timePrice(text);
  return Math.max(0, Math.ceil(left / (minutes * MINUTE)) * diamonds);
}

/** What it costs to end a wait of the research: parts of a step count in part. */
export function researchSpeedPrice(left: number, text: string): number {
  const { minutes, diamonds } = timePrice(text);
  return Math.max(0, Math.ceil((left / MINUTE / minutes) * diamonds));
}

/** The price of a paid refresh, from 0; all beyond the list cost as much as its last. */
export const refreshPrice = <P>(paid: number, prices: readonly P[]): P | undefined =>
  prices[Math.min(paid, prices.length - 1)];

/** What the next new list of the breeding shop costs, or a free one, with how many of those are left. */
export function shopRefresh<P>(used: number, free: number, prices: readonly P[]): { left: number; price?: P } {
  const left = Math.max(0, free - used);
  return left > 0 ? { left } : { left, price: refreshPrice(used - free, prices) };
}

/** The flowers that can be bred at once come first; the order among them stays. */
export function readyFirst<T>(flowers: readonly T[], isReady: (flower: T) => boolean): T[] {
  return [...flowers.filter(isReady), ...flowers.filter((flower) => !isReady(flower))];
}
