import type { suitPreviewView } from '../../../interface/shopdress';
import type { Cfg } from '../../core/config/tables';
import { clientText } from '../../core/framework/text/clientTexts';
import { Mgr } from '../../core/session/locator/mgr';
import { BaseRender } from '../../core/ui/screen/baseRender';
import type { Bound } from '../../engine/toolkit/bound';
import { gardenRecords } from '../scene/garden';
import { SLOTS } from './rules';
import { ownedOf, wearSuit } from './suits';

/** The garden in a whole suit, whoever owns it. */
export class SuitPreviewMediator extends BaseRender<Bound<typeof suitPreviewView>, Cfg<'ToftGroup'>> {
  override awake(): void {
    super.awake();
    const { ui, openData: suit } = this;
    ui.txt_name.text = `${clientText(suit.name)}(${ownedOf(suit.groupId).count}/${SLOTS})`;
    gardenRecords().replaceDressGroup(suit.groupId);
    Mgr.sceneView.updateDresses();
    this.addClickEvent(ui.btn_exit, this.closeMe);
    this.addClickEvent(ui.btn_suit, () => {
      if (wearSuit(suit.groupId)) this.closeMe();
    });
  }
}
