import { Dictionary } from '../../../core/framework/collections/dictionary';
import type { flowersBlooming, S_FLOWER_BLOOMING } from '../../../core/net/messages';
import { OrderInfo } from '../../../core/session/records/orderInfo';

/** The hundred-flower event. */
export class HunddadAdurorData {
  readonly order = new Dictionary<OrderInfo>();
  /** When the gift pack can be bought again. */
  cdTime = 0;

  parseInfo({ list, info }: S_FLOWER_BLOOMING): void {
    for (const order of list) this.parseOrder(order);
    this.cdTime = info?.giftPackCdTime ?? 0;
  }

  parseOrder(order: flowersBlooming.ORDER): void {
    const record = this.order.getValue(order.pos) ?? OrderInfo.create();
    record.setDataHF(order);
    this.order.set(order.pos, record);
  }
}
