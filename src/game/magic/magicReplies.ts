import { Config } from '../../core/config/constants';
import { ItemInfo } from '../../core/config/itemInfo';
import { MapUnit } from '../../core/config/mapIds';
import { Words } from '../../core/framework/text/words';
import { Msg } from '../../core/platform/prompt/msg';
import type { MainController } from '../../core/session/controller/mainController';
import { settle } from '../../core/session/items/settle';
import { Mgr } from '../../core/session/locator/mgr';
import type { Replies } from '../../core/session/replies/replies';
import { MainCmd } from '../../core/ui/notify/names';
import { ModuleId } from '../../core/ui/screen/moduleId';
import { ViewMgr } from '../../core/ui/screen/viewMgr';
import { MagicItem } from './rules';

export const magicReplies: Replies<MainController> = {
  S_GILDING_HELP_INFO(reply) {
    Mgr.data.Main.Magic.parseFriendInfo(reply);
    this.dispatch(MainCmd.MAGIC_FRIEND_INFO);
  },

  S_GILDING_HELP_OPEN({ status }) {
    if (status) Mgr.data.Main.Magic.isOpenFriend = true;
    this.dispatch(MainCmd.MAGIC_FRIEND_UPDATE);
  },

  S_GILDING_HELP_BONUS({ expire }) {
    if (expire) Mgr.data.Main.Magic.friendEndTime = expire;
    this.dispatch(MainCmd.MAGIC_FRIEND_UPDATE);
  },

  /** Others may have helped enough meanwhile: then nothing is left to do there either. */
  S_GILDING_HELP({ status }) {
    const friend = Mgr.data.Main.Home.visitFriend;
    if (friend) friend.canHelp = false;
    Mgr.sceneView.getNpc(MapUnit.MagicHouse)?.hideFriendIcon();
    if (status) Msg.promptText(Words.helpGiven);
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
    Mgr.data.Main.Magic.unlockTrade(pos);
    this.dispatch(MainCmd.MAGIC_TRADE_UPDATE);
  },

  S_GILDING_PRAYER_SALE(reply) {
    Mgr.data.Main.Magic.parseTradeList(reply);
    for (const { itemId, num } of reply.list) Mgr.data.Main.Magic.removeFlower(itemId, num);
    this.dispatch(MainCmd.MAGIC_TRADE_UPDATE);
  },

  S_GILDING_PRAYER_SPEEDUP({ pos }) {
    Mgr.data.Main.Magic.speedTrade(pos);
    this.dispatch(MainCmd.MAGIC_TRADE_UPDATE);
  },

  S_GILDING_PRAYER_REWARD({ pos, rewardList }) {
    Mgr.data.Main.Magic.rewardTrade(pos);
    const items = ItemInfo.createItemsI(rewardList);
    const coins = items.reduce((sum, { count }) => sum + count, 0);
    Mgr.data.addItem(MagicItem.coin, coins);
    Mgr.ani.showItemGet(MagicItem.coin, coins);
    // Those of the place before may still be shown.
    const shown: ItemInfo[] = ViewMgr.me.getView(ModuleId.MagicReward2Module)?.viewData ?? [];
    Mgr.module.openModule(ModuleId.MagicReward2Module, [...shown, ...items]);
    this.dispatch(MainCmd.MAGIC_TRADE_UPDATE);
  },

  /** A flower that was opened before brings seeds or gold instead; the server adds the gold. */
  S_GILDING_VARIATION_OPEN(reply) {
    const { quality, info, constellationId } = reply;
    const { Magic } = Mgr.data.Main;
    Mgr.data.removeItem(MagicItem.tickets[quality - 1] ?? 0, 1);
    const id = info?.itemId ?? 0;
    Magic.unlockFlower(id);
    if (info?.seed) Magic.addSeed(id, info.seed);
    Mgr.module.openModule(ModuleId.MagicReward1Module, reply);
    this.dispatch(MainCmd.MAGIC_BOOK_UPDATE);
    if (constellationId) Mgr.data.removeItems(ItemInfo.createItemsC(Config.Magic.variationOpenCost));
  },

  S_GILDING_EXCHANGE({ id, num }) {
    const row = Mgr.cfg.row('GildingExchange', id);
    settle({ costs: row?.costItems, rewards: row?.rewardItems, times: num, show: 'dialog' });
    Mgr.data.Main.Magic.addExchangeCount(id, num);
    this.dispatch(MainCmd.MAGIC_EXCHANGE_UPDATE);
  },
};
