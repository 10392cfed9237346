import { SingletonUtil } from '../../src/core/framework/pools/singleton';
import type { Sprite } from '../../src/engine/display/sprite';
import { Tween } from '../framework/tween/tween';
import { AnimationUtil } from './animationUtil';

/** A motion that can be taken off its target again. */
export class Animation {
  readonly aniType: number = -1;

  constructor(readonly target: Sprite) {}

  play(): void {}

  remove(): void {
    AnimationUtil.removeAnimation(this.target);
    AnimationUtil.removeFrameAnimation(this.target);
  }

  reset(): void {
    this.remove();
  }
}

/** Duration (ms), by how much the scale differs, the angle, and how far it is lifted. */
const SHAKE: [ms: number, scale: number, rotation: number, lift?: number][] = [
  [132, 0.02, -10, 4],
  [165, -0.02, 10, 0],
  [132, 0, -4],
  [132, 0.01, 4],
  [66, -0.01, -2],
  [66, 0, 2],
  [66, 0, 0],
];

/** Shakes its target like a spring, over and over. */
export class shakeAnimation extends Animation {
  static readonly TYPE = 0;
  override readonly aniType = shakeAnimation.TYPE;
  private readonly rest: { y: number; scaleX: number; scaleY: number; rotation: number };

  constructor(target: Sprite) {
    super(target);
    const { y, scaleX, scaleY } = target;
    this.rest = { y, scaleX, scaleY, rotation: 0 };
  }

  override play(): void {
    const { y, scaleX, scaleY } = this.rest;
    const tween = Tween.get(this.target, true).set(this.rest);
    for (const [ms, scale, rotation, lift] of SHAKE) {
      const values = { scaleX: scaleX + scale, scaleY: scaleY + scale, rotation };
      tween.to(lift === undefined ? values : { ...values, y: y - lift }, ms);
    }
  }

  override reset(): void {
    super.reset();
    if (!this.target.destroyed) Object.assign(this.target, this.rest);
  }
}

/** Who moves, and how; each target has one animation of a type. */
export class AnimationMgr {
  private animations: Animation[] = [];

  static get me(): AnimationMgr {
    return SingletonUtil.getSingleton(AnimationMgr);
  }

  addShakeAni(target: Sprite): void {
    let shake = this.find(target, shakeAnimation.TYPE);
    if (!shake) this.animations.push((shake = new shakeAnimation(target)));
    shake.play();
  }

  /** Without a type, all of the target. */
  removeAni(target: Sprite, type = -1): void {
    const isMeant = (one: Animation) => one.target === target && (type === -1 || one.aniType === type);
    for (const one of this.animations.filter(isMeant)) one.reset();
    this.animations = this.animations.filter((one) => !isMeant(one));
  }

  /** Back at rest. */
  find(target: Sprite, type: number): Animation | undefined {
    const found = this.animations.find((one) => one.target === target && one.aniType === type);
    found?.reset();
    return found;
  }
}
