/*
 * Shows a clip from a package as a toolkit object. The ClipPicture behind it holds the source, the
 * current frame and whether it plays; this class keeps only the colour and fits its own size to
 * the clip.
 */
import { ClipPicture } from './clipPicture';
import type { PictureContent } from './itemPicture';
import { GObject } from './object';
import type { ClipChild } from './packageData';
import { addressIn, type PackageInfo } from './packageItem';

/** Pictures from a package that follow one another. */
export class GMovieClip extends GObject {
  /**
   * `declare` narrows the inherited type without making a new field, which could overwrite what
   * the base constructor has stored.
   */
  declare readonly displayObject: ClipPicture;
  private _color = '#ffffff';

  constructor() {
    super(new ClipPicture());
  }

  override setup(data: ClipChild, owner: PackageInfo): void {
    // First, so that the clip's own size is in place before the base class applies the data.
    this.source = addressIn(owner, data.src);
    super.setup(data, owner);
    if (data.color) this.color = data.color;
    // A missing frame and frame 0 are treated alike: the clip stays at the frame it has.
    if (data.frame) this.frame = data.frame;
    // Only an explicit false stops the clip; when the data says nothing, the picture's own state
    // remains.
    if (data.playing === false) this.playing = false;
  }

  get source(): PictureContent {
    return this.displayObject.source;
  }
  set source(value: PictureContent) {
    this.displayObject.source = value;
    const item = this.displayObject.source;
    if (item && typeof item === 'object') this.setSize(item.width, item.height);
  }

  get color(): string {
    return this._color;
  }
  set color(value: string) {
    this._color = value;
    this.displayObject.tint = value;
  }

  get playing(): boolean {
    return this.displayObject.playing;
  }
  set playing(value: boolean) {
    this.displayObject.playing = value;
  }

  get frame(): number {
    return this.displayObject.frame;
  }
  set frame(value: number) {
    this.displayObject.frame = value;
  }
}
