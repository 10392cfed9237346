import type { wishtreeView } from '../../../../../interface/wishtree';
import { clientText } from '../../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../../core/framework/text/htmlUtil';
import { Words } from '../../../../core/framework/text/words';
import { serverTime } from '../../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../../core/framework/time/timeUtil';
import { Msg } from '../../../../core/platform/prompt/msg';
import { controllers } from '../../../../core/session/controller/controllers';
import { askForTree } from '../../../../core/session/events/treeEntrance';
import { Mgr } from '../../../../core/session/locator/mgr';
import { setting } from '../../../../core/session/records/setting';
import { MainCmd } from '../../../../core/ui/notify/names';
import { BaseRender } from '../../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../../core/ui/screen/moduleId';
import type { Bound } from '../../../../engine/toolkit/bound';
import { renderPbAndSlider } from '../../../../widgets/render/fit';
import { grownExp } from '../rules';

/** How much wider than their words the bubble and the clock are. */
const MARGIN = { bubble: 70, clock: 100 };

/** The grown tree bears what the player plants, and gathers experience until it is ripe. */
export class VishTreeMediator extends BaseRender<Bound<typeof wishtreeView>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    ui.bg_a.width = ui.desLab_a.width + MARGIN.bubble;
    this.addClickEvent(ui.btn_add, () => Mgr.module.openModule(ModuleId.VishTreeBagModule));
    this.addClickEvent(ui.btn_get, this.onGetClick, false);
    this.listen(MainCmd.VISH_TREE_UPDATE, this.onUpdate);
    this.listen(MainCmd.VISH_TREE_PLANT, this.onPlant);
    this.onUpdate();
    this.every(1000, this.drawPlanting);
    if (!askForTree()) this.closeMe();
  }

  private onUpdate(): void {
    if (!Mgr.data.Main.Tree.isComplete) return;
    this.drawLevel();
    this.drawPlanting();
  }

  /** What is new shows once the light has gone. */
  private onPlant(): void {
    this.playOnce('states_cooltime_reset', 'animation1', () => {
      if (Mgr.module.isOpen(this.moduleId)) this.onUpdate();
    });
  }

  private drawLevel(): void {
    const { ui } = this;
    const { level, num } = Mgr.data.Main.Tree;
    const demand = (of: number) => Mgr.cfg.row('TreeLevel', of)?.demand ?? 0;
    ui.txt_level.text = clientText(Words.wishingTreeLevel, level);
    if (!Mgr.cfg.row('TreeLevel', level + 1)) {
      ui.txt_next.text = clientText(Words.topLevel);
      ui.countLab.text = '';
      renderPbAndSlider(ui.proBar, 100, true);
      return;
    }
    const before = level > 1 ? demand(level - 1) : 0;
    const [have, need] = [num - before, demand(level) - before];
    ui.txt_next.text = clientText(Words.nextTreeLevel, level + 1);
    ui.countLab.text = `${clientText(Words.plantingsToLevelUp, need)}(${HtmlUtil.getNumText(have, need)})`;
    renderPbAndSlider(ui.proBar, (have / need) * 100, true);
  }

  private drawPlanting(): void {
    const { ui } = this;
    const { Tree } = Mgr.data.Main;
    const left = Tree.harvestTime - serverTime();
    ui.isPlant.selectedIndex = Tree.harvestTime > 0 ? 1 : 0;
    ui.canGet.selectedIndex = left > 0 ? 0 : 1;
    if (left > 0) {
      ui.txt_time.text = clientText(Words.ripeIn, TimeUtil.secondsToHMS(left / 1000));
      ui.time_bg.width = ui.txt_time.width + MARGIN.clock;
    }
    const base = grownExp(Tree, serverTime());
    ui.txt_exp.text = String(Tree.earned);
    ui.isVip.selectedIndex = Mgr.data.User.isVip && base > 0 ? 1 : 0;
    ui.txt_vipadd.text = `(${base}x${1 + setting('VipExp') / 100})`;
  }

  private onGetClick(): void {
    const { Tree } = Mgr.data.Main;
    if (!Tree.isComplete) return;
    if (Tree.harvestTime > serverTime()) Msg.promptText(Words.notTimeYet);
    else controllers.main.treeReward();
  }
}
