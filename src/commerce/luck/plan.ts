import { ActAndFunType } from '../../config/ids';
import type { EventPlan } from '../../events/kit/plan';

export const drawPlan: EventPlan = { functionId: ActAndFunType.LUCK_DRAW };
