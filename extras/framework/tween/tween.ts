import { Loggers } from '../../../src/core/framework/log/loggers';
import { EnterFrameDispatcher } from '../../../src/core/framework/time/enterFrameDispatcher';
import { Ease, type EaseFunction } from '../../../src/engine/display/ease';
import { CallStep, type Props, SetStep, type Step, TINY, ToStep, WaitStep } from './steps';

/** The running tweens, in the order in which they were made. */
const running = new Set<Tween>();

const ticker = {
  onEnterFrame(elapsed: number): void {
    if (running.size === 0) EnterFrameDispatcher.instance.off(ticker);
    for (const tween of [...running]) if (!tween.useCustomTick) tween._tick(elapsed);
  },
};

/**
 * A list of steps on one target, driven by the framework's frames. Time that one step leaves over goes into the next, so
 * a long frame loses nothing.
 */
export class Tween {
  private static lastId = 0;

  readonly tweenId = ++Tween.lastId;
  /** A paused tween stands still until it is resumed. */
  paused = false;
  /** Its owner advances it through `_tick` instead of the frames. */
  useCustomTick = false;
  private steps: Step[] = [];
  private index = 0;
  private hasActiveStep = false;

  private constructor(
    private readonly target: Props,
    /** Begins anew after the last step. */
    public loop: boolean,
  ) {}

  static get(target: object, loop = false): Tween {
    const tween = new Tween(target, loop);
    running.add(tween);
    EnterFrameDispatcher.instance.on(ticker);
    return tween;
  }

  /** Ends the target's tweens where they are. */
  static removeTweens(target: object): void {
    for (const tween of tweensOf(target)) tween.end();
  }

  static pauseTweens(target: object): void {
    for (const tween of tweensOf(target)) tween.paused = true;
  }

  static resumeTweens(target: object): void {
    for (const tween of tweensOf(target)) tween.paused = false;
  }

  get hasEnded(): boolean {
    return !running.has(this);
  }

  isOf(target: object): boolean {
    return this.target === target;
  }

  wait(ms: number): this {
    return this.add(new WaitStep(ms));
  }

  to(values: Record<string, number>, ms = 0, ease: EaseFunction = Ease.linear): this {
    return this.add(new ToStep(this.target, values, ms, ease));
  }

  call(callback: Function, owner?: unknown, args: unknown[] = []): this {
    return this.add(new CallStep(callback, owner, args));
  }

  set(values: Props): this {
    return this.add(new SetStep(this.target, values));
  }

  /** Puts back all that was changed and waits, paused, at the first step. */
  stop(): void {
    for (let i = Math.min(this.index, this.steps.length - 1); i >= 0; i--) this.steps[i].undo();
    this.rewind();
  }

  /** Brings the target to the end of the last step, without the calls, and waits, paused, at the first one. */
  stopToEnd(): void {
    this.loop = false;
    for (const step of this.steps.slice(this.index)) step.finish();
    this.rewind();
  }

  end(): void {
    running.delete(this);
  }

  /** Goes on by so many milliseconds. */
  _tick(ms: number): void {
    if (this.paused || this.hasEnded) return;
    if (this.target.destroyed) {
      this.end();
      return;
    }
    try {
      this.advance(ms);
    } catch (error) {
      Loggers.error('tween tick fail!', error);
      this.end();
    }
  }

  private advance(ms: number): void {
    let left = ms;
    do {
      if (this.index >= this.steps.length) {
        // A loop that takes no time would never come out of this frame.
        if (!this.loop || !this.steps.some((step) => step instanceof WaitStep && step.total > TINY)) {
          this.end();
          return;
        }
        this.index = 0;
      }
      const step = this.steps[this.index];
      if (!this.hasActiveStep) step.activate();
      this.hasActiveStep = true;
      const before = step.left;
      step.advance(left);
      left -= before - step.left;
      // A call may have stopped the tween: then it waits at its first step.
      if (!this.hasActiveStep || step.left >= TINY) continue;
      this.hasActiveStep = false;
      this.index++;
    } while (left > TINY && !this.paused && !this.hasEnded);
  }

  private add(step: Step): this {
    this.steps.push(step);
    return this;
  }

  private rewind(): void {
    this.index = 0;
    this.hasActiveStep = false;
    this.paused = true;
  }
}

function tweensOf(target: object): Tween[] {
  return [...running].filter((tween) => tween.isOf(target));
}
