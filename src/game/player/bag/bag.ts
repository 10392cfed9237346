import type { bagView, item, itemPage } from '../../../../interface/main';
import { ActAndFunType } from '../../../core/config/ids';
import { Mgr } from '../../../core/session/locator/mgr';
import { PageCarousel } from '../../../core/ui/list/pageCarousel';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { showSmallArrangement } from '../../../widgets/render/arrangement';
import { renderDFlower } from '../../../widgets/render/flowers';
import { renderLoader, renderQuality } from '../../../widgets/render/itemIcons';
import { Tabs } from '../../../widgets/tabs';
import { BagTab, bagLists, type Entry, flowerOrders, sortFlowers } from './bagLists';

type Page = Bound<typeof itemPage>;
type Cell = Bound<typeof item>;

const COLUMNS = 4;
const CELLS = 20;
const CELL = { width: 161, height: 143 };
const PLACES = [-637, 52, 741] as const;
/** How a moving flower stands in a cell. */
const IN_BAG = 3;

/** All that the player holds. */
export class BagMediator extends BaseRender<Bound<typeof bagView>> {
  private lists: Record<number, Entry[]> = {};
  private tab = -1;
  private page = 0;
  private order = 0;
  private carousel!: PageCarousel<Page>;

  override awake(): void {
    super.awake();
    const { ui } = this;
    const { page_0, page_1, page_2, mouseTab } = ui.itemPages;
    const tabs = new Tabs(this, [ui.tab_0, ui.tab_1, ui.tab_2], (tab) => this.showTab(tab));
    this.addClickEvent(ui.btn_left, () => this.turnTo(this.page - 1));
    this.addClickEvent(ui.btn_right, () => this.turnTo(this.page + 1));
    this.addClickEvent(ui.btn_sort, this.onSortClick);
    this.addClickEvent(ui.btn_compose, () => Mgr.module.openModule(ModuleId.MaterialComposeModule));
    for (const page of [page_0, page_1, page_2]) page.touchable = false;
    const carousel = new PageCarousel<Page>([page_0, page_1, page_2], mouseTab, {
      rest: PLACES,
      canTurn: (by) => this.hasPage(this.page + by),
      turned: (by) => this.turnTo(this.page + by),
      tapped: (x, y) => this.onTap(x, y),
    });
    this.carousel = carousel;
    this.onRelease(() => carousel.dispose());
    // The last harvest may still be on its way.
    this.listen(MainCmd.AMOUNT_UPDATE, this.onAmount);
    this.lists = bagLists();
    this.tab = -1;
    this.setOrder(0);
    tabs.select(BagTab.flowers);
  }

  override sleep(): void {
    this.lists = {};
    super.sleep();
  }

  /** A page that the finger moves stays with it. */
  private onAmount(): void {
    this.lists = bagLists();
    sortFlowers(this.lists[BagTab.flowers], flowerOrders[this.order]);
    this.page = Math.max(0, Math.min(this.page, this.pageCount - 1));
    this.fillPages();
  }

  private get entries(): Entry[] {
    return this.lists[this.tab] ?? [];
  }

  private get pageCount(): number {
    return Math.ceil(this.entries.length / CELLS);
  }

  private hasPage(page: number): boolean {
    return page >= 0 && page < this.pageCount;
  }

  private showTab(tab: number): void {
    if (tab === this.tab) return;
    const { btn_compose, btn_sort } = this.ui;
    this.tab = tab;
    this.page = 0;
    btn_sort.visible = tab === BagTab.flowers;
    btn_compose.visible = tab === BagTab.items && Mgr.way.checkOpen(ActAndFunType.Material_Compose);
    this.showPages();
  }

  private turnTo(page: number): void {
    if (!this.hasPage(page)) return;
    this.page = page;
    this.showPages();
  }

  private onSortClick(): void {
    this.setOrder((this.order + 1) % flowerOrders.length);
    sortFlowers(this.lists[BagTab.flowers], flowerOrders[this.order]);
    this.showPages();
  }

  private setOrder(order: number): void {
    const { status, isUp } = this.ui.btn_sort;
    this.order = order;
    status.selectedIndex = flowerOrders[order].key === 'sort' ? 1 : 0;
    isUp.selectedIndex = flowerOrders[order].isUp ? 1 : 0;
  }

  private showPages(): void {
    this.carousel.rest();
    this.fillPages();
  }

  private fillPages(): void {
    const { ui, carousel, page, pageCount } = this;
    carousel.pages.forEach((cells, i) => {
      const shown = page + i - 1;
      if (i === 1 || this.hasPage(shown)) this.fill(cells, shown * CELLS);
    });
    ui.pageLab.text = `${page + 1}/${Math.max(1, pageCount)}`;
    ui.btn_left.visible = this.hasPage(page - 1);
    ui.btn_right.visible = this.hasPage(page + 1);
  }

  private fill(page: Page, start: number): void {
    for (let i = 0; i < CELLS; i++) {
      const cell = page[`item_${i}`];
      const entry = this.entries[start + i];
      cell.visible = !!entry;
      if (entry) this.draw(cell, entry);
    }
  }

  private draw(cell: Cell, { id, count }: Entry): void {
    const { tab, textureMgr } = this;
    const isArrangement = tab === BagTab.arrangements;
    const isMoving = tab === BagTab.flowers && !!Mgr.cfg.row('Item', id)?.aniRes;
    cell.txt_count.text = String(count);
    cell.bgImg.visible = isArrangement;
    cell.img_loader.visible = isArrangement;
    cell.sk_container.visible = isMoving;
    cell.itemImg.visible = !isArrangement && !isMoving;
    renderQuality(textureMgr, cell.qualityImg, isArrangement ? 0 : id);
    if (isArrangement) showSmallArrangement(textureMgr, cell.img_loader, id);
    else if (isMoving) renderDFlower(this, cell.sk_container, id, IN_BAG);
    else renderLoader(textureMgr, cell.itemImg, id, tab === BagTab.items);
  }

  private onTap(x: number, y: number): void {
    const column = Math.min(COLUMNS - 1, Math.floor(x / CELL.width));
    const entry = this.entries[this.page * CELLS + column + COLUMNS * Math.floor(y / CELL.height)];
    if (entry) Mgr.module.openModule(ModuleId.ItemAlertModule, [this.tab, entry]);
  }
}
