import type { levelItem, levelUpView } from '../../../interface/main';
import { BaseAnimation } from '../../avatar/baseAnimation';
import { ItemKind } from '../../config/ids';
import { PathMgr } from '../../framework/assets/paths';
import { clientText } from '../../framework/text/clientTexts';
import { CommonUtil } from '../../hud/render/commonUtil';
import { Mgr } from '../../session/locator/mgr';
import { ItemInfo } from '../../session/records/itemInfo';
import type { Bound } from '../../toolkit/bound';
import { BaseRender } from '../../ui/screen/baseRender';
import { ModuleId } from '../../ui/screen/moduleId';
import { defineScreen } from '../../ui/screen/screen';

const FRAME = 33;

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
    this.list<ItemInfo, Bound<typeof levelItem>>(ui.list, (cell, { Id, Count }) => {
      cell.countLab.text = `x${Count}`;
      CommonUtil.renderLoader(textureMgr, cell.iconImg, Id);
    }).render(this.rewards.filter(({ Id }) => Mgr.cfg.GetItemCfg(Id)?.type !== ItemKind.Seed));
    ui.btn_ok.text = clientText('CN_334');
    this.addClickEvent(ui.btn_ok, this.closeMe);
    this.playEffect();
    this.playSoundEffect('Sound_Upgrade_01');
    textureMgr.addGLoader(ui.loader_eff, PathMgr.me.getBgPath('levelupGlow', 'png'));
    textureMgr.addGLoader(ui.loader_eff2, PathMgr.me.getBgPath('Light2', 'png'));
    this.every(FRAME, () => (ui.loader_eff.rotation += 1));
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
