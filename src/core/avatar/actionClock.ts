/** How long an action counts until its skeleton tells better. */
const UNKNOWN = 1000;

/** Where an action is in time (ms). */
export class ActionClock {
  time = 0;
  total = UNKNOWN;
  isPlaying = false;
  private isRepeated = true;
  private done: (() => void) | null = null;

  start(isRepeated: boolean, done: (() => void) | null): void {
    this.time = 0;
    this.isPlaying = true;
    this.isRepeated = isRepeated;
    this.done = done;
  }

  stop(): void {
    this.isPlaying = false;
    this.done = null;
  }

  /** Answers whom to tell when the action is over for the first time. One that isn't repeated holds its last moment. */
  tick(elapsed: number): (() => void) | null {
    if (!this.isPlaying) return null;
    this.time += elapsed;
    if (this.time < this.total) return null;
    if (this.isRepeated) {
      this.time %= this.total;
    } else {
      this.time = this.total - 1;
      this.isPlaying = false;
    }
    const { done } = this;
    this.done = null;
    return done;
  }
}
