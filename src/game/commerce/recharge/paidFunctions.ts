import { Config } from '../../../core/config/constants';
import { ActAndFunType, FixedGood } from '../../../core/config/ids';
import type { FunctionRule } from '../../../core/session/feature';
import { Mgr } from '../../../core/session/locator/mgr';

const { Recharge, VIP_Right, Video_Income, RIGHT_CARD } = ActAndFunType;
const isPaid: FunctionRule = { isPaid: true };

/** What exists only where something can be bought. */
export const paidFunctions: Readonly<Record<number, FunctionRule>> = {
  ...Object.fromEntries([Recharge, VIP_Right, Video_Income].map((id) => [id, isPaid])),
  [RIGHT_CARD]: {
    isPaid: true,
    isOpen: () => !Config.closeOne && !Mgr.data.Activity.isSpecialGet(FixedGood.RightCard),
  },
};
