import { ActAndFunType } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import type { EventPlan } from '../../../core/session/events/plan';

export const dailyRechargePlan: EventPlan = { functionId: ActAndFunType.DAY_RECHARGE, isPaid: true };

/** A reward that is simply given. The others have a flower, which is shown before the player earns it. */
export const isPlain = ({ type }: Cfg<'DailyRecharge'>): boolean => type === 1;
