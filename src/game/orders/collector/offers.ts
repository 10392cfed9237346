import { ItemKind } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { whole } from '../../../core/session/records/numbers';
import { MainCmd } from '../../../core/ui/notify/names';
import { itemQuality } from '../../../widgets/render/itemIcons';
import type { Filter } from '../../book/filterPanels';
import { isGone, isOnSale, isOwned } from '../../commerce/shops/offer';
import { player } from '../../commerce/shops/player';
import type { Shop } from '../../commerce/shops/shop';

export type Offer = Cfg<'Exchange'>;

export const collector: Shop<Offer> = {
  sold: ({ indexId }) => Mgr.data.Main.Collect.getExchangeCount(indexId),
  told: MainCmd.COLLECT_UPDATE,
  buy: ({ indexId }) => controllers.main.collect(indexId),
  question: ({ costItems }) => clientText(Words.askExchange, HtmlUtil.getCostItems(costItems)),
  leads: true,
};

/** Of these the player can ask which he has. */
const COLLECTED: readonly (number | undefined)[] = [ItemKind.Vase, ItemKind.FlowerCard];

/** An offer is known by the first thing it gives. */
export const rewardOf = ({ rewardItems: [reward] }: Offer): number => whole(reward?.entityID);
export const kindOf = (offer: Offer): number | undefined => Mgr.cfg.row('Item', rewardOf(offer))?.type;

/** Those that the collector has with him now: flowers and other things, then vases. */
export function offersNow(): [flowers: Offer[], vases: Offer[]] {
  const offers = Mgr.cfg.rows('Exchange').filter((offer) => isOnSale(offer, serverTime()));
  const isVase = (offer: Offer) => kindOf(offer) === ItemKind.Vase;
  return [offers.filter((offer) => !isVase(offer)), offers.filter(isVase)];
}

/** New ones first, and last what can't be had any more. */
const rankOf = (offer: Offer): number => (isGone(offer, collector.sold(offer), player) ? 2 : offer.isNew === 1 ? 0 : 1);

export function orderOffers(offers: readonly Offer[], filter: Filter): Offer[] {
  return offers
    .filter((offer) => {
      const id = rewardOf(offer);
      if (filter.asksForOwned && !COLLECTED.includes(kindOf(offer))) return false;
      return filter.passes({
        isOwned: isOwned(offer, player),
        quality: itemQuality(id),
        name: Mgr.cfg.getItemName(id),
      });
    })
    .sort((a, b) => rankOf(a) - rankOf(b) || a.sort - b.sort);
}
