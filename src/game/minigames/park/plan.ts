import { ActAndFunType } from '../../../core/config/ids';
import type { EventPlan } from '../../../core/session/events/plan';

/** The happy park. Its tasks can be done several times a day. */
export const park: EventPlan = {
  functionId: ActAndFunType.Happy_Game,
  tasks: { table: 'Task', isDaily: true, told: 'HAPPY_GAME_TASK_UPDATE' },
};
