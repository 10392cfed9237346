/*
 * Works out anew whether the red point of a task list should be lit, from the tasks and boxes as
 * they stand now. Each rule ties an activity kind to its red point and to the notification that
 * follows a change. `updateTaskReds` turns an activity id into the matching rules and passes each
 * to `updateTaskRed`, which stores the answer before it tells listeners. Unlike the progress
 * reports, which only light a point, this can also put it out.
 */
import { ActAndFunType } from '../../config/ids';
import { Mgr } from '../../session/locator/mgr';
import { RedPointType } from '../../session/models/redPointData';
import type { TaskInfo } from '../../session/records/taskInfo';
import { Edispatch } from '../../ui/notify/edispatch';
import { MainCmd } from '../../ui/notify/names';

interface Rule {
  readonly functionId: number;
  readonly red: number;
  readonly told: string;
  /** Only these tasks count. */
  isShown?(task: TaskInfo): boolean;
  /** How many points the boxes are opened with. */
  points?(itemId: number): number;
  isOver?(): boolean;
}

const F = ActAndFunType;
const R = RedPointType;

/** The task lists whose red point tells of something to take, in the order in which they are looked at. */
const rules: readonly Rule[] = [
  {
    functionId: F.Daily_Task,
    red: R.DAILY_TASK,
    told: MainCmd.REDPOINT_MENU,
    points: (itemId) => Mgr.task.PointCount(itemId),
  },
  { functionId: F.Road_Grown, red: R.ROAD, told: MainCmd.REDPOINT_MENU },
  {
    functionId: F.Seven_Day_Task,
    red: R.SEVENDAY_TASK,
    told: MainCmd.REDPOINT_SEVENDAY,
    // On day 3 a task of day 5 is left out, since 5 <= 3 is false. A task without a row counts as
    // day 0 and is let in.
    isShown: ({ Id }) => (Mgr.cfg.getSevenTaskCfg(Id)?.day ?? 0) <= Mgr.data.CommonActivity.SevenDay.Day,
    // These points are held as items of the player, whereas those of the daily tasks come from the
    // task manager.
    points: (itemId) => Mgr.data.GetItemCount(itemId),
    isOver: () => Mgr.way.isSevenDayCompleted,
  },
  { functionId: F.Chris, red: R.CHRIS_TASK, told: MainCmd.REDPOINT_CHRIS },
  { functionId: F.FLOWER_GOD, red: R.FG_TASK, told: MainCmd.REDPOINT_FLOWERGOD },
  { functionId: F.ETERNAL_FLOWER, red: R.EF_TASK, told: MainCmd.REDPOINT_EF },
  { functionId: F.ACT_GAME, red: R.AG_TASK, told: MainCmd.REDPOINT_AG },
];

export const activityOf = (functionId: number): number | undefined => Mgr.way.firstActivity(functionId)?.activityId;
export const boxesOf = (activityId: number) => Mgr.cfg.getTaskProgressRewardByActId(activityId);

/** Looks again at the red point of one task list. */
export function updateTaskRed(functionId: number): void {
  const rule = rules.find((one) => one.functionId === functionId);
  const activityId = activityOf(functionId);
  // Leaves the red point as it was and tells nobody. The id is compared with `undefined`, so an id
  // of 0 would still go on.
  if (!rule || activityId === undefined || rule.isOver?.()) return;
  const { isShown = () => true, points } = rule;
  // A task counts between its completion and the taking of its reward.
  const hasTask = Mgr.task.GetTasks(activityId).some((task) => task.isComplete && !task.IsFinish && isShown(task));
  // Lists without `points` have no boxes to look at. Otherwise an untaken box with target 100
  // counts at 100 points or more, but not at 99.
  const hasBox =
    !!points &&
    boxesOf(activityId).some((box) => !Mgr.task.IsGetPReward(box.indexId) && points(box.itemId) >= box.target);
  Mgr.data.Main.RedPoint.SetRedPoint(rule.red, hasTask || hasBox);
  Edispatch.me.dispatch(rule.told);
}

/** The same for each list of an activity. */
export function updateTaskReds(activityId: number): void {
  // Goes through all the rules without stopping at the first match, as one activity id may belong
  // to several of them.
  for (const { functionId } of rules) if (activityOf(functionId) === activityId) updateTaskRed(functionId);
}
