import type { videoFreeView } from '../../../../interface/recharge';
import type { Cfg } from '../../../core/config/tables';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { Mgr } from '../../../core/session/locator/mgr';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { purchaseGood } from '../purchases';

/** The card that spares videos for a month, opened with its good. */
export class VideoFreeMediator extends BaseRender<Bound<typeof videoFreeView>, Cfg<'PaymentGood'>> {
  override awake(): void {
    super.awake();
    const { ui, textureMgr } = this;
    const { rechargeId } = this.openData;
    textureMgr.addPanelBg(ui.img_video, 'bg_videofree.png');
    textureMgr.addGLoader(ui.img_word, Paths.getWordImg('bg_videofree_2'));
    ui.btn_ok.text = `${clientText(Words.buy)}￥${Mgr.cfg.getPrice(rechargeId)}`;
    this.addClickEvent(ui.btn_ok, () => {
      purchaseGood(this.openData);
      this.closeMe();
    });
  }
}
