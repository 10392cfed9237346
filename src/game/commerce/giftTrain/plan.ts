import { ActAndFunType } from '../../../core/config/ids';
import type { EventPlan } from '../../../core/session/events/plan';

export const trainPlan: EventPlan = { functionId: ActAndFunType.Train_Gift, isPaid: true };
