import { Config } from '../../core/config/constants';
import { ItemInfo } from '../../core/config/itemInfo';
import type { S_CHALLENGE_ORDER_START_V2 } from '../../core/net/messages';
import type { MainController } from '../../core/session/controller/mainController';
import { Mgr } from '../../core/session/locator/mgr';
import { settingItems } from '../../core/session/records/setting';
import type { Replies } from '../../core/session/replies/replies';
import { MainCmd } from '../../core/ui/notify/names';
import { ModuleId } from '../../core/ui/screen/moduleId';

function openSuperOrder(): void {
  if (!Mgr.module.isOpen(ModuleId.SuperOrderModule)) Mgr.module.openModule(ModuleId.SuperOrderModule);
}

/** A challenge begins, also for the second time. */
function onGetSuperOrderStart(this: MainController, reply: S_CHALLENGE_ORDER_START_V2): void {
  Mgr.data.Main.Order.challenge.parseOrderCStart(reply);
  // On a slow line its customer may have been sent away.
  Mgr.actor.arrivals.createSuperOrders();
  Mgr.actor.refreshSuperActor();
  openSuperOrder();
  this.dispatch(MainCmd.SUPER_ORDER_UPDATE);
}

/** What the server tells of new orders. */
export const orderReplies: Replies<MainController> = {
  S_FLOWER_ORDER_REFRESH(reply) {
    Mgr.data.Main.Order.parseFreshResult(reply);
    this.dispatch(MainCmd.ORDER_FRESH);
  },
  S_FLOWER_MARKET_INFO({ data }) {
    Mgr.data.Main.Order.parseOrderShopData(data);
    this.dispatch(MainCmd.ORDER_SHOP_INFO);
    Mgr.actor.arrivals.createTrain();
  },
  /** The first exchange of a train's goods is free. */
  S_FLOWER_MARKET_REFRESH({ data }) {
    Mgr.data.Main.Order.parseOrderShopData(data);
    if ((data?.refreshCount ?? 0) > 1) Mgr.data.removeItems(settingItems('TrainPrice'));
    this.dispatch(MainCmd.ORDER_SHOP_FRESH);
    Mgr.actor.arrivals.createTrain();
  },
  S_CUSTOMER_ORDER_REFRESH({ list }) {
    Mgr.data.Main.Order.parseNPCOrderData(list);
    Mgr.actor.arrivals.createCustomOrder(true);
  },

  S_CHALLENGE_ORDER_START_V2: onGetSuperOrderStart,
  S_CHALLENGE_ORDER_AGAIN_V2: onGetSuperOrderStart,
  S_CHALLENGE_ORDER_AGAIN(reply) {
    Mgr.data.Main.Order.challenge.parseOrderCStart(reply);
    Mgr.data.removeItems(ItemInfo.createItemsC(Config.OrderC.onceMore));
    this.dispatch(MainCmd.SUPER_ORDER_UPDATE);
    openSuperOrder();
  },
};
