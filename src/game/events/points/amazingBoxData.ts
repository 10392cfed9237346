import type { surpriseBox } from '../../../core/net/messages';
import { boxPlan } from '../../../core/session/events/pointPlans';
import { countsWork } from '../../../core/session/events/taskRules';
import { Mgr } from '../../../core/session/locator/mgr';
import { RedPointType } from '../../../core/session/models/redPointData';
import { TaskInfo } from '../../../core/session/records/taskInfo';
import { MainCmd } from '../../../core/ui/notify/names';

/** Boxes that open once something is done. A place without a task is locked. */
export class AmazingBoxData {
  readonly taskList = new Map<number, TaskInfo>();

  parseBoxTask(tasks: readonly surpriseBox.Task[]): void {
    for (const task of tasks) {
      const info = this.taskList.get(task.pos) ?? new TaskInfo();
      info.setBoxTask(task);
      this.taskList.set(task.pos, info);
    }
    this.tell([...this.taskList.values()].some(({ isComplete, isFinish }) => isComplete && !isFinish));
  }

  getBoxTask(pos: number): TaskInfo | undefined {
    return this.taskList.get(pos);
  }

  addTaskValue(taskType: number, amount: number, itemId = 0): void {
    // What is left of the last event counts no more.
    if (!Mgr.way.checkOpen(boxPlan.functionId)) return;
    for (const task of this.taskList.values()) {
      const row = Mgr.cfg.row('SurpriseBoxTask', task.id);
      if (!row || !countsWork(row, taskType, itemId) || !task.advance(amount)) continue;
      Mgr.ani.addTask(task);
      this.tell(true);
    }
  }

  private tell(isOn: boolean): void {
    Mgr.data.Main.RedPoint.setRedPoint(RedPointType.AMAZING_BOX, isOn);
    Mgr.data.Activity.dispatch(MainCmd.REDPOINT_AMAZINGBOX);
  }
}
