import type { Vicon_page, vaseBookView, vaseItem } from '../../../interface/vasebook';
import { ItemKind } from '../../core/config/ids';
import type { Cfg } from '../../core/config/tables';
import { Paths } from '../../core/framework/assets/paths';
import { clientText } from '../../core/framework/text/clientTexts';
import { Words } from '../../core/framework/text/words';
import { controllers } from '../../core/session/controller/controllers';
import { Mgr } from '../../core/session/locator/mgr';
import { whole } from '../../core/session/records/numbers';
import type { ItemListRender } from '../../core/ui/list/itemListRender';
import { PageCarousel } from '../../core/ui/list/pageCarousel';
import { MainCmd } from '../../core/ui/notify/names';
import { BaseRender } from '../../core/ui/screen/baseRender';
import { ModuleId } from '../../core/ui/screen/moduleId';
import { ViewMgr } from '../../core/ui/screen/viewMgr';
import type { Bound } from '../../engine/toolkit/bound';
import type { GComponent } from '../../engine/toolkit/component';
import { showArrows } from '../../widgets/arrows';
import { coverWindow, renderSaveLab } from '../../widgets/render/fit';
import { renderLoader } from '../../widgets/render/itemIcons';
import { orderFlowers, orderVases, shownFlowers, shownVases } from './bookLists';
import { FilterPanels } from './filterPanels';
import { drawFlowerCard, drawSeeds, type FlowerCard, NAME_WIDTH } from './flowerCard';
import { FlowerGrid, PAGE_SIZE } from './flowerGrid';
import { CLOSE_FLOWER_SHOW, GiftStateEnum } from './vaseData';

type Flower = Cfg<'Flower'>;
type Vase = Cfg<'FlowerVase'>;

const Tab = { flowers: 1, vases: 2 } as const;
const REST = [-719, 29, 748] as const;
const GROWN = [MainCmd.FLOWER_UPGRADE, MainCmd.FLOWER_STAR_ACTIVATION, MainCmd.FLOWER_STAR_REPLACE];
/** What one card takes of the page, for the finger. */
const CELL = { width: 233, height: 296, columns: 3 };

/** The book of all flowers and vases. */
export class VasebookMediator extends BaseRender<
  Bound<typeof vaseBookView>,
  [itemId?: number, tab?: number] | undefined
> {
  private type: number = Tab.flowers;
  private flowers: Flower[] = [];
  private vases: Vase[] = [];
  private flowersShown: Flower[] = [];
  private vasesShown: Vase[] = [];
  private _currentPageIdx = 0;
  private panels!: FilterPanels;
  private grid!: FlowerGrid;
  private carousel!: PageCarousel<GComponent>;
  private vaseList!: ItemListRender<Vase>;
  private pageList!: ItemListRender<number>;

  override awake(): void {
    super.awake();
    const { ui } = this;
    coverWindow(ui.rect, ui);
    this.panels = new FilterPanels(this, ui.rect, ui.filterBox1, ui.filterBox2, () => this.refresh());
    this.addClickEvent(ui.btn_select, () => this.panels.toggle(this.isVases ? 1 : 0));
    this.addClickEvent(ui.tab_0, () => this.switchTab(Tab.flowers));
    this.addClickEvent(ui.tab_1, () => this.switchTab(Tab.vases));
    this.addClickEvent(ui.btn_left, () => this.step(-1));
    this.addClickEvent(ui.btn_right, () => this.step(1));
    this.addClickEvent(ui.btn_showHelp, () => Mgr.module.openModule(ModuleId.VaseHelpModule));
    ui.vaseList.scrollPane?.onScrollEnd(this.updatePageList, this);
    this.vaseList = this.list(ui.vaseList, this.drawVase, (_cell, vase: Vase) => this.openVase(vase, this.vasesShown));
    this.pageList = this.list(ui.pageList, this.drawDot, (_cell, page: number) => this.goTo(page));
    for (const name of GROWN) this.listen(name, this.onFlowerChange);
    this.listen(MainCmd.AMOUNT_UPDATE, this.showSeeds);
    this.listen(MainCmd.VASE_UPDATE, this.onVaseUpdate);
    this.listen(CLOSE_FLOWER_SHOW, this.showAgain);

    this.flowers = shownFlowers();
    this.vases = shownVases();
    this.setPages();
    this.showAgain();
    this.showTotals();
    const [itemId, tab] = this.openData ?? [];
    this.switchTab(tab || Tab.flowers);
    if (itemId) this.openItem(itemId);
    controllers.main.getVaseInfo();
  }

  private setPages(): void {
    const { flowerPage_0, flowerPage_1, flowerPage_2, mouseTab } = this.ui.flowerPages;
    const grid = new FlowerGrid((card, row) => this.drawCard(card, row));
    const carousel = new PageCarousel<GComponent>([flowerPage_0, flowerPage_1, flowerPage_2], mouseTab, {
      rest: REST,
      canTurn: (by) => this.hasPage(this._currentPageIdx + by),
      turned: (by) => this.goTo(this._currentPageIdx + by),
      tapped: (x, y) => this.onCardTap(x, y),
    });
    this.grid = grid;
    this.carousel = carousel;
    this.onRelease(() => {
      carousel.dispose();
      grid.dispose();
    });
  }

  private get isVases(): boolean {
    return this.type === Tab.vases;
  }

  private switchTab(tab: number): void {
    const { ui } = this;
    this.type = tab;
    ui.tab_0.selected = !this.isVases;
    ui.tab_1.selected = this.isVases;
    ui.vaseList.visible = this.isVases;
    ui.flowerPages.visible = !this.isVases;
    this.panels.clear();
    this.refresh();
  }

  /** Filters and orders what the tab shows. */
  private refresh(): void {
    const { filter } = this.panels;
    if (this.isVases) {
      this.vasesShown = orderVases(this.vases, filter);
      this.vaseList.render(this.vasesShown, true, false);
    } else {
      this.flowersShown = orderFlowers(this.flowers, filter);
      this._currentPageIdx = 0;
      this.fillPages();
    }
    this.updatePageList();
  }

  // Pages

  private get pages(): number {
    return Math.ceil((this.isVases ? this.vasesShown : this.flowersShown).length / PAGE_SIZE);
  }

  private get page(): number {
    return this.isVases ? (this.ui.vaseList.scrollPane?.currentPageX ?? 0) : this._currentPageIdx;
  }

  private hasPage(page: number): boolean {
    return page >= 0 && page < this.pages;
  }

  private goTo(page: number): void {
    if (this.isVases) this.ui.vaseList.scrollPane?.setCurrentPageX(page);
    else {
      this._currentPageIdx = page;
      this.fillPages();
    }
    this.updatePageList();
  }

  private step(by: number): void {
    const pane = this.ui.vaseList.scrollPane;
    if (!this.isVases) {
      if (this.hasPage(this._currentPageIdx + by)) this.goTo(this._currentPageIdx + by);
    } else if (by < 0) pane?.scrollLeft(true);
    else pane?.scrollRight(true);
  }

  private updatePageList(): void {
    const { ui, page } = this;
    this.pageList.render(
      Array.from({ length: Math.max(1, this.pages) }, (_, i) => i),
      true,
      false,
      page,
    );
    showArrows(ui, page, this.pages);
  }

  private drawDot({ yesImg }: Bound<typeof Vicon_page>, page: number): void {
    yesImg.visible = page === this.page;
  }

  // Flowers

  private fillPages(): void {
    const { carousel, grid } = this;
    const [left, middle, right] = carousel.pages;
    carousel.rest();
    // What is seen comes first.
    for (const [page, by] of [
      [middle, 0],
      [right, 1],
      [left, -1],
    ] as const) {
      const start = (this._currentPageIdx + by) * PAGE_SIZE;
      grid.fill(page, start < 0 ? [] : this.flowersShown.slice(start, start + PAGE_SIZE));
    }
  }

  private drawCard(card: FlowerCard, row: Flower): void {
    drawFlowerCard(this, card, row);
    renderSaveLab(card.txt_name, Mgr.cfg.getItemName(row.flowerId), NAME_WIDTH);
    card.loader_flower.setScale(row.staticScaleX, row.staticScaleY);
    card.img_jb.visible = row.isLimit === 1;
  }

  private showSeeds(): void {
    for (const [card, row] of this.grid.shown) drawSeeds(card, row);
  }

  private onCardTap(x: number, y: number): void {
    const cell = Math.floor(x / CELL.width) + CELL.columns * Math.floor(y / CELL.height);
    const row = this.flowersShown[this._currentPageIdx * PAGE_SIZE + cell];
    // The book makes way only for a page that has really opened.
    if (row && Mgr.module.openModule(ModuleId.VFlowerShowModule, [row, this.flowersShown])) this.setShown(false);
  }

  private setShown(isShown: boolean): void {
    const view = ViewMgr.me.getView(this.moduleId);
    if (view) view.disObj.visible = isShown;
  }

  private showAgain(): void {
    this.setShown(true);
  }

  // Vases

  private drawVase(cell: Bound<typeof vaseItem>, vase: Vase): void {
    const id = whole(vase.vaseId);
    const { Vase, Bag } = Mgr.data.Main;
    const isOwned = Bag.isVaseUnlocked(id);
    const hasGift = isOwned && Vase.getLeftCount(id) > 0;
    cell.lock.visible = !isOwned;
    cell.txt_lock.text = clientText(vase.unlockLv ? Words.unlocksAtLevel : vase.sourceDes, vase.unlockLv);
    renderSaveLab(cell.txt_name, Mgr.cfg.getItemName(id), NAME_WIDTH);
    renderLoader(this.textureMgr, cell.loader_flower, id);
    cell.loader_flower.setScale(vase.scaleX, vase.scaleY);
    cell.txt_num.text = `${Vase.getRewardCount(id)}/${vase.flowerIds.length}`;
    cell.overIcon.visible = !hasGift && Vase.isOwnAll(id);
    this.textureMgr.addGLoader(cell.overIcon.iconLoader, Paths.getWordImg('yijiqi'));
    cell.giftBox.visible = hasGift;
    cell.giftBox.status.selectedIndex = GiftStateEnum.FRAME_3;
  }

  private openVase(vase: Vase, vases: readonly Vase[]): void {
    Mgr.module.openModule(ModuleId.VaseShowModule, [vase, vases]);
  }

  private openItem(itemId: number): void {
    const kind = Mgr.cfg.row('Item', itemId)?.type;
    const flower = kind === ItemKind.Flower && Mgr.cfg.row('Flower', itemId);
    const vase = kind === ItemKind.Vase && Mgr.cfg.row('FlowerVase', itemId);
    if (flower) Mgr.module.openModule(ModuleId.VFlowerShowModule, [flower, this.flowers]);
    if (vase) this.openVase(vase, this.vases);
  }

  // What changes while the book is open

  private showTotals(): void {
    const { Bag } = Mgr.data.Main;
    this.ui.txt_flower.text = String(Bag.allFlowerLevel);
    this.ui.txt_star.text = String(Bag.allFlowerStar);
  }

  private onFlowerChange(): void {
    this.showTotals();
    if (!this.isVases) this.fillPages();
  }

  private onVaseUpdate(): void {
    this.showTotals();
    this.vaseList.fresh();
  }
}
