import { Dictionary } from '../../../core/framework/collections/dictionary';
import type { TradeIte } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';

/** One stall of the flower trade. */
export class TradeInfo {
  /** 0 while nothing is for sale. */
  FlowerId = 0;
  FlowerCount = 0;
  /** Of one flower. */
  FlowerPrice = 0;
  /** How often something can still be put up. */
  UpCount = 0;
  /** How often more of that was bought. */
  BuyCount = 0;
  /** -1 without a password. Of a friend's stall it only tells whether there is one. */
  Password = -1;
  IsUnLocked = false;

  constructor(readonly Index: number) {}

  setData(stall: TradeIte): void {
    this.FlowerId = stall.itemId;
    this.FlowerCount = stall.num;
    this.FlowerPrice = stall.price;
    this.UpCount = stall.shelfCount;
    this.BuyCount = stall.buyLimit;
    this.Password = stall.password || -1;
    this.IsUnLocked = true;
  }

  setDataFriend(stall: TradeIte): void {
    this.setData(stall);
  }
}

/** All places, none of them open. */
export function emptyStall(): Dictionary<TradeInfo> {
  const places = new Dictionary<TradeInfo>();
  for (const { id } of Mgr.cfg.rows('TradeIte')) places.set(id, new TradeInfo(id));
  return places;
}
