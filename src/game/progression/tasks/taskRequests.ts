import { Mgr } from '../../../core/session/locator/mgr';
import { question, request } from '../../../core/session/requests/request';

/** The main task was asked for by the start of the session. */
export const mainTask = { isFirst: false };

/** How a reward is shown, as the messages number it: it flies to where it is counted, or a dialog tells of it. */
export const ShownBy = { flight: 1, dialog: 2 } as const;

export const taskRequests = {
  getTaskInfo: question('C_TASK_INFO', (activityId: number) => ({ activityId })),
  getTaskReward: request(
    'C_TASK_REWARD',
    (activityId: number, taskId: number, type: number = ShownBy.flight) => ({ activityId, taskId, type }),
    { oneAtATime: true },
  ),
  getTaskPReward: request('C_TASK_PROGRESS_REWARD', (indexId: number, type: number) => ({ indexId, type })),
  getMainTaskInfo: question('C_TRAINING', (_isFirst?: boolean) => ({ activityId: Mgr.task.activityId }), {
    before(isFirst = false) {
      mainTask.isFirst = isFirst;
    },
  }),
  getMainTaskReward: request('C_TRAINING_REWARD', (taskId: number) => ({ activityId: Mgr.task.activityId, taskId }), {
    oneAtATime: true,
  }),
};
