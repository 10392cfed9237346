/*
 * Keeps one frame cache for each key and, while auto clearing is on, looks every ROUND for what
 * has gone unused. Frame caches are dropped here by their last access; skeletons are left to the
 * helper, which gets only the time limit.
 */
import { EnterFrameDispatcher } from '../../src/core/framework/time/enterFrameDispatcher';
import type { EnterFrame } from '../../src/core/framework/time/frameListener';
import { wallClock } from '../../src/engine/display/clock';
import { FastSpineFrameCacheUtil } from '../skeletal/fastSpineFrameCacheUtil';
import type { SkeletonHelper } from './skeletonHelper';

/** How often it looks for what nobody uses (ms). */
const ROUND = 8000;

/** Keeps finished frames for a host, and lets go of those and of skeletons that nobody has used for a while. */
export class SpineCacheUtil implements EnterFrame {
  private readonly caches = new Map<string, FastSpineFrameCacheUtil>();
  private frameRate = 60;
  /**
   * While the limits are infinite, nothing is old enough to be dropped.
   */
  private frameSeconds = Number.POSITIVE_INFINITY;
  private skeletonSeconds = Number.POSITIVE_INFINITY;

  constructor(private readonly helper: SkeletonHelper) {}

  setCacheFrame(frameRate: number): this {
    this.frameRate = frameRate;
    return this;
  }

  getCachedUtil(key: string): FastSpineFrameCacheUtil {
    let cache = this.caches.get(key);
    // The rate is fixed when a cache is made; a later setCacheFrame doesn't change it.
    if (!cache) this.caches.set(key, (cache = new FastSpineFrameCacheUtil(this.frameRate)));
    return cache;
  }

  setExpireTime(frameSeconds: number, skeletonSeconds: number): this {
    this.frameSeconds = frameSeconds;
    this.skeletonSeconds = skeletonSeconds;
    return this;
  }

  enableAutoClear(on: boolean): this {
    if (on) EnterFrameDispatcher.instance.addTimeListener(this, ROUND);
    else EnterFrameDispatcher.instance.off(this);
    return this;
  }

  onEnterFrame(): void {
    this.tryClearFrameCache();
    this.tryClearSpineCache();
  }

  tryClearFrameCache(): void {
    // With 30 seconds and the clock at 100000 the limit is 70000: a cache last used at 69999 goes,
    // one used at 70000 stays.
    const since = wallClock() - this.frameSeconds * 1000;
    for (const [key, { lastAccess }] of this.caches) if (lastAccess < since) this.caches.delete(key);
  }

  tryClearSpineCache(): void {
    // Age alone is not enough: freeUnused spares a skeleton that has a renderer outside the pool.
    this.helper.freeUnused(wallClock() - this.skeletonSeconds * 1000);
  }

  dispose(): void {
    // Otherwise the dispatcher would go on calling a cache whose host is gone.
    this.enableAutoClear(false);
    this.caches.clear();
  }
}
