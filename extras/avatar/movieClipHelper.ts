/*
 * Hands out sheet clips and, while pooling is on, sets a callback on them that brings them back.
 * Destroying such a clip leads to onClipDisposed, which empties it and keeps it for the next
 * buildMovieClip. Once the helper is disposed, clips that come back are really destroyed.
 */
import { MovieClipAnimatorClip } from './movieClipAnimatorClip';

/** Makes the clips of a host. Those that went can be used again. */
export class MovieClipHelper {
  private readonly free: MovieClipAnimatorClip[] = [];
  private isPooled = false;
  private disposed = false;

  enablePool(on: boolean): void {
    this.isPooled = on;
  }

  buildMovieClip(): MovieClipAnimatorClip {
    if (!this.isPooled) return new MovieClipAnimatorClip();
    const clip = this.free.pop() ?? new MovieClipAnimatorClip();
    clip.isInPool = false;
    clip.setDisposeCallback((gone) => this.onClipDisposed(gone));
    return clip;
  }

  onClipDisposed(clip: MovieClipAnimatorClip): void {
    if (this.disposed) {
      // Taken off first, or destroy would call back here without end.
      clip.setDisposeCallback(null);
      clip.destroy();
    } else if (!clip.isInPool) {
      clip.removeSelf();
      clip.clearClip();
      clip.isInPool = true;
      this.free.push(clip);
    }
  }

  freeMovieClip(clip: MovieClipAnimatorClip): void {
    clip.destroy();
  }

  dispose(): void {
    this.disposed = true;
    // The flag is set before this, so onClipDisposed ends these clips and doesn't collect them
    // again.
    for (const clip of this.free.splice(0)) clip.destroy();
  }

  hasDisposed(): boolean {
    return this.disposed;
  }
}
