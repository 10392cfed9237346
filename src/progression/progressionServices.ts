import { TaskMgr } from './tasks/taskMgr';
import { GetWayMgr } from './ways/getWayMgr';

/** For `Mgr.register`. */
export const progressionServices = {
  way: () => GetWayMgr.me,
  task: () => TaskMgr.me,
};
