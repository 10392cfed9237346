import { ActAndFunType } from '../../core/config/ids';
import { CUSTOMERS } from '../../core/config/limits';
import { controllers } from '../../core/session/controller/controllers';
import type { Feature } from '../../core/session/feature';
import { Mgr } from '../../core/session/locator/mgr';
import { setting } from '../../core/session/records/setting';
import type { RequestMethods } from '../../core/session/requests/request';
import { CollectData } from './collector/collectData';
import { collectorReplies } from './collector/collectorReplies';
import { deliveryReplies } from './deliveryReplies';
import { OrderData } from './orderData';
import { orderReplies } from './orderReplies';
import { orderRequests } from './orderRequests';

/** The orders of the garden, and the collector. */
export const orders: Feature = {
  models: { Order: () => new OrderData(), Collect: () => new CollectData() },
  requests: { MainController: orderRequests },
  replies: { MainController: { ...orderReplies, ...deliveryReplies, ...collectorReplies } },
  functions: {
    [ActAndFunType.Order_Shop]: { ask: () => !Mgr.data.Main.Order.orderShop && controllers.main.getOrderShopInfo() },
    // The login tells of the customers that there are.
    [ActAndFunType.Order_NPC]: {
      ask: () => Mgr.data.Main.Order.npcOrderInfos.length === 0 && controllers.main.npcOrderFresh(CUSTOMERS),
    },
    // The day's orders may have been delivered before there were challenges.
    [ActAndFunType.Flower_Challenge]: {
      ask() {
        Mgr.actor.arrivals.createSuperOrders();
        return false;
      },
    },
  },
  login({ flowerOrder, customerOrderList, challengeOrder, otherParams }) {
    const { Order } = Mgr.data.Main;
    if (flowerOrder) Order.parseOrderData(flowerOrder);
    Order.parseNPCOrderData(customerOrderList);
    Order.orderCount = otherParams?.flowerOrderCount ?? 0;
    if (challengeOrder) Order.challenge.parseOrderCData(challengeOrder, otherParams?.challengeOrderComplete ?? []);
    Order.status = otherParams?.flowerMarketStatus ?? 0;
  },
  onLevel: (level) => level === setting('TrainLevel') && controllers.main.getOrderShopInfo(),
  onSecond: {
    market: (now) => Mgr.data.Main.Order.checkOrderShop(now),
    challenge: (now) => Mgr.data.Main.Order.challenge.check(now),
  },
  onMidnight: {
    orders(now) {
      const { Order } = Mgr.data.Main;
      Order.orderCount = 0;
      Order.challenge.startDay(now);
    },
    market: () => Mgr.data.Main.Order.resetOrderShop(),
  },
  later: () => import('./screens'),
};

declare module '../../core/session/models/mainData' {
  interface Models {
    Order: OrderData;
    Collect: CollectData;
  }
}
declare module '../../core/ui/notify/notices' {
  interface NoticeData {
    /** The place of the customer who was served or sent away. */
    ORDER_NPC_DEAL: number;
  }
}
declare module '../../core/session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof orderRequests> {}
}
