import type { dressAlertView } from '../../../interface/shopdress';
import { Mgr } from '../../core/session/locator/mgr';
import { MainCmd } from '../../core/ui/notify/names';
import type { Bound } from '../../engine/toolkit/bound';
import { renderLoader } from '../../widgets/render/itemIcons';
import { NewsMediator } from '../breeding/news';

/** A decoration that the player owns now. */
export class DressAlertMediator extends NewsMediator<Bound<typeof dressAlertView>, [id: number, done?: () => void]> {
  protected override readonly told = [MainCmd.REWARD_ALERT_CLOSE];
  protected get news() {
    const [id, done] = this.openData;
    return { id, done };
  }

  override awake(): void {
    super.awake();
    const { ui } = this;
    const [id] = this.openData;
    ui.txt_title.text = Mgr.cfg.getItemName(id);
    renderLoader(this.textureMgr, ui.loader_item, id);
    this.addClickEvent(ui.btn_go, this.closeMe, false);
  }
}
