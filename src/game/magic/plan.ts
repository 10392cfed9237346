import { ActAndFunType, FixedItemId } from '../../core/config/ids';
import type { EventPlan } from '../../core/session/events/plan';

/** The month card of the magic garden: points from daily tasks open its tiers. */
export const magicCard: EventPlan = {
  functionId: ActAndFunType.MAGIC_BMC,
  points: FixedItemId.MagicCardPoint,
  tasks: { table: 'ContractTask', isDaily: true, isGiven: true, isTold: true },
};
