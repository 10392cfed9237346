/** Tells the time (ms), and goes on from a later one when it has been that late already. */
export type SteadyClock = (least?: number) => number;

/** A clock that counts on when another is set back. */
export function steadyClock(clock: () => number): SteadyClock {
  let [last, ahead] = [0, 0];
  return (least = 0) => {
    const now = clock();
    ahead = Math.max(ahead, Math.max(last, least) - now);
    last = now + ahead;
    return last;
  };
}

/** A clock (ms) that starts at the time of another and runs faster. */
export function fastClock(speed: number, clock: () => number): () => number {
  const start = clock();
  return () => Math.round(start + (clock() - start) * speed);
}
