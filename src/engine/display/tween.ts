import { wallClock } from './clock';
import { Ease, type EaseFunction } from './ease';
import { guarded } from './guard';

export type Values = Record<string, number>;

let running: Tween[] = [];

/** Moves numeric properties of any object through their setters. Without values it is a pause. */
export class Tween {
  private begin: number;
  private start: Values | null = null;
  private stopped = false;

  private constructor(
    readonly target: any,
    private readonly values: Values,
    private readonly ms: number,
    private readonly ease: EaseFunction,
    private readonly done: (() => void) | undefined,
    delay: number,
  ) {
    this.begin = wallClock() + delay;
    if (delay <= 0) this.readStart();
  }

  static to(
    target: any,
    values: Values,
    ms: number,
    ease: EaseFunction = Ease.linear,
    done?: () => void,
    delay = 0,
  ): Tween {
    const tween = new Tween(target, values, ms, ease, done, delay);
    running.push(tween);
    return tween;
  }

  /** Puts the target at the values and moves it to where it is now. */
  static from(target: any, values: Values, ms: number, ease?: EaseFunction, done?: () => void, delay?: number): Tween {
    const end: Values = {};
    for (const key in values) {
      end[key] = target[key];
      target[key] = values[key];
    }
    return Tween.to(target, end, ms, ease, done, delay);
  }

  /** Stops a tween where it is; its completion isn't told. */
  static clear(tween: Tween | null | undefined): void {
    if (tween) tween.stopped = true;
  }

  static clearAll(target: any): void {
    for (const tween of running) if (tween.target === target) tween.stopped = true;
  }

  /** Stops all there are, so that a test can start a new game in the same program. */
  static forgetAll(): void {
    for (const tween of running) tween.stopped = true;
  }

  get isOver(): boolean {
    return this.stopped;
  }

  /** How many tweens and timelines run, for inspection. */
  static get count(): number {
    return running.length + playing.size;
  }

  private readStart(): void {
    this.start = {};
    for (const key in this.values) this.start[key] = this.target[key];
  }

  /** Moves the target to where it belongs at t; false when the tween is over. */
  step(t: number): boolean {
    if (this.stopped || this.target?.destroyed) return false;
    if (t < this.begin) return true;
    if (!this.start) this.readStart();
    const share = this.ms > 0 ? Math.min(1, (t - this.begin) / this.ms) : 1;
    const way = this.ease(share);
    for (const key in this.values) {
      const from = this.start![key];
      this.target[key] = share === 1 ? this.values[key] : from + (this.values[key] - from) * way;
    }
    if (share < 1) return true;
    this.stopped = true;
    if (this.done) guarded('tween', this.done);
    return false;
  }
}

export function runTweens(t: number): void {
  if (running.length > 0) {
    // What a completion starts begins with the next frame; what it stops does nothing more in this one.
    for (const tween of [...running]) if (!guarded('tween', tween.step, tween, [t])) Tween.clear(tween);
    running = running.filter((tween) => !tween.isOver);
  }
  for (const timeline of [...playing]) timeline.step(t);
}

interface Step {
  target: any;
  values: Values;
  begin: number;
  ms: number;
  ease: EaseFunction;
  start: Values;
}

const playing = new Set<Timeline>();

/** Steps that follow one another, played from the start once or over and over. */
export class Timeline {
  onComplete?: () => void;
  private steps: Step[] = [];
  private length = 0;
  private begin = 0;
  private loops = false;

  to(target: any, values: Values, ms: number, ease: EaseFunction = Ease.linear): this {
    this.steps.push({ target, values, begin: this.length, ms, ease, start: {} });
    this.length += ms;
    return this;
  }

  play(loop = false): this {
    const reached = new Map<any, Values>();
    for (const { target, values, start } of this.steps) {
      const known = reached.get(target) ?? {};
      for (const key in values) start[key] = known[key] ?? target[key];
      reached.set(target, { ...known, ...values });
    }
    this.loops = loop && this.length > 0;
    this.begin = wallClock();
    playing.add(this);
    return this;
  }

  stop(): void {
    playing.delete(this);
  }

  destroy(): void {
    this.stop();
    this.steps = [];
    this.onComplete = undefined;
  }

  step(t: number): void {
    if (this.steps.length > 0 && this.steps.every(({ target }) => target.destroyed)) {
      this.stop();
      return;
    }
    let time = t - this.begin;
    if (this.loops && time >= this.length) {
      time %= this.length;
      this.begin = t - time;
      // Properties that only later steps move start over too.
      for (const step of [...this.steps].reverse()) this.apply(step, 0);
    }
    for (const step of this.steps) {
      if (time >= step.begin) this.apply(step, step.ms > 0 ? Math.min(1, (time - step.begin) / step.ms) : 1);
    }
    if (!this.loops && time >= this.length) {
      this.stop();
      if (this.onComplete) guarded('timeline', this.onComplete);
    }
  }

  private apply({ target, values, start, ease }: Step, share: number): void {
    if (target.destroyed) return;
    const way = ease(share);
    for (const key in values) target[key] = start[key] + (values[key] - start[key]) * way;
  }
}
