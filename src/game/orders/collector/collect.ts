import type { collectItem, collectView } from '../../../../interface/collect';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { whole } from '../../../core/session/records/numbers';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { ButtonStyle, coverWindow, renderBtn } from '../../../widgets/render/fit';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { FilterPanels } from '../../book/filterPanels';
import { OfferList } from '../../commerce/shops/offerList';
import { usedUpLast } from '../../commerce/shops/shop';
import { collector, type Offer, offersNow, orderOffers, rewardOf } from './offers';

const Page = { flowers: 0, vases: 1 } as const;
type Page = (typeof Page)[keyof typeof Page];

/** What the collector gives, chiefly flowers and vases that the player can't get elsewhere yet. */
export class CollectMediator extends BaseRender<Bound<typeof collectView>> {
  private offers: [Offer[], Offer[]] = [[], []];
  private page: Page = Page.flowers;
  private shows: Offer[] = [];
  private panels!: FilterPanels;
  private cells!: OfferList<Offer, Bound<typeof collectItem>>;

  override awake(): void {
    super.awake();
    const { ui } = this;
    coverWindow(ui.rect, ui);
    renderBtn(ui.btn_select, clientText(Words.filter), ButtonStyle.green);
    this.panels = new FilterPanels(this, ui.rect, ui.filterBox1, ui.filterBox2, () => this.select());
    this.addClickEvent(ui.btn_select, () => this.panels.toggle(this.page));
    for (const page of [Page.flowers, Page.vases]) {
      const turn = () => page !== this.page && this.showPage(page);
      this.addClickEvent(ui[`tab_${page}`], turn, true, this, [], 'Sound_Common_03');
    }
    this.cells = new OfferList(this, ui.itemList, collector, this.dress.bind(this));
    this.listen(MainCmd.COLLECT_UPDATE, this.sortAgain);
    this.listen(MainCmd.COLLECT_EXCHANGE_UPDATE, this.sortAgain);
    this.listen(MainCmd.AMOUNT_UPDATE, this.showMoney);
    this.offers = offersNow();
    this.showPage(Page.flowers);
    controllers.main.getCollectInfo();
  }

  private showPage(page: Page): void {
    this.page = page;
    this.ui.button.selectedIndex = page;
    this.panels.clear();
    this.showMoney();
    this.select();
  }

  /** What most of the offers are paid with, and how much of it the player has. */
  private showMoney(): void {
    const [flowers, vases] = this.offers;
    const id = whole([...vases, ...flowers][0]?.costItems[0]?.entityID);
    renderLoader(this.textureMgr, this.ui.iconImg, id);
    this.ui.txt_count.text = String(Mgr.data.getItemCount(id));
  }

  private select(): void {
    this.shows = orderOffers(this.offers[this.page], this.panels.filter);
    this.cells.show(this.shows);
  }

  /** What was used up goes to the end; the others stay where the player has seen them. */
  private sortAgain(): void {
    this.cells.show(usedUpLast(collector, this.shows));
  }

  private dress(cell: Bound<typeof collectItem>, offer: Offer, isGone: boolean): void {
    const id = rewardOf(offer);
    const [cost] = offer.costItems;
    cell.txt_name.text = Mgr.cfg.getItemName(id);
    cell.newSign.visible = offer.isNew === 1;
    renderLoader(this.textureMgr, cell.loader_flower, id);
    renderLoader(this.textureMgr, cell.iconImg, whole(cost?.entityID));
    cell.txt_count.text = String(cost?.value ?? 0);
    cell.btn_exhange.text = clientText(isGone ? Words.exchanged : Words.exchange);
  }
}
