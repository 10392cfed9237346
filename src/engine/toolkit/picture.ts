import type { ItemPicture, PictureContent } from './itemPicture';
import { GObject } from './object';
import type { ClipChild, ImageChild } from './packageData';
import { addressIn, type PackageInfo } from './packageItem';

/** What images and clips of a package have in common. */
export abstract class GPicture extends GObject {
  declare readonly displayObject: ItemPicture;
  private _color = '#ffffff';

  override setup(data: ImageChild | ClipChild, owner: PackageInfo): void {
    this.source = addressIn(owner, data.src);
    super.setup(data, owner);
    if (data.color) this.color = data.color;
  }

  get source(): PictureContent {
    return this.displayObject.source;
  }
  /** It takes the item's size. */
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
}
