import { ActAndFunType, FixedItemId } from '../../../core/config/ids';
import type { CfgItem } from '../../../core/config/tables/cells';
import { SdkReporterIns } from '../../../core/framework/records/sdkReporterIns';
import { TA_ReportEvent } from '../../../core/platform/reports';
import { settle } from '../../../core/session/items/settle';
import { Mgr } from '../../../core/session/locator/mgr';
import { setting } from '../../../core/session/records/setting';
import type { Replies } from '../../../core/session/replies/replies';
import { ActivityCmd } from '../../../core/ui/notify/names';
import { boosted } from '../../orders/rules';
import { floorOf, Gift, isBoxOrKey, priceOf } from './rules';

const hunt = () => Mgr.data.Activity.SurpriseFind;

/** What VIPs get of a reward: more experience. */
export const forPlayer = (itemId: number, count: number): number =>
  itemId === FixedItemId.Exp && Mgr.data.User.isVip ? boosted(count, 1 + setting('VipExp') / 100) : count;

/** Things that the hunt counts by itself. Answers what was told of by that. */
function count(activityId: number, items: ReadonlyMap<number, number>): string[] {
  const row = Mgr.cfg.row('Treasure', activityId);
  if (!row) return [];
  const data = hunt();
  const [gifts, boxes, stamina] = [row.giftId, row.giftBoxId, row.pointId].map((id) => items.get(id) ?? 0);
  data.giftCount += gifts;
  data.giftBoxCount += boxes;
  data.stamina += stamina;
  return [
    ...(gifts ? [ActivityCmd.SURPRISE_FIND_SEND_UPDATE] : []),
    ...(stamina ? [ActivityCmd.SURPRISE_FIND_UPDATE] : []),
  ];
}

const amounts = (items: readonly CfgItem[], times = 1) =>
  new Map(items.map(({ entityID, value }) => [Number(entityID), Number(value) * times]));

/** One thing that lay in a cell. */
function dig(activityId: number, floor: number, cell: number, itemId: number, amount: number): void {
  const row = Mgr.cfg.row('Treasure', activityId);
  const data = hunt();
  if (row && isBoxOrKey(row, itemId)) data.addFound(itemId);
  else if (itemId === row?.orderId) data.orderCount += amount;
  else if (itemId === row?.giftId) data.giftCount += amount;
  else if (itemId === row?.giftBoxId) data.giftBoxCount += amount;
  else if (itemId === row?.downId) {
    data.addOpen(floor + 1);
    data.addWay(floor, cell, itemId);
  } else if (itemId === row?.pointId) data.stamina += amount;
  // The points of the ladder are counted like this as well.
  else Mgr.data.addItem(itemId, amount);
}

/** What the hunt answers, but for how it stands: that is asked for at the start. */
export const huntReplies: Replies = {
  S_TREASURE_OPEN(reply) {
    const { activityId, floor, cell, rewardItems } = reply;
    const data = hunt();
    data.addDug(floor, cell);
    data.stamina--;
    for (const [itemId, amount] of rewardItems) dig(activityId, floor, cell, itemId, amount);
    this.dispatch(ActivityCmd.SURPRISE_FIND_UPDATE);
    this.dispatch(ActivityCmd.SURPRISE_FIND_OPEN, reply);
    SdkReporterIns.me.reportAnalytics_Event(TA_ReportEvent.Activity, {
      weekly_activity_rewarded: ActAndFunType.Surprise_Find,
    });
  },
  S_TREASURE_BOX_REWARD({ activityId, floor }) {
    const row = Mgr.cfg.row('Treasure', activityId);
    hunt().addEmptied(floor);
    settle({ rewards: row && floorOf(row, floor).reward, show: 'fly' });
    this.dispatch(ActivityCmd.SURPRISE_FIND_BOX_UPDATE);
    this.dispatch(ActivityCmd.SURPRISE_FIND_SHOP_UPDATE);
  },
  S_TREASURE_ORDER(reply) {
    hunt().parseOrderInfo(reply);
    this.dispatch(ActivityCmd.SURPRISE_FIND_ORDER_UPDATE);
  },
  S_TREASURE_COMMIT({ activityId, orderId }) {
    const data = hunt();
    const order = data.orders.getValue(orderId);
    if (order) {
      const rewards = new Map(order.reward.map(({ id, count: amount }) => [id, forPlayer(id, amount)]));
      settle({ costs: new Map(order.target.map(({ id, count: amount }) => [id, amount])), rewards, show: 'fly' });
      for (const told of count(activityId, rewards)) this.dispatch(told);
      data.orders.remove(orderId);
      data.orderCount--;
    }
    this.dispatch(ActivityCmd.SURPRISE_FIND_ORDER_UPDATE);
  },
  S_TREASURE_EXCHANGE({ activityId, indexId, num }) {
    const row = Mgr.cfg.row('TreasureExchange', indexId);
    const data = hunt();
    if (row) {
      const costs = amounts(row.costItems, num);
      const [first] = row.costItems;
      if (first) costs.set(Number(first.entityID), priceOf(row, data.shopExchangeCount(indexId), num));
      const rewards = amounts(row.rewardItems, num);
      settle({ costs, rewards, show: 'fly' });
      for (const told of count(activityId, rewards)) this.dispatch(told);
    }
    data.addExchangeCount(indexId, num);
    this.dispatch(ActivityCmd.SURPRISE_FIND_SHOP_UPDATE);
  },
  S_TREASURE_FRIEND(reply) {
    hunt().parseFriendInfo(reply);
    this.dispatch(ActivityCmd.SURPRISE_FIND_FRIEND_INFO);
  },
  S_TREASURE_GIFT({ activityId, friendId, hasBox, type, giftId }) {
    const data = hunt();
    if (type === Gift.send) {
      data.giftSendTimes++;
      data.giftCount--;
      if (hasBox === 1) data.giftBoxCount--;
      if (friendId) data.addGiven(friendId);
      if (giftId) data.setAnswered(giftId);
      this.dispatch(ActivityCmd.SURPRISE_FIND_SEND_UPDATE);
      return;
    }
    const row = Mgr.cfg.row('Treasure', activityId);
    const gift = data.getGift(giftId);
    data.setTaken(giftId);
    // Of a gift that the client doesn't know, the server tells the totals of what was in it.
    if (row && gift) {
      const content = amounts(gift.isBox ? row.giftReward2 : row.giftReward1);
      const rewards = new Map([...content].map(([id, amount]) => [id, forPlayer(id, amount)]));
      settle({ costs: type === Gift.paid ? row.getGiftCost : [], rewards, show: 'dialog' });
      for (const told of count(activityId, rewards)) this.dispatch(told);
    }
    if (type !== Gift.paid) data.giftGetTimes++;
    this.dispatch(ActivityCmd.SURPRISE_FIND_GIFT_UPDATE);
  },
  S_TREASURE_FLOOR({ floor }) {
    hunt().floor = floor;
    this.dispatch(ActivityCmd.SURPRISE_FIND_LEVEL_UPDATE);
  },
};
