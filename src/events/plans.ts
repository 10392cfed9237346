import { ActAndFunType } from '../config/ids';
import type { EventPlan } from './kit/plan';

const F = ActAndFunType;

/** The events that have no folder of their own yet. Whoever builds one takes its plan along. */
export const eventPlans: readonly EventPlan[] = [
  { functionId: F.ACT_GAME, tasks: { table: 'Task', dot: { point: 'AG_TASK', told: 'REDPOINT_AG' } } },
  { functionId: F.Halloween, isPaid: true },
  { functionId: F.LUCK_TURN, isPaid: true },
];
