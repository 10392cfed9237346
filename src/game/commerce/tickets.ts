import { controllers } from '../../core/session/controller/controllers';
import { Mgr } from '../../core/session/locator/mgr';
import { ExchangeLimitType } from '../../core/session/records/kinds';
import type { Priced } from './shops/offer';
import type { Shop } from './shops/shop';

/** Tickets against the ghosts, as goods of a shop. */
export function ticketsOf(activityId: number): Priced {
  const row = Mgr.cfg.row('HalloweenGame', activityId);
  return {
    rewardItems: row?.costItems ?? [],
    costItems: row?.spendBuy ?? [],
    limit: row?.spendMax ?? 0,
    limitType: ExchangeLimitType.DAY,
  };
}

export const ticketShop = (activityId: number): Shop<Priced> => ({
  sold: () => Mgr.data.Activity.Shoot.buyCount,
  buy: (_tickets, count) => controllers.events.halloweenGameBuy(activityId, count),
});
