import { ItemInfo } from '../../core/config/itemInfo';
import { Dictionary } from '../../core/framework/collections/dictionary';
import type { S_CULTIVATE_SHOP } from '../../core/net/messages';
import { OrderInfo } from '../../core/session/records/orderInfo';

const BOUGHT = 1;

/** The seed shop: what each offer costs is its order's `Target`. */
export class PlantingShopData {
  /** When the offers change by themselves. */
  Time = 0;
  /** How often the player has changed them. */
  Count = 0;
  private readonly items = new Dictionary<OrderInfo>();

  parseInfo(message: S_CULTIVATE_SHOP): void {
    this.Time = message.refreshTime;
    this.Count = message.refreshCount;
    this.items.clear();
    for (const { pos, status, costItems, rewardItems } of message.list) {
      const offer = OrderInfo.create();
      offer.Index = pos;
      offer.Type = status;
      offer.Target = ItemInfo.createItemsI(costItems);
      offer.Reward = ItemInfo.createItemsI(rewardItems);
      this.items.set(pos, offer);
    }
  }

  AddBuy(pos: number): void {
    const offer = this.GetItem(pos);
    if (offer) offer.Type = BOUGHT;
  }

  GetItem(pos: number): OrderInfo | undefined {
    return this.items.getValue(pos);
  }

  GetItems(): OrderInfo[] {
    return this.items.getValues();
  }
}
