import type { gameRatingView } from '../../../interface/main';
import { PathCenter } from '../../framework/assets/paths';
import { clientText } from '../../framework/text/clientTexts';
import { Mgr } from '../../session/locator/mgr';
import type { Bound } from '../../toolkit/bound';
import { BaseRender } from '../../ui/screen/baseRender';

/** Asks the player for a rating in the store. */
export class RatingMediator extends BaseRender<Bound<typeof gameRatingView>> {
  override awake(): void {
    super.awake();
    const { ui, textureMgr } = this;
    textureMgr.addGLoader(ui.ratImg, PathCenter.me.getMainPath('ratImg'));
    textureMgr.addGLoader(ui.img_word, PathCenter.me.getWordImg('img_rating'));
    ui.titleLab.text = clientText('CN_852');
    ui.btn_sure.text = clientText('CN_854');
    ui.btn_cancel.text = clientText('CN_853');
    this.addClickEvent(ui.btn_sure, () => {
      this.closeMe();
      Mgr.plat.platform.gotoComment();
    });
    this.addClickEvent(ui.btn_cancel, this.closeMe);
  }
}
