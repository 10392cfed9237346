import { AppEventDispatcher } from '../../src/core/framework/events/appEventDispatcher';
import { Sprite } from '../../src/engine/display/sprite';
import type { AnimatorBase } from './animatorBase';

/** Something that is shown in a container of its own. */
export class AvatarBase extends AppEventDispatcher {
  protected readonly container = new Sprite();

  getContainer(): Sprite {
    return this.container;
  }

  /** Called when the container is destroyed. */
  _setDisposeCb(callback: () => void): void {
    this.container._destroyCb = callback;
  }

  override dispose(): void {
    this.container.destroy();
    super.dispose();
  }
}

/** One that moves: what its animator shows lies in an inner container. */
export class AnimAvatarBase<Animator extends AnimatorBase = AnimatorBase> extends AvatarBase {
  private readonly animContainer = new Sprite();

  constructor(protected readonly animator: Animator) {
    super();
    this.container.addChild(this.animContainer);
    animator.bindAvatar(this);
  }

  getAnimContainer(): Sprite {
    return this.animContainer;
  }

  getAnimator(): Animator {
    return this.animator;
  }

  /** Names of the animations whose pictures are loaded at once; all without a list. */
  setAnimAutoLoad(_names?: string[]): void {}

  override dispose(): void {
    this.animator.dispose();
    super.dispose();
  }
}
