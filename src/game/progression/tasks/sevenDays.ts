import { ActAndFunType } from '../../../core/config/ids';
import { activityOf, boxesOf } from '../../../core/session/events/taskLists';
import { Mgr } from '../../../core/session/locator/mgr';

/** A new player's first week is over when its boxes, its tasks and the rewards of its days were all taken. */
export function checkSevenDays(): void {
  const activityId = activityOf(ActAndFunType.Seven_Day_Task);
  const { SevenDay } = Mgr.data.CommonActivity;
  if (activityId === undefined || SevenDay.isOver) return;
  SevenDay.isOver =
    boxesOf(activityId).every(({ indexId }) => Mgr.task.isGetPReward(indexId)) &&
    Mgr.task.isAllComplete(activityId) &&
    SevenDay.isAllTaken;
  if (SevenDay.isOver) Mgr.way.updateActivity();
}
