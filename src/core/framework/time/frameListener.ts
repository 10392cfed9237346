import { ClsNameUtil } from '../log/clsNameUtil';
import { Loggers } from '../log/loggers';

const FRAME_MS = 1000 / 60;

export interface EnterFrame {
  /** `frames` counts frames of 1/60 s, so that slow work can catch up in one call. */
  onEnterFrame(elapsed: number, frames: number, type: number): void;
}

/** Calls a listener of the frame loop every so many frames or every so many milliseconds. */
export class FrameListener {
  markDeleted = false;
  private calls = 0;

  constructor(
    readonly listener: EnterFrame,
    /** -1 for one that goes by time. */
    private readonly frameInterval: number,
    /** -1 for one that goes by frames. */
    private readonly timeInterval: number,
    private lastCall: number,
    private readonly type: number,
  ) {}

  onEnterFrame(now: number): void {
    let elapsed = now - this.lastCall;
    if (this.timeInterval > 0) {
      if (elapsed < this.timeInterval) return;
    } else {
      if (++this.calls % this.frameInterval !== 0) return;
      elapsed = Math.min(Math.max(elapsed, 5 * this.frameInterval), 100 * this.frameInterval);
    }
    this.lastCall = now;
    const frames = Math.max(1, this.frameInterval, Math.round(elapsed / FRAME_MS));
    try {
      this.listener.onEnterFrame(elapsed, frames, this.type);
    } catch (error) {
      Loggers.error(`${ClsNameUtil.getQualifiedClassName(this.listener)}enterFrameError!`, error);
    }
  }
}
