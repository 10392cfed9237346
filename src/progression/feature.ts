/*
 * Joins tasks and the rules of what is open to the session. The session takes services, requests,
 * replies and first requests from one object, and the red dots on three icons are worked out from
 * the models whenever their notification comes. The login answer fills in two flags of the way
 * service, which decide whether finished activities still count as running.
 */
import { ActAndFunType } from '../config/ids';
import { controllers } from '../session/controller/controllers';
import { isRed } from '../session/dots';
import type { Feature } from '../session/feature';
import { Mgr } from '../session/locator/mgr';
import { RedPointType } from '../session/models/redPointData';
import type { RequestMethods } from '../session/requests/request';
import { ofActivity } from '../session/start/firstRequests';
import { MainCmd } from '../ui/notify/names';
import { TaskMgr } from './tasks/taskMgr';
import { progressReplies } from './tasks/taskReplies';
import { taskRequests } from './tasks/taskRequests';
import { GetWayMgr } from './ways/getWayMgr';

const { Daily_Task, Road_Grown, Seven_Day_Task } = ActAndFunType;
const Icon = { sevenDays: 1112, tasks: 1138, secondDay: 1179 } as const;

/**
 * Makes a first request for a function that needs the id of its activity, which is looked up
 * through ofActivity.
 */
const taskInfo = (functionId: number) =>
  ofActivity(functionId, (activityId) => controllers.main.GetTaskInfo(activityId));
/**
 * With Day at 3 and days 1 and 2 taken, day 3 can be taken, while day 4 is still to come.
 */
const canTake = (day: number) => {
  const { SevenDay } = Mgr.data.CommonActivity;
  return day <= SevenDay.Day && !SevenDay.IsGetted(day);
};

/** What is open to the player, where things are found, and the tasks. */
export const progression: Feature = {
  services: { way: () => GetWayMgr.me, task: () => TaskMgr.me },
  requests: { MainController: taskRequests },
  replies: { MainController: progressReplies },
  firstRequests: [
    () => controllers.main.getMainTaskInfo(true),
    taskInfo(Seven_Day_Task),
    taskInfo(Daily_Task),
    taskInfo(Road_Grown),
  ],
  iconDots: {
    [Icon.tasks]: {
      on: [MainCmd.REDPOINT_MENU],
      // The red point alone isn't enough: the dot stays off until daily tasks are open.
      isDue: () => isRed(RedPointType.DAILY_TASK) && Mgr.way.CheckOpen(Daily_Task),
    },
    [Icon.sevenDays]: {
      on: [MainCmd.REDPOINT_SEVENDAY],
      // Either an unfinished matter of the tasks or a single day's reward still to take lights the
      // dot.
      isDue: () => isRed(RedPointType.SEVENDAY_TASK) || [1, 2, 3, 4, 5, 6, 7].some(canTake),
    },
    [Icon.secondDay]: { on: [MainCmd.REDPOINT_SEVENDAY], isDue: () => canTake(2) },
  },
  // Without these fields the player counts as not having finished, so the activities stay
  // available.
  login({ otherParams }) {
    Mgr.way.isNewPlayerCompleted = otherParams?.isComplete ?? false;
    Mgr.way.isSevenDayCompleted = otherParams?.isCompleteSevenTarget ?? false;
  },
  // Imported on demand, which keeps the screens and their mediators out of the first load.
  later: () => import('./screens'),
};

/**
 * Adds types only: the methods come in through requests above, and this makes them known on
 * controllers.main.
 */
declare module '../session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof taskRequests> {}
}
