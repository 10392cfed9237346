import { ItemPicture } from './itemPicture';
import type { ImageChild } from './packageData';
import type { PackageInfo } from './packageItem';
import { GPicture } from './picture';

/** A picture from a package. */
export class GImage extends GPicture {
  constructor() {
    super(new ItemPicture());
  }

  override setup(data: ImageChild, owner: PackageInfo): void {
    super.setup(data, owner);
    if (!data.fill) return;
    const { method, origin = 0, clockwise = true, amount = 1 } = data.fill;
    this.displayObject.fill = { method, origin, clockwise, amount };
  }

  /** Share of a filled image that is seen; undefined when it isn't a filled one. */
  get fillAmount(): number | undefined {
    return this.displayObject.fill?.amount;
  }
  set fillAmount(amount: number | undefined) {
    const { fill } = this.displayObject;
    if (fill && amount !== undefined) this.displayObject.fill = { ...fill, amount };
  }
}
