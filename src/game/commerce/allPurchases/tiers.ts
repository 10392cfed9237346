import type { Cfg } from '../../../core/config/tables';
import { serverTime } from '../../../core/framework/time/serverTime';
import { Mgr } from '../../../core/session/locator/mgr';
import { RedPointType } from '../../../core/session/models/redPointData';
import { Edispatch } from '../../../core/ui/notify/edispatch';
import { CommonActivityCmd, MainCmd } from '../../../core/ui/notify/names';
import { claim, seniorRewardsOf } from '../offers/claim';
import { grants } from '../offers/grants';
import { rounded } from './rules';

export type Tier = Cfg<'PaymentCumulative'>;

/** What the player has spent in all, as he reads it. */
export const spent = (): number => rounded(Mgr.data.User.money);

export const isTierTaken = ({ id }: Tier): boolean => id in Mgr.data.CommonActivity.FlowerAct.rewardState;

export const canTakeTier = (tier: Tier): boolean => spent() >= tier.num && !isTierTaken(tier);

export function updateTierDot(): void {
  const isDue = Mgr.cfg.rows('PaymentCumulative').some(canTakeTier);
  Mgr.data.Main.RedPoint.setRedPoint(RedPointType.FLOWERACT, isDue);
  Edispatch.me.dispatch(MainCmd.REDPOINT_MENU);
  Edispatch.me.dispatch(CommonActivityCmd.RECHARGE_UPDATE);
}

/** The reward of a tier was given. */
export function takeTier(id: number): void {
  const tier = Mgr.cfg.row('PaymentCumulative', id);
  if (tier) {
    claim(grants.allPurchases, { ...tier, seniorRewards: seniorRewardsOf(tier, false) });
    Mgr.data.CommonActivity.FlowerAct.rewardState[id] = serverTime();
  }
  updateTierDot();
}
