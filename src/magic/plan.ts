import { ActAndFunType, FixedItemId } from '../config/ids';
import type { EventPlan } from '../events/kit/plan';

/** The month card of the magic garden: points from daily tasks open its tiers. */
export const magicCard: EventPlan = {
  functionId: ActAndFunType.MAGIC_BMC,
  points: FixedItemId.MagicCardPoint,
  tasks: { table: 'ContractTask', isDaily: true, isGiven: true },
};
