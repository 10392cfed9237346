import { serverTime } from '../../../core/framework/time/serverTime';
import { Mgr } from '../../../core/session/locator/mgr';
import { ExchangeLimitType } from '../../../core/session/records/kinds';
import { CoreFunction } from '../../../core/ui/screen/coreFunction';
import { canPay } from '../../../widgets/render/prices';
import { canBuy, leftOf, type Offer } from './offer';
import { player } from './player';

/**
 * A shop as the client sees it. Its offers are rows of its table; what it needs besides is how often the player has bought
 * one, and the request:
 *
 *     const coinShop: Shop<Cfg<'GildingExchange'>> = {
 *       sold: ({ id }) => Mgr.data.Main.Magic.getExchangeCount(id),
 *       buy: ({ id }, count) => controllers.main.magicExchange(id, count),
 *     };
 *
 * An `OfferList` shows them. The reply calls `settle`, which takes the price and gives the goods.
 */
export interface Shop<O extends Offer> {
  /** Within the time of the offer's limit. */
  sold(offer: O): number;
  /** The news that tells it, where the login doesn't: nothing is offered before, as it may be sold out. */
  readonly told?: string;
  /** Asks the server for so many. */
  buy(offer: O, count: number): void;
  /** What the player is asked before he buys one. Without a question he gets it at once. */
  question?(offer: O): string;
  /** Lets him choose how many; what can be had only once is asked about instead. */
  choose?(offer: O): void;
  /** Where to get what he is short of is shown, not only told. */
  readonly leads?: boolean;
}

const isUsedUp = <O extends Offer>(shop: Shop<O>, offer: O): boolean => leftOf(offer, shop.sold(offer), player) === 0;

/** What is used up comes last; the others stay in their order. */
export const usedUpLast = <O extends Offer>(shop: Shop<O>, offers: readonly O[]): O[] =>
  [...offers].sort((a, b) => Number(isUsedUp(shop, a)) - Number(isUsedUp(shop, b)));

const isOnce = ({ limit, limitType = ExchangeLimitType.All }: Offer): boolean =>
  limit === 1 && limitType === ExchangeLimitType.All;

/** The player has tapped on a price. */
export function order<O extends Offer>(shop: Shop<O>, offer: O): void {
  const isUnlocked = (offer.unlock ?? []).every((condition) => Mgr.data.canUnlock(condition, true));
  const isOpen = isUnlocked && canBuy(offer, shop.sold(offer), player, serverTime());
  if (!isOpen || !canPay(offer.costItems, 1, shop.leads)) return;
  if (shop.choose && !isOnce(offer)) shop.choose(offer);
  else if (shop.question) CoreFunction.alert({ content: shop.question(offer), okFunc: () => shop.buy(offer, 1) });
  else shop.buy(offer, 1);
}
