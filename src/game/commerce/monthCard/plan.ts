import { ActAndFunType, FixedItemId } from '../../../core/config/ids';
import type { EventPlan } from '../../../core/session/events/plan';

/** The card of the garden: points from daily tasks open its tiers. */
export const gardenCard: EventPlan = {
  functionId: ActAndFunType.Big_MonthCard,
  isPaid: true,
  points: FixedItemId.MonthCardPoint,
  tasks: { table: 'ContractTask', isDaily: true, isGiven: true, hasBanner: true, source: 'BMC' },
};
