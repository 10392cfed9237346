import type { ttTodesk } from '../../../../interface/ttview';
import { hostExtras } from '../../../core/platform/hosts/extras';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { settingItems } from '../../../core/session/records/setting';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { storage } from '../../../engine/display/storage';
import type { Bound } from '../../../engine/toolkit/bound';
import { showReward } from '../../../widgets/rewards';

const ASKED = 'save_to_desk';

/** The reward for the game's icon on the desktop, by itself. */
export class TtTodeskMediator extends BaseRender<Bound<typeof ttTodesk>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const { iconImg, rewardLab } = ui;
    showReward(this, { iconImg, rewardLab }, settingItems('DesktopReward')[0]);
    this.addClickEvent(ui.btnClose, this.closeMe);
    this.addClickEvent(ui.btn_cancel, this.closeMe);
    this.addClickEvent(ui.btn_add, () => void this.add());
    this.addClickEvent(ui.btn_get, () => controllers.main.getTTCollectRewardRequest());
    this.listen(MainCmd.UPDATE_TT_VIEW, this.draw);
    this.listen(MainCmd.GET_TT_REWARD2, this.closeMe);
    this.draw();
  }

  private draw(): void {
    const isAsked = storage.get(ASKED) === '1';
    this.ui.btn_add.visible = !isAsked;
    this.ui.btn_get.visible = isAsked;
  }

  /** Whatever the player answers. */
  private async add(): Promise<void> {
    await hostExtras().shortcut?.add();
    storage.set(ASKED, '1');
    if (Mgr.module.isOpen(this.moduleId)) this.draw();
  }
}
