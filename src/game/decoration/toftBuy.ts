import type { toftBuyAlertView } from '../../../interface/shopdress';
import { ItemInfo } from '../../core/config/itemInfo';
import { clientText } from '../../core/framework/text/clientTexts';
import { Words } from '../../core/framework/text/words';
import { controllers } from '../../core/session/controller/controllers';
import { Mgr } from '../../core/session/locator/mgr';
import { BaseRender } from '../../core/ui/screen/baseRender';
import type { Bound } from '../../engine/toolkit/bound';
import { renderLoader } from '../../widgets/render/itemIcons';
import { itemList } from '../../widgets/render/texts';
import type { Toft } from './suits';

/** Asks whether a decoration is to be bought. Whoever opens this has checked that the player can pay. */
export class ToftBuyMediator extends BaseRender<Bound<typeof toftBuyAlertView>, Toft> {
  override awake(): void {
    super.awake();
    const { ui, openData: piece } = this;
    const price = itemList(ItemInfo.createItemsC(piece.costItems), 3, false, true);
    ui.txt_name.text = Mgr.cfg.getItemName(piece.id);
    ui.txt_des.text = clientText(Words.askBuyDecoration, price);
    renderLoader(this.textureMgr, ui.tileImg, piece.id);
    this.addClickEvent(ui.btn_canel, this.closeMe);
    this.addClickEvent(ui.btn_buy, () => {
      controllers.main.dressBuy([piece.id]);
      this.closeMe();
    });
  }
}
