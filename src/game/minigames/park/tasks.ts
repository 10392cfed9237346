import type { happyGameTaskItem, happyGameTaskView } from '../../../../interface/happygame';
import { TaskType, VideoEnum } from '../../../core/config/ids';
import { SdkReporterIns } from '../../../core/framework/records/sdkReporterIns';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { TA_ReportEvent } from '../../../core/platform/reports';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { TaskInfo } from '../../../core/session/records/taskInfo';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { countDown } from '../../../widgets/countDown';
import { ButtonStyle, renderBtn } from '../../../widgets/render/fit';
import { renderCostBtn } from '../../../widgets/render/prices';
import { showReward } from '../../../widgets/rewards';
import { parkActivity } from './start';
import { claimTimes, isClaimable, isUsedUp, targetOf } from './taskRules';

type Row = Bound<typeof happyGameTaskItem>;
const VIDEO = { ad_type: '10018', ad_position_type: '开心乐园', ad_position: '获得乐园币' };

/** What brings coins for the games, several times a day. Opened with data, it begins at the end. */
export class HappyGameTaskMediator extends BaseRender<Bound<typeof happyGameTaskView>, number | undefined> {
  private rows!: ItemListRender<TaskInfo, Row>;

  override awake(): void {
    super.awake();
    const { ui } = this;
    this.rows = this.list(ui.list, this.drawTask);
    this.listen(MainCmd.TASK_UPDATE, this.draw);
    this.listen(MainCmd.HAPPY_GAME_TASK_UPDATE, this.draw);
    this.ask();
  }

  private ask(): void {
    const words = (seconds: number) => clientText(Words.newGoodsIn, TimeUtil.secondsToHMS(seconds));
    countDown(this, this.ui.desLab, TimeUtil.dayZeroTime(0), words, () => this.ask());
    controllers.main.getTaskInfo(parkActivity());
  }

  private draw(): void {
    const tasks = Mgr.task.getTasks(parkActivity()).toSorted((a, b) => a.id - b.id);
    this.rows.render(tasks);
    if (this.openData && tasks.length > 0) this.ui.list.scrollToView(tasks.length - 1, false, true);
  }

  private drawTask(row: Row, task: TaskInfo): void {
    const cfg = Mgr.cfg.row('Task', task.id);
    if (!cfg) return;
    const [usedUp, claimable, target] = [isUsedUp(task), isClaimable(task), targetOf(task)];
    const isVideo = cfg.taskType === TaskType.watched && !usedUp && !claimable;
    row.nameLab.text = clientText(cfg.nameId);
    row.countLab.text = cfg.claimTimes === 1 ? '' : clientText(Words.claimsLeft, claimTimes(task) - task.status);
    row.desLab.text = clientText(cfg.desId);
    showReward(this, row.reward, cfg.rewardItems[0]);
    row.pb.value = (task.finishCount / target) * 100;
    row.pbLab.text = `${task.finishCount}/${target}`;
    row.btn_get.visible = !isVideo;
    row.btn_video.visible = isVideo;
    if (isVideo) renderCostBtn(row.btn_video, clientText(Words.free));
    else if (usedUp) renderBtn(row.btn_get, clientText(Words.claim), ButtonStyle.grey);
    else if (claimable) renderBtn(row.btn_get, clientText(Words.claim), ButtonStyle.green);
    else renderBtn(row.btn_get, clientText(Words.goThere), ButtonStyle.orange);
    for (const button of [row.btn_get, row.btn_video]) {
      this.removeClickEvent(button);
      this.addClickEvent(button, () => this.take(task));
    }
  }

  private take(task: TaskInfo): void {
    const cfg = Mgr.cfg.row('Task', task.id);
    if (!cfg || isUsedUp(task)) return;
    if (isClaimable(task)) controllers.main.getTaskReward(parkActivity(), task.id);
    else if (cfg.taskType === TaskType.watched) {
      SdkReporterIns.me.reportAnalytics_Event(TA_ReportEvent.gt_ad_button_click, VIDEO);
      controllers.main.getRewardRequest(VideoEnum.parkCoin);
    } else if (cfg.wayId) {
      Mgr.module.closeModuleAll([ModuleId.MainModule]);
      Mgr.way.goto(cfg.wayId);
    }
  }
}
