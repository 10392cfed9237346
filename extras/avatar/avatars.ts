/*
 * Joins each kind of animator to the containers it is shown in. Skeleton and clip avatars are
 * created empty and get their facts later through `setup`, which goes straight to the animator.
 * `TweenAvatar` moves a node that it may own or only borrow, which decides what happens to the
 * node at the end. `ImageAvatar` shows a still picture and has no animator.
 */
import { GImage } from '../../src/core/avatar/gImage';
import type { Sprite } from '../../src/engine/display/sprite';
import type { AnimatorBase } from './animatorBase';
import { AnimAvatarBase, AvatarBase } from './avatarBase';
import { MovieClipAnimator } from './movieClipAnimator';
import type { ClipAnimations } from './movieClipAnimatorClip';
import { DragonBoneAnimator, SkBoneAnimator, SpineBoneAnimator } from './skeletonAnimator';
import { TweenAnimator, type TweenBuilder } from './tweenAnimator';

/** One whose animator is told what to show. */
abstract class PreparedAvatar<
  Animator extends AnimatorBase & { setup(...facts: any[]): void },
> extends AnimAvatarBase<Animator> {
  /**
   * Takes just the arguments of its animator's own `setup`, so a change there shows up as a type
   * error at the callers.
   */
  setup(...facts: Parameters<Animator['setup']>): void {
    this.animator.setup(...facts);
  }
}

export class SpineBoneAvatar extends PreparedAvatar<SpineBoneAnimator> {
  constructor() {
    super(new SpineBoneAnimator());
  }
}

export class SkBoneAvatar extends PreparedAvatar<SkBoneAnimator> {
  constructor() {
    super(new SkBoneAnimator());
  }
}

export class DragonBoneAvatar extends PreparedAvatar<DragonBoneAnimator> {
  constructor() {
    super(new DragonBoneAnimator());
  }
}

export class MovieClipAvatar extends PreparedAvatar<MovieClipAnimator> {
  constructor() {
    super(new MovieClipAnimator());
  }

  addClip(atlasPath: string, animations: ClipAnimations): void {
    this.animator.addClip(atlasPath, animations);
  }

  removeClip(atlasPath: string): void {
    this.animator.removeClip(atlasPath);
  }

  override setAnimAutoLoad(names?: string[]): void {
    this.animator.setAutoLoadAnims(names);
  }
}

/**
 * Shares of the picture's width or height, which can be set before its size is known.
 */
const shares = { left: 0, top: 0, center: 0.5, middle: 0.5, right: 1, bottom: 1 };

/** Any node, moved by tweens. */
export class TweenAvatar extends AnimAvatarBase<TweenAnimator> {
  private target: Sprite | null = null;
  private isOwned = false;
  private reset: ((target: Sprite, avatar: TweenAvatar) => void) | null = null;

  constructor() {
    super(new TweenAnimator());
  }

  /** An owned target ends with the avatar. */
  bindTarget(target: Sprite, isOwned = false, isAdded = true): void {
    this.target = target;
    this.isOwned = isOwned;
    this.animator.bindTarget(target);
    if (isAdded) this.getAnimContainer().addChild(target);
  }

  /** A picture that turns about this point of it. */
  bindImage(path: string, x: 'left' | 'center' | 'right' = 'center', y: 'top' | 'middle' | 'bottom' = 'middle'): void {
    const image = new GImage();
    image.pivotxRate = shares[x];
    image.pivotyRate = shares[y];
    image.load(path);
    this.bindTarget(image, true);
  }

  bindTweenAnimator(name: string, builder: TweenBuilder): void {
    this.animator.bindAnimator(name, builder);
  }

  /** Called at the end with a target that is neither owned nor shown here. */
  setFinalResetFunc(reset: (target: Sprite, avatar: TweenAvatar) => void): void {
    this.reset = reset;
  }

  override dispose(): void {
    // Cleared first, so a second call finds no target and can't reset it twice.
    const { target } = this;
    this.target = null;
    // A borrowed target leaves the container before `super.dispose()` destroys that; an owned one
    // stays inside and ends with it.
    if (target && !this.isOwned) {
      if (target.parent === this.getAnimContainer()) target.removeSelf();
      else this.reset?.(target, this);
    }
    super.dispose();
  }
}

export class ImageAvatar extends AvatarBase {
  /**
   * Relies on `container`, which exists already because the fields of the base class are set
   * first.
   */
  private readonly image = this.container.addChild(new GImage());

  resetImage(path: string): void {
    this.image.load(path);
  }
}
