/*
 * Plays each action as a tween on one bound node. Target and builders are bound before resetAnim,
 * which ends the running tween, puts the node back and builds the next. After that, each draw
 * moves the tween on by the time elapsed.
 */
import type { Sprite } from '../../src/engine/display/sprite';
import type { Tween } from '../framework/tween/tween';
import { AnimatorBase } from './animatorBase';
import type { AnimAvatarBase } from './avatarBase';

type Reset = (target: Sprite, avatar: AnimAvatarBase | null) => void;

/** Makes the tween of one action. */
export interface TweenBuilder {
  /** In milliseconds. */
  totalTime: number;
  buildTween(target: Sprite, avatar: AnimAvatarBase | null): Tween;
  /** Puts the target back when another action begins. */
  resetFunc?: Reset;
}

/** Moves one node by a tween for each action. */
export class TweenAnimator extends AnimatorBase {
  private target: Sprite | null = null;
  private readonly builders = new Map<string, TweenBuilder>();
  private reset: Reset | null = null;
  private tween: Tween | null = null;
  private builder: TweenBuilder | null = null;

  bindTarget(target: Sprite): void {
    this.target = target;
  }

  bindAnimator(name: string, builder: TweenBuilder): void {
    this.builders.set(name, builder);
  }

  bindResetFunc(reset: Reset): void {
    this.reset = reset;
  }

  override resetAnim(name: string): this {
    super.resetAnim(name);
    const { target } = this;
    if (!target) return this;
    if (this.tween) {
      this.tween.end();
      // The old action's own reset goes before the general one. It runs before the next tween is
      // built, so that this one starts from a node put back.
      (this.builder?.resetFunc ?? this.reset)?.(target, this.avatar);
    }
    this.builder = this.builders.get(name) ?? null;
    this.tween = this.builder?.buildTween(target, this.avatar) ?? null;
    // A name without a builder leaves no tween, so draw does nothing and totalTime is not set
    // here.
    if (!this.tween) return this;
    // Marked before the first tick below, since draw moves the tween through _tick.
    this.tween.useCustomTick = true;
    this.totalTime = this.builder!.totalTime;
    return this.tick(0);
  }

  override play(loop?: boolean, time?: number, speed?: number): this {
    super.play(loop, time, speed);
    return this.tick(0);
  }

  /** A tween knows no way to a moment. */
  override gotoAndStop(_time: number): this {
    // The base method isn't called either, so the animator's time and playing stay as they are.
    return this;
  }

  protected override draw(elapsed: number): void {
    this.tween?._tick(elapsed);
  }

  override dispose(): void {
    this.tween?.end();
    this.tween = null;
    this.builders.clear();
    this.target = this.reset = null;
    super.dispose();
  }
}
