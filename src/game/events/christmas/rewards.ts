import type { chrisRewardAlertView, chrisShowView } from '../../../../interface/christmas';
import { ActAndFunType } from '../../../core/config/ids';
import type { ItemInfo } from '../../../core/config/itemInfo';
import { Paths } from '../../../core/framework/assets/paths';
import { Mgr } from '../../../core/session/locator/mgr';
import { NotShowTodayType } from '../../../core/session/settings/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { playBurst } from '../../../widgets/burst';
import { showReward } from '../../../widgets/rewards';
import { unwrap } from '../../../widgets/unwrap';
import { EventPage } from '../pages/eventPage';
import { neverAgain } from '../pages/invitation';

const STEP = 134;

/** What came off the tree, opened with its things. */
export class ChrisRewardAlertMediator extends BaseRender<Bound<typeof chrisRewardAlertView>, ItemInfo[]> {
  override awake(): void {
    super.awake();
    const { ui, openData: items } = this;
    const slots = [ui.reward0, ui.reward1, ui.reward2, ui.reward3, ui.reward4];
    const first = (ui.width - STEP * Math.min(items.length, slots.length)) / 2;
    for (const [i, slot] of slots.entries()) {
      showReward(this, slot, items[i]);
      slot.x = first + STEP * i + (STEP - slot.width) / 2;
      slot.cover.visible = i < items.length;
    }
    unwrap(this, slots.slice(0, items.length), () => {
      // It follows the sound with which the window has opened.
      this.playSoundEffect('Sound_Congratulation_01');
      playBurst(this, ui.effectContainer, 'tx_gonxihuode_01');
    });
    this.addClickEvent(ui.btn_ok, () => {
      if (items.length > 0) Mgr.ani.showItemsGet(items);
      this.closeMe();
    });
  }
}

/** Tells that Christmas has begun, until the player has had enough of it. */
export class ChrisShowMediator extends EventPage<Bound<typeof chrisShowView>> {
  protected readonly functionId = ActAndFunType.Chris;

  protected begin(): void {
    const { ui, textureMgr } = this;
    textureMgr.addPanelBg(ui.bgLoader, 'bg_chri_show.png');
    textureMgr.addGLoader(ui.desLoader, Paths.getWordImg('chris_show'));
    neverAgain(this, ui.cb, NotShowTodayType.CHRIS_SHOW);
    this.addClickEvent(ui.btn_go, () => {
      Mgr.module.openModule(ModuleId.ChrisModule);
      this.closeMe();
    });
  }
}
