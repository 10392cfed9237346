import type { SkeletonUse } from '../../src/core/avatar/skeletonStore';
import { wallClock } from '../../src/engine/display/clock';
import { FastSpineSkeletonRenderer } from '../skeletal/fastSpineSkeletonRenderer';

/** What `skeletonStore` holds for a host. */
interface Held {
  use: SkeletonUse;
  lastAccess: number;
}

/** Where a renderer comes from, and where it waits for its next use. */
interface Origin {
  skeleton: string;
  pool: string;
  isInPool: boolean;
}

/** The skeletons of one avatar host, and what shows them. Renderers that went can be used again. */
export abstract class SkeletonHelper {
  private readonly held = new Map<string, Held>();
  private readonly renderers = new Map<FastSpineSkeletonRenderer, Origin>();
  private isPooled = false;
  private disposed = false;

  enablePool(on: boolean): void {
    this.isPooled = on;
  }

  dispose(): void {
    this.disposed = true;
    for (const renderer of this.renderers.keys()) this.end(renderer);
    for (const { use } of this.held.values()) use.release();
    this.held.clear();
  }

  hasDisposed(): boolean {
    return this.disposed;
  }

  /** Frees the skeletons that nobody shows and nobody has asked for since then. */
  freeUnused(since: number): void {
    for (const [skeleton, { use, lastAccess }] of this.held) {
      const own = [...this.renderers].filter(([, origin]) => origin.skeleton === skeleton);
      if (lastAccess >= since || own.some(([, { isInPool }]) => !isInPool)) continue;
      for (const [renderer] of own) this.end(renderer);
      this.held.delete(skeleton);
      use.release();
    }
  }

  protected isHeld(skeleton: string): boolean {
    return this.touch(skeleton) !== undefined;
  }

  /** Calls back when the skeleton is there; where a file is missing it never is. */
  protected hold(skeleton: string, load: (done: (use: SkeletonUse | null) => void) => void, ready: () => void): void {
    if (this.isHeld(skeleton)) {
      ready();
      return;
    }
    load((use) => {
      if (!use) return;
      if (this.disposed || this.isHeld(skeleton)) use.release();
      else this.held.set(skeleton, { use, lastAccess: wallClock() });
      if (!this.disposed) ready();
    });
  }

  /** Shows one action of a skeleton from its beginning; nothing before the skeleton is there. */
  protected build(skeleton: string, action: string, skin: string): FastSpineSkeletonRenderer | null {
    const held = this.touch(skeleton);
    if (!held) return null;
    const pool = `${skeleton}_${action}_${skin}`;
    const waiting = [...this.renderers].findLast(([, origin]) => origin.isInPool && origin.pool === pool);
    const { data, regions } = held.use;
    const renderer = waiting?.[0] ?? new FastSpineSkeletonRenderer(data, (region) => regions.get(region), skin);
    this.renderers.set(renderer, { skeleton, pool, isInPool: false });
    renderer.setDisposeCallback((gone) => this.onRendererDispose(gone));
    renderer.setAnimation(action);
    return renderer;
  }

  onRendererDispose(renderer: FastSpineSkeletonRenderer): void {
    const origin = this.renderers.get(renderer);
    if (!origin) return;
    this.touch(origin.skeleton);
    if (this.isPooled && !this.disposed) origin.isInPool = true;
    else this.end(renderer);
  }

  private touch(skeleton: string): Held | undefined {
    const held = this.held.get(skeleton);
    if (held) held.lastAccess = wallClock();
    return held;
  }

  private end(renderer: FastSpineSkeletonRenderer): void {
    this.renderers.delete(renderer);
    renderer.setDisposeCallback(null);
    renderer.destroy();
  }
}
