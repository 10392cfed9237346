import type { EaseFunction } from '../../../src/engine/display/ease';

export type Props = Record<string, any>;

/** Less than this (ms) is no time. */
export const TINY = 0.000001;

/** One step of a tween on its target. */
export abstract class Step {
  /** Time (ms) that the step still takes. */
  left = 0;

  /** The step's turn has come. */
  activate(): void {}

  abstract advance(ms: number): void;

  /** Puts back what the step has changed. */
  undo(): void {}

  /** Brings the target to where the step leads. */
  finish(): void {}
}

export class WaitStep extends Step {
  constructor(readonly total: number) {
    super();
  }

  override activate(): void {
    this.left = this.total;
  }

  advance(ms: number): void {
    this.left = Math.max(this.left - ms, 0);
    if (this.left < TINY) this.left = 0;
  }

  override finish(): void {
    this.left = 0;
  }
}

/** Takes the target's values to others, over a time. */
export class ToStep extends WaitStep {
  private start: Props | null = null;

  constructor(
    private readonly target: Props,
    private readonly values: Record<string, number>,
    total: number,
    private readonly ease: EaseFunction,
  ) {
    super(total);
  }

  override activate(): void {
    super.activate();
    this.start = valuesOf(this.target, this.values);
  }

  override advance(ms: number): void {
    super.advance(ms);
    if (this.left === 0) {
      Object.assign(this.target, this.values);
      return;
    }
    const way = this.ease(1 - this.left / this.total);
    for (const key in this.values) this.target[key] = this.start![key] + (this.values[key] - this.start![key]) * way;
  }

  override undo(): void {
    Object.assign(this.target, this.start);
  }

  override finish(): void {
    super.finish();
    Object.assign(this.target, this.values);
  }
}

export class SetStep extends Step {
  private before: Props | null = null;

  constructor(
    private readonly target: Props,
    private readonly values: Props,
  ) {
    super();
  }

  override activate(): void {
    this.before = valuesOf(this.target, this.values);
  }

  advance(): void {
    this.finish();
  }

  override undo(): void {
    Object.assign(this.target, this.before);
  }

  override finish(): void {
    Object.assign(this.target, this.values);
  }
}

export class CallStep extends Step {
  constructor(
    private readonly callback: Function,
    private readonly owner: unknown,
    private readonly args: unknown[],
  ) {
    super();
  }

  advance(): void {
    this.callback.apply(this.owner, this.args);
  }
}

function valuesOf(target: Props, keys: Props): Props {
  return Object.fromEntries(Object.keys(keys).map((key) => [key, target[key]]));
}
