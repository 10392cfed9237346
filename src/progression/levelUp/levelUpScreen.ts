import type { levelUpView } from '../../../interface/main';
import { BaseAnimation } from '../../avatar/baseAnimation';
import { ItemKind } from '../../config/ids';
import { ItemInfo } from '../../config/itemInfo';
import { PathMgr } from '../../framework/assets/paths';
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
  private effect: BaseAnimation | null = null;

  override awake(): void {
    super.awake();
    const { ui, textureMgr } = this;
    const { Level } = Mgr.data.User;
    this.rewards = ItemInfo.createItemsC(Mgr.cfg.getUserLevelCfg(Level)?.rewardItems);
    ui.levelLab.text = String(Level);
    rewardList(this, ui.list, { isBook: true }).render(
      this.rewards.filter(({ Id }) => Mgr.cfg.GetItemCfg(Id)?.type !== ItemKind.Seed),
    );
    this.addClickEvent(ui.btn_ok, this.closeMe);
    this.playEffect();
    this.playSoundEffect('Sound_Upgrade_01');
    textureMgr.addGLoader(ui.loader_eff, PathMgr.me.getBgPath('levelupGlow', 'png'));
    textureMgr.addGLoader(ui.loader_eff2, PathMgr.me.getBgPath('Light2', 'png'));
    turnLight(this, ui.loader_eff);
  }

  override sleep(): void {
    Mgr.ani.ShowItemsGet(this.rewards);
    this.rewards = [];
    this.recoverEffect();
    super.sleep();
  }

  /** The player's record goes on with what follows a new level. */
  override closeMe(): void {
    super.closeMe();
    Mgr.data.User.onCloseLevelView();
  }

  /** The screen can be touched when the effect has played. */
  private playEffect(): void {
    const { ui } = this;
    this.recoverEffect();
    ui.touchable = false;
    this.effect = ui.effectContainer.addSprite(BaseAnimation.create('skel'));
    this.effect.play('animation', 1, () => {
      ui.touchable = true;
    });
    this.effect.load('gongxishengji_cn', 'effect');
  }

  private recoverEffect(): void {
    this.effect?.recover();
    this.effect = null;
  }
}

export const levelUpScreen = defineScreen({
  id: ModuleId.LevelUpModule,
  package: 'main',
  component: 'levelUpView',
  autoDispose: true,
  mediator: LevelUpMediator,
});
