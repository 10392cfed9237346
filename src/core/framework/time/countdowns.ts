import { Dictionary, type DictionaryKey } from '../collections/dictionary';

interface Waiting {
  callback: Function;
  owner: unknown;
  delay: number;
  args: unknown[];
}

/** Calls that wait for their delay to run out. */
export class Countdowns {
  private readonly waiting = new Dictionary<Waiting>();

  constructor(private lastTime: number) {}

  set(key: DictionaryKey, callback: Function, owner: unknown, delay: number, args: unknown[] = []): void {
    this.waiting.set(key, { callback, owner, delay, args });
  }

  /** Gives a waiting call another delay; false when none waits under the key. */
  delay(key: DictionaryKey, delay: number): boolean {
    const entry = this.waiting.getValue(key);
    if (entry) entry.delay = delay;
    return !!entry;
  }

  remove(key: DictionaryKey): void {
    this.waiting.remove(key);
  }

  /**
   * Makes the calls that are due. The time is taken off all of them first and each leaves before it is made, so a call
   * may arm its own key again, and one that throws neither comes twice nor holds up the others.
   */
  advance(now: number, call: (callback: Function, owner: unknown, args: unknown[]) => void): void {
    if (this.waiting.count === 0) {
      this.lastTime = now;
      return;
    }
    const elapsed = now - this.lastTime;
    this.lastTime = now;
    this.waiting.forEach((entry) => {
      entry.delay -= elapsed;
    });
    for (const [key, entry] of Object.entries(this.waiting.get_obj)) {
      if (entry.delay > 0 || this.waiting.getValue(key) !== entry) continue;
      this.waiting.remove(key);
      call(entry.callback, entry.owner, entry.args);
    }
  }
}
