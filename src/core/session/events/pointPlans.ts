import { ActAndFunType, FixedItemId } from '../../config/ids';
import type { EventPlan } from './plan';

const F = ActAndFunType;

/** Three of them may run side by side, each with points of its own. */
export const goalPlans: readonly EventPlan[] = [
  { functionId: F.Personal_Goal1, points: FixedItemId.GoalsPoint, sign: 'lily' },
  { functionId: F.Personal_Goal2, points: 20030008, sign: 'honey' },
  { functionId: F.Personal_Goal3, points: 20030009, sign: 'dew' },
];
export const hundredPlan: EventPlan = { functionId: F.Hundred_Flower, points: 20030010, sign: 'bouquet' };
export const boxPlan: EventPlan = { functionId: F.Amazing_Box, points: 20030011, sign: 'chests' };
export const pointPlans: readonly EventPlan[] = [...goalPlans, hundredPlan, boxPlan];
