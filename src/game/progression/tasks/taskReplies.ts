import { ActAndFunType, FixedItemId, TaskType } from '../../../core/config/ids';
import { CUSTOMERS, MainTask } from '../../../core/config/limits';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { reportEvent } from '../../../core/platform/reports';
import type { MainController } from '../../../core/session/controller/mainController';
import {
  activityOf,
  boxesOf,
  listOf,
  type TaskList,
  taskRow,
  updateTaskDot,
} from '../../../core/session/events/taskLists';
import { type Deal, settle } from '../../../core/session/items/settle';
import { Mgr } from '../../../core/session/locator/mgr';
import { whole } from '../../../core/session/records/numbers';
import type { Replies } from '../../../core/session/replies/replies';
import { MainCmd } from '../../../core/ui/notify/names';
import { checkSevenDays } from './sevenDays';
import { mainTask, ShownBy } from './taskRequests';

const F = ActAndFunType;
/** A task that is done by watching. */
const VIDEO = -1;

/** What was asked for otherwise comes silently. */
const ways: Readonly<Record<number, Deal['show']>> = { [ShownBy.flight]: 'fly', [ShownBy.dialog]: 'dialog' };

const grant = (rewards: ReadonlyMap<number, number>, type: number) =>
  settle({ rewards, show: ways[type] ?? 'nothing' });

/** Some lists have a task that asks for all others. */
function completeLast(list: TaskList, activityId: number): void {
  const tasks = Mgr.task.getTasks(activityId);
  const last = tasks.findLast(({ id }) => taskRow(list, id)?.taskType === TaskType.others);
  if (last && tasks.every((one) => one === last || one.isComplete)) Mgr.task.setTaskComplete(activityId, last.id);
}

function rewardSevenDays(): void {
  const activityId = activityOf(F.Seven_Day_Task);
  if (activityId === undefined || Mgr.data.CommonActivity.SevenDay.isOver) return;
  updateTaskDot(F.Seven_Day_Task);
  reportEvent('Activity', { newbie_activity_rewarded: F.Seven_Day_Task });
  checkSevenDays();
}

/** What the server answers about tasks, for the core controller. */
export const progressReplies: Replies<MainController> = {
  S_TRAINING(reply) {
    Mgr.task.parseMainTask(reply);
    this.dispatch(MainCmd.UPDATE_TASK);
    Mgr.sceneView.updateBuildingLock();
    Mgr.startModule.checkStartRabbit();
    if (mainTask.isFirst) Mgr.way.hints.start();
  },

  S_TRAINING_REWARD(reply) {
    const row = Mgr.cfg.row('Training', reply.taskId);
    const title = whole(row?.iconId) === VIDEO ? clientText(Words.storyGifts) : undefined;
    Mgr.ani.showAlert(settle({ rewards: reply.rewardItems, show: 'nothing' }), true, title);
    Mgr.task.parseMainTaskReward(reply);
    this.dispatch(MainCmd.UPDATE_TASK);
    Mgr.sceneView.updateBuildingLock();
    reportEvent('Activity', { daily_activity_rewarded: F.New_Player });
    if (reply.taskId === MainTask.Customers) {
      this.npcOrderFresh(CUSTOMERS);
      Mgr.actor.arrivals.createActor(2);
    } else if (reply.taskId === MainTask.Rabbits) Mgr.sceneView.sceneRabbit.start();
    const guideId = row?.rewardGuideId ?? 0;
    if (guideId > 0 && guideId !== Mgr.data.guide.guideId) {
      TimeMgr.me.doNext(() => {
        Mgr.data.guide.startTaskGuide(guideId);
        Mgr.guide.start();
      });
    }
    Mgr.way.hints.end('mainTask');
    if (reply.taskId === MainTask.LimitTasks) this.getLimitTask();
  },

  S_TASK_INFO(reply) {
    Mgr.task.parseTasks(reply);
    const list = listOf(reply.activityId);
    if (list) updateTaskDot(list.functionId);
    this.dispatch(MainCmd.TASK_UPDATE);
  },

  S_TASK_REWARD(reply) {
    const { activityId, rewardItems, type } = reply;
    Mgr.task.parseTaskReward(reply);
    grant(rewardItems, type);
    const point = boxesOf(activityId)[0]?.itemId;
    if (point && rewardItems.has(point)) Mgr.task.addPoint(point, rewardItems.get(point)!);
    const list = listOf(activityId);
    if (list?.tasks.work) Mgr.task.addTaskValue(list.tasks.work, 1);
    if (list?.functionId === F.Daily_Task) {
      reportEvent('daily_tasks', { order_success3: 1, coin_get: rewardItems.get(FixedItemId.Gold) ?? 0 });
      reportEvent('Activity', { daily_activity_rewarded: F.Daily_Task });
    }
    if (list?.functionId === F.Seven_Day_Task) rewardSevenDays();
    if (list) {
      completeLast(list, activityId);
      updateTaskDot(list.functionId);
    }
    this.dispatch(MainCmd.TASK_UPDATE);
  },

  S_TASK_PROGRESS_REWARD({ indexId, rewardItems, type }) {
    Mgr.task.addPReward(indexId);
    grant(rewardItems, type);
    rewardSevenDays();
    const list = listOf(Mgr.cfg.row('TaskProgressReward', indexId)?.activityId ?? 0);
    if (list) updateTaskDot(list.functionId);
    this.dispatch(MainCmd.TASK_UPDATE);
  },
};
