import { ActAndFunType } from '../../config/ids';
import type { Cfg } from '../../config/tables';
import { SinglonUtil } from '../../framework/pools/singleton';
import { serverTime } from '../../framework/time/serverTime';
import type { S_TASK_INFO, S_TASK_REWARD, S_TRAINING, S_TRAINING_REWARD, task } from '../../net/messages';
import { features } from '../../session/features';
import { Mgr } from '../../session/locator/mgr';
import { TaskInfo, TaskSource } from '../../session/records/taskInfo';
import { Edispatch } from '../../ui/notify/edispatch';
import { MainCmd } from '../../ui/notify/names';
import { DayPoints } from './dayPoints';
import { type Counted, type ProgressList, progressLists } from './progressLists';

const HINT_PAUSE = 120_000;
/** The first tasks need no hint when they are done. */
const LAST_FIRST_TASK = 5;

/** Whose lists have a name of their own. */
const sources: readonly (readonly [functionId: number, source: number])[] = [
  [ActAndFunType.Daily_Task, TaskSource.DAILY],
  [ActAndFunType.Road_Grown, TaskSource.LORD],
  [ActAndFunType.Big_MonthCard, TaskSource.BMC],
  [ActAndFunType.Seven_Day_Task, TaskSource.SEVEN_DAY],
  [ActAndFunType.FLOWER_GOD, TaskSource.FLOWER_GOD],
];

const countsItem = (row: Counted, itemId: number) => row.itemId === 0 || row.itemId === itemId;

/** Adds to a task. Answers whether this was what completed it. */
function advance(one: TaskInfo, amount: number): boolean {
  const wasComplete = one.isComplete;
  one.FinishCount += amount;
  return one.isComplete && !wasComplete;
}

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
    return SinglonUtil.getSinglon(TaskMgr);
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
    if (this.mainTask!.isComplete && Mgr.startModule.isOpenComplete) this.startCompleteGuide();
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
    if (this.mainTask.Id > 0) {
      this.mainCfg = Mgr.cfg.getNewPlayerCfg(this.mainTask.Id);
      return;
    }
    this.isComplete = true;
    Mgr.way.isNewPlayerCompleted = true;
  }

  /** The guide that follows a completed task starts again only after another one. */
  private startCompleteGuide(): void {
    const guideId = this.mainCfg?.completeGuideId ?? 0;
    if (guideId <= 0 || guideId === Mgr.data.guide.guideId) return;
    Mgr.data.guide.startTaskGuide(guideId);
    Mgr.guide.start();
  }

  // The tasks of activities

  parseTasks({ activityId, taskList }: Pick<S_TASK_INFO, 'activityId' | 'taskList'>): void {
    const source = sources.find(([id]) => Mgr.way.firstActivity(id)?.activityId === activityId)?.[1] ?? 0;
    const list = this.lists.get(activityId) ?? [];
    this.lists.set(activityId, list);
    for (const [i, record] of taskList.entries()) (list[i] ??= new TaskInfo()).setData(record, source);
    sortTasks(list);
  }

  parseTaskReward({ activityId, taskId }: Pick<S_TASK_REWARD, 'activityId' | 'taskId'>): void {
    const list = this.lists.get(activityId);
    if (!list) return;
    for (const one of list) if (one.Id === taskId) one.status++;
    sortTasks(list);
  }

  /** The tasks of an activity, those that were rewarded last. */
  GetTasks(activityId: number): TaskInfo[] {
    return this.lists.get(activityId) ?? [];
  }

  SetTaskComplete(activityId: number, taskId: number): void {
    for (const one of this.GetTasks(activityId)) if (one.Id === taskId) one.FinishCount = one.Count;
  }

  /** Whether all rewards were taken; false while the list is unknown. */
  IsAllComplete(activityId: number): boolean {
    return this.lists.get(activityId)?.every((one) => one.IsFinish) ?? false;
  }

  // Progress

  /** Every feature tells here what the player has done: its kind, how much, and of what. */
  addTaskValue(counter: number, amount: number, itemId = 0): void {
    for (const feature of features) feature.onWork?.(counter, amount, itemId);
    this.advanceMainTask(counter, amount, itemId);
    for (const list of progressLists) this.advanceList(list, counter, amount, itemId);
  }

  private advanceMainTask(counter: number, amount: number, itemId: number): void {
    const { mainTask, mainCfg } = this;
    if (this.isComplete || !mainTask || !mainCfg) return;
    if (mainCfg.taskType !== counter || !countsItem(mainCfg, itemId)) return;
    const isNew = advance(mainTask, amount);
    if (mainTask.isComplete) this.startCompleteGuide();
    if (isNew) {
      Mgr.ani.AddTask(mainTask);
      if (mainTask.Id > LAST_FIRST_TASK) Mgr.way.MainTaskSTime = serverTime() + HINT_PAUSE;
    }
    Edispatch.me.dispatch(MainCmd.UPDATE_TASK);
  }

  private advanceList(list: ProgressList, counter: number, amount: number, itemId: number): void {
    const activity = Mgr.way.firstActivity(list.functionId);
    for (const one of activity ? this.GetTasks(activity.activityId) : []) {
      const row = list.row(one.Id);
      if (row?.taskType !== counter) continue;
      const isNew = countsItem(row, itemId) && advance(one, amount);
      if (list.told) Edispatch.me.dispatch(list.told);
      else if (isNew && (list.isShown?.(one.Id) ?? true)) announce(list, one);
    }
  }
}

function announce({ hasBanner, red }: ProgressList, one: TaskInfo): void {
  if (hasBanner) Mgr.ani.AddTask(one);
  if (!red) return;
  Mgr.data.Main.RedPoint.SetRedPoint(red[0], true);
  Edispatch.me.dispatch(red[1]);
}

const sortTasks = (list: TaskInfo[]) => list.sort((a, b) => Number(a.IsFinish) - Number(b.IsFinish));
