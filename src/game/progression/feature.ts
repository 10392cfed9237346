import { ActAndFunType } from '../../core/config/ids';
import { hasHints } from '../../core/config/limits';
import { controllers } from '../../core/session/controller/controllers';
import { isRed } from '../../core/session/dots';
import { eventFeature } from '../../core/session/events/eventFeature';
import { startTaskDay } from '../../core/session/events/taskLists';
import { Mgr } from '../../core/session/locator/mgr';
import { RedPointType } from '../../core/session/models/redPointData';
import type { RequestMethods } from '../../core/session/requests/request';
import { MainCmd } from '../../core/ui/notify/names';
import { dailyTasks, growthRoad, sevenDays } from './tasks/plans';
import { TaskMgr } from './tasks/taskMgr';
import { progressReplies } from './tasks/taskReplies';
import { taskRequests } from './tasks/taskRequests';
import { GetWayMgr } from './ways/getWayMgr';

const { Bind, Daily_Task, New_Player, Seven_Day_Task, SECOND_DAY_REWARD, MULTI_TIP } = ActAndFunType;

const canTake = (day: number) => {
  const { SevenDay } = Mgr.data.CommonActivity;
  return day <= SevenDay.day && !SevenDay.isTaken(day);
};

/** What is open to the player, where things are found, and the tasks. */
export const progression = eventFeature([{ plan: sevenDays }, { plan: dailyTasks }, { plan: growthRoad }], {
  services: { way: () => GetWayMgr.me, task: () => TaskMgr.me },
  requests: { MainController: taskRequests },
  replies: { MainController: progressReplies },
  firstRequests: [() => controllers.main.getMainTaskInfo(true)],
  functions: {
    [New_Player]: { takesPlace: () => !Mgr.way.isNewPlayerCompleted },
    [Seven_Day_Task]: { takesPlace: () => !Mgr.way.isSevenDayCompleted },
    [Bind]: { isOpen: () => !Mgr.data.User.isAnyBindReward },
    [SECOND_DAY_REWARD]: { isOpen: () => Mgr.data.CommonActivity.SevenDay.showSecond },
    [MULTI_TIP]: { isOpen: () => Mgr.way.hasHint && hasHints(Mgr.data.User.level) },
  },
  iconDots: {
    [Daily_Task]: {
      on: [MainCmd.REDPOINT_MENU],
      isDue: () => isRed(RedPointType.DAILY_TASK) && Mgr.way.checkOpen(Daily_Task),
    },
    [Seven_Day_Task]: {
      on: [MainCmd.REDPOINT_SEVENDAY],
      isDue: () => isRed(RedPointType.SEVENDAY_TASK) || [1, 2, 3, 4, 5, 6, 7].some(canTake),
    },
    [SECOND_DAY_REWARD]: { on: [MainCmd.REDPOINT_SEVENDAY], isDue: () => canTake(2) },
  },
  login({ otherParams }) {
    Mgr.way.isNewPlayerCompleted = otherParams?.isComplete ?? false;
    Mgr.way.isSevenDayCompleted = otherParams?.isCompleteSevenTarget ?? false;
  },
  onSecond: { hints: (now) => Mgr.way.checkHints(now) },
  onMidnight: { others: startTaskDay },
  later: () => import('./screens'),
});

declare module '../../core/session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof taskRequests> {}
}
