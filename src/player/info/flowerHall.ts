/*
 * Runs the flower pages inside the personal info screen. One list draws the places and another the
 * page dots, both from the person model, which holds what is unlocked and planted. Scrolling hides
 * the unlock box, and the end of a scroll brings dots, arrows and box in line with the new page. A
 * tap on an open place leads to the setting screen; a tap on the box asks for the price and then
 * sends the unlock request.
 */
import type { Picon_page, personalFlowerItem } from '../../../interface/personalinfo';
import { clientText } from '../../framework/text/clientTexts';
import { HtmlUtil } from '../../framework/text/htmlUtil';
import { CommonUtil } from '../../hud/render/commonUtil';
import { Mgr } from '../../session/locator/mgr';
import type { Bound } from '../../toolkit/bound';
import type { ItemListRender } from '../../ui/list/itemListRender';
import { CoreFunction } from '../../ui/screen/coreFunction';
import { ModuleId } from '../../ui/screen/moduleId';
import { ROW } from '../hallRules';
import { PAGE } from '../personalData';
import type { PersonalInfoMediator } from './personalInfo';

/**
 * Page numbers of the cell's status controller, so they must match the order of its pages.
 */
const SlotPage = { locked: 0, empty: 1, flower: 2 } as const;
/** Where the offer to unlock a row lies, for each row of a page. */
const ROW_TOPS = [619, 756, 893];

/**
 * Counts on from first: upTo(3, 1) gives 1, 2, 3 for places, and upTo(3) gives 0, 1, 2 for pages.
 */
const upTo = (count: number, first = 0) => Array.from({ length: count }, (_, i) => i + first);

/** The player's own show of flowers, unlocked row by row. */
export class FlowerHall {
  private readonly places: ItemListRender<number>;
  private readonly dots: ItemListRender<number>;

  constructor(private readonly screen: PersonalInfoMediator) {
    const { ui } = screen;
    const { scrollPane } = ui.flowerList;
    this.places = screen.list(
      ui.flowerList,
      (cell: Bound<typeof personalFlowerItem>, place: number) => this.draw(cell, place),
      (_cell, place: number) => this.choose(place),
    );
    // The current page is read while drawing, so the dots must be rendered again after each page
    // change.
    this.dots = screen.list(ui.pageList, ({ yesImg }: Bound<typeof Picon_page>, page: number) => {
      yesImg.visible = page === this.page;
    });
    screen.addClickEvent(ui.unLockBox, this.offerRow, false, this);
    screen.addClickEvent(ui.btn_left, () => scrollPane?.scrollLeft(true));
    screen.addClickEvent(ui.btn_right, () => scrollPane?.scrollRight(true));
    // The view goes when the screen closes, and these with it.
    scrollPane?.onScroll(() => (ui.unLockBox.visible = false));
    scrollPane?.onScrollEnd(() => this.showPage());
    // Comes last because it renders both lists, which must exist by then.
    this.show();
  }

  /** Shows what the server told last. */
  show(): void {
    this.places.render(upTo(this.data.FlowerCount, 1), true, false);
    this.showPage();
  }

  /**
   * Redraws the cells without handing over a new list of places; a changed FlowerCount needs
   * show().
   */
  update(): void {
    this.places.fresh();
    this.showPage();
  }

  private get data() {
    return Mgr.data.Main.Person;
  }

  private get page(): number {
    return this.screen.ui.flowerList.scrollPane?.currentPageX ?? 0;
  }

  private showPage(): void {
    const { btn_left, btn_right, unLockBox } = this.screen.ui;
    // Rounded up, so a last page that is only partly filled still gets its dot.
    const pages = Math.ceil(this.data.FlowerCount / PAGE);
    this.dots.render(upTo(pages));
    btn_left.visible = this.page > 0;
    // With 3 pages the right arrow shows on pages 0 and 1 and is gone on page 2.
    btn_right.visible = this.page < pages - 1;
    // Index of the row on this page that can be unlocked next, or negative if there is none: row 1
    // puts the box at 756.
    const row = this.data.openingRow(this.page);
    unLockBox.visible = row >= 0;
    if (row >= 0) unLockBox.y = ROW_TOPS[row];
  }

  private draw(cell: Bound<typeof personalFlowerItem>, place: number): void {
    const flower = this.data.GetFlower(place);
    const page = flower ? SlotPage.flower : SlotPage.empty;
    // A lock wins over a flower. The flower page is chosen only when there is a flower, which the
    // assertion below relies on.
    cell.status.selectedIndex = this.data.isLocked(place) ? SlotPage.locked : page;
    if (cell.status.selectedIndex === SlotPage.flower) {
      CommonUtil.renderLoader(this.screen.textureMgr, cell.flowerIcon, flower!, false);
    }
  }

  private choose(place: number): void {
    if (!this.data.isLocked(place)) Mgr.module.openModule(ModuleId.FlowerHallSettingModule, place);
  }

  private offerRow(): void {
    // Counts rows of the whole hall from 1, unlike the index in showPage: with two rows unlocked
    // MaxUnlock is 2 * ROW, which gives 3. MaxUnlock has to be a multiple of ROW.
    const row = this.data.MaxUnlock / ROW + 1;
    const costs = Mgr.cfg.GetFlowerHallCfg(row)?.costItems ?? [];
    CoreFunction.alert({
      content: clientText('CN_671', HtmlUtil.GetCostItems(costs)),
      okFunc: () => {
        // Checked on confirming, not on opening, since the player's things may change meanwhile.
        // It stops at the first cost that isn't covered.
        if (costs.every((cost) => Mgr.data.IsEnough(cost, false, true))) this.screen.controller.FlowerUnlock(row);
      },
    });
  }
}
