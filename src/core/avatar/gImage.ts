/*
 * Shows one picture file at a time, taken at once when the source already has it and otherwise
 * loaded. The path tells which picture is wanted, and the file is held from drawing until release.
 * Loading another picture, clearing, recovering and destroying all go through the same release, so
 * each held file is disposed of once. Size and pivot follow the texture when it is drawn.
 */
import { Picture } from '../../engine/display/picture';
import { Pool } from '../../engine/display/pool';
import { Sprite } from '../../engine/display/sprite';
import { type PictureFile, pictureSource } from '../../engine/display/texture';

/** Shows one picture file, and holds it while it does. */
export class GImage extends Sprite {
  private path: string | null = null;
  private file: PictureFile | null = null;
  private readonly picture = new Picture();
  private done: (() => void) | null = null;
  private rateX = 0;
  private rateY = 0;

  constructor() {
    super();
    this.addChild(this.picture);
  }

  static create(): GImage {
    return Pool.take('GImage', GImage);
  }

  /** `done` is called when the picture is drawn. */
  load(path: string, done: (() => void) | null = null): void {
    if (path === this.path) {
      done?.();
      return;
    }
    // Must come before the two assignments below, since it empties both the path and the handler.
    this.release();
    this.path = path;
    this.done = done;
    const file = pictureSource().get(path);
    if (file) this.draw(file);
    else {
      // A load is out of date once another path is asked for, a file is already held or the image
      // is destroyed. Such a late file is disposed of at once, as nothing else here would do it.
      const isWanted = () => this.path === path && !this.file && !this.destroyed;
      const take = (loaded: PictureFile | null) => {
        if (!isWanted()) loaded?.dispose();
        else if (loaded) this.draw(loaded);
        // Lost on its way: the next request is a new one.
        else this.path = null;
      };
      pictureSource().load(path, take, isWanted);
    }
  }

  /** Puts the pivot at a share of the picture's width; 0 leaves it. */
  set pivotxRate(rate: number) {
    this.rateX = rate;
    this.layOut();
  }

  set pivotyRate(rate: number) {
    this.rateY = rate;
    this.layOut();
  }

  /** Shows nothing, where it is. */
  clear(): void {
    this.release();
    this.rateX = 0;
    this.rateY = 0;
    this.size(0, 0);
    this.pos(0, 0);
    this.scaleTo(1, 1);
    this.anchorOffsetX = 0;
    this.anchorOffsetY = 0;
    this.visible = true;
  }

  reset(): this {
    this.clear();
    return this.removeSelf();
  }

  recover(): void {
    // A destroyed image must not get into the pool, where the next `create` could hand it out.
    if (this.destroyed) return;
    Pool.give('GImage', this.reset());
  }

  override destroy(withChildren = true): void {
    // Comes first because it still writes to the child picture, which goes with the children.
    this.release();
    super.destroy(withChildren);
  }

  private draw(file: PictureFile): void {
    this.file = file;
    const { texture } = file;
    this.picture.texture = texture;
    this.size(texture.width, texture.height);
    this.layOut();
    const { done } = this;
    // Emptied before the call: a handler that loads the next picture sets a new `done`, which
    // clearing afterwards would wipe out.
    this.done = null;
    done?.();
  }

  private layOut(): void {
    const texture = this.file?.texture;
    if (!texture) return;
    // A width of 200 and a rate of 0.5 put the anchor at 100. A rate set before the picture is
    // there is kept and applied by `draw`.
    if (this.rateX > 0) this.anchorOffsetX = texture.width * this.rateX;
    if (this.rateY > 0) this.anchorOffsetY = texture.height * this.rateY;
  }

  private release(): void {
    this.path = null;
    this.done = null;
    if (!this.file) return;
    // The picture lets go of the texture before its file is disposed of.
    this.picture.texture = null;
    this.file.dispose();
    this.file = null;
  }
}
