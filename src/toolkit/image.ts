/*
 * Shows a single picture from a package as a toolkit object. Source, tint and fill are handed to
 * the ItemPicture that serves as display object, while this class keeps the colour and takes its
 * size from the picture. Setup runs through the same setters that code uses later.
 */
import { ItemPicture, type PictureContent } from './itemPicture';
import { GObject } from './object';
import type { ImageChild } from './packageData';
import { addressIn, type PackageInfo } from './packageItem';

/** A picture from a package. */
export class GImage extends GObject {
  declare readonly displayObject: ItemPicture;
  private _color = '#ffffff';

  constructor() {
    super(new ItemPicture());
  }

  override setup(data: ImageChild, owner: PackageInfo): void {
    // Comes before super.setup because it also sets the size; done afterwards, it would replace a
    // size applied there.
    this.source = addressIn(owner, data.src);
    super.setup(data, owner);
    if (data.color) this.color = data.color;
    if (data.fill) {
      const { method, origin = 0, clockwise = true, amount = 1 } = data.fill;
      this.displayObject.fill = { method, origin, clockwise, amount };
    }
  }

  get source(): PictureContent {
    return this.displayObject.source;
  }
  /** The image takes the item's size. */
  set source(value: PictureContent) {
    this.displayObject.source = value;
    const item = this.displayObject.source;
    // Without an item object there is nothing to measure, and the present size stays.
    if (item && typeof item === 'object') this.setSize(item.width, item.height);
  }

  get color(): string {
    return this._color;
  }
  set color(value: string) {
    this._color = value;
    this.displayObject.tint = value;
  }

  /** Share of a filled image that is seen; undefined when it isn't a filled one. */
  get fillAmount(): number | undefined {
    return this.displayObject.fill?.amount;
  }
  set fillAmount(amount: number | undefined) {
    const { fill } = this.displayObject;
    // Assigns a changed copy, so the picture's fill setter runs and method, origin and direction
    // are kept. On a picture without fill the amount is ignored.
    if (fill && amount !== undefined) this.displayObject.fill = { ...fill, amount };
  }
}
