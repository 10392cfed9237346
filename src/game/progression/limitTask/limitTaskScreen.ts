import type { limitTaskItem, limitTaskView } from '../../../../interface/limittask';
import type { Cfg } from '../../../core/config/tables';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { countDown } from '../../../widgets/countDown';
import { ButtonStyle, renderBtn } from '../../../widgets/render/fit';
import { rewardList } from '../../../widgets/rewards';
import { LimitTaskState } from './limitTaskData';

/** What the visitor wants, and what he gives for it. */
export class LimitTaskMediator extends BaseRender<Bound<typeof limitTaskView>> {
  private tasks!: ItemListRender<Cfg<'LimitTask'>>;
  private rewards!: ReturnType<typeof rewardList>;

  override awake(): void {
    super.awake();
    const { ui } = this;
    this.textureMgr.addPanelBg(ui.bgLoader, 'lt_bg.png');
    this.tasks = this.list(ui.list, this.drawTask);
    this.rewards = rewardList(this, ui.rewards);
    this.addClickEvent(ui.btn_go, this.onTake);
    this.listen(MainCmd.LIMIT_TASK_UPDATE, this.draw);
    this.draw();
    controllers.main.getLimitTask();
  }

  private draw(): void {
    const { ui } = this;
    const { id, time, tasks, state } = Mgr.data.Main.LimitTask;
    if (!id) return;
    const words = (left: number) => `${clientText(Words.taskTimeLeft)}:${TimeUtil.secondsToHMS(left)}`;
    countDown(this, ui.timeLab, time, words);
    this.tasks.render(tasks);
    const info = Mgr.cfg.row('LimitTaskInfo', id);
    this.rewards.render(info?.rewardItems);
    ui.showLab.text = clientText(info?.dialogue ?? '');
    renderBtn(
      ui.btn_go,
      clientText(Words.claimThanksGift),
      state === LimitTaskState.complete ? ButtonStyle.green : ButtonStyle.grey,
    );
  }

  private drawTask(
    cell: Bound<typeof limitTaskItem>,
    { taskId, iconId, desId, progress, wayId }: Cfg<'LimitTask'>,
  ): void {
    const done = Mgr.data.Main.LimitTask.getValue(taskId);
    this.textureMgr.addGLoader(cell.taskIcon, Paths.getTaskIcon(iconId));
    cell.desLab.text = clientText(desId, progress);
    cell.countLab.text = HtmlUtil.getNumText(done, progress);
    cell.state.selectedIndex = done >= progress ? 1 : 0;
    renderBtn(cell.btn_go, clientText(Words.goToLimitedTask), ButtonStyle.orange);
    this.addClickEvent(cell.btn_go, () => {
      if (wayId > 0 && Mgr.way.goto(wayId)) this.closeMe();
    });
  }

  private onTake(): void {
    const { LimitTask } = Mgr.data.Main;
    LimitTask.checkState();
    if (LimitTask.id && LimitTask.state === LimitTaskState.complete) controllers.main.getLimitTaskReward();
  }
}
