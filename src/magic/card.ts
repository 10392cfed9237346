import { ActAndFunType } from '../config/ids';
import type { Cfg } from '../config/tables';
import { controllers } from '../session/controller/controllers';
import { Mgr } from '../session/locator/mgr';

/** Requests about month cards, which the offers' controller will send. */
declare module '../session/controller/controllers' {
  interface OfferRequests {
    GetBMCInfo?(activityId: number): void;
    GetBMCReward?(activityId: number, type: number, tierId: number): void;
    BuyBMCCard?(goodId: number): void;
  }
}

/** The card among the goods. */
export const CARD_GOOD = 10004;

/** The month card of the magic garden. The garden can be open without it. */
export const cardActivity = (): Cfg<'Activity'> | undefined => Mgr.way.GetActivityData(ActAndFunType.MAGIC_BMC)[0];

export function isCardOwned(): boolean {
  const card = cardActivity();
  return card !== undefined && Mgr.data.CommonActivity.BigMonthCard.GetState(card.activityId);
}

export const cardRequests = () => controllers.offers;

/** The tiers of a card, the lowest first. */
export const tiersOf = (activityId: number): Cfg<'ContractReward'>[] =>
  Mgr.cfg
    .rows('ContractReward')
    .filter((tier) => tier.activityId === activityId)
    .sort((a, b) => a.id - b.id);
