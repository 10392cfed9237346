import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { GameLoading } from '../../../core/platform/overlays/gameLoading';

const SECOND = 1000;

/**
 * The time of a round. It goes by the server's clock, ticks at its start and then each second, and can stand still. Nobody
 * can play while the game waits for its line: this time is the player's again.
 */
export class PlayClock {
  private end = 0;
  private lastTick = 0;
  private timer = 0;
  /** What is left (ms) while it stands still, which can be nothing; null while it doesn't. */
  private rest: number | null = null;

  constructor(
    private readonly show: (seconds: number) => void,
    private readonly over: () => void,
  ) {}

  get isRunning(): boolean {
    return this.timer !== 0;
  }

  /** What is left (ms). */
  get left(): number {
    return this.isRunning ? Math.max(0, this.end - serverTime()) : (this.rest ?? 0);
  }

  start(ms: number): void {
    this.stop();
    this.lastTick = serverTime();
    this.end = this.lastTick + ms;
    this.timer = TimeMgr.me.addSecond(this.tick, this, 0, SECOND);
    this.tick();
  }

  /** Stands still; `resume` goes on with what is left. */
  pause(): void {
    if (!this.isRunning) return;
    const { left } = this;
    this.stop();
    this.rest = left;
  }

  resume(): void {
    if (this.rest !== null) this.start(this.rest);
  }

  stop(): void {
    TimeMgr.me.removeFromSecond(this.timer);
    this.timer = 0;
    this.rest = null;
  }

  private tick(): void {
    const now = serverTime();
    if (GameLoading.me.parent) this.end += now - this.lastTick;
    this.lastTick = now;
    const { left } = this;
    this.show(left / SECOND);
    if (left > 0) return;
    this.stop();
    this.over();
  }
}
