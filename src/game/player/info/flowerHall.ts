import type { personalFlowerItem } from '../../../../interface/personalinfo';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { CoreFunction } from '../../../core/ui/screen/coreFunction';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { Touch, type TouchEvent } from '../../../engine/display/touch';
import type { Bound } from '../../../engine/toolkit/bound';
import { PagedList } from '../../../widgets/pagedList';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { canPay } from '../../../widgets/render/prices';
import { ROW } from '../hallRules';
import { PAGE } from '../personalData';
import type { PersonalInfoMediator } from './personalInfo';

const SlotPage = { locked: 0, empty: 1, flower: 2 } as const;
/** Where the offer to unlock a row lies, for each row of a page. */
const ROW_TOPS = [619, 756, 893];

/** The player's own show of flowers, unlocked row by row. */
export class FlowerHall {
  private readonly places: PagedList<number>;

  constructor(private readonly screen: PersonalInfoMediator) {
    const { ui } = screen;
    const { flowerList, btn_left, btn_right, pageList, unLockBox } = ui;
    const parts = { list: flowerList, btn_left, btn_right, pageList };
    this.places = new PagedList(screen, parts, {
      perPage: PAGE,
      draw: (cell: Bound<typeof personalFlowerItem>, place: number) => this.draw(cell, place),
      tap: (place) => this.choose(place),
      turned: (page) => this.showOffer(page),
    });
    screen.addClickEvent(unLockBox, this.offerRow, false, this);
    // It lies over the list, and a swipe that begins there turns the page as well.
    unLockBox.on(Touch.DOWN, (press: TouchEvent) => flowerList.displayListContainer.event(Touch.DOWN, press));
    // The view goes when the screen closes, and this with it.
    flowerList.scrollPane?.onScroll(() => (unLockBox.visible = false));
    this.show();
  }

  /** Shows what the server told last. */
  show(): void {
    this.places.render(Array.from({ length: this.data.flowerCount }, (_, i) => i + 1));
  }

  update(): void {
    this.places.fresh();
  }

  private get data() {
    return Mgr.data.Main.Person;
  }

  /** The next row that can be unlocked, if it is on this page. */
  private showOffer(page: number): void {
    const { unLockBox } = this.screen.ui;
    const row = this.data.openingRow(page);
    unLockBox.visible = row >= 0;
    if (row >= 0) unLockBox.y = ROW_TOPS[row];
  }

  private draw(cell: Bound<typeof personalFlowerItem>, place: number): void {
    const flower = this.data.getFlower(place);
    const page = flower ? SlotPage.flower : SlotPage.empty;
    cell.status.selectedIndex = this.data.isLocked(place) ? SlotPage.locked : page;
    if (cell.status.selectedIndex === SlotPage.flower) {
      renderLoader(this.screen.textureMgr, cell.flowerIcon, flower!, false);
    }
  }

  private choose(place: number): void {
    if (!this.data.isLocked(place)) Mgr.module.openModule(ModuleId.FlowerHallSettingModule, place);
  }

  private offerRow(): void {
    const row = this.data.maxUnlock / ROW + 1;
    const costs = Mgr.cfg.row('FlowerHall', row)?.costItems ?? [];
    CoreFunction.alert({
      content: clientText(Words.askUnlockShelfRow, HtmlUtil.getCostItems(costs)),
      okFunc: () => {
        if (canPay(costs, 1, true)) controllers.main.flowerUnlock(row);
      },
    });
  }
}
