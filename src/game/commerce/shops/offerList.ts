import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import type { GList } from '../../../engine/toolkit/list';
import type { GObject } from '../../../engine/toolkit/object';
import { countDown, stopCountDown } from '../../../widgets/countDown';
import { drawPrice, type GoodsCell, type PriceCell, showGoods } from '../../../widgets/goods';
import { partOf } from '../../../widgets/rewards';
import { isGone, isOnSale, type Offer } from './offer';
import { player } from './player';
import { order, type Shop } from './shop';

/** The offers of a shop, in the cells that the list of a screen has. */
export class OfferList<O extends Offer, Cell extends GObject & PriceCell = GObject & GoodsCell> {
  private readonly cells: ItemListRender<O, Cell>;
  private offers: readonly O[] = [];

  /** `dress` shows what an offer brings, in cells that have parts of their own for it. */
  constructor(
    private readonly screen: BaseRender,
    list: GList<Cell>,
    private readonly shop: Shop<O>,
    private readonly dress: (cell: Cell, offer: O, isGone: boolean) => void = (cell, offer) =>
      showGoods(screen, cell as GObject & GoodsCell, offer),
  ) {
    this.cells = screen.list(list, (cell: Cell, offer: O) => this.draw(cell, offer));
    if (shop.told) screen.showWith(shop.told, list);
  }

  /** Shows those that are on sale now, or what has become of them. */
  show(offers: readonly O[] = this.offers): void {
    this.offers = offers;
    this.cells.render(offers.filter((offer) => isOnSale(offer, serverTime())));
  }

  private draw(cell: Cell, offer: O): void {
    const { screen, shop } = this;
    const sold = shop.sold(offer);
    const gone = isGone(offer, sold, player);
    this.dress(cell, offer, gone);
    drawPrice(screen, cell, { offer, sold, isGone: gone, buy: () => order(shop, offer) });
    const time = partOf<GObject>(cell, 'timeLab');
    if (time) this.showTime(time, offer);
  }

  private showTime(label: GObject, { endTime }: O): void {
    if (endTime) countDown(this.screen, label, endTime * 1000, TimeUtil.secondsToWordDHM, () => this.show());
    else {
      stopCountDown(this.screen, label);
      label.text = '';
    }
  }
}
