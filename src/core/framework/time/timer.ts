import { wallClock } from '../../../engine/display/clock';
import { AppEventDispatcher } from '../events/appEventDispatcher';

/** Ticks at a steady rate while somebody keeps telling it the time; at most once per `update`. */
export class Timer extends AppEventDispatcher {
  static readonly TIMER = 'TIMER';
  static readonly TIMER_COMPLETE = 'TIMER_COMPLETE';

  private period = 1;
  /** A tick may come this much early, so that an uneven display doesn't lose one. */
  private margin = 0;
  private largestStep = 0;
  private accumulated = 0;
  private lastUpdate = 0;
  private count = 0;
  private isRunning = false;

  constructor(
    delay: number,
    /** Ticks until the timer stops; 0 is without end. */
    readonly repeatCount = 0,
  ) {
    super();
    this.delay = delay;
  }

  get delay(): number {
    return this.period;
  }

  set delay(delay: number) {
    this.period = Math.max(1, delay);
    this.margin = Math.round(this.period / 8);
    this.largestStep = 3 * this.period;
    this.accumulated = 0;
  }

  get currentCount(): number {
    return this.count;
  }

  get running(): boolean {
    return this.isRunning;
  }

  start(): void {
    if (this.isRunning) return;
    this.isRunning = true;
    this.lastUpdate = wallClock();
  }

  stop(): void {
    this.isRunning = false;
  }

  reset(): void {
    this.stop();
    this.count = 0;
  }

  update(time: number): void {
    if (!this.isRunning) return;
    this.accumulated += Math.min(Math.max(time - this.lastUpdate, 0), this.largestStep);
    this.lastUpdate = time;
    if (this.accumulated < this.period - this.margin) return;
    this.accumulated -= this.period;
    this.count++;
    const isDone = this.repeatCount > 0 && this.count >= this.repeatCount;
    this.fire(Timer.TIMER);
    if (!isDone) return;
    this.stop();
    this.fire(Timer.TIMER_COMPLETE);
  }
}
