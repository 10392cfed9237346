/*
 * Handles the answers about rewards, gifts and shops, and about what single host platforms offer.
 * A handler usually checks the status, looks up the reward in the config, adds it to Mgr.data,
 * shows it and dispatches an event. Replies that carry only an index or a status rely on that
 * lookup, so the local config decides which items are added. The subscription and sidebar answers
 * arrive under several message names and meet in the two grant functions, which take the
 * controller as an argument because they have no `this` of their own.
 */
import { ItemKind, TaskType } from '../../config/ids';
import { LogUtil } from '../../framework/log/logUtil';
import { Msg } from '../../platform/prompt/msg';
import { MainCmd } from '../../ui/notify/names';
import { ModuleId } from '../../ui/screen/moduleId';
import type { MainController } from '../controller/mainController';
import { Mgr } from '../locator/mgr';
import { MemberInfo } from '../records/guildRecords';
import { ItemInfo } from '../records/itemInfo';
import { settingItems } from '../records/setting';
import { Busy, CSType } from '../requests/busy';
import type { Replies } from './replies';

const SUBSCRIBE_REWARD = 1099;
const WATER_GIFT = 1;

/**
 * Shared by the WX and TT answers. A false status changes nothing. Otherwise the sign is set
 * first, and one list, read from common setting 1099, is both added to the items and shown.
 */
function grantSubscription(controller: MainController, status: boolean): void {
  if (!status) return;
  Mgr.data.User.subscribeRewardSign = 1;
  const reward = settingItems(SUBSCRIBE_REWARD);
  Mgr.data.AddItems(reward);
  Mgr.ani.ShowAlert(reward);
  controller.dispatch(MainCmd.SUBSCRIBE_REWARD);
}

/**
 * Sets the flag and announces it; unlike grantSubscription it adds no items.
 */
function grantSidebar(controller: MainController, status: boolean): void {
  if (!status) return;
  Mgr.data.User.isTTSliderBarGetted = true;
  controller.dispatch(MainCmd.GET_TT_REWARD);
}

export const offerReplies: Replies<MainController> = {
  S_VIP_REWARD({ status }) {
    if (!status) return;
    Mgr.data.User.isVipReward = true;
    Msg.prompLang('CN_757');
  },
  S_VIP_SHOP_INFO(reply) {
    Mgr.data.Main.VIP.parseInfo(reply);
    this.dispatch(MainCmd.VIP_SHOP_INFO);
  },
  S_VIP_SHOP_BUY({ indexId, num }) {
    Mgr.data.Main.VIP.AddHasBuy(indexId, num);
    const row = Mgr.cfg.GetVIPShopCfg(indexId);
    // The same num goes into the cost and the reward, so both cover the whole purchase. Without a
    // config row, undefined is passed in both places.
    Mgr.data.RemoveItems(ItemInfo.createItemsC(row?.costItems, num));
    const rewards = ItemInfo.createItemsC(row?.rewardItems, num);
    Mgr.data.AddItems(rewards);
    Mgr.ani.ShowAlert(rewards);
    this.dispatch(MainCmd.VIP_SHOP_UPDATE);
    Mgr.task.addTaskValue(TaskType.task_20022, num, indexId);
  },
  /** The reward was given when the video ended. */
  S_VIDEO_REWARD() {
    Busy.clearWorking(CSType.type_1246);
  },
  S_SHARE({ itemId }) {
    const kind = Mgr.cfg.GetItemCfg(itemId)?.type;
    // Only vases and flowers have a share reward. An item without a config row has the kind
    // undefined and stops here too.
    if (kind !== ItemKind.Vase && kind !== ItemKind.Flower) return;
    const cells =
      kind === ItemKind.Vase ? Mgr.cfg.getFlowerVaseCfg(itemId)?.vsRewards : Mgr.cfg.getFlowerCfg(itemId)?.rewardItems;
    const rewards = ItemInfo.createItemsC(cells);
    Mgr.ani.ShowItemsGet(rewards);
    Mgr.data.AddItems(rewards);
    Mgr.data.Main.VideoShare.addVS(itemId);
    this.dispatch(MainCmd.VIDEO_SHARE_UPDATE);
    // The harvest screen belongs to flowers only; sharing a vase leaves the open modules alone.
    if (kind === ItemKind.Flower) Mgr.module.closeModule(ModuleId.HarvestModle);
  },
  S_SHARE_TOUCH() {},
  S_GIFT_SHOP(reply) {
    Mgr.data.Main.Recharge.parseGiftShop(reply);
    this.dispatch(MainCmd.ACTIVITY_RECHARGE_UPDATE);
  },
  S_TIME_LIMITED_TRIGGER_GIFT({ type, giftId, endTime }) {
    // Only Id and Time are filled in: the record merely carries the gift and its end time to
    // SetLimitGift.
    const gift = new MemberInfo();
    gift.Id = giftId;
    gift.Time = endTime;
    Mgr.data.Main.Recharge.SetLimitGift(type, gift);
    this.dispatch(MainCmd.LIMIT_GIFT_UPDATE);
    Mgr.way.UpdateActivity();
    // Comes last, so that the gift is already stored when its module opens.
    if (type === WATER_GIFT) Mgr.module.openModule(ModuleId.WaterGiftModule);
  },
  S_HOT_AIR_BALLOON({ data }) {
    Mgr.data.User.UpdateBalloon(data);
  },
  S_GIFT_CODE_V2({ rewardItems }) {
    const rewards = ItemInfo.createItemsI(rewardItems);
    if (rewards.length === 0) return;
    Mgr.data.AddItems(rewards);
    Mgr.ani.ShowItemsGet(rewards);
  },
  S_FLOWER_TREASURE_REWARD({ type, indexId }) {
    Busy.clearWorking(CSType.type_1520);
    // The request kind is free by now. A type other than 1 adds no items and marks no guide reward
    // as taken.
    if (type !== 1) return;
    const rewards = ItemInfo.createItemsC(Mgr.cfg.GetFlowerTreasureGuide(indexId)?.rewardItems);
    Mgr.data.AddItems(rewards);
    Mgr.ani.ShowAlert(rewards);
    Mgr.data.Main.AddGuideReward(indexId);
    this.dispatch(MainCmd.FLOWER_BOOK_UPDATE);
    this.dispatch(MainCmd.REDPOINT_MENU);
  },
  S_RECORD(reply) {
    Mgr.data.Main.DailyRecord.parseRecords(reply);
    this.dispatch(MainCmd.DAILY_RECORD_UPDATE);
  },
};

export const hostReplies: Replies<MainController> = {
  S_WX_SUBSCRIBE() {
    this.dispatch(MainCmd.SUBSCRIBE_UPDATE);
  },
  S_TT_SUBSCRIBE() {
    this.dispatch(MainCmd.SUBSCRIBE_UPDATE);
  },
  S_WX_SUBSCRIBE_REWARD({ status }) {
    grantSubscription(this, status);
  },
  S_TT_SUBSCRIBE_REWARD({ status }) {
    LogUtil.me.trace('订阅奖励返回:', status);
    grantSubscription(this, status);
  },
  S_TT_FEED_SUBSCRIBE() {},
  S_SIDEBAR_REWARD({ status }) {
    grantSidebar(this, status);
  },
  S_SIDEBAR_REWARD_V2({ status }) {
    grantSidebar(this, status);
  },
  S_COLLECT_REWARD({ status }) {
    if (!status) return;
    Mgr.data.User.isTTAddtodeskGetted = true;
    this.dispatch(MainCmd.GET_TT_REWARD2);
  },
  S_GAME_CIRCLE(reply) {
    const { gameClub } = Mgr.data.User;
    const { dailyTask, signIn, signInDays, training, list } = reply;
    // Only these four fields are copied over; list needs its own step because gameData is a map.
    Object.assign(gameClub, { dailyTask, signIn, signInDays, training });
    // Entries are merged by key: a list of [[3, 8]] sets key 3 to 8 and leaves the other keys as
    // they were.
    for (const [key, value] of list) gameClub.gameData.set(key, value);
    this.dispatch(MainCmd.S_GAME_CIRCLE, reply);
  },
};
