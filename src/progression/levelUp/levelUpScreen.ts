/*
 * Shows the level the player has reached, with its rewards, behind a burst of light. The
 * mediator's `awake` reads the level from the user data, builds the reward items from that level's
 * row and keeps them in `rewards`. The list on the screen and the later flight of items in `sleep`
 * both draw on that field. The screen takes no touches until the burst has ended.
 */
import type { levelUpView } from '../../../interface/main';
import { ItemKind } from '../../config/ids';
import { ItemInfo } from '../../config/itemInfo';
import { PathMgr } from '../../framework/assets/paths';
import { playBurst } from '../../hud/widgets/burst';
import { turnLight } from '../../hud/widgets/lights';
import { rewardList } from '../../hud/widgets/rewards';
import { Mgr } from '../../session/locator/mgr';
import type { Bound } from '../../toolkit/bound';
import { BaseRender } from '../../ui/screen/baseRender';
import { ModuleId } from '../../ui/screen/moduleId';
import { defineScreen } from '../../ui/screen/screen';

/** Celebrates a new level. Its rewards were granted before. */
export class LevelUpMediator extends BaseRender<Bound<typeof levelUpView>> {
  private rewards: ItemInfo[] = [];

  override awake(): void {
    super.awake();
    const { ui, textureMgr } = this;
    const { Level } = Mgr.data.User;
    this.rewards = ItemInfo.createItemsC(Mgr.cfg.getUserLevelCfg(Level)?.rewardItems);
    ui.levelLab.text = String(Level);
    // Seeds are left out of this list only. `rewards` itself stays whole, so `sleep` still hands
    // the seeds to `ShowItemsGet`.
    rewardList(this, ui.list, { isBook: true }).render(
      this.rewards.filter(({ Id }) => Mgr.cfg.GetItemCfg(Id)?.type !== ItemKind.Seed),
    );
    this.addClickEvent(ui.btn_ok, this.closeMe);
    // It can be touched when the burst is over.
    ui.touchable = false;
    playBurst(this, ui.effectContainer, 'gongxishengji_cn', () => {
      ui.touchable = true;
    });
    this.playSoundEffect('Sound_Upgrade_01');
    textureMgr.addGLoader(ui.loader_eff, PathMgr.me.getBgPath('levelupGlow', 'png'));
    textureMgr.addGLoader(ui.loader_eff2, PathMgr.me.getBgPath('Light2', 'png'));
    turnLight(this, ui.loader_eff);
  }

  override sleep(): void {
    Mgr.ani.ShowItemsGet(this.rewards);
    // Emptied once shown, so a further `sleep` without a new `awake` has nothing left to show.
    this.rewards = [];
    super.sleep();
  }

  /** The player's record goes on with what follows a new level. */
  override closeMe(): void {
    super.closeMe();
    Mgr.data.User.onCloseLevelView();
  }
}

export const levelUpScreen = defineScreen({
  id: ModuleId.LevelUpModule,
  package: 'main',
  component: 'levelUpView',
  autoDispose: true,
  mediator: LevelUpMediator,
});
