import { ActAndFunType } from '../../../core/config/ids';
import type { EventPlan } from '../../../core/session/events/plan';

/** What hangs on the trees, what is made of it, and what helps. */
export const Thing = {
  snow: 20030031,
  star: 20030032,
  stick: 20030033,
  mitten: 20030034,
  bell: 20030035,
  cane: 20030036,
  sock: 20030037,
  ball: 20030038,
  cookie: 20030041,
} as const;

export const christmasPlan: EventPlan = {
  functionId: ActAndFunType.Chris,
  isPaid: true,
  tasks: { table: 'Task', isTold: true, dot: { point: 'CHRIS_TASK', told: 'REDPOINT_CHRIS', server: [20] } },
  items: Object.values(Thing),
  intro: { place: 40, module: 'ChrisShowModule', flag: 'CHRIS_SHOW' },
};

/** What the player spends while the trees stand is rewarded apart. */
export const spendingPlan: EventPlan = { functionId: ActAndFunType.ACT_Reward, isPaid: true };
