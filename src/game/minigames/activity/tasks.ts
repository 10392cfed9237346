import type { actGameRewardView } from '../../../../interface/happygame';
import type { Cfg } from '../../../core/config/tables';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { ActivityCmd, MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { type ClaimData, claimOf, drawClaim, stepList } from '../../../widgets/claims';
import { closeAt } from '../../../widgets/closeAt';
import { currentGame, endOf } from './entrance';

type Task = Cfg<'Task'>;
/** The tasks of the event's game. The last of them asks for all others, and stands apart. */
export class ActGameRewardMediator extends BaseRender<Bound<typeof actGameRewardView>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const activityId = currentGame(ModuleId.ActGameModule)?.activityId ?? 0;
    closeAt(this, endOf(activityId));
    const tasks = Mgr.cfg.rowsBy('Task', 'activityId', activityId).toSorted((a, b) => a.taskId - b.taskId);
    const last = tasks.pop();
    const read = (task: Task): ClaimData => this.read(activityId, task);
    const rows = stepList(this, ui.list, read);
    this.showWith(MainCmd.TASK_UPDATE, ui.btn_get, ui.img_get);
    this.listen(MainCmd.TASK_UPDATE, () => {
      rows.render(tasks, false);
      if (last) drawClaim(this, ui, read(last));
    });
    this.onRelease(() => this.dispatch(ActivityCmd.ETERNAL_FLOWER_VIEWUPDATE));
    controllers.main.getTaskInfo(activityId);
  }

  private read(activityId: number, { taskId, desId, rewardItems, need }: Task): ClaimData {
    const { count, finishCount, isComplete, isFinish } = Mgr.task
      .getTasks(activityId)
      .find(({ id }) => id === taskId) ?? { count: need, finishCount: 0, isComplete: false, isFinish: false };
    return {
      words: clientText(desId, count, HtmlUtil.getNumText(finishCount, count, true)),
      rewards: rewardItems,
      claim: claimOf(isComplete, isFinish),
      take: () => controllers.main.getTaskReward(activityId, taskId),
    };
  }
}
