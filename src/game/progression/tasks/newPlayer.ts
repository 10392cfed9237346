import type { newPlayerView } from '../../../../interface/main';
import { ActAndFunType } from '../../../core/config/ids';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { reportEvent } from '../../../core/platform/reports';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { rewardList } from '../../../widgets/rewards';

/** The task that leads a new player on. */
export class NewPlayerMediator extends BaseRender<Bound<typeof newPlayerView>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    this.textureMgr.addPanelBg(ui.lineLoader, 'line_bg.png');
    this.addClickEvent(ui.btn_go, this.onGoClick);
    this.addClickEvent(ui.btn_get, this.onGetClick);
    this.listen(MainCmd.UPDATE_TASK, this.draw);
    this.listen(MainCmd.REWARD_ALERT_CLOSE, this.onRewardClose);
    this.draw();
    controllers.main.getMainTaskInfo(false);
    reportEvent('Activity', { daily_activity_click: ActAndFunType.New_Player });
  }

  private draw(): void {
    const { ui } = this;
    const task = Mgr.task.mainTask;
    const row = task && Mgr.cfg.row('Training', task.id);
    if (!row) return;
    ui.nameLab.text = `${row.taskId}.${clientText(row.nameId)}`;
    const done = Math.min(task.finishCount, task.count);
    ui.countLab.text = clientText(Words.progress, HtmlUtil.getNumText(done, task.count, true));
    ui.taskLab.text = clientText(row.desId, row.progress);
    this.textureMgr.addGLoader(ui.iconLoader, Paths.getTaskIcon(row.iconId));
    rewardList(this, ui.list).render(row.rewardItems);
    ui.btn_get.visible = task.isComplete;
    ui.btn_go.visible = !task.isComplete;
  }

  private onGoClick(): void {
    const wayId = Mgr.task.mainCfg?.wayId ?? 0;
    if (!Mgr.guide.isRunning && wayId > 0) Mgr.way.goto(wayId);
    this.closeMe();
  }

  private onGetClick(): void {
    const { mainTask, mainCfg } = Mgr.task;
    if (mainTask && !mainTask.isFinish && mainCfg) controllers.main.getMainTaskReward(mainCfg.taskId);
  }

  /** The last task has been rewarded. */
  private onRewardClose(): void {
    if (!Mgr.task.isComplete) return;
    const [title, text, button] = [Words.hint, Words.beginnerTasksDone, Words.okay].map((key) => clientText(key));
    Mgr.module.openNext(ModuleId.TipModule, [title, text, button, () => this.closeMe()]);
    Mgr.way.updateActivity();
  }
}
