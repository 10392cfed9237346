import { ActAndFunType } from '../../../core/config/ids';
import type { EventPlan } from '../../../core/session/events/plan';

/** What the children of the town ask for. */
export const CANDIES = [20030042, 20030043, 20030044, 20030045] as const;
export const Sweet = {
  /** What deliveries bring: the ladder and the ranks go by it. */
  score: 20070006,
  sugar: 20030046,
  paper: 20030047,
} as const;
/** A round against the ghosts takes a ticket. The best round is kept as an item, so that ranks find it. */
export const Shoot = { ticket: 20030048, best: 20070031 } as const;

export const halloweenPlan: EventPlan = {
  functionId: ActAndFunType.Halloween,
  isPaid: true,
  points: Sweet.score,
  items: [...CANDIES, Sweet.sugar, Sweet.paper],
};
export const shootPlan: EventPlan = {
  functionId: ActAndFunType.SHOOT,
  best: Shoot.best,
  items: [Shoot.ticket],
};
