import { ActAndFunType } from '../../../core/config/ids';
import { MainTask } from '../../../core/config/limits';
import type { Cfg } from '../../../core/config/tables';
import { SingletonUtil } from '../../../core/framework/pools/singleton';
import type { S_TASK_INFO, S_TASK_REWARD, S_TRAINING, S_TRAINING_REWARD, task } from '../../../core/net/messages';
import {
  activityOf,
  isDue,
  listOf,
  setTaskDot,
  sourceOf,
  type TaskList,
  taskLists,
  taskRow,
} from '../../../core/session/events/taskLists';
import { countsWork } from '../../../core/session/events/taskRules';
import { features } from '../../../core/session/features';
import { Mgr } from '../../../core/session/locator/mgr';
import { TaskInfo, TaskSource } from '../../../core/session/records/taskInfo';
import { Edispatch } from '../../../core/ui/notify/edispatch';
import { MainCmd } from '../../../core/ui/notify/names';
import { DayPoints } from './dayPoints';

/** How far the player has come with all tasks. The server counts too, and its figures replace these. */
export class TaskMgr extends DayPoints {
  /** The line of main tasks is over, or wasn't open when the game began. */
  isComplete = false;
  /** The activity of the main tasks. */
  activityId = 0;
  mainTask: TaskInfo | undefined;
  mainCfg: Cfg<'Training'> | undefined;

  private hasMainTask = false;
  private readonly lists = new Map<number, TaskInfo[]>();

  static get me(): TaskMgr {
    return SingletonUtil.getSingleton(TaskMgr);
  }

  startup(): void {
    const activity = Mgr.way.firstActivity(ActAndFunType.New_Player);
    this.isComplete = !activity;
    this.activityId = activity?.activityId ?? 0;
  }

  // The main task

  parseMainTask({ info }: Pick<S_TRAINING, 'info'>): void {
    this.setMainTask(info);
    if (this.hasMainTask || !this.mainCfg || this.isComplete) return;
    this.hasMainTask = true;
    if (Mgr.startModule.isOpenComplete) this.checkGuide();
  }

  /** The reply tells the next task. */
  parseMainTaskReward({ info }: Pick<S_TRAINING_REWARD, 'info'>): void {
    this.setMainTask(info);
  }

  private setMainTask(info: task.Task | undefined): void {
    this.mainTask ??= new TaskInfo();
    this.mainTask.setData(
      info ?? ({ taskId: 0, needProgress: 0, progress: 0, status: 0 } as task.Task),
      TaskSource.NEW_PLAYER,
    );
    if (this.mainTask.id > 0) {
      this.mainCfg = Mgr.cfg.row('Training', this.mainTask.id);
      return;
    }
    this.isComplete = true;
  }

  /** The guide that follows a completed task starts again only after another one. */
  checkGuide(): void {
    const guideId = this.mainTask?.isComplete ? (this.mainCfg?.completeGuideId ?? 0) : 0;
    if (guideId <= 0 || guideId === Mgr.data.guide.guideId) return;
    Mgr.data.guide.startTaskGuide(guideId);
    Mgr.guide.start();
  }

  /** Whether the player has left a main task behind. */
  isPast(taskId: number): boolean {
    return this.isComplete || (this.mainTask?.id ?? 0) > taskId;
  }

  // The tasks of activities

  parseTasks({ activityId, taskList }: Pick<S_TASK_INFO, 'activityId' | 'taskList'>): void {
    const plan = listOf(activityId);
    const source = plan ? sourceOf(plan) : 0;
    const list = this.lists.get(activityId) ?? [];
    this.lists.set(activityId, list);
    list.splice(taskList.length);
    for (const [i, record] of taskList.entries()) (list[i] ??= new TaskInfo()).setData(record, source);
    sortTasks(list);
  }

  parseTaskReward({ activityId, taskId }: Pick<S_TASK_REWARD, 'activityId' | 'taskId'>): void {
    const list = this.lists.get(activityId);
    if (!list) return;
    for (const one of list) if (one.id === taskId) one.status++;
    sortTasks(list);
  }

  /** The tasks of an activity, those that were rewarded last. */
  getTasks(activityId: number): TaskInfo[] {
    return this.lists.get(activityId) ?? [];
  }

  setTaskComplete(activityId: number, taskId: number): void {
    for (const one of this.getTasks(activityId)) if (one.id === taskId) one.finishCount = one.count;
  }

  /** Whether all rewards were taken; false while the list is unknown. */
  isAllComplete(activityId: number): boolean {
    return this.lists.get(activityId)?.every((one) => one.isFinish) ?? false;
  }

  // Progress

  /** Every feature tells here what the player has done: its kind, how much, and of what. */
  addTaskValue(counter: number, amount: number, itemId = 0): void {
    for (const feature of features) feature.onWork?.(counter, amount, itemId);
    this.advanceMainTask(counter, amount, itemId);
    for (const list of taskLists()) if (!list.tasks.isTold) this.advanceList(list, counter, amount, itemId);
  }

  private advanceMainTask(counter: number, amount: number, itemId: number): void {
    const { mainTask, mainCfg } = this;
    if (this.isComplete || !mainTask || !mainCfg) return;
    if (!countsWork(mainCfg, counter, itemId)) return;
    const isNew = mainTask.advance(amount);
    this.checkGuide();
    if (isNew) {
      Mgr.ani.addTask(mainTask);
      if (mainTask.id > MainTask.Hints) Mgr.way.hints.mainTask.defer();
    }
    Edispatch.me.dispatch(MainCmd.UPDATE_TASK);
  }

  private advanceList(list: TaskList, counter: number, amount: number, itemId: number): void {
    const { isGiven, told } = list.tasks;
    const activityId = Mgr.way.checkOpen(list.functionId) && activityOf(list.functionId);
    for (const one of activityId ? this.getTasks(activityId) : []) {
      const row = taskRow(list, one.id);
      if (row?.taskType !== counter) continue;
      const isNew = countsWork(row, counter, itemId) && one.advance(amount);
      if (isNew && isGiven) one.status++;
      Edispatch.me.dispatch(MainCmd[told ?? 'TASK_UPDATE']);
      if (!told && isNew && isDue(list, one.id)) announce(list, one);
    }
  }
}

function announce(list: TaskList, one: TaskInfo): void {
  if (list.tasks.hasBanner) Mgr.ani.addTask(one);
  if (!list.tasks.isGiven) setTaskDot(list, true);
}

const sortTasks = (list: TaskInfo[]) => list.sort((a, b) => Number(a.isFinish) - Number(b.isFinish));
