/*
 * Loads skeletons by two paths, of skeleton and atlas, joined into the one key under which the
 * base class holds them. Until loadSkeleton is done, buildNamedAnimRender gives null. While frame
 * caching is on, renderers with the same skeleton, action and skin share one frame cache.
 */
import { loadSkeleton } from '../../src/core/avatar/skeletonStore';
import type { FastSpineSkeletonRenderer } from '../skeletal/fastSpineSkeletonRenderer';
import { SkeletonHelper } from './skeletonHelper';
import { SpineCacheUtil } from './spineCacheUtil';

const keyOf = (path: string, atlasPath: string) => `${path}_${atlasPath}`;

/** Skeletons whose pictures an atlas text names. Their finished frames can be kept. */
export class SpineBoneHelper extends SkeletonHelper {
  private readonly cache = new SpineCacheUtil(this);
  private cachesFrames = false;

  isSkeletonLoaded(path: string, atlasPath: string): boolean {
    return this.isHeld(keyOf(path, atlasPath));
  }

  loadSkeleton(path: string, atlasPath: string, callback: () => void, owner?: unknown): void {
    this.hold(
      keyOf(path, atlasPath),
      (done) => loadSkeleton({ skeleton: path, atlas: atlasPath }, done),
      () => callback.call(owner),
    );
  }

  buildNamedAnimRender(path: string, atlasPath: string, action: string, skin = ''): FastSpineSkeletonRenderer | null {
    const skeleton = keyOf(path, atlasPath);
    const renderer = this.build(skeleton, action, skin);
    // Set at each build, to null when caching is off, because a renderer from the pool may still
    // have the cache of its last use.
    renderer?.setFrameCache(this.cachesFrames ? this.cache.getCachedUtil(`${skeleton}_${action}_${skin}`) : null);
    return renderer;
  }

  enableFrameCache(on: boolean, frameRate = 60): void {
    // Counts for renderers built from now on, and the rate only for caches that don't exist yet.
    this.cachesFrames = on;
    this.cache.setCacheFrame(frameRate);
  }

  setCacheAutoClear(on: boolean, frameSeconds = 30, skeletonSeconds = 60): void {
    this.cache.setExpireTime(frameSeconds, skeletonSeconds).enableAutoClear(on);
  }

  override dispose(): void {
    super.dispose();
    this.cache.dispose();
  }
}
