import { Mgr } from '../../../core/session/locator/mgr';
import type { TaskInfo } from '../../../core/session/records/taskInfo';

/** How often the reward of a task of the park can be had. */
export const claimTimes = ({ id }: TaskInfo): number => Mgr.cfg.row('Task', id)?.claimTimes ?? 1;

/** All its rewards were taken. */
export const isUsedUp = (task: TaskInfo): boolean => task.status >= claimTimes(task);

/** What has to be done for the next reward: as much again after each one. */
export const targetOf = (task: TaskInfo): number => task.count * (task.status + (isUsedUp(task) ? 0 : 1));

export const isClaimable = (task: TaskInfo): boolean => !isUsedUp(task) && task.finishCount >= targetOf(task);
