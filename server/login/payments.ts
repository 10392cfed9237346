import type { PrePayParams } from '../../src/platform/service/records';
import { secret } from './accounts';

/** What a good costs and gives. */
export interface Offer {
  price: number;
  /** Amounts by item id. */
  rewardItems: Record<string, number>;
}

/** What the game sells. */
export interface Shop {
  /** Nothing when the player can't buy it. */
  offerOf(userId: number, order: PrePayParams): Offer | null;
  /** The order is paid: its goods go to the player, once. */
  deliver(userId: number, order: PrePayParams, offer: Offer): void;
}

interface Order {
  userId: number;
  params: PrePayParams;
  offer: Offer;
  /** Only the payment platform and the order's own payload know it. */
  ticket: string;
  isPaid: boolean;
}

/** Orders from their creation until their delivery was told. */
export class Payments {
  private readonly orders = new Map<string, Order>();
  private count = 0;

  constructor(private readonly shop: () => Shop | null) {}

  create(userId: number, params: PrePayParams, now: number, isFree: boolean) {
    const offer = this.shop()?.offerOf(userId, params);
    if (!offer) return null;
    const orderNo = `${now}${String(++this.count).padStart(4, '0')}`;
    const order = { userId, params, offer, ticket: secret(), isPaid: false };
    this.orders.set(orderNo, order);
    if (isFree) this.pay(orderNo, order.ticket);
    return { orderNo, ...offer, payParams: { ticket: order.ticket }, times: 1 };
  }

  /** The payment platform says that the player has paid. */
  pay(orderNo: string, ticket: string): boolean {
    const order = this.orders.get(orderNo);
    if (!order || order.ticket !== ticket) return false;
    if (!order.isPaid) this.shop()?.deliver(order.userId, order.params, order.offer);
    order.isPaid = true;
    return true;
  }

  /** Those of the player's orders that are delivered. */
  delivered(userId: number, orderNos: string[]) {
    return orderNos.flatMap((orderNo) => {
      const order = this.orders.get(orderNo);
      return order?.isPaid && order.userId === userId ? [{ orderNo, rewardItems: order.offer.rewardItems }] : [];
    });
  }
}
