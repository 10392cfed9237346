import { ActAndFunType } from '../../../core/config/ids';
import type { EventPlan } from '../../../core/session/events/plan';

/** What the event's pool is paid with, and what each draw brings for the shop. */
export const SpringItem = { kite: 20030091, blossom: 20030092 } as const;

export const springPlan: EventPlan = {
  functionId: ActAndFunType.SPRING,
  isPaid: true,
  tasks: { table: 'Task', isDaily: true, isTold: true },
  items: [SpringItem.kite, SpringItem.blossom],
};
