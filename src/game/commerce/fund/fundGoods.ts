import { Mgr } from '../../../core/session/locator/mgr';
import { RechargePage } from '../../../core/session/records/kinds';
import { purchaseFixed } from '../purchases';
import { FUND_TIERS } from './rules';

/** Tiers count from 1. */
const goodOf = (tier: number): number => FUND_TIERS[tier - 1].goodId;

export const priceOfTier = (tier: number): number => Mgr.cfg.row('PaymentFixed', goodOf(tier))?.rechargeId ?? 0;

export const buyFund = (tier: number): void => purchaseFixed(goodOf(tier), RechargePage.FUND);
