import type { chrisRewardAlertView } from '../../../../interface/christmas';
import type { ItemInfo } from '../../../core/config/itemInfo';
import { Mgr } from '../../../core/session/locator/mgr';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { playBurst } from '../../../widgets/burst';
import { showReward } from '../../../widgets/rewards';
import { unwrap } from '../../../widgets/unwrap';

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
