import { wallClock } from '../../src/engine/display/clock';
import type { SlotPose } from '../../src/engine/skeletal/pose';

/** A pose as it was worked out once: what each slot shows, and where its corners are. */
export interface CachedFrame {
  readonly order: readonly number[];
  readonly slots: SlotPose[];
  /** Of each slot that shows something. */
  readonly corners: ReadonlyMap<SlotPose, Float32Array>;
}

/** The finished frames of one action, for everybody who shows it. */
export class FastSpineFrameCacheUtil {
  /** When it was last asked (ms). */
  lastAccess = wallClock();
  private readonly frames = new Map<number, CachedFrame>();

  constructor(readonly cacheFrameRate = 30) {}

  doCacheAnimFrame(index: number, frame: CachedFrame): void {
    this.lastAccess = wallClock();
    this.frames.set(index, frame);
  }

  tryGetFrameCache(index: number): CachedFrame | undefined {
    this.lastAccess = wallClock();
    return this.frames.get(index);
  }
}
