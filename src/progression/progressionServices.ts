/*
 * Offers the managers of ways and tasks as services, and adds the task replies to those of the
 * main controller.
 */
import { mainReplies } from '../session/controller/mainController';
import { TaskMgr } from './tasks/taskMgr';
import { progressReplies } from './tasks/taskReplies';
import { GetWayMgr } from './ways/getWayMgr';

/** For `Mgr.register`. */
export const progressionServices = {
  way: () => GetWayMgr.me,
  task: () => TaskMgr.me,
};

/** Brings the answers about tasks. */
export function joinProgression(): void {
  // The check keeps a repeated call from listing the same replies twice.
  if (!mainReplies.includes(progressReplies)) mainReplies.push(progressReplies);
}
