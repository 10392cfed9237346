import { FixedItemId, TaskType } from '../../../core/config/ids';
import { ItemInfo } from '../../../core/config/itemInfo';
import type { MainController } from '../../../core/session/controller/mainController';
import { settle } from '../../../core/session/items/settle';
import { Mgr } from '../../../core/session/locator/mgr';
import { settingList, settingText } from '../../../core/session/records/setting';
import type { Replies } from '../../../core/session/replies/replies';
import { MainCmd } from '../../../core/ui/notify/names';
import { isForSale, SURPLUS } from './rules';

export const tradeReplies: Replies<MainController> = {
  S_TRADEITE_INFO(reply) {
    Mgr.data.Main.Trade.parseTradeData(reply);
    this.dispatch(MainCmd.TRADE_UPDATE);
  },
  S_TRADEITE_ONSHELF(reply) {
    const { data } = reply;
    Mgr.data.Main.Trade.parseOneTradeData(data);
    if (data) Mgr.data.removeItem(data.itemId, data.num);
    if (data?.itemId && data.password) Mgr.data.removeItems(ItemInfo.createItemsM(settingText('StallLock')));
    this.dispatch(MainCmd.TRADE_UP_UPDATE, reply);
    Mgr.task.addTaskValue(TaskType.traded, 1, data?.itemId);
  },
  /** What lay there comes back. */
  S_TRADEITE_OFFSHELF({ data }) {
    const offer = Mgr.data.Main.Trade.parseOneTradeData(data);
    if (offer) Mgr.data.addItem(offer.flowerId, offer.count);
    this.dispatch(MainCmd.TRADE_DOWN_UPDATE);
  },
  S_TRADEITE_UNLOCK({ data }) {
    Mgr.data.Main.Trade.parseOneTradeData(data);
    const row = data && Mgr.cfg.row('TradeIte', data.pos);
    if (row && isForSale(row)) Mgr.data.removeItems(ItemInfo.createItemsC(row.costItems));
    this.dispatch(MainCmd.TRADE_UPDATE);
  },
  S_TRADEITE_BUY_COUNT({ data }) {
    Mgr.data.Main.Trade.parseOneTradeData(data);
    const costs = settingList<object>('TradePrices');
    Mgr.data.removeItems(ItemInfo.createItemsI(costs[(data?.buyLimit ?? 0) - 1]));
    this.dispatch(MainCmd.TRADE_UPDATE);
  },
  S_TRADEITE_TRANSACTION(reply) {
    // By now the place is empty: the client knows what lay there.
    const offer = Mgr.data.Main.Trade.parseBought(reply.data);
    if (offer) {
      settle({
        costs: new Map([[FixedItemId.Gold, offer.total]]),
        rewards: new Map([[offer.flowerId, offer.count]]),
        show: 'fly',
      });
    }
    this.dispatch(MainCmd.TRADE_SHOP_BUY_UPDATE, reply);
    this.dispatch(MainCmd.TRADE_SHOP_LIST_UPDATE);
    Mgr.task.addTaskValue(TaskType.stallBought, 1, offer?.flowerId);
  },
  S_TRADEITE_FRIEND_SHOP(reply) {
    Mgr.data.Main.Trade.parseFriendShopList(reply);
    this.dispatch(MainCmd.TRADE_SHOP_LIST_UPDATE);
  },
  S_TRADEITE_DUMPING({ itemId, gold }) {
    Mgr.data.Main.Trade.canSell = false;
    Mgr.data.removeItem(itemId, SURPLUS.sold);
    Mgr.data.addItem(FixedItemId.Gold, gold);
    Mgr.ani.showAlert([ItemInfo.create(FixedItemId.Gold, gold)], false);
    this.dispatch(MainCmd.TRADE_SELL_UPDATE);
  },
};
