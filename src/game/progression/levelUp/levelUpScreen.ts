import type { levelUpView } from '../../../../interface/main';
import { ItemKind } from '../../../core/config/ids';
import { ItemInfo } from '../../../core/config/itemInfo';
import { Paths } from '../../../core/framework/assets/paths';
import { Mgr } from '../../../core/session/locator/mgr';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import type { Bound } from '../../../engine/toolkit/bound';
import { playBurst } from '../../../widgets/burst';
import { turnLight } from '../../../widgets/lights';
import { rewardList } from '../../../widgets/rewards';

/** Celebrates a new level. Its rewards were granted before. */
export class LevelUpMediator extends BaseRender<Bound<typeof levelUpView>> {
  private rewards: ItemInfo[] = [];

  override awake(): void {
    super.awake();
    const { ui, textureMgr } = this;
    const { level } = Mgr.data.User;
    this.rewards = ItemInfo.createItemsC(Mgr.cfg.row('UserLevel', level)?.rewardItems);
    ui.levelLab.text = String(level);
    rewardList(this, ui.list, { isBook: true }).render(
      this.rewards.filter(({ id }) => Mgr.cfg.row('Item', id)?.type !== ItemKind.Seed),
    );
    this.addClickEvent(ui.btn_ok, this.closeMe);
    // It can be touched when the burst is over.
    ui.touchable = false;
    playBurst(this, ui.effectContainer, 'gongxishengji_cn', () => {
      ui.touchable = true;
    });
    this.playSoundEffect('Sound_Upgrade_01');
    textureMgr.addGLoader(ui.loader_eff, Paths.getBgPath('levelupGlow', 'png'));
    textureMgr.addGLoader(ui.loader_eff2, Paths.getBgPath('Light2', 'png'));
    turnLight(this, ui.loader_eff);
  }

  override sleep(): void {
    Mgr.ani.showItemsGet(this.rewards);
    this.rewards = [];
    super.sleep();
  }

  /** The player's record goes on with what follows a new level. */
  override closeMe(): void {
    super.closeMe();
    Mgr.data.User.levelUp.onLevelClosed();
  }
}

export const levelUpScreen = defineScreen({
  id: ModuleId.LevelUpModule,
  package: 'main',
  component: 'levelUpView',
  autoDispose: true,
  mediator: LevelUpMediator,
});

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<(typeof levelUpScreen)[]> {}
}
