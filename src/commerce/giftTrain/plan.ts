import { ActAndFunType } from '../../config/ids';
import type { EventPlan } from '../../events/kit/plan';

export const trainPlan: EventPlan = { functionId: ActAndFunType.Train_Gift, isPaid: true };
