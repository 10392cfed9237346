import { Config } from '../../core/config/constants';
import { ActAndFunType } from '../../core/config/ids';
import { ItemInfo } from '../../core/config/itemInfo';
import { Words } from '../../core/framework/text/words';
import { serverTime } from '../../core/framework/time/serverTime';
import type {
  CHALLENGE_ORDER,
  S_CHALLENGE_ORDER_REFRESH,
  S_CHALLENGE_ORDER_START_V2,
  Targets,
} from '../../core/net/messages';
import { Msg } from '../../core/platform/prompt/msg';
import { Mgr } from '../../core/session/locator/mgr';
import { Busy } from '../../core/session/requests/busy';
import { Edispatch } from '../../core/ui/notify/edispatch';
import { MainCmd } from '../../core/ui/notify/names';
import { ModuleId } from '../../core/ui/screen/moduleId';
import { dueChallenge, endsToday, guaranteed } from './rules';

type State =
  /** None has begun, or the last one is settled. Its customer may be in the garden. */
  | 'none'
  /** Flowers are asked for. */
  | 'running'
  /** It is over, and the player hasn't taken yet what it has brought. */
  | 'ended'
  /** He may pay for a second try, or refuse it. */
  | 'offered';

/** The challenge: one flower after the other, before its time is over. */
export class Challenge {
  state: State = 'none';
  /** The first or the second of the day: 1 or 2. */
  private slot = 0;
  /** No other try follows. */
  isSecond = false;
  /** 0 without one. */
  endTime = 0;
  /** The flower to deliver next, and how many; 0 for none. */
  readonly target = ItemInfo.create();
  /** What the deliveries have brought, by item. */
  readonly reward = new Map<number, number>();
  /** Deliveries made. */
  count = 0;
  /** Flowers asked for so far, also those that were exchanged for another. */
  totalCount = 0;
  /** The counts of orders whose challenge was begun today, the last one last. */
  completeChallengeOrders: readonly number[] = [];

  // Its steps

  /** One that ran when the player left goes on. One that has ended meanwhile is over. */
  parseOrderCData(order: CHALLENGE_ORDER, begun: readonly number[]): void {
    this.completeChallengeOrders = begun;
    // None was begun today when it is the second try of yesterday's.
    this.slot = begun.length || 1;
    const isRunning = order.endTime > serverTime();
    this.state = isRunning ? 'running' : 'none';
    this.isSecond = isRunning && order.isAgain === 1;
    this.endTime = isRunning ? order.endTime : 0;
    this.count = isRunning ? order.completeNum : 0;
    this.totalCount = isRunning ? order.orderCount : 0;
    this.reward.clear();
    for (const [id, amount] of order.rewardItems) this.reward.set(id, amount);
    this.parseTarget(order.targets);
  }

  /** It begins, also for the second time. */
  parseOrderCStart({ targets, isAgain, endTime }: S_CHALLENGE_ORDER_START_V2): void {
    this.isSecond = isAgain === 1;
    if (!this.isSecond) {
      // It counts as soon as it begins.
      this.slot = this.due;
      this.completeChallengeOrders = Config.OrderC.challengingCondition.slice(0, this.slot);
    }
    this.state = 'running';
    this.endTime = endTime;
    this.count = 0;
    this.totalCount = 0;
    this.reward.clear();
    this.parseTarget(targets);
  }

  /** Another flower is asked for, or none any more. */
  goOn({ orderCount, isFinish, targets }: S_CHALLENGE_ORDER_REFRESH): void {
    this.totalCount = orderCount;
    if (!isFinish) {
      this.parseTarget(targets);
      return;
    }
    this.endTime = serverTime();
    this.end();
  }

  /** Each second. */
  check(now: number): void {
    if (this.state === 'running' && this.endTime <= now) this.end();
    else if (this.state === 'ended') this.showEnd();
    else if (this.state === 'offered' && !this.canRepeat) this.close();
  }

  private end(): void {
    this.state = 'ended';
    Edispatch.me.dispatch(MainCmd.SUPER_ORDER_UPDATE);
    this.showEnd();
  }

  /** It comes by itself: whoever does something else, and may play against the clock, finishes that first. */
  private showEnd(): void {
    // What was delivered last still counts.
    if (Busy.isWorking('C_CHALLENGE_ORDER_COMPLETE')) return;
    if (Mgr.scene.isStoryShowing || Mgr.module.getOpenModules().some((id) => id !== ModuleId.SuperOrderModule)) return;
    if (this.count > 0) this.showReward();
    else this.settle();
  }

  private showReward(): void {
    const isAsked = Busy.isWorking('C_CHALLENGE_ORDER_REWARD') || Mgr.module.isOpen(ModuleId.SuperOrderRewardModule);
    if (!isAsked) Mgr.module.openModule(ModuleId.SuperOrderRewardModule);
  }

  /** Nothing is left to take, though its page may have come once more before the answer. */
  settle(): void {
    Mgr.module.closeModule(ModuleId.SuperOrderRewardModule);
    if (this.canRepeat) {
      this.state = 'offered';
      Mgr.module.openNext(ModuleId.SuperOrderTipModule);
    } else this.close();
  }

  private get canRepeat(): boolean {
    return !this.isSecond && endsToday(Config.OrderC, serverTime());
  }

  close(): void {
    this.state = 'none';
    this.endTime = 0;
    Edispatch.me.dispatch(MainCmd.SUPER_ORDER_CLOSE);
    Mgr.actor.removeSuperActor();
    // The next one may have waited for this.
    Mgr.actor.arrivals.createSuperOrders();
  }

  /** All are there anew. One that runs at midnight ends with the day, and who waits with one that hasn't begun leaves. */
  startDay(now: number): void {
    this.completeChallengeOrders = [];
    if (this.state === 'none') Mgr.actor.removeSuperActor();
    if (this.endTime <= now) return;
    this.endTime = now;
    this.isSecond = true;
    Msg.promptText(Words.challengeOrdersSettled);
  }

  // Its customer

  /** The challenges, 1 or 2, whose customer should be in the garden. */
  get superOrderNpcIds(): number[] {
    const slot = this.state === 'none' ? this.due : this.slot;
    return slot ? [slot] : [];
  }

  private get due(): number {
    if (!Mgr.way.checkOpen(ActAndFunType.Flower_Challenge)) return 0;
    return dueChallenge({
      count: Mgr.data.Main.Order.orderCount,
      conditions: Config.OrderC.challengingCondition,
      used: this.completeChallengeOrders,
    });
  }

  // What it asks for, and what it brings

  private parseTarget(targets: Targets | undefined): void {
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
}
