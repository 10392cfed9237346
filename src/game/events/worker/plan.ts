import { ActAndFunType } from '../../../core/config/ids';
import type { EventPlan } from '../../../core/session/events/plan';

/** What the event's pool is paid with, and what each draw brings for the shop. */
export const WorkerItem = { ticket: 20030066, badge: 20030067 } as const;

export const workerPlan: EventPlan = {
  functionId: ActAndFunType.WORKER,
  isPaid: true,
  tasks: { table: 'Task', isDaily: true, isTold: true },
  items: [WorkerItem.ticket, WorkerItem.badge],
};
