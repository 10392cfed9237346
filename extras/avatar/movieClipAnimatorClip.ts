/*
 * Shows the frame of a sprite sheet animation that belongs to a given time, and holds the sheet
 * only while it is wanted. prepareLoad merely notes path and animations, setActive fetches the
 * sheet, and setAnimName and setTime choose what is drawn. Sheet and animation may arrive in
 * either order, so both ways end in updateMovieClip, which waits until it has the two. clearClip
 * gives the sheet back but keeps the path and animations, so that setActive can load it again.
 */
import type { AssetWrapper } from '../../src/core/framework/assets/assetBundle';
import { AssetManager } from '../../src/core/framework/assets/assetManager';
import type { EngineCustomSpriteSheet } from '../../src/core/framework/assets/engineCustomSpriteSheet';
import { Loggers } from '../../src/core/framework/log/loggers';
import type { Matrix } from '../../src/engine/display/geometry';
import { Picture } from '../../src/engine/display/picture';
import { Sprite } from '../../src/engine/display/sprite';

/** A picture of the sheet, and where it lies. What a matrix lacks is that of no change. */
type Frame = { texName: string } & Partial<Pick<Matrix, 'a' | 'b' | 'c' | 'd' | 'tx' | 'ty'>>;

export interface ClipAnimation {
  frames: Frame[];
  /**
   * Frames per second; DEFAULT_FRAME_RATE where it is left out.
   */
  frameRate?: number;
  /** The middle of the picture lies where the matrix puts it, not its corner. */
  anchorMiddle?: boolean;
  blendMode?: 'normal' | 'add';
}
export type ClipAnimations = Readonly<Record<string, ClipAnimation>>;

/** A frame may come so much early, so that an uneven display doesn't lose one (ms). */
const LARGEST_OFFSET = 33;

/** Shows the animations of one sprite sheet. The sheet is loaded when the clip is first shown. */
export class MovieClipAnimatorClip extends Sprite {
  static readonly DEFAULT_FRAME_RATE = 12;

  isInPool = false;
  atlasPath = '';
  private animations: ClipAnimations = {};
  private anim: string | null = null;
  private time = 0;
  private sheet: AssetWrapper<EngineCustomSpriteSheet> | null = null;
  /** Only the last of several loads counts. */
  private version = 0;
  private readonly image = this.addChild(new Picture());
  private takeBack: ((clip: MovieClipAnimatorClip) => void) | null = null;

  prepareLoad(atlasPath: string, animations: ClipAnimations): void {
    this.atlasPath = atlasPath;
    this.animations = animations;
  }

  setActive(): void {
    this.load(this.atlasPath, this.animations);
  }

  load(atlasPath: string, animations: ClipAnimations): void {
    this.prepareLoad(atlasPath, animations);
    // A sheet already held under this path stays, so setActive may be called repeatedly.
    if (this.sheet?.url === atlasPath) return;
    this.letGo();
    // letGo has just raised the number; an earlier load that ends later finds a different one and
    // is dropped.
    const { version } = this;
    const take = () => {
      if (this.destroyed || version !== this.version || this.sheet) return;
      this.sheet = AssetManager.instance.getAssetWrapper(atlasPath);
      this.updateMovieClip();
    };
    // A sheet that is loaded already is taken at once, and loading begins only if that gave none.
    take();
    if (!this.sheet) AssetManager.instance.loadAsset(atlasPath, take, null, 'atlas');
  }

  clearClip(): void {
    this.letGo();
    this.anim = null;
  }

  /** Length of an animation (ms). */
  getAnimTotalTime(name: string): number {
    const animation = this.animations[name];
    if (!animation) {
      Loggers.error(`can't find anim:${name}`);
      return 0;
    }
    // 12 frames at 24 a second give 12000 / 24 = 500 ms.
    return Math.floor((1000 * animation.frames.length) / rateOf(animation));
  }

  setAnimName(name: string, time = 0): void {
    this.anim = name;
    this.setTime(time);
  }

  setTime(time: number): void {
    this.time = time;
    this.updateMovieClip();
  }

  updateMovieClip(): void {
    const { sheet, image, anim } = this;
    if (!sheet || image.destroyed || anim === null) return;
    const animation = this.animations[anim];
    if (!animation?.frames.length) {
      Loggers.error(`找不到动画!${anim},atlasPath:${this.atlasPath}`);
      // Forgotten, so that the error is logged once and not again at each tick.
      this.anim = null;
      return;
    }
    const { frames, anchorMiddle, blendMode = 'normal' } = animation;
    const { texName, a = 1, b = 0, c = 0, d = 1, tx = 0, ty = 0 } = frames[this.frameOf(anim, animation)];
    image.texture = sheet.data.getTexture(texName) ?? null;
    // Scale is the length of the matrix's two axes, and skew their angles: a = 0, b = 2, c = -2, d
    // = 0 gives a scale of 2 by 2 and skews of -π/2 and π/2, a quarter turn at double size.
    image.pos(tx, ty).scaleTo(Math.hypot(a, b), Math.hypot(c, d));
    image.skew.set(Math.atan2(c, d), Math.atan2(b, a));
    // Without anchorMiddle or a texture both sizes are 0, which also undoes the pivot of an
    // earlier frame.
    const { width = 0, height = 0 } = anchorMiddle && image.texture ? image.texture : {};
    image.pivot.set(Math.floor(width / 2), Math.floor(height / 2));
    this.blendMode = blendMode;
  }

  private frameOf(name: string, animation: ClipAnimation): number {
    const rate = rateOf(animation);
    const length = this.getAnimTotalTime(name);
    // At 12 frames a second this is 8 ms: time 76 counts as 84 and already gives frame 1, which
    // strictly begins at 83.3.
    const offset = Math.floor(Math.min(LARGEST_OFFSET, 100 / rate));
    // Adding the length once more brings negative times into range: -100 of 500 becomes 400.
    const time = ((this.time % length) + length) % length;
    // The offset can reach past the end: at 24 a second, time 499 of 500 counts as 503 and gives
    // 12, so it is held at the last index, 11.
    return Math.min(Math.floor(((time + offset) * rate) / 1000), animation.frames.length - 1);
  }

  private letGo(): void {
    this.version++;
    this.sheet?.dispose();
    this.sheet = null;
    if (!this.image.destroyed) this.image.texture = null;
  }

  /** Whoever takes it back gets it whole instead of its end. */
  setDisposeCallback(takeBack: ((clip: MovieClipAnimatorClip) => void) | null): void {
    this.takeBack = takeBack;
  }

  override destroy(withChildren = true): void {
    // Raised even if the clip is only handed over, so that a load under way can't give it a sheet
    // afterwards.
    this.version++;
    if (this.takeBack && !this.destroyed) {
      this.removeSelf();
      this.takeBack(this);
      return;
    }
    this.letGo();
    super.destroy(withChildren);
  }
}

const rateOf = ({ frameRate }: ClipAnimation) => frameRate ?? MovieClipAnimatorClip.DEFAULT_FRAME_RATE;
