import { FixedItemId, TaskType } from '../../core/config/ids';
import { ItemInfo } from '../../core/config/itemInfo';
import { TimeMgr } from '../../core/framework/time/timeMgr';
import { reportEvent } from '../../core/platform/reports';
import type { MainController } from '../../core/session/controller/mainController';
import { Mgr } from '../../core/session/locator/mgr';
import { BagType } from '../../core/session/models/bagData';
import type { Replies } from '../../core/session/replies/replies';
import { MainCmd } from '../../core/ui/notify/names';
import { NpcStatus } from '../scene/units/npcInfo';
import { boosts } from './boosts';
import { boosted, boostOf } from './rules';

const { Gold, Exp } = FixedItemId;
const HANDED_OVER = 1;
const NEXT_CUSTOMER = 1000;

const order = () => Mgr.data.Main.Order;

/** What the server answers to deliveries. */
export const deliveryReplies: Replies<MainController> = {
  S_FLOWER_ORDER_COMMIT(reply) {
    order().parseCompleteResult(reply);
    this.dispatch(MainCmd.ORDER_COMPLETE);
    Mgr.actor.moveOrderNPC();
    Mgr.task.addTaskValue(TaskType.ordered, 1);
    Mgr.way.hints.postpone('order');
  },

  S_FLOWER_MARKET_COMMIT({ data }) {
    order().parseOrderShopData(data);
    // The train that leaves, not yet the next one.
    for (const { id, count } of ItemInfo.createItemsM(data?.reward ?? '')) {
      const amount = boosted(count, boostOf(id, boosts()));
      Mgr.data.addItem(id, amount);
      Mgr.ani.showItemGet(id, amount);
    }
    Mgr.data.removeItems(ItemInfo.createItemsM(data?.target ?? ''));
    this.dispatch(MainCmd.ORDER_SHOP_COMPLETE);
    Mgr.actor.moveTrain();
    Mgr.task.addTaskValue(TaskType.trainLoaded, 1);
  },

  S_CUSTOMER_ORDER_DEAL(reply) {
    const { indexId, type, rewardItems, buffNum, praiseBuffNum } = reply;
    const wish = order().getOrderNpcInfo(indexId);
    if (type === HANDED_OVER) {
      if (wish) Mgr.data.Main.Bag.removeBagData(BagType.FlowerMede, wish.taskId, wish.num);
      const { vip } = boosts();
      const added: Record<number, number> = { [Gold]: buffNum, [FixedItemId.Coupon]: praiseBuffNum };
      const rewards = ItemInfo.createItemsI(rewardItems);
      for (const item of rewards) {
        item.count = item.id === Exp ? boosted(item.count, vip) : item.count + (added[item.id] ?? 0);
      }
      Mgr.data.addItems(rewards);
      Mgr.ani.showAlert(rewards);
      Mgr.task.addTaskValue(TaskType.served, 1, indexId);
      reportEvent('Flower_Arrangement', { order_success: 1 });
    }
    Mgr.actor.updateState(indexId, type === HANDED_OVER ? NpcStatus.served : NpcStatus.refused);
    this.dispatch(MainCmd.ORDER_NPC_DEAL, indexId);
    order().parseNPCDealResult(reply);
    TimeMgr.me.setTimeOut(() => Mgr.actor.arrivals.createCustomOrder(false), this, NEXT_CUSTOMER);
  },

  S_CHALLENGE_ORDER_REFRESH(reply) {
    order().challenge.goOn(reply);
    this.dispatch(MainCmd.SUPER_ORDER_UPDATE);
  },

  S_CHALLENGE_ORDER_COMPLETE(reply) {
    const { challenge } = order();
    const { id, count } = challenge.target;
    challenge.addOrderCRewardCount(Gold, Mgr.data.getFlowerPrice(id) * count);
    challenge.addOrderCRewardCount(Exp, Mgr.data.getFlowerExp(id) * count);
    challenge.count++;
    Mgr.data.removeItem(id, count);
    challenge.goOn(reply);
    this.dispatch(MainCmd.SUPER_ORDER_UPDATE);
  },

  S_CHALLENGE_ORDER_REWARD({ items }) {
    const { challenge } = order();
    // A second answer to the same claim.
    if (challenge.state !== 'ended') return;
    const rewards = ItemInfo.createItemsI(items);
    Mgr.data.addItems(rewards);
    Mgr.ani.showItemsGet(rewards);
    if (!challenge.isSecond) Mgr.task.addTaskValue(TaskType.challenged, 1);
    challenge.settle();
  },
};
