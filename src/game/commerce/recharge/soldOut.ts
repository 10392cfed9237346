import type { Cfg } from '../../../core/config/tables';
import { Mgr } from '../../../core/session/locator/mgr';
import { RechargeEnum } from '../../../core/session/records/kinds';
import { GoodKind } from '../purchase/goods';

type Good = Cfg<'PaymentGood'>;
const UNLIMITED = -1;

/** A gift that lets choose is counted by its package, everything else by itself. */
export function boughtOf({ type, goodId, rechargeId }: Good): number {
  const { Recharge } = Mgr.data.Main;
  return type === GoodKind.choice
    ? Recharge.payTimes(RechargeEnum.pay_choose, rechargeId)
    : Recharge.payTimes(RechargeEnum.pay_goods, goodId);
}

export const isLimited = ({ limit }: Good): boolean => limit !== UNLIMITED;
export const isSoldOut = (good: Good): boolean => isLimited(good) && boughtOf(good) >= good.limit;
