import type { gameRatingView } from '../../../../interface/main';
import { Paths } from '../../../core/framework/assets/paths';
import { Mgr } from '../../../core/session/locator/mgr';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';

/** Asks the player for a rating in the store. */
export class RatingMediator extends BaseRender<Bound<typeof gameRatingView>> {
  override awake(): void {
    super.awake();
    const { ui, textureMgr } = this;
    textureMgr.addGLoader(ui.ratImg, Paths.getMainPath('ratImg'));
    textureMgr.addGLoader(ui.img_word, Paths.getWordImg('img_rating'));
    this.addClickEvent(ui.btn_sure, () => {
      this.closeMe();
      Mgr.plat.platform.gotoComment();
    });
    this.addClickEvent(ui.btn_cancel, this.closeMe);
  }
}
