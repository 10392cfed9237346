import type { Cfg } from '../../config/tables';
import { Edispatch } from '../../ui/notify/edispatch';
import { MainCmd } from '../../ui/notify/names';
import { controllers } from '../controller/controllers';
import type { RedDot } from '../feature';
import { allEvents } from '../features';
import { Mgr } from '../locator/mgr';
import { RedPointType } from '../models/redPointData';
import { type TaskInfo, TaskSource } from '../records/taskInfo';
import type { EventPlan, TaskTable } from './plan';
import { isDueOn } from './taskRules';

/** An event that has tasks. */
export type TaskList = EventPlan & Required<Pick<EventPlan, 'tasks'>>;

/** All lists of tasks, in the order in which they advance. */
export const taskLists = (): TaskList[] => allEvents().flatMap(({ plan }) => (plan.tasks ? [plan as TaskList] : []));

export const activityOf = (functionId: number): number | undefined =>
  Mgr.way.getActivityData(functionId)[0]?.activityId;

/** The list of an activity that runs. */
export const listOf = (activityId: number): TaskList | undefined =>
  taskLists().find(({ functionId }) => activityOf(functionId) === activityId);

/** The `TaskSource` of its records; 0 for a list without a name of its own. */
export const sourceOf = ({ tasks }: TaskList): number => (tasks.source ? TaskSource[tasks.source] : 0);

export const taskRow = ({ tasks }: TaskList, taskId: number): Cfg<TaskTable> | undefined =>
  Mgr.cfg.table(tasks.table).getValue(taskId) as Cfg<TaskTable> | undefined;

export const boxesOf = (activityId: number) => Mgr.cfg.rowsBy('TaskProgressReward', 'activityId', activityId);

/** Tasks of later days are done in silence. */
export const isDue = (list: TaskList, taskId: number): boolean =>
  isDueOn(Mgr.data.CommonActivity.SevenDay.day, taskRow(list, taskId) ?? {});

/** An event without a red point of its own has the number of its function. */
export function dotOf({ functionId, tasks }: EventPlan): RedDot {
  const dot = tasks?.dot;
  return dot ? [RedPointType[dot.point], MainCmd[dot.told]] : [functionId, MainCmd.REDPOINT_MENU];
}

export function setTaskDot(list: EventPlan, isShown: boolean): void {
  const [point, told] = dotOf(list);
  Mgr.data.Main.RedPoint.setRedPoint(point, isShown);
  Edispatch.me.dispatch(told);
}

/** A task is done and its reward still there, or a box is ready. */
function hasTaskReward(plan: EventPlan): boolean {
  const activityId = activityOf(plan.functionId);
  if (!plan.tasks || activityId === undefined) return false;
  const list = plan as TaskList;
  const canTake = (task: TaskInfo) => task.isComplete && !task.isFinish && isDue(list, task.id);
  // The points of a day are counted apart.
  const points = (itemId: number) => (list.tasks.isDaily ? Mgr.task.pointCount(itemId) : Mgr.data.getItemCount(itemId));
  return (
    Mgr.task.getTasks(activityId).some(canTake) ||
    boxesOf(activityId).some((box) => !Mgr.task.isGetPReward(box.indexId) && points(box.itemId) >= box.target)
  );
}

export function updateTaskDot(functionId: number): void {
  const list = taskLists().find((one) => one.functionId === functionId);
  if (list && activityOf(functionId) !== undefined) setTaskDot(list, hasTaskReward(list));
}

export function askForTasks(plan: EventPlan, activityId: number): void {
  if (plan.tasks) controllers.main.getTaskInfo(activityId);
}

/** Midnight: what was done for daily tasks belongs to yesterday. */
export function startTaskDay(): void {
  for (const list of taskLists()) {
    const activityId = activityOf(list.functionId);
    if (!list.tasks.isDaily || activityId === undefined) continue;
    for (const { indexId, itemId } of boxesOf(activityId)) {
      Mgr.task.removePReward(indexId);
      Mgr.task.setPoint(itemId, 0);
      Mgr.data.setItem(itemId, 0);
    }
    if (Mgr.way.checkOpen(list.functionId)) askForTasks(list, activityId);
  }
}
