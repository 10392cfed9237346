import { timers } from '../../engine/display/timers';

const PAUSE = 1000;
const MAX_FAILURES = 30;

/**
 * Decides when a lost connection is tried again. While nobody needs it that goes on silently and without end; from the
 * first need on the attempts are counted, and the last one is given up.
 */
export class Reconnect {
  /** No further attempt comes. */
  isOver = false;

  private failures = 0;
  private isCounting = false;

  constructor(
    private attempt: () => void,
    private giveUp: () => void,
  ) {}

  need(): void {
    this.isCounting = true;
  }

  later(): void {
    timers.clearAll(this);
    timers.once(PAUSE, this.now, this);
  }

  now(): void {
    timers.clearAll(this);
    if (this.isCounting) this.failures++;
    if (this.failures < MAX_FAILURES) {
      this.attempt();
    } else {
      this.stop();
      this.giveUp();
    }
  }

  /** The connection is open, or somebody begins anew. */
  reset(): void {
    timers.clearAll(this);
    this.failures = 0;
    this.isCounting = false;
    this.isOver = false;
  }

  stop(): void {
    timers.clearAll(this);
    this.failures = 0;
    this.isOver = true;
  }
}
