/*
 * Applies the server's answers to opening a flower and to exchanging goods. Both handlers bring
 * the magic data up to date before they dispatch their notice, so listeners that redraw on it read
 * the new state.
 */
import { Config } from '../config/constants';
import type { MainController } from '../session/controller/mainController';
import { Mgr } from '../session/locator/mgr';
import { ItemInfo } from '../session/records/itemInfo';
import type { Replies } from '../session/replies/replies';
import { MainCmd } from '../ui/notify/names';
import { ModuleId } from '../ui/screen/moduleId';
import { MagicItem } from './rules';

export const magicBookReplies: Replies<MainController> = {
  /** A flower that was opened before brings seeds or gold instead; the server adds the gold. */
  S_GILDING_VARIATION_OPEN(reply) {
    const { quality, info, constellationId } = reply;
    const { Magic } = Mgr.data.Main;
    // Qualities count from 1 and the list from 0: quality 3 uses up tickets[2]. A quality outside
    // the list falls back to id 0.
    Mgr.data.RemoveItem(MagicItem.tickets[quality - 1] ?? 0, 1);
    const id = info?.itemId ?? 0;
    Magic.UnlockFlower(id);
    if (info?.seed) Magic.AddSeed(id, info.seed);
    Mgr.module.openModule(ModuleId.MagicReward1Module, reply);
    this.dispatch(MainCmd.MAGIC_BOOK_UPDATE);
    // A reply that names a constellation also takes the items of variationOpenCost, on top of the
    // ticket.
    if (constellationId) Mgr.data.RemoveItems(ItemInfo.createItemsC(Config.Magic.variationOpenCost));
  },

  S_GILDING_EXCHANGE({ id, num }) {
    const row = Mgr.cfg.GetMagicExchange(id);
    const rewards = ItemInfo.createItemsC(row?.rewardItems, num);
    Mgr.data.RemoveItems(ItemInfo.createItemsC(row?.costItems, num));
    Mgr.data.AddItems(rewards);
    Mgr.ani.ShowAlert(rewards);
    Mgr.data.Main.Magic.AddExchangeCount(id, num);
    this.dispatch(MainCmd.MAGIC_EXCHANGE_UPDATE);
  },
};
