import { ItemPicture } from './itemPicture';
import { GPicture } from './picture';

/** A picture from a package. */
export class GImage extends GPicture {
  constructor() {
    super(new ItemPicture());
  }

  /** Share of the picture that is seen, clockwise from its top. */
  get fillAmount(): number {
    return this.displayObject.fillAmount;
  }
  set fillAmount(share: number) {
    this.displayObject.fillAmount = share;
  }
}
