import { ActAndFunType } from '../../../core/config/ids';
import type { EventPlan } from '../../../core/session/events/plan';

/** What lies under the ground, and what the hunt takes and gives. */
export const Find = {
  shell: 20031501,
  stamina: 20031502,
  order: 20031503,
  gift: 20031504,
  giftBox: 20031505,
  start: 20031506,
  up: 20031507,
  down: 20031508,
} as const;
/** Of each floor, from the first on. */
export const BOXES = [20031509, 20031510, 20031511] as const;
export const KEYS = [20031512, 20031513, 20031514] as const;

export const surpriseFindPlan: EventPlan = {
  functionId: ActAndFunType.Surprise_Find,
  points: Find.shell,
  items: [Find.stamina, Find.gift, Find.giftBox],
};
