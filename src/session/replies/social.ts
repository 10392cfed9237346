/*
 * Handles the answers about friends, invitations, trading, mail and rankings. The models under
 * Mgr.data.Main take in the reply first, and an event then tells the screens to read them; a few
 * replies are passed on with the event instead. Rewards and costs are looked up in the config by
 * the index in the reply and applied to the items here. Two handlers also set a red point, which
 * must follow the parsing because it is worked out from the new list, and two ask the controller
 * for a further step.
 */
import { FixedItemId, TaskType } from '../../config/ids';
import { StringUtil } from '../../framework/text/stringUtil';
import { Msg } from '../../platform/prompt/msg';
import { MainCmd } from '../../ui/notify/names';
import type { MainController } from '../controller/mainController';
import { Mgr } from '../locator/mgr';
import { RedPointType } from '../models/redPointData';
import { ItemInfo } from '../records/itemInfo';
import { settingItems } from '../records/setting';
import { Busy, CSType } from '../requests/busy';
import type { Replies } from './replies';

const INVITED_REWARD = 1097;
const BUY_COUNT_COSTS = 1028;
/** A bulk sale always takes as many flowers. */
const BULK = 5000;
const PAID_STALL = 1;

/**
 * Adds the items before showing them, and uses one list for both, so what the player sees is what
 * was added.
 */
function grant(items: ItemInfo[]): void {
  Mgr.data.AddItems(items);
  Mgr.ani.ShowItemsGet(items);
}

/**
 * Level and daily rewards live in the same config table, so one lookup by id serves both handlers;
 * an id without a row passes undefined on.
 */
const inviteReward = (id: number) => ItemInfo.createItemsC(Mgr.cfg.GetIFriendReward(id)?.rewardItems);

export const friendReplies: Replies<MainController> = {
  S_SOCIAL_MESSAGE(reply) {
    this.dispatch(MainCmd.SOCIAL_UPDATE, reply);
  },
  S_FRIEND_V2(reply) {
    Mgr.data.Main.Friend.parseFriendList(reply);
    this.dispatch(MainCmd.FRIEND_UPDATE);
  },
  S_FRIEND_APPLICATION(reply) {
    const { Friend, RedPoint } = Mgr.data.Main;
    Friend.parseFriendAList(reply);
    this.dispatch(MainCmd.FRIEND_APPLAICTION_UPDATE);
    // Worked out from the list parsed just above; an empty list puts the mark out again.
    RedPoint.SetRedPoint(RedPointType.FRIEND, Friend.FriendAList.length > 0);
    this.dispatch(MainCmd.REDPOINT_FRIEND);
  },
  S_FRIEND_APPLY({ status }) {
    Msg.prompLang(status ? 'CN_157' : 'CN_158');
    this.dispatch(MainCmd.FRIEND_RECOMMEND_UPDATE);
    Mgr.task.addTaskValue(TaskType.task_20027, 1);
  },
  S_FRIEND_RECOMMEND(reply) {
    Mgr.data.Main.Friend.parseFriendRList(reply);
    this.dispatch(MainCmd.FRIEND_RECOMMEND_UPDATE);
  },
  S_FRIEND_DELETE(reply) {
    Mgr.data.Main.Friend.parseFriendDelete(reply);
    this.dispatch(MainCmd.FRIEND_UPDATE);
  },
  /** The reply only says whose mark has changed. */
  S_FRIEND_MARKING({ friendId }) {
    const friend = Mgr.data.Main.Friend.FriendList.find(({ Id }) => Id === friendId);
    // The value is flipped and not set, so a reply must be applied exactly once: a second run for
    // the same change would bring back the old mark. A friend who is not in the list is passed
    // over.
    if (friend) friend.IsMarking = !friend.IsMarking;
    this.dispatch(MainCmd.FRIEND_UPDATE);
  },
  S_FLOWER_HALL_FRIEND(reply) {
    this.dispatch(MainCmd.FRIEND_INFO_UPDATE, reply);
  },
  S_FLOWER_HALL(reply) {
    Mgr.data.Main.Person.parseFlowerInfo(reply);
    this.dispatch(MainCmd.PERSONAL_FLOWER_INFO);
  },
  S_FLOWER_HALL_UNLOCK({ indexId }) {
    // An index of 0, or none, stands for no unlock: no flower is opened, no cost is taken and no
    // event goes out.
    if (!indexId) return;
    Mgr.data.Main.Person.UnlockFlower(indexId);
    Mgr.data.RemoveItems(ItemInfo.createItemsC(Mgr.cfg.GetFlowerHallCfg(indexId)?.costItems));
    this.dispatch(MainCmd.PERSONAL_FLOWER_UPDATE);
  },
  S_FLOWER_HALL_SAVE({ status }) {
    // Changes no record itself; after a successful save the controller is asked for the flower
    // info.
    if (status) this.GetFlowerInfo();
  },

  S_INVITE_FRIEND(reply) {
    Mgr.data.Main.Friend.parseIFriendInfo(reply);
    this.dispatch(MainCmd.IFRIEND_UPDATE);
  },
  S_RECEIVE_INVITE_LV_REWARD({ indexId }) {
    if (!indexId) return;
    Mgr.data.Main.Friend.AddIReward(indexId);
    grant(inviteReward(indexId));
    this.dispatch(MainCmd.IFRIEND_UPDATE);
  },
  S_RECEIVE_INVITE_DAY_REWARD({ indexId }) {
    if (!indexId) return;
    Mgr.data.Main.Friend.AddIDailyReward(indexId);
    grant(inviteReward(indexId));
    this.dispatch(MainCmd.IFRIEND_UPDATE);
  },
  S_REMOVE_BE_INVITED({ friendsId }) {
    if (!friendsId) return;
    Mgr.data.Main.Friend.RemoveIFriend(friendsId);
    this.dispatch(MainCmd.IFRIEND_UPDATE);
  },
  S_BE_INVITED({ inviteBe }) {
    if (!inviteBe) return;
    Mgr.data.Main.Friend.IBeCode = inviteBe;
    this.dispatch(MainCmd.IFRIEND_UPDATE);
  },
  S_RECEIVE_BE_INVITE_REWARD({ status }) {
    if (!status) return;
    Mgr.data.Main.Friend.IBeReward = true;
    grant(settingItems(INVITED_REWARD));
    this.dispatch(MainCmd.IFRIEND_UPDATE);
  },
};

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
    // Only a stall whose config type is 1 takes items. Without data or a config row the charge is
    // skipped, and the event still goes out.
    if (row?.type === PAID_STALL) Mgr.data.RemoveItems(ItemInfo.createItemsC(row.costItems));
    this.dispatch(MainCmd.TRADE_UPDATE);
  },
  S_TRADEITE_BUY_COUNT({ data }) {
    Mgr.data.Main.Trade.parseOneTradeData(data);
    const costs: object[] = StringUtil.$jsonToArray(Mgr.cfg.getCommonConfigCfg(BUY_COUNT_COSTS)?.param ?? '');
    // The limit counts from 1 but the list from 0, so a new buyLimit of 1 takes costs[0] and 3
    // takes costs[2]. Without data the index is -1, which yields undefined.
    Mgr.data.RemoveItems(ItemInfo.createItemsI(costs[(data?.buyLimit ?? 0) - 1]));
    this.dispatch(MainCmd.TRADE_UPDATE);
  },
  S_TRADEITE_TRANSACTION(reply) {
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
    // The number of flowers is fixed here, while the gold for them comes from the reply.
    Mgr.data.RemoveItem(itemId, BULK);
    Mgr.data.AddItem(FixedItemId.Gold, gold);
    Mgr.ani.ShowAlert([ItemInfo.create(FixedItemId.Gold, gold)]);
    this.dispatch(MainCmd.TRADE_SELL_UPDATE);
  },
};

export const mailReplies: Replies<MainController> = {
  S_MAIL(reply) {
    const { Mail, RedPoint } = Mgr.data.Main;
    Mail.parseMail(reply);
    this.dispatch(MainCmd.MAIL_UPDATE);
    // Lit while at least one mail has isGet unset; with no mails at all, some() gives false and
    // the mark goes out.
    RedPoint.SetRedPoint(
      RedPointType.MAIL,
      Mail.Mails.some(({ isGet }) => !isGet),
    );
    this.dispatch(MainCmd.REDPOINT_MENU);
  },
  S_MAIL_DEL(reply) {
    Mgr.data.Main.Mail.parseDeleteMail(reply);
    this.dispatch(MainCmd.MAIL_UPDATE);
  },
  /** A mail with nothing to claim has been read by following its link. */
  S_MAIL_JUMP_LINK(reply) {
    const { Mail } = Mgr.data.Main;
    Mail.parseGoMail(reply);
    // Looked up after parseGoMail has run, so a mail that is no longer held then opens no page and
    // is not marked as read.
    const mail = Mail.GetMail(reply.mailId);
    if (mail) Mgr.plat.platform.gotoPage(mail.Link);
    this.dispatch(MainCmd.MAIL_UPDATE);
    if (mail && ItemInfo.createItemsM(mail.Rewards).length === 0) this.ReadMail([reply.mailId]);
  },
  S_RANK_CYCLE(reply) {
    Mgr.data.Main.FlowerRank.parseRankData(reply);
    this.dispatch(MainCmd.FlowerRankUpdate);
  },
  S_RANK_DAILY(reply) {
    Mgr.data.Main.parseDailyRank(reply);
    this.dispatch(MainCmd.DAILY_RANK_UPDATE);
  },
};
