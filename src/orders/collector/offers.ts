import type { Filter } from '../../book/filterPanels';
import { ItemKind } from '../../config/ids';
import type { Cfg } from '../../config/tables';
import { serverTime } from '../../framework/time/serverTime';
import { CommonUtil } from '../../hud/render/commonUtil';
import { Mgr } from '../../session/locator/mgr';
import { whole } from '../../session/records/numbers';

export type Offer = Cfg<'Exchange'>;

/** An offer is known by the first thing it gives. */
export const rewardOf = ({ rewardItems: [reward] }: Offer): number => whole(reward?.entityID);
export const kindOf = (offer: Offer): number | undefined => Mgr.cfg.GetItemCfg(rewardOf(offer))?.type;

/** Those that the collector has with him now: flowers and other things, then vases. */
export function offersNow(): [flowers: Offer[], vases: Offer[]] {
  const now = serverTime() / 1000;
  const offers = Mgr.cfg.rows('Exchange').filter(({ startTime, endTime }) => startTime <= now && now < endTime);
  const isVase = (offer: Offer) => kindOf(offer) === ItemKind.Vase;
  return [offers.filter((offer) => !isVase(offer)), offers.filter(isVase)];
}

/** Nobody needs a vase or a flower's card twice. */
const isCollected = (offer: Offer): boolean => kindOf(offer) === ItemKind.Vase || kindOf(offer) === ItemKind.FlowerCard;
const isOwned = (offer: Offer): boolean => isCollected(offer) && Mgr.data.IsExit(rewardOf(offer));
export const isUsedUp = ({ indexId, limit }: Offer): boolean =>
  Mgr.data.Main.Collect.getExchangeCount(indexId) >= limit;
export const isClosed = (offer: Offer): boolean => isUsedUp(offer) || isOwned(offer);

/** New ones first, and last what can't be had any more. */
const rankOf = (offer: Offer): number => (isClosed(offer) ? 2 : offer.isNew === 1 ? 0 : 1);

export function orderOffers(offers: readonly Offer[], filter: Filter): Offer[] {
  return offers
    .filter((offer) => {
      const id = rewardOf(offer);
      if (filter.asksForOwned && !isCollected(offer)) return false;
      return filter.passes({
        isOwned: isOwned(offer),
        quality: CommonUtil.GetQuality(id),
        name: Mgr.cfg.GetItemName(id),
      });
    })
    .sort((a, b) => rankOf(a) - rankOf(b) || a.sort - b.sort);
}
