import { FixedItemId } from '../../core/config/ids';
import { MapUnit } from '../../core/config/mapIds';
import type {
  CustomerOrder,
  FlowerMarket,
  FlowerOrder,
  S_CUSTOMER_ORDER_DEAL,
  S_FLOWER_ORDER_COMMIT,
  S_FLOWER_ORDER_REFRESH,
} from '../../core/net/messages';
import { reportEvent } from '../../core/platform/reports';
import { controllers } from '../../core/session/controller/controllers';
import { Mgr } from '../../core/session/locator/mgr';
import { OrderInfo } from '../../core/session/records/orderInfo';
import { boosts } from './boosts';
import { Challenge } from './challenge';
import { OrderShopInfo } from './orderShopInfo';
import { boosted, boostOf } from './rules';

const MARKET_PAUSE = 60_000;
const DELIVERED = 1;

/** Everything that is ordered in the garden: at the order building, by customers, by the train, and in a challenge. */
export class OrderData {
  /** The order of the order building is the first and only one. */
  readonly orderInfos: OrderInfo[] = [];
  /** Flower orders delivered today. */
  orderCount = 0;
  /** Of the flower market, as it was at login. */
  status = 0;
  readonly npcOrderInfos: CustomerOrder[] = [];
  /** The train; unknown until the server has told. */
  orderShop: OrderShopInfo | undefined;
  /** When the server was asked for it last. */
  private marketAsked = 0;
  readonly challenge = new Challenge();

  // The order building

  parseOrderData(order: FlowerOrder): void {
    const info = OrderInfo.create();
    info.setData(order);
    this.orderInfos[0] = info;
  }

  parseFreshResult({ data }: S_FLOWER_ORDER_REFRESH): void {
    if (data) this.orderInfos[0]?.setData(data);
  }

  /** The order was delivered: takes what it asked for, gives what it brings, and goes on to the next. */
  parseCompleteResult({ data, buffNum }: S_FLOWER_ORDER_COMMIT): void {
    const [order] = this.orderInfos;
    if (order) {
      Mgr.data.removeItems(order.target);
      let gold = 0;
      for (const { id, count } of order.reward) {
        const base = id === FixedItemId.Gold ? count + buffNum : count;
        if (id === FixedItemId.Gold) gold = base;
        const amount = boosted(base, boostOf(id, boosts()));
        Mgr.data.addItem(id, amount);
        Mgr.ani.showItemGet(id, amount);
      }
      reportEvent('Flower_Order', { order_success2: 1, coin_get: gold });
      if (data) order.setData(data);
    }
    this.orderCount++;
    Mgr.actor.arrivals.createSuperOrders();
  }

  // Customers

  parseNPCOrderData(orders: readonly CustomerOrder[]): void {
    this.npcOrderInfos.length = 0;
    this.npcOrderInfos.push(...orders);
  }

  parseNPCDealResult({ list }: S_CUSTOMER_ORDER_DEAL): void {
    if (!list) return;
    const place = this.npcOrderInfos.findIndex(({ indexId }) => indexId === list.indexId);
    if (place >= 0) this.npcOrderInfos[place] = list;
  }

  getOrderNpcInfo(index: number): CustomerOrder | undefined {
    return this.npcOrderInfos.find(({ indexId }) => indexId === index);
  }

  // The flower market

  parseOrderShopData(market: FlowerMarket | undefined): void {
    if (!market) return;
    this.orderShop ??= new OrderShopInfo();
    this.orderShop.setData(market);
    Mgr.sceneView.getNpc(MapUnit.Station)?.updateTime();
  }

  /** Another train may have come. */
  checkOrderShop(now: number): void {
    const { orderShop, marketAsked } = this;
    if (orderShop?.status !== DELIVERED || now < orderShop.nextTime || now - marketAsked < MARKET_PAUSE) return;
    this.marketAsked = now;
    controllers.main.getOrderShopInfo();
  }

  resetOrderShop(): void {
    if (this.orderShop) this.orderShop.times = 0;
  }
}
