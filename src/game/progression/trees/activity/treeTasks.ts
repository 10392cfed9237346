import type { treeTaskItem, wishtreeTaskView } from '../../../../../interface/wishtree';
import type { Cfg } from '../../../../core/config/tables';
import { Paths } from '../../../../core/framework/assets/paths';
import { clientText } from '../../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../../core/framework/text/htmlUtil';
import { Words } from '../../../../core/framework/text/words';
import { controllers } from '../../../../core/session/controller/controllers';
import { askForTree, treeActivity } from '../../../../core/session/events/treeEntrance';
import { Mgr } from '../../../../core/session/locator/mgr';
import type { ItemListRender } from '../../../../core/ui/list/itemListRender';
import { MainCmd } from '../../../../core/ui/notify/names';
import { BaseRender } from '../../../../core/ui/screen/baseRender';
import type { Bound } from '../../../../engine/toolkit/bound';
import { renderImgOrLab } from '../../../../widgets/render/fit';
import { renderLoader } from '../../../../widgets/render/itemIcons';

type Task = Cfg<'TreeTask'>;

const isDone = ({ taskId }: Task): boolean => {
  const { Tree } = Mgr.data.Main;
  return Tree.getTaskCount(taskId) >= Tree.getTaskNeedCount(taskId);
};

/** What the young tree asks for: one group of tasks after the other. */
export class VishTreeTaskMediator extends BaseRender<Bound<typeof wishtreeTaskView>> {
  private tasks!: ItemListRender<Task>;

  override awake(): void {
    super.awake();
    const { ui } = this;
    ui.btn_ok.enabled = false;
    this.addClickEvent(ui.btn_ok, this.onOkClick, false);
    this.tasks = this.list(ui.list, this.drawTask);
    this.listen(MainCmd.VISH_TREE_UPDATE, this.onUpdate);
    this.listen(MainCmd.TREE_UPDATE, this.onUpdate);
    if (Mgr.data.Main.Tree.tasks.length > 0) this.onUpdate();
    if (!askForTree()) this.closeMe();
  }

  private onUpdate(): void {
    const { ui } = this;
    const { Tree } = Mgr.data.Main;
    if (Tree.isComplete) return;
    const group = Tree.status + 1;
    for (const [i, box] of [ui.box1, ui.box2, ui.box3, ui.box4].entries()) {
      box.status.selectedIndex = i;
      box.choose.selectedIndex = i + 1 === group ? 1 : 0;
    }
    ui.desLab.text = clientText(group === Tree.maxGroupId ? Words.lastTreeWish : Words.treeGrowsWithWishes);
    const tasks = Mgr.cfg.rows('TreeTask').filter(({ groupId }) => groupId === group);
    this.tasks.render(tasks);
    ui.btn_ok.enabled = tasks.every(isDone);
    this.drawReward(group);
  }

  private drawTask(cell: Bound<typeof treeTaskItem>, task: Task): void {
    const { Tree } = Mgr.data.Main;
    const need = Tree.getTaskNeedCount(task.taskId);
    const done = Math.min(Tree.getTaskCount(task.taskId), need);
    cell.desLab.text = clientText(task.desId, HtmlUtil.getNumText(done, need));
    this.textureMgr.addGLoader(cell.img_ywc, Paths.getWordImg('img_ywc'));
    cell.img_ywc.visible = isDone(task);
  }

  private drawReward(group: number): void {
    const { rewardLab1, rewardIcon, rewardLab2, width } = this.ui;
    const reward = Mgr.cfg.row('TreeGroupReward', group)?.rewardItems[0];
    rewardIcon.visible = rewardLab2.visible = !!reward;
    if (!reward) return;
    renderLoader(this.textureMgr, rewardIcon, Number(reward.entityID));
    rewardLab2.text = String(reward.value);
    rewardLab1.x = (width - rewardLab1.width - rewardIcon.width - rewardLab2.width) / 2;
    renderImgOrLab([rewardLab1, rewardIcon, rewardLab2], [0, 0]);
  }

  private onOkClick(): void {
    const { Tree } = Mgr.data.Main;
    if (Tree.isComplete) return;
    controllers.main.treeTaskComplete(Tree.status + 1, treeActivity() ?? 0);
    this.closeMe();
  }
}
