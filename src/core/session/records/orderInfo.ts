import { ItemInfo } from '../../config/itemInfo';
import { PoolUtil } from '../../framework/pools/poolUtil';
import type { FlowerOrder, flowersBlooming, pk, treasure } from '../../net/messages';

/** Something that is asked for, and what it brings. Events and shops keep their offers in it too. */
export class OrderInfo {
  /** Its place. */
  Index = 0;
  Type = 0;
  Target: ItemInfo[] = [];
  Reward: ItemInfo[] = [];
  CanDoTime = 0;
  Name = '';
  Role = '';

  static create(): OrderInfo {
    return PoolUtil.pop(OrderInfo);
  }

  setData(order: FlowerOrder): void {
    this.Type = order.type;
    this.setItems(ItemInfo.createItemsM(order.target), ItemInfo.createItemsM(order.reward));
  }

  setDataHF(order: flowersBlooming.ORDER): void {
    this.Index = order.pos;
    this.CanDoTime = order.cdTime;
    // The old reward may still fly across the screen.
    this.Target = ItemInfo.createItemsI(order.costItems);
    this.Reward = ItemInfo.createItemsI(order.rewardItems);
  }

  setDataSF(order: treasure.ORDER): void {
    this.Name = order.orderId;
    this.setItems(ItemInfo.createItemsI(order.target), ItemInfo.createItemsI(order.reward));
  }

  /** One line of the log of the weekend's vote. */
  setDataPK(line: pk.LOG): void {
    this.Type = line.type;
    this.Index = line.isAdd;
    this.CanDoTime = line.time;
    this.Name = line.name;
    this.Role = line.goodId;
  }

  /** Gives the old items back. */
  setItems(target: ItemInfo[], reward: ItemInfo[]): void {
    for (const item of [...this.Target, ...this.Reward]) item.recover();
    this.Target = target;
    this.Reward = reward;
  }

  recover(): void {
    this.setItems([], []);
    this.Type = 0;
    this.CanDoTime = 0;
    this.Name = '';
    this.Role = '';
    PoolUtil.push(this);
  }
}
