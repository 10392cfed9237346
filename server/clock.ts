/** A clock (ms) that counts on when another is set back. */
export function steadyClock(clock: () => number): () => number {
  let [last, ahead] = [0, 0];
  return () => {
    const now = clock();
    ahead = Math.max(ahead, last - now);
    last = now + ahead;
    return last;
  };
}

/** A clock (ms) that starts at the time of another and runs faster. */
export function fastClock(speed: number, clock: () => number): () => number {
  const start = clock();
  return () => Math.round(start + (clock() - start) * speed);
}
