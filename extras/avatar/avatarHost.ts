import { EnterFrameDispatcher } from '../../src/core/framework/time/enterFrameDispatcher';
import type { EnterFrame } from '../../src/core/framework/time/frameListener';
import { Sprite } from '../../src/engine/display/sprite';
import type { AnimatorBase } from './animatorBase';
import { AssetFactory } from './assetFactory';
import type { AnimAvatarBase } from './avatarBase';
import { SkBoneAvatar } from './avatars';
import { DragonBoneHelper } from './dragonBoneHelper';
import { MovieClipHelper } from './movieClipHelper';
import { SkBoneHelper } from './skBoneHelper';
import { SpineBoneHelper } from './spineBoneHelper';

/** Sprite-sheet clips, skeletons with an atlas text, with one page, and with a sprite sheet. */
export type AvatarType = 'mc' | 'spn' | 'sk' | 'db';

/** A moment before the end at which an action is frozen (ms). */
const LAST = 10;

/** Shows an avatar of any type and lets its animator be steered. */
export class AvatarHost extends Sprite implements EnterFrame {
  private readonly spine = new SpineBoneHelper();
  private readonly clips = new MovieClipHelper();
  private readonly sk = new SkBoneHelper();
  private readonly dragon = new DragonBoneHelper();
  private avatar: AnimAvatarBase | null = null;
  private uiScaleX = 1;
  private uiScaleY = 1;

  constructor(isPooled = true) {
    super();
    this.touchEnabled = this.touchChildren = false;
    if (!isPooled) return;
    this.spine.enablePool(true);
    this.spine.enableFrameCache(true, 60);
    this.spine.setCacheAutoClear(true);
    this.sk.enablePool(true);
  }

  /** The name of a skin; of the type "db", that of an armature. */
  setAnimAvatar(type: AvatarType, path: string, anim = 'idle', skin?: string): void {
    this.showAvatar(() => this.build(type, path, skin), anim);
  }

  /** A skeleton without a file that describes it; its actions go by its own names. */
  setPlainAvatar(skeletonPath: string, anim: string): void {
    const avatar = new SkBoneAvatar();
    avatar.setup(this.sk, skeletonPath, null, '');
    this.showAvatar(() => avatar, anim);
  }

  private showAvatar(make: () => AnimAvatarBase, anim: string): void {
    this.avatar?.dispose();
    this.avatar = null;
    this.avatar = make();
    this.syncAvatarScale();
    this.addChildAt(this.avatar.getContainer(), 0);
    this.setAnim(anim);
    this.play();
  }

  private build(type: AvatarType, path: string, skin?: string): AnimAvatarBase {
    switch (type) {
      case 'mc':
        return AssetFactory.buildMovieClipAvatarFromPath(() => this.clips, path);
      case 'spn':
        return AssetFactory.buildSpineBoneAvatarFromPath(() => this.spine, path, skin);
      case 'sk':
        return AssetFactory.buildSkBoneAvatarFromPath(() => this.sk, path, skin);
      case 'db':
        return AssetFactory.buildDragonBonesAvatarFromPath(() => this.dragon, path, skin);
      default:
        throw new Error(`avatar type not support!${type}`);
    }
  }

  get animator(): AnimatorBase | null {
    return this.avatar?.getAnimator() ?? null;
  }

  setAnim(name: string): void {
    this.animator?.resetAnim(name);
  }

  setAction(name: string | null): void {
    if (name !== null) this.setAnim(name);
  }

  setSkin(name: string): void {
    this.animator?.resetSkin(name);
  }

  setSlotVisible(slot: string, visible: boolean): void {
    this.animator?.setSlotVisible(slot, visible);
  }

  playWithCallback(loop = false, time = 0, speed = 1, callback: (() => void) | null = null): void {
    this.animator?.setPlayCallback(callback).play(loop, time, speed);
    this.play();
  }

  /** Begins the action anew, as fast as it was. `done` is called once, at its first end. */
  start(isRepeated: boolean, done: (() => void) | null): void {
    const { animator } = this;
    if (!animator) return;
    animator.tellsFirstRound = isRepeated;
    animator.setPlayCallback(done).play(isRepeated, 0);
    this.play();
  }

  /** Shows the end of the action; whoever waits for it isn't told. */
  stopToEnd(): void {
    const { animator } = this;
    animator?.setPlayCallback(null).gotoAndStop(Math.max(animator.totalTime - LAST, 0));
  }

  setDefaultAvatarScale(): void {
    this.setAvatarScale(1, 1);
  }

  setAvatarScale(x: number, y = x): void {
    this.uiScaleX = x;
    this.uiScaleY = y;
    this.syncAvatarScale();
  }

  syncAvatarScale(): void {
    this.avatar?.getContainer().scaleTo(this.uiScaleX, this.uiScaleY);
  }

  play(): void {
    EnterFrameDispatcher.instance.on(this);
  }

  stop(): void {
    EnterFrameDispatcher.instance.off(this);
  }

  onEnterFrame(elapsed: number): void {
    this.animator?.tick(elapsed);
  }

  override onAddToStage(): void {
    if (this.animator?.isPlaying) this.play();
  }

  override onRemoveFromStage(): void {
    this.stop();
  }

  override destroy(withChildren = true): void {
    this.stop();
    this.avatar?.dispose();
    this.avatar = null;
    for (const helper of [this.spine, this.clips, this.sk, this.dragon]) helper.dispose();
    super.destroy(withChildren);
  }
}
