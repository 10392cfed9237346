import { ActAndFunType } from '../../../core/config/ids';
import type { EventPlan } from '../../../core/session/events/plan';

/** The wheel is turned for money. */
export const wheelPlan: EventPlan = { functionId: ActAndFunType.LUCK_TURN, isPaid: true };
export const drawPlan: EventPlan = { functionId: ActAndFunType.LUCK_DRAW };
