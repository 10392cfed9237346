import { ActAndFunType, ProfileType } from '../../core/config/ids';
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

const { Bind, Daily_Task, New_Player, MULTI_TIP } = ActAndFunType;

/** What is open to the player, where things are found, and the tasks. */
export const progression = eventFeature([{ plan: sevenDays }, { plan: dailyTasks }, { plan: growthRoad }], {
  services: { way: () => GetWayMgr.me, task: () => TaskMgr.me },
  requests: { MainController: taskRequests },
  replies: { MainController: progressReplies },
  firstRequests: [() => controllers.main.getMainTaskInfo(true)],
  functions: {
    [New_Player]: { takesPlace: () => !Mgr.task.isComplete },
    [Bind]: { isOpen: () => !Mgr.data.User.isAnyBindReward },
    [MULTI_TIP]: { isOpen: () => Mgr.way.hints.hasHint && hasHints(Mgr.data.User.level) },
  },
  iconDots: {
    [Daily_Task]: {
      on: [MainCmd.REDPOINT_MENU],
      isDue: () => isRed(RedPointType.DAILY_TASK) && Mgr.way.checkOpen(Daily_Task),
    },
  },
  profile(records) {
    const { task, data } = Mgr;
    data.User.playedAnis = records.list(ProfileType.USER_INFO_TYPE_COMPLETE_ANIMATION);
    task.clearPReward();
    for (const [, boxes] of records.entries(ProfileType.USER_INFO_TYPE_PROGRESS_REWARD_STATUS))
      if (Array.isArray(boxes)) for (const id of boxes) task.addPReward(id);
    task.clearPoint();
    if (!records.isToday(ProfileType.USER_INFO_TYPE_PROGRESS_INTEGRAL)) return;
    for (const [item, points] of records.entries(ProfileType.USER_INFO_TYPE_PROGRESS_INTEGRAL))
      task.setPoint(Number(item), Number(points));
  },
  login({ otherParams }) {
    Mgr.task.isComplete = otherParams?.isComplete ?? false;
  },
  onSecond: { hints: (now) => Mgr.way.hints.check(now) },
  onMidnight: { others: startTaskDay },
  later: () => import('./screens'),
});

declare module '../../core/session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof taskRequests> {}
}
