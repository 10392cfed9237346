import { ItemInfo } from '../../core/config/itemInfo';
import { serverTime } from '../../core/framework/time/serverTime';
import { TimeUtil } from '../../core/framework/time/timeUtil';
import type { FlowerMarket } from '../../core/net/messages';
import { setting } from '../../core/session/records/setting';

/** The train of the flower market. */
export class OrderShopInfo {
  /** Refreshes of today; the first is free. */
  Count = 0;
  /** 0 while the order can be delivered. */
  Status = 0;
  Target: ItemInfo[] = [];
  Reward: ItemInfo[] = [];
  /** Deliveries of today. */
  Times = 0;
  /** The last delivery. */
  LastTime = 0;

  setData(market: FlowerMarket): void {
    this.Count = market.refreshCount;
    this.Status = market.status;
    this.Target = ItemInfo.createItemsM(market.target);
    this.Reward = ItemInfo.createItemsM(market.reward);
    this.Times = market.commitCount;
    this.LastTime = market.commitTime;
  }

  /** When the next train can be served. */
  get NextTime(): number {
    return this.isUsedUp ? TimeUtil.DayZeroTime(0) : this.LastTime + setting('TrainPause') * 1000;
  }

  get CanDo(): boolean {
    return !this.isUsedUp && serverTime() >= this.NextTime;
  }

  private get isUsedUp(): boolean {
    return this.Times >= setting('Trains');
  }
}
