import { SingletonUtil } from '../../../core/framework/pools/singleton';
import { SdkPayData } from '../../../core/framework/records/sdkPayData';
import { serverTime } from '../../../core/framework/time/serverTime';
import { PlatformEnum } from '../../../core/platform/editions/platformEnum';
import { GameLoading } from '../../../core/platform/overlays/gameLoading';
import { PlatformConfig } from '../../../core/platform/platformConfig';
import { Msg } from '../../../core/platform/prompt/msg';
import { SDKMgr } from '../../../core/platform/sdkMgr';
import type { PlatformPayRequest } from '../../../core/platform/service/records';
import { Mgr } from '../../../core/session/locator/mgr';
import { LaterFeatures } from '../../../core/session/start/laterFeatures';
import { services } from '../../../core/ui/services';
import { payWatch } from '../../hud/payWatch';
import { keepOrders, keptOrders, type Order } from './order';

const SECOND = 1000;
const DAY = 86_400_000;
/** How long the amounts on the main screen wait for what was paid. */
const WINDOW = 120 * SECOND;
/** Whoever hears nothing of a payment for so long asks. When the player is back in the game, a moment is enough. */
const SILENCE = { away: 60 * SECOND, back: 2 * SECOND };
/** What has come since the last game is shown when the garden stands. */
const START = 5 * SECOND;
/** So long it waits for the code that counts it, which may not come. */
const PATIENCE = 120 * SECOND;
/** How often an order is asked for that wasn't delivered at once. */
const PAUSE = { paid: 60 * SECOND, unknown: 3600 * SECOND };
/** How long it is remembered, whether it is known to be paid or not: people pay late, too. */
const LIFE = { paid: 30 * DAY, unknown: DAY };

/** Keeps the player's orders until their goods have come, also when the game ends, and asks for them. */
export class WxMsgPayController {
  static get me(): WxMsgPayController {
    return SingletonUtil.getSingleton(WxMsgPayController);
  }

  /** Asks the login service for an order. */
  mainCtl: { checkPayResult(order: SdkPayData): void } | null = null;
  /** The player has copied the link by which he pays outside of the game. */
  is_tt_ios_paying = false;
  tt_ios_payData: PlatformPayRequest | null = null;

  private readonly orders = new Map<string, Order>();
  /** Those of the last game that were not asked for since. */
  private readonly restored = new Set<string>();
  private lastRequestTime = 0;

  /** All whose goods could still come. */
  get all(): Order[] {
    return [...this.orders.values()];
  }

  /** Those with which other purchases would get mixed up. */
  get open(): Order[] {
    return this.all.filter(({ state }) => state !== 'kept');
  }

  /** Those of which nobody has said yet whether they are paid. */
  get undecided(): Order[] {
    return this.open.filter(({ isPaid }) => !isPaid);
  }

  get payCount(): number {
    return this.all.filter(({ state }) => state === 'asked').length;
  }

  isAwaited(itemId: number): boolean {
    return this.all.some(({ state, isPaid, items }) => (isPaid || state !== 'kept') && items.includes(itemId));
  }

  /** The game begins: what was left open when it ended is asked for. */
  restore(): void {
    for (const order of keptOrders(Mgr.data.User.userId)) {
      this.orders.set(order.orderNo, { ...order, state: 'kept', askAt: serverTime() + START });
      this.restored.add(order.orderNo);
    }
  }

  addRecharge(order: Order): void {
    this.orders.set(order.orderNo, order);
    order.askAt = order.made + SILENCE.away;
    this.keep();
  }

  getRecharge(orderNo: string): Order | undefined {
    return this.orders.get(orderNo);
  }

  getRechargeByIdAndType(goodId: number, goodType: number): Order | undefined {
    return this.open.find((order) => order.goodId === goodId && order.goodType === goodType);
  }

  removeRecharge(orderNo: string): void {
    this.orders.delete(orderNo);
    this.keep();
  }

  /** Nobody waits for it any more, though it may still be paid. */
  rest(order: Order): void {
    if (!this.orders.has(order.orderNo)) return;
    order.state = 'kept';
    order.askAt = serverTime() + PAUSE[order.isPaid ? 'paid' : 'unknown'];
    if (this.payCount === 0) payWatch.end();
    this.keep();
  }

  /** Asks for an order every second from now on, and once more as often when it turns out to be paid. */
  start(order: Order, isPaid: boolean): void {
    if (isPaid) payWatch.paymentEndTime = serverTime() + WINDOW;
    if (order.state !== 'asked' || (isPaid && !order.isPaid)) {
      order.loopCount = PlatformConfig.platform === PlatformEnum.PF_IOS ? 5 : 30;
    }
    order.state = 'asked';
    order.isPaid ||= isPaid;
    this.orders.set(order.orderNo, order);
    this.keep();
    this.onTimerRun();
  }

  /** The player has come back to the game: whatever he did outside of it is done. */
  onReturn(): void {
    const soon = serverTime() + SILENCE.back;
    for (const order of this.orders.values()) order.askAt = Math.min(order.askAt, soon);
  }

  /** Runs once a second, or at once when there is something new. */
  onTimerRun(): void {
    const now = serverTime();
    if (!SDKMgr.me.isShow || this.lastRequestTime > now || this.orders.size === 0) return;
    this.lastRequestTime = now + SECOND;
    for (const order of this.all) {
      if (order.state === 'paying' && order.askAt <= now) {
        // Some editions cover the game until the platform answers.
        if (services.connection.isConnected) GameLoading.me.close();
        this.start(order, false);
      }
      if (order.state === 'asked') this.askOften(order);
      else if (order.state === 'kept' && order.askAt <= now) this.askOnce(order, now);
    }
  }

  private askOften(order: Order): void {
    if (order.loopCount > 0) {
      order.loopCount--;
      this.ask(order);
      return;
    }
    if (order.isPaid) Msg.prompt('付款已经收到，商品确认后会自动送来');
    this.rest(order);
  }

  private askOnce(order: Order, now: number): void {
    const isEarly = LaterFeatures.me.snapshot !== null && now < order.askAt + PATIENCE;
    if (isEarly || !services.connection.isConnected) return;
    const kind = order.isPaid ? 'paid' : 'unknown';
    const isNew = this.restored.delete(order.orderNo);
    if (!isNew && order.made + LIFE[kind] < now) this.removeRecharge(order.orderNo);
    else {
      order.askAt = now + PAUSE[kind];
      this.ask(order);
    }
  }

  private ask({ orderNo, productId, price, iosPayId, loopCount, proof }: Order): void {
    const data = { code: 0, orderNo, productId, price, iosPayId, loopCount, ...proof };
    this.mainCtl?.checkPayResult(Object.assign(new SdkPayData(), data));
  }

  private keep(): void {
    keepOrders(Mgr.data.User.userId, this.all);
  }
}
