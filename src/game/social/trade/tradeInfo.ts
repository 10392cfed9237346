import { Dictionary } from '../../../core/framework/collections/dictionary';
import type { TradeIte } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';

/** One stall of the flower trade. */
export class TradeInfo {
  /** 0 while nothing is for sale. */
  flowerId = 0;
  flowerCount = 0;
  /** Of one flower. */
  flowerPrice = 0;
  /** How often something can still be put up. */
  upCount = 0;
  /** How often more of that was bought. */
  buyCount = 0;
  /** Whoever buys it has to know its password. */
  hasPassword = false;
  isUnLocked = false;

  constructor(readonly index: number) {}

  setData(stall: TradeIte): void {
    this.flowerId = stall.itemId;
    this.flowerCount = stall.num;
    this.flowerPrice = stall.price;
    this.upCount = stall.shelfCount;
    this.buyCount = stall.buyLimit;
    this.hasPassword = stall.password > 0;
    this.isUnLocked = true;
  }
}

/** All places, none of them open. */
export function emptyStall(): Dictionary<TradeInfo> {
  const places = new Dictionary<TradeInfo>();
  for (const { id } of Mgr.cfg.rows('TradeIte')) places.set(id, new TradeInfo(id));
  return places;
}
