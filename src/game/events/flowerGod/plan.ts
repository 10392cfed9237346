import { ActAndFunType } from '../../../core/config/ids';
import type { EventPlan } from '../../../core/session/events/plan';

/** What the flower god eats, the plainest first. */
export const FOOD = [20030062, 20030063, 20030064, 20030065] as const;
/** Whoever feeds her gets the same points as she does. */
export const POINT = 20070012;

export const flowerGodPlan: EventPlan = {
  functionId: ActAndFunType.FLOWER_GOD,
  isPaid: true,
  tasks: {
    table: 'Task',
    source: 'FLOWER_GOD',
    dot: { point: 'FG_TASK', told: 'REDPOINT_FLOWERGOD' },
    isOnIcon: true,
  },
  points: POINT,
  items: FOOD,
  intro: { place: 60, module: 'FlowerGodTipModule', flag: 'FLOWER_GOD' },
};
