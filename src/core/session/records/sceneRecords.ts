import type { Cfg } from '../../config/tables';
import type { Flowerbed } from '../../net/messages';

/** One of the six flower beds that sell arrangements. */
export class TabelInfo {
  /** 0: the bed is empty. */
  itemId = 0;
  num = 0;
  /** When all is sold. */
  harvestTime = 0;
  locked = true;

  constructor(
    readonly tabelId: number,
    readonly cfg: Cfg<'Flowerbed'> | undefined,
  ) {}

  setPB(bed: Flowerbed): void {
    this.itemId = bed.itemId;
    this.num = bed.num;
    this.harvestTime = bed.harvestTime;
    this.locked = false;
  }
}

/** One of the twelve decorations that the garden wears. */
export class DressInfo {
  useId = 0;
  /** The decoration on show: another one during a preview. */
  showId = 0;
  /** The place. */
  type = 0;
}
