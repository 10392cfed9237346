/*
 * Brings the answers about orders, trains, vases, exchanges and the magic building into the
 * session. Most handlers hand the reply to a model under Mgr.data.Main, which parses it, and then
 * dispatch the matching event; the parsing comes first because listeners may read the model at
 * once. Where the player pays or earns, the items are changed here as well, from config rows,
 * settings or the reply's own list. The super order handlers also share one function that opens
 * their screen.
 */
import { Config } from '../../config/constants';
import { ItemKind } from '../../config/ids';
import type { S_CHALLENGE_ORDER_START_V2 } from '../../net/messages';
import { Msg } from '../../platform/prompt/msg';
import { MainCmd } from '../../ui/notify/names';
import { ModuleId } from '../../ui/screen/moduleId';
import type { MainController } from '../controller/mainController';
import { Mgr } from '../locator/mgr';
import { ItemInfo } from '../records/itemInfo';
import { settingItems } from '../records/setting';
import { Busy, CSType } from '../requests/busy';
import type { Replies } from './replies';

const TRAIN_COST = 1021;
const MAGIC_BUILDING = 104;
const MAGIC_COIN = 20030056;

/**
 * An open module is left as it is, so a challenge that begins while its screen is showing does not
 * open it again.
 */
function openSuperOrder(): void {
  if (!Mgr.module.isOpen(ModuleId.SuperOrderModule)) Mgr.module.openModule(ModuleId.SuperOrderModule);
}

/** A challenge begins, also for the second time. */
function onGetSuperOrderStart(this: MainController, reply: S_CHALLENGE_ORDER_START_V2): void {
  // Start and repeat both free this one request kind. The reply is then parsed before the actor,
  // the screen and the listeners are told, since they may read the order.
  Busy.clearWorking(CSType.type_super_order);
  Mgr.data.Main.Order.parseOrderCStart(reply);
  Mgr.actor.refreshSuperActor();
  openSuperOrder();
  this.dispatch(MainCmd.SUPER_ORDER_UPDATE);
}

export const orderReplies: Replies<MainController> = {
  S_FLOWER_ORDER_REFRESH(reply) {
    Mgr.data.Main.Order.parseFreshResult(reply);
    this.dispatch(MainCmd.ORDER_FRESH);
  },
  S_FLOWER_MARKET_INFO({ data }) {
    Mgr.data.Main.Order.parseOrderShopData(data);
    this.dispatch(MainCmd.ORDER_SHOP_INFO);
    Mgr.actor.CreateTrain();
  },
  /** The first new train of a day is free. */
  S_FLOWER_MARKET_REFRESH({ data }) {
    Mgr.data.Main.Order.parseOrderShopData(data);
    // The count includes the train that has just come: 1 takes nothing, 2 takes the items of
    // common setting 1021. Without data it counts as 0 and nothing is taken.
    if ((data?.refreshCount ?? 0) > 1) Mgr.data.RemoveItems(settingItems(TRAIN_COST));
    this.dispatch(MainCmd.ORDER_SHOP_FRESH);
    Mgr.actor.CreateTrain();
  },
  S_CUSTOMER_ORDER_REFRESH({ list }) {
    Mgr.data.Main.Order.parseNPCOrderData(list);
    Mgr.actor.createCustomOrder(true);
  },

  S_CHALLENGE_ORDER_START_V2: onGetSuperOrderStart,
  S_CHALLENGE_ORDER_AGAIN_V2: onGetSuperOrderStart,
  S_CHALLENGE_ORDER_AGAIN(reply) {
    Mgr.data.Main.Order.parseOrderCStart(reply);
    Mgr.data.RemoveItems(ItemInfo.createItemsC(Config.OrderC.onceMore));
    this.dispatch(MainCmd.SUPER_ORDER_UPDATE);
    openSuperOrder();
  },

  S_VASE_FLOWER_SPECTRUM({ list }) {
    Mgr.data.Main.Vase.rewards = list;
    this.dispatch(MainCmd.VASE_UPDATE);
  },
  S_FLOWER_STAR_ACTIVATION({ data }) {
    Mgr.data.Main.Vase.setStarInfo(data);
    this.dispatch(MainCmd.FLOWER_STAR_ACTIVATION);
  },
  S_FLOWER_STAR_REPLACE({ data }) {
    Mgr.data.Main.Vase.setStarInfo(data);
    this.dispatch(MainCmd.FLOWER_STAR_REPLACE);
  },
  S_COLLECTION(reply) {
    Mgr.data.Main.Collect.parsePro(reply);
    this.dispatch(MainCmd.COLLECT_UPDATE);
  },
  S_EXCHANGE_INFO(reply) {
    Mgr.data.Main.Exchange.parseInfo(reply);
    this.dispatch(MainCmd.EXCHANGE_UPDATE);
  },
  S_EXCHANGE(reply) {
    Mgr.data.Main.Exchange.parseExchange(reply);
    const row = Mgr.cfg.getExchangeShopCfgById(reply.indexId);
    // A row of another activity moves no items, yet the exchange is still parsed above and
    // announced below.
    if (row?.activityId === reply.activityId) {
      const { num } = reply;
      Mgr.data.RemoveItems(ItemInfo.createItemsC(row.costItems, num));
      const rewards = ItemInfo.createItemsC(row.rewardItems, num);
      // The first reward alone decides how the whole list is shown. With no rewards the kind is
      // not set, and the list counts as ordinary.
      const kind = rewards[0] && Mgr.cfg.GetItemCfg(rewards[0].Id)?.type;
      const isSpecial = kind === ItemKind.FlowerCard || kind === ItemKind.Vase;
      // The two displays stand on either side of AddItems: ordinary rewards are shown before they
      // are added, a list led by a flower card or vase after.
      if (!isSpecial) Mgr.ani.ShowItemsGet(rewards);
      Mgr.data.AddItems(rewards);
      if (isSpecial) Mgr.ani.ShowAlert(rewards);
    }
    this.dispatch(MainCmd.EXCHANGE_UPDATE);
  },
};

export const magicReplies: Replies<MainController> = {
  S_GILDING_HELP_INFO(reply) {
    Mgr.data.Main.Magic.parseFriendInfo(reply);
    this.dispatch(MainCmd.MAGIC_FRIEND_INFO);
  },
  S_GILDING_HELP_OPEN({ status }) {
    if (status) Mgr.data.Main.Magic.IsOpenFriend = true;
    this.dispatch(MainCmd.MAGIC_FRIEND_UPDATE);
  },
  S_GILDING_HELP_BONUS({ expire }) {
    // An expire of 0, or none, keeps the end time already stored; the event goes out in either
    // case.
    if (expire) Mgr.data.Main.Magic.FriendEndTime = expire;
    this.dispatch(MainCmd.MAGIC_FRIEND_UPDATE);
  },
  S_GILDING_HELP({ status }) {
    if (!status) return;
    const friend = Mgr.data.Main.Home.visitFriend;
    // Changes the record of the friend being visited, if there still is one when the reply comes.
    if (friend) friend.canHelp = false;
    Mgr.sceneView.getNpc(MAGIC_BUILDING)?.hideFriendIcon();
    Msg.prompLang('CN_2316');
  },
  S_GILDING(reply) {
    Mgr.data.Main.Magic.parseInfo(reply);
    this.dispatch(MainCmd.MAGIC_UPDATE);
  },
  S_GILDING_VARIATION_LOG(reply) {
    this.dispatch(MainCmd.MAGIC_BOOK_LOG, reply);
  },
  S_GILDING_VARIATION_UPGRADE({ info }) {
    if (info) Mgr.data.Main.Magic.parseFlower(info);
    this.dispatch(MainCmd.MAGIC_BOOK_UPDATE);
  },
  S_GILDING_PRAYER(reply) {
    Mgr.data.Main.Magic.parseTradeList(reply);
    this.dispatch(MainCmd.MAGIC_TRADE_INFO);
  },
  S_GILDING_PRAYER_UNLOCK({ pos }) {
    Mgr.data.Main.Magic.UnlockTrade(pos);
    this.dispatch(MainCmd.MAGIC_TRADE_UPDATE);
  },
  S_GILDING_PRAYER_SALE(reply) {
    Mgr.data.Main.Magic.parseTradeList(reply);
    // Parsing the trade list does not replace this step: the flowers handed over are taken from
    // the stock one entry at a time.
    for (const { itemId, num } of reply.list) Mgr.data.Main.Magic.RemoveFlower(itemId, num);
    this.dispatch(MainCmd.MAGIC_TRADE_UPDATE);
  },
  S_GILDING_PRAYER_SPEEDUP({ pos }) {
    Mgr.data.Main.Magic.SpeedTrade(pos);
    this.dispatch(MainCmd.MAGIC_TRADE_UPDATE);
  },
  S_GILDING_PRAYER_REWARD({ pos, rewardList }) {
    Mgr.data.Main.Magic.RewardTrade(pos);
    const items = ItemInfo.createItemsI(rewardList);
    // The counts are added up whatever the items are: entries of 3 and 4 give 7 of MAGIC_COIN. The
    // separate entries go only to the reward screen; what the player receives here is the one sum.
    const coins = items.reduce((sum, { Count }) => sum + Count, 0);
    Mgr.data.AddItem(MAGIC_COIN, coins);
    Mgr.ani.ShowItemGet(MAGIC_COIN, coins);
    Mgr.module.openModule(ModuleId.MagicReward2Module, items);
    this.dispatch(MainCmd.MAGIC_TRADE_UPDATE);
  },
};
