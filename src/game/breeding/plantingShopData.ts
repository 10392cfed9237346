import { ItemInfo } from '../../core/config/itemInfo';
import { Dictionary } from '../../core/framework/collections/dictionary';
import type { S_CULTIVATE_SHOP } from '../../core/net/messages';
import { OrderInfo } from '../../core/session/records/orderInfo';

const BOUGHT = 1;

/** The seed shop: what each offer costs is its order's `target`. */
export class PlantingShopData {
  /** When the offers change by themselves. */
  time = 0;
  /** How often the player has changed them. */
  count = 0;
  private readonly items = new Dictionary<OrderInfo>();

  parseInfo(message: S_CULTIVATE_SHOP): void {
    this.time = message.refreshTime;
    this.count = message.refreshCount;
    this.items.clear();
    for (const { pos, status, costItems, rewardItems } of message.list) {
      const offer = OrderInfo.create();
      offer.index = pos;
      offer.type = status;
      offer.target = ItemInfo.createItemsI(costItems);
      offer.reward = ItemInfo.createItemsI(rewardItems);
      this.items.set(pos, offer);
    }
  }

  addBuy(pos: number): void {
    const offer = this.getItem(pos);
    if (offer) offer.type = BOUGHT;
  }

  getItem(pos: number): OrderInfo | undefined {
    return this.items.getValue(pos);
  }

  getItems(): OrderInfo[] {
    return this.items.getValues();
  }
}
