import { Ease, type EaseFunction } from '../../../src/engine/display/ease';
import type { Props } from './steps';
import { Tween } from './tween';

/** One step as a description of a screen holds it. */
export type TweenPath =
  | { type: 'Wait'; duration: number }
  | { type: 'Set'; props: Props }
  | { type: 'To'; props: Record<string, number>; duration?: number; ease?: EaseFunction | string };

/** Plays a described path on one target. */
export class TweenItem {
  private path: TweenPath[] = [];
  private tween: Tween | null = null;

  constructor(public target: object | null = null) {}

  get hasTweenEnded(): boolean {
    return !this.tween || this.tween.hasEnded;
  }

  setTweenPath(path: TweenPath[]): void {
    this.endTween();
    this.path = path;
  }

  play(done?: ((item: TweenItem) => void) | null, loop = false): void {
    const tween = this.start(loop);
    if (loop || !done) return;
    tween.call(() => {
      this.tween = null;
      done(this);
    });
  }

  /** Plays it by `tick` instead of the framework's frames. */
  startTick(loop = false): void {
    this.start(loop).useCustomTick = true;
  }

  tick(ms: number): void {
    this.tween?._tick(ms);
    if (this.hasTweenEnded) this.tween = null;
  }

  stop(): void {
    this.tween?.stop();
    this.endTween();
  }

  stopToEnd(): void {
    this.tween?.stopToEnd();
    this.endTween();
  }

  pause(): void {
    if (this.tween) this.tween.paused = true;
  }

  resume(): void {
    if (this.tween) this.tween.paused = false;
  }

  reset(): void {
    this.setTweenPath([]);
    this.target = null;
  }

  private start(loop: boolean): Tween {
    this.endTween();
    const tween = Tween.get(this.target!, loop);
    for (const step of this.path) {
      if (step.type === 'Wait') tween.wait(step.duration);
      else if (step.type === 'Set') tween.set(step.props);
      else tween.to(step.props, step.duration, easeOf(step.ease));
    }
    this.tween = tween;
    return tween;
  }

  private endTween(): void {
    this.tween?.end();
    this.tween = null;
  }
}

function easeOf(ease?: EaseFunction | string): EaseFunction | undefined {
  return typeof ease === 'string' ? (Ease as Record<string, EaseFunction>)[ease] : ease;
}
