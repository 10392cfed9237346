import { ActAndFunType } from '../../../core/config/ids';
import type { EventPlan } from '../../../core/session/events/plan';

/** What a stroke is paid with, and what each leaves behind for the shop. */
export const EternalItem = { brush: 20030081, bloom: 20030082 } as const;

export const eternalFlowerPlan: EventPlan = {
  functionId: ActAndFunType.ETERNAL_FLOWER,
  isPaid: true,
  tasks: { table: 'Task', isDaily: true, dot: { point: 'EF_TASK', told: 'REDPOINT_EF' } },
  items: [EternalItem.brush, EternalItem.bloom],
  intro: { place: 50, module: 'EternalFlowerTipModule', flag: 'AC_EFLOWER' },
};
