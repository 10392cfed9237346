import type { dBGameView } from '../../../../interface/dragonboat';
import { Config } from '../../../core/config/constants';
import { Mgr } from '../../../core/session/locator/mgr';
import { randomNumber } from '../../../core/session/records/numbers';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { showReward } from '../../../widgets/rewards';

/** The boat has come to a game. Chance says to which of the two. */
export class DragonBoatGameMediator extends BaseRender<Bound<typeof dBGameView>, number> {
  override awake(): void {
    super.awake();
    const { ui, textureMgr } = this;
    const [first, second] = Config.DFW.rewardItems;
    textureMgr.addPanelBg(ui.loader1, 'bg_dbgame1.png');
    textureMgr.addPanelBg(ui.loader2, 'bg_dbgame2.png');
    showReward(this, { iconLoader: ui.iconLoader0, countLab: ui.countLab0 }, first);
    showReward(this, { iconLoader: ui.iconLoader1, countLab: ui.countLab1 }, second);
    this.addClickEvent(ui.btn_left, this.closeMe);
    this.addClickEvent(ui.btn_right, this.play);
  }

  private play(): void {
    const game = randomNumber(1, 10) <= 5 ? ModuleId.DragonBoatGame1Module : ModuleId.DragonBoatGame2Module;
    // Without a connection it stays: the reward isn't lost.
    if (Mgr.module.openModule(game)) this.closeMe();
  }
}
