import { ItemInfo } from '../../../core/config/itemInfo';
import type { Cfg } from '../../../core/config/tables';
import type { CANDY, halloween, S_HALLOWEEN } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';
import { OrderInfo } from '../../../core/session/records/orderInfo';
import { Sweet } from './plan';

/** What costs how much on the street, and when there is another free gift. */
export const streetSettings = (): Cfg<'Halloween'> | undefined => Mgr.cfg.row('Halloween', 1);

function recordAt(records: Map<number, OrderInfo>, place: number): OrderInfo {
  const record = records.get(place) ?? OrderInfo.create();
  records.set(place, record);
  return record;
}

/** The candy orders, the candy kitchen, and the free gift. */
export class HalloweenData {
  /** How often the free gift was taken, and when there is another one (server ms). */
  count = 0;
  time = 0;
  /** By place: `index` is the candy, `type` the quality; from `canDoTime` on it can be delivered. */
  readonly orders = new Map<number, OrderInfo>();
  /** By place: a pot that isn't here is locked. `index` is the candy, 0 for none; it is done at `canDoTime`. */
  readonly candy = new Map<number, OrderInfo>();

  parseInfo({ activityId, info, items, orderList, candyList }: S_HALLOWEEN): void {
    if (info) {
      this.count = info.rewardCount;
      this.time = info.cdTime;
      Mgr.data.setItem(Sweet.score, info.score);
      for (const rung of info.reward.split(',').filter(Boolean)) Mgr.data.Activity.addTaken(activityId, Number(rung));
    }
    if (items.size > 0) Mgr.data.setItems(ItemInfo.createItemsI(items));
    for (const order of orderList) this.parseOrder(order);
    for (const candy of candyList) this.parseCandy(candy);
  }

  parseOrder({ pos, indexId, quality, endTime }: halloween.ORDER): void {
    Object.assign(recordAt(this.orders, pos), { index: indexId, type: quality, canDoTime: endTime });
  }
  parseCandy({ pos, indexId, endTime }: CANDY): void {
    Object.assign(recordAt(this.candy, pos), { index: indexId, canDoTime: endTime });
  }
  /** Another pot can be used. */
  candyUnlock(pos: number): void {
    Object.assign(recordAt(this.candy, pos), { index: 0, canDoTime: 0 });
  }

  getOrder(pos: number): OrderInfo | undefined {
    return this.orders.get(pos);
  }
  getCandy(pos: number): OrderInfo | undefined {
    return this.candy.get(pos);
  }
}
