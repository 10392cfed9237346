import { ActAndFunType } from '../../config/ids';
import type { EventPlan } from '../../events/kit/plan';

/** The happy park. Its tasks can be done several times a day. */
export const park: EventPlan = {
  functionId: ActAndFunType.Happy_Game,
  tasks: { table: 'Task', isDaily: true, told: 'HAPPY_GAME_TASK_UPDATE' },
};
