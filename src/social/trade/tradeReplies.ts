/*
 * Applies the server's answers about stalls and sales. Stall data goes to the Trade model, costs
 * and gains are booked on the player's items, and a notice follows. What an unlocking or a higher
 * buying limit costs is worked out here from config and settings, not read from the reply.
 */
import { FixedItemId, TaskType } from '../../config/ids';
import { ItemInfo } from '../../config/itemInfo';
import { jsonList } from '../../framework/text/json';
import type { MainController } from '../../session/controller/mainController';
import { Mgr } from '../../session/locator/mgr';
import { settingText } from '../../session/records/setting';
import type { Replies } from '../../session/replies/replies';
import { Busy, CSType } from '../../session/requests/busy';
import { MainCmd } from '../../ui/notify/names';

/** A bulk sale always takes as many flowers. */
const BULK = 5000;
const PAID_STALL = 1;

export const tradeReplies: Replies<MainController> = {
  S_TRADEITE_INFO(reply) {
    Mgr.data.Main.Trade.parseTradeData(reply);
    this.dispatch(MainCmd.TRADE_UPDATE);
  },
  S_TRADEITE_OFFSHELF({ data }) {
    Mgr.data.Main.Trade.parseOneTradeData(data);
    this.dispatch(MainCmd.TRADE_DOWN_UPDATE);
  },
  S_TRADEITE_UNLOCK({ data }) {
    Mgr.data.Main.Trade.parseOneTradeData(data);
    const row = data && Mgr.cfg.getTradeCfg(data.pos);
    // Only a stall of the paid type costs items. For other types, or when the reply has no stall,
    // nothing is taken and the notice still goes out.
    if (row?.type === PAID_STALL) Mgr.data.RemoveItems(ItemInfo.createItemsC(row.costItems));
    this.dispatch(MainCmd.TRADE_UPDATE);
  },
  S_TRADEITE_BUY_COUNT({ data }) {
    Mgr.data.Main.Trade.parseOneTradeData(data);
    const costs = jsonList<object>(settingText('TradePrices'));
    // The limit in the reply already includes the purchase just made, hence the step back: a
    // buyLimit of 3 is paid with costs[2].
    Mgr.data.RemoveItems(ItemInfo.createItemsI(costs[(data?.buyLimit ?? 0) - 1]));
    this.dispatch(MainCmd.TRADE_UPDATE);
  },
  S_TRADEITE_TRANSACTION(reply) {
    // Cleared ahead of the notice, so that listeners no longer find this purchase under way.
    Busy.clearWorking(CSType.type_1218);
    this.dispatch(MainCmd.TRADE_SHOP_BUY_UPDATE, reply);
    Mgr.task.addTaskValue(TaskType.task_20035, 1, reply.data?.itemId);
  },
  S_TRADEITE_FRIEND_SHOP(reply) {
    Mgr.data.Main.Trade.parseFriendShopList(reply);
    this.dispatch(MainCmd.TRADE_SHOP_LIST_UPDATE);
  },
  S_TRADEITE_DUMPING({ itemId, gold }) {
    Mgr.data.Main.Trade.canSell = false;
    // The reply names the flower and the gold but no amount, so the fixed one is taken off.
    Mgr.data.RemoveItem(itemId, BULK);
    Mgr.data.AddItem(FixedItemId.Gold, gold);
    Mgr.ani.ShowAlert([ItemInfo.create(FixedItemId.Gold, gold)]);
    this.dispatch(MainCmd.TRADE_SELL_UPDATE);
  },
};
