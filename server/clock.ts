/** A clock (ms) that starts at the time of another and runs faster. */
export function fastClock(speed: number, clock: () => number): () => number {
  const start = clock();
  return () => Math.round(start + (clock() - start) * speed);
}
