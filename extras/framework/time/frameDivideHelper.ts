import { EnterFrameDispatcher } from '../../../src/core/framework/time/enterFrameDispatcher';
import { wallClock } from '../../../src/engine/display/clock';

/** Spreads heavy work over frames: what no longer fits into its share of a frame waits for the next one. */
export class FrameDivideHelper {
  private static readonly shared = new FrameDivideHelper();

  private frame = -1;
  private frameStart = 0;

  constructor(private share = 0.5) {}

  static frameDivideCall<T>(work: () => T | Promise<T>): Promise<T> {
    return FrameDivideHelper.shared.frameDivideCall(work);
  }

  updateParam(share: number): void {
    this.share = share;
  }

  async frameDivideCall<T>(work: () => T | Promise<T>): Promise<T> {
    const loop = EnterFrameDispatcher.instance;
    if (loop.frameCount !== this.frame) {
      this.frame = loop.frameCount;
      this.frameStart = wallClock();
    } else if (wallClock() - this.frameStart > (1000 * this.share) / loop.frameRate) {
      await new Promise<void>((resolve) => loop.registerNextFrame(() => resolve()));
      return this.frameDivideCall(work);
    }
    return work();
  }
}
