import type { EaseFunction } from '../../../engine/display/ease';
import { guarded } from '../../../engine/display/guard';
import { Tween, type Values } from '../../../engine/display/tween';

type Step =
  { values: Values; ms: number; ease?: EaseFunction; isFrom?: boolean } | { callback: Function; owner: unknown };

/**
 * A chain of animation steps on one target. It begins with its first timed step; steps added while it runs queue behind
 * the others. Whoever wants to begin anew clears the target first.
 */
export class TweenUtil {
  private static readonly chains = new WeakMap<object, TweenUtil>();

  private steps: Step[] = [];
  private index = 0;
  private isTweening = false;
  private current: Tween | null = null;
  private complete: { callback: Function; owner: unknown } | null = null;

  private constructor(
    private readonly target: object,
    private readonly isLoop: boolean,
  ) {}

  /** The target's chain. The options count only when it has none yet. */
  static get(target: object, options?: { loop?: boolean }): TweenUtil {
    let chain = TweenUtil.chains.get(target);
    if (!chain) {
      chain = new TweenUtil(target, !!options?.loop);
      TweenUtil.chains.set(target, chain);
    }
    return chain;
  }

  /** Stops the target's chain and every other tween of it; what was to follow doesn't come. */
  static clearTarget(target: object | null | undefined): void {
    if (!target) return;
    const chain = TweenUtil.chains.get(target);
    if (chain) TweenUtil.clearTween(chain);
    Tween.clearAll(target);
  }

  /** Grows by a tenth and back. */
  static pulse(target: { scaleX: number; scaleY: number }, ms: number): void {
    TweenUtil.clearTarget(target);
    Object.assign(target, { scaleX: 1, scaleY: 1 });
    TweenUtil.get(target)
      .to({ scaleX: 1.1, scaleY: 1.1 }, ms / 2)
      .to({ scaleX: 1, scaleY: 1 }, ms / 2);
  }

  static clearTween(chain: TweenUtil): void {
    Tween.clear(chain.current);
    chain.isTweening = false;
    chain.steps = [];
    chain.complete = null;
    if (TweenUtil.chains.get(chain.target) === chain) TweenUtil.chains.delete(chain.target);
  }

  /** Moves to the values. */
  to(values: Values, ms: number, ease?: EaseFunction): this {
    return this.add({ values, ms, ease });
  }

  /** Puts the target at the values and moves it back to where it is. */
  from(values: Values, ms: number, ease?: EaseFunction): this {
    return this.add({ values, ms, ease, isFrom: true });
  }

  wait(ms: number): this {
    return this.add({ values: {}, ms });
  }

  /** Calls a function between two steps. */
  // biome-ignore lint/suspicious/noThenProperty: the chain is never awaited
  then(callback: Function, owner?: unknown): this {
    this.steps.push({ callback, owner });
    return this;
  }

  /** Calls a function once when the chain has run out of steps. */
  call(callback: Function, owner?: unknown): this {
    this.complete = { callback, owner };
    return this;
  }

  private add(step: Step): this {
    this.steps.push(step);
    if (!this.isTweening) this.run();
    return this;
  }

  private run(): void {
    this.isTweening = true;
    this.current = null;
    while (this.isTweening) {
      if (this.index >= this.steps.length) {
        if (!this.isLoop) {
          this.finish();
          return;
        }
        this.index = 0;
      }
      const step = this.steps[this.index++];
      if ('callback' in step) {
        guarded('tween step', step.callback, step.owner);
      } else {
        const start = step.isFrom ? Tween.from : Tween.to;
        this.current = start(this.target, step.values, step.ms, step.ease, () => this.run());
        return;
      }
    }
  }

  private finish(): void {
    if (this.complete) guarded('tween complete', this.complete.callback, this.complete.owner);
    TweenUtil.clearTween(this);
  }
}
