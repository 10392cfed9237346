import { Mgr } from '../../../core/session/locator/mgr';
import { RechargePage } from '../../../core/session/records/kinds';
import { purchaseFixed } from '../purchases';

/** The tiers of the fund among the goods, the first one first. */
const TIERS = [10001, 10006, 10007];

export const priceOfTier = (tier: number): number => Mgr.cfg.row('PaymentFixed', TIERS[tier - 1])?.rechargeId ?? 0;

/** Buys a tier of the planting fund, from 1 on. */
export function buyFund(tier: number): void {
  const goodId = TIERS[tier - 1];
  if (goodId) purchaseFixed(goodId, RechargePage.FUND);
}
