import { ActAndFunType } from '../../../core/config/ids';
import type { EventPlan } from '../../../core/session/events/plan';

/** Every vote that the player casts is a point: boxes open with them. */
export const votePlan: EventPlan = { functionId: ActAndFunType.WEEKEND_PK, points: 20030012, items: [20030013] };
