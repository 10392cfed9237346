import { EnterFrameDispatcher } from '../../../src/core/framework/time/enterFrameDispatcher';

type Curve = (t: number) => number;

/** Follows a curve that is given by x and y at every time, in seconds, until it is stopped. */
export class AnimMoveHelper {
  private t = 0;
  private update: () => void = () => {};

  /** `timeOf` may bend the time before it goes into the curve. */
  start(x: Curve, y: Curve, update: (x: number, y: number) => void, timeOf: Curve = (t) => t): void {
    this.t = 0;
    this.update = () => update(x(timeOf(this.t)), y(timeOf(this.t)));
    EnterFrameDispatcher.instance.on(this);
    this.update();
  }

  onEnterFrame(elapsed: number): void {
    this.t += elapsed / 1000;
    this.update();
  }

  stop(): void {
    EnterFrameDispatcher.instance.off(this);
  }

  dispose(): void {
    this.stop();
  }
}
