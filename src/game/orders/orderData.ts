import { Config } from '../../core/config/constants';
import { ActAndFunType, FixedItemId } from '../../core/config/ids';
import { ItemInfo } from '../../core/config/itemInfo';
import { MapUnit } from '../../core/config/mapIds';
import { serverTime } from '../../core/framework/time/serverTime';
import type {
  CHALLENGE_ORDER,
  CustomerOrder,
  FlowerMarket,
  FlowerOrder,
  S_CHALLENGE_ORDER_START_V2,
  S_CUSTOMER_ORDER_DEAL,
  S_FLOWER_ORDER_COMMIT,
  S_FLOWER_ORDER_REFRESH,
  Targets,
} from '../../core/net/messages';
import { reportEvent } from '../../core/platform/reports';
import { Mgr } from '../../core/session/locator/mgr';
import { OrderInfo } from '../../core/session/records/orderInfo';
import { boosts } from './boosts';
import { OrderShopInfo } from './orderShopInfo';
import { boosted, boostOf, dueChallenge, guaranteed } from './rules';

/** Everything that is ordered in the garden: at the order building, by customers, by the train, and in a challenge. */
export class OrderData {
  /** The order of the order building is the first and only one. */
  readonly orderInfos: OrderInfo[] = [];
  /** Flower orders delivered today. */
  orderCount = 0;
  /** Of the flower market, as it was at login. */
  status = 0;
  readonly npcOrderInfos: CustomerOrder[] = [];
  /** The train; unknown until the server has told. */
  orderShop: OrderShopInfo | undefined;
  /** When the server was asked for it last. */
  marketAsked = 0;

  // The challenge: one flower after the other, before its time is over.
  /** The flower to deliver next, and how many; 0 for none. */
  readonly target = ItemInfo.create();
  /** What the deliveries have brought, by item. */
  readonly reward = new Map<number, number>();
  /** When the running challenge ends; 0 without one. */
  endTime = 0;
  isSecond = false;
  /** Deliveries made. */
  count = 0;
  /** Flowers asked for so far, also those that were exchanged for another. */
  totalCount = 0;
  isFinish = false;
  /** The reward was taken, or there is none. */
  isReward = false;
  /** The counts of orders whose challenge was begun today, the last one last. */
  completeChallengeOrders: number[] = [];
  /** They are those of yesterday. */
  areChallengesStale = false;

  // The order building

  parseOrderData(order: FlowerOrder): void {
    const info = OrderInfo.create();
    info.setData(order);
    this.orderInfos[0] = info;
  }

  parseFreshResult({ data }: S_FLOWER_ORDER_REFRESH): void {
    if (data) this.orderInfos[0]?.setData(data);
  }

  /** The order was delivered: takes what it asked for, gives what it brings, and goes on to the next. */
  parseCompleteResult({ data, buffNum }: S_FLOWER_ORDER_COMMIT): void {
    const [order] = this.orderInfos;
    if (order) {
      Mgr.data.removeItems(order.target);
      let gold = 0;
      for (const { id, count } of order.reward) {
        const base = id === FixedItemId.Gold ? count + buffNum : count;
        if (id === FixedItemId.Gold) gold = base;
        const amount = boosted(base, boostOf(id, boosts()));
        Mgr.data.addItem(id, amount);
        Mgr.ani.showItemGet(id, amount);
      }
      reportEvent('Flower_Order', { order_success2: 1, coin_get: gold });
      if (data) order.setData(data);
    }
    this.orderCount++;
    Mgr.actor.arrivals.createSuperOrders();
  }

  // The challenge

  /** One that has ended meanwhile is over. */
  parseOrderCData(order: CHALLENGE_ORDER): void {
    this.parseTarget(order.targets);
    this.reward.clear();
    for (const [id, amount] of order.rewardItems) this.reward.set(id, amount);
    const isRunning = order.endTime > serverTime();
    this.endTime = isRunning ? order.endTime : 0;
    this.isSecond = isRunning && order.isAgain === 1;
    this.count = isRunning ? order.completeNum : 0;
    this.totalCount = isRunning ? order.orderCount : 0;
    this.isReward = isRunning && order.isReward === 1;
    this.isFinish = false;
  }

  parseOrderCStart({ targets, isAgain, endTime }: S_CHALLENGE_ORDER_START_V2): void {
    this.parseTarget(targets);
    this.isSecond = isAgain === 1;
    if (!this.isSecond) this.useChallenge();
    this.endTime = endTime;
    this.totalCount = 0;
    this.count = 0;
    this.reward.clear();
    this.isFinish = false;
    this.isReward = false;
  }

  parseTarget(targets: Targets | undefined): void {
    this.target.id = targets?.flowerId ?? 0;
    this.target.count = targets?.quantity ?? 0;
  }

  zeroReward(itemId: number): number {
    return guaranteed(Config.OrderC, 0, itemId);
  }

  orderCRewardCount(itemId: number, withGuarantee: boolean): number {
    const collected = Number(this.reward.get(itemId) ?? 0);
    return collected + (withGuarantee ? guaranteed(Config.OrderC, this.count, itemId) : 0);
  }

  addOrderCRewardCount(itemId: number, amount: number): void {
    this.reward.set(itemId, (this.reward.get(itemId) ?? 0) + amount);
  }

  /** The challenges, 1 or 2, whose customer should be in the garden. */
  get superOrderNpcIds(): number[] {
    const due = Mgr.way.checkOpen(ActAndFunType.Flower_Challenge) ? this.dueChallenge : 0;
    return due ? [due] : [];
  }

  /** It has ended, and the player still has to take the reward or to decide about a second try. */
  private get isUnsettled(): boolean {
    return this.isFinish && this.endTime !== 0;
  }

  private get dueChallenge(): number {
    return dueChallenge({
      count: this.orderCount,
      conditions: Config.OrderC.challengingCondition,
      used: this.completeChallengeOrders,
      isRunning: this.endTime >= serverTime() || this.isUnsettled,
    });
  }

  /** A challenge counts as soon as it begins: by the last one that did, its customer is known while it runs. */
  private useChallenge(): void {
    const condition = Config.OrderC.challengingCondition[this.dueChallenge - 1];
    if (condition !== undefined && !this.completeChallengeOrders.includes(condition)) {
      this.completeChallengeOrders.push(condition);
    }
  }

  // Customers

  parseNPCOrderData(orders: readonly CustomerOrder[]): void {
    this.npcOrderInfos.length = 0;
    this.npcOrderInfos.push(...orders);
  }

  parseNPCDealResult({ list }: S_CUSTOMER_ORDER_DEAL): void {
    if (!list) return;
    const place = this.npcOrderInfos.findIndex(({ indexId }) => indexId === list.indexId);
    if (place >= 0) this.npcOrderInfos[place] = list;
  }

  getOrderNpcInfo(index: number): CustomerOrder | undefined {
    return this.npcOrderInfos.find(({ indexId }) => indexId === index);
  }

  // The flower market

  parseOrderShopData(market: FlowerMarket | undefined): void {
    if (!market) return;
    this.orderShop ??= new OrderShopInfo();
    this.orderShop.setData(market);
    Mgr.sceneView.getNpc(MapUnit.Station)?.updateTime();
  }

  resetOrderShop(): void {
    if (this.orderShop) this.orderShop.times = 0;
  }
}
