import { ItemInfo } from '../../config/itemInfo';
import { PoolUtil } from '../../framework/pools/poolUtil';
import type { FlowerOrder, flowersBlooming, treasure } from '../../net/messages';

/** Something that is asked for, and what it brings. Events and shops keep their offers in it too. */
export class OrderInfo {
  /** Its place. */
  index = 0;
  type = 0;
  target: ItemInfo[] = [];
  reward: ItemInfo[] = [];
  canDoTime = 0;
  name = '';
  role = '';

  static create(): OrderInfo {
    return PoolUtil.pop(OrderInfo);
  }

  setData(order: FlowerOrder): void {
    this.type = order.type;
    this.setItems(ItemInfo.createItemsM(order.target), ItemInfo.createItemsM(order.reward));
  }

  setDataHF(order: flowersBlooming.ORDER): void {
    this.index = order.pos;
    this.canDoTime = order.cdTime;
    // The old reward may still fly across the screen.
    this.target = ItemInfo.createItemsI(order.costItems);
    this.reward = ItemInfo.createItemsI(order.rewardItems);
  }

  setDataSF(order: treasure.ORDER): void {
    this.name = order.orderId;
    this.setItems(ItemInfo.createItemsI(order.target), ItemInfo.createItemsI(order.reward));
  }

  /** Gives the old items back. */
  setItems(target: ItemInfo[], reward: ItemInfo[]): void {
    for (const item of [...this.target, ...this.reward]) item.recover();
    this.target = target;
    this.reward = reward;
  }

  recover(): void {
    this.setItems([], []);
    this.type = 0;
    this.canDoTime = 0;
    this.name = '';
    this.role = '';
    PoolUtil.push(this);
  }
}
