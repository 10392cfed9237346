import { ItemInfo } from '../../core/config/itemInfo';
import { serverTime } from '../../core/framework/time/serverTime';
import { TimeUtil } from '../../core/framework/time/timeUtil';
import type { FlowerMarket } from '../../core/net/messages';
import { setting } from '../../core/session/records/setting';

/** The train of the flower market. */
export class OrderShopInfo {
  /** How often the goods of this train were exchanged; the first time is free. */
  count = 0;
  /** 0 while the order can be delivered. */
  status = 0;
  target: ItemInfo[] = [];
  reward: ItemInfo[] = [];
  /** Deliveries of today. */
  times = 0;
  /** The last delivery. */
  lastTime = 0;

  setData(market: FlowerMarket): void {
    this.count = market.refreshCount;
    this.status = market.status;
    this.target = ItemInfo.createItemsM(market.target);
    this.reward = ItemInfo.createItemsM(market.reward);
    this.times = market.commitCount;
    this.lastTime = market.commitTime;
  }

  /** When the next train can be served. */
  get nextTime(): number {
    return this.isUsedUp ? TimeUtil.dayZeroTime(0) : this.lastTime + setting('TrainPause') * 1000;
  }

  get canDo(): boolean {
    return !this.isUsedUp && serverTime() >= this.nextTime;
  }

  private get isUsedUp(): boolean {
    return this.times >= setting('Trains');
  }
}
