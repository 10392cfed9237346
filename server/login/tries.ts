const FIRST_PAUSE = 1000;
const LONGEST_PAUSE = 10 * 60_000;
/** Nobody remembers wrong passwords that are older (ms). */
const MEMORY = 60 * 60_000;

/** Counts wrong passwords by account, or by where they come from. After a few, each one doubles the wait for the next. */
export class Tries {
  private readonly wrong = new Map<string, { count: number; time: number }>();

  constructor(private readonly free: number) {}

  /** How long (ms) the next try has to wait; 0 for not at all. */
  pause(key: string, now: number): number {
    const { count, time } = this.wrong.get(key) ?? { count: 0, time: 0 };
    if (count < this.free) return 0;
    return Math.max(0, time + Math.min(LONGEST_PAUSE, FIRST_PAUSE * 2 ** (count - this.free)) - now);
  }

  fail(key: string, now: number): void {
    for (const [old, { time }] of this.wrong) if (time + MEMORY < now) this.wrong.delete(old);
    this.wrong.set(key, { count: (this.wrong.get(key)?.count ?? 0) + 1, time: now });
  }

  forget(key: string): void {
    this.wrong.delete(key);
  }
}
