import { Dictionary } from '../../../core/framework/collections/dictionary';
import { serverTime } from '../../../core/framework/time/serverTime';
import type { S_GIFT_SHOP } from '../../../core/net/messages';
import { RechargeEnum } from '../../../core/session/records/kinds';

/** A gift that is offered for a while. */
interface LimitGift {
  id: number;
  endTime: number;
}

/** What the player has paid for, and what is offered to him for a while. */
export class RechargeData {
  /** By the kind of good, then by good. */
  readonly payLimitBuyTimes = new Map<number, Dictionary<number>>();
  readonly chooseIndexs = new Map<number, readonly number[]>();
  /** What was spent during each activity that shows it, and the steps whose reward was taken. */
  private readonly spent = new Dictionary<number>();
  private readonly taken = new Map<number, readonly number[]>();
  /** The one on offer, by type. */
  readonly limitGift = new Map<number, LimitGift>();
  /** At the last look, a second ago. */
  hadWaterGift = false;
  /** When the privileges of a good began. */
  readonly rechargePrivilegeTimes = new Map<number, number>();

  // How often each good was bought

  payTimes(kind: number, goodId: number): number {
    return this.payLimitBuyTimes.get(kind)?.getValue(goodId) ?? 0;
  }

  addPayTimes(kind: number, goodId: number, count = 1): void {
    this.setPayTimes(kind, goodId, this.payTimes(kind, goodId) + count);
  }

  setPayTimes(kind: number, goodId: number, count = 1): void {
    if (!this.payLimitBuyTimes.has(kind)) this.payLimitBuyTimes.set(kind, new Dictionary());
    this.payLimitBuyTimes.get(kind)!.set(goodId, count);
  }

  parsePayLimit(kind: number, counts: ReadonlyMap<number, number>): void {
    for (const [goodId, count] of counts) this.addPayTimes(kind, goodId, count);
  }

  parseGiftShop({ list }: Pick<S_GIFT_SHOP, 'list'>): void {
    for (const [goodId, count] of list) this.setPayTimes(RechargeEnum.pay_activity, goodId, count);
  }

  // Gifts that let choose

  getChooseIndex(goodId: number): readonly number[] {
    return this.chooseIndexs.get(goodId) ?? [];
  }

  setChooseIndex(goodId: number, ids: readonly number[]): void {
    this.chooseIndexs.set(goodId, ids);
  }

  // What was spent during an activity

  setActivityMoney(activityId: number, money: number): void {
    this.spent.set(activityId, money);
  }

  activityMoney(activityId: number): number {
    return this.spent.getValueOrDefault(activityId, 0);
  }

  /** It counts for every activity that has told its sum. */
  addActivityMoney(money: number): void {
    this.spent.forIn((id, before) => this.spent.set(id, before + money));
  }

  setActivityReward(activityId: number, ids: readonly number[]): void {
    this.taken.set(activityId, ids);
  }

  addActivityReward(activityId: number, id: number): void {
    const taken = this.taken.get(activityId) ?? [];
    if (!taken.includes(id)) this.setActivityReward(activityId, [...taken, id]);
  }

  activityReward(activityId: number, id: number): boolean {
    return (this.taken.get(activityId) ?? []).includes(id);
  }

  // Gifts that are offered for a while

  clearLimitGift(): void {
    this.limitGift.clear();
  }

  setLimitGift(type: number, gift: LimitGift): void {
    this.limitGift.set(type, gift);
  }

  isLimitGift(type: number, time?: number): boolean {
    return (time || serverTime()) < (this.getLimitGift(type)?.endTime ?? 0);
  }

  getLimitGift(type: number): LimitGift | undefined {
    return this.limitGift.get(type);
  }

  removeLimitGift(type: number): void {
    this.limitGift.delete(type);
  }

  // Privileges of a good

  initPrivilegeTime(times: ReadonlyMap<number, number>): void {
    this.rechargePrivilegeTimes.clear();
    for (const [goodId, time] of times) this.addPrivilegeTime(goodId, time);
  }

  addPrivilegeTime(goodId: number, time: number): void {
    this.rechargePrivilegeTimes.set(goodId, time);
  }

  removePrivilegeTime(goodId: number): void {
    this.rechargePrivilegeTimes.delete(goodId);
  }

  getPrivilegeTime(goodId: number): number {
    return this.rechargePrivilegeTimes.get(goodId) ?? 0;
  }
}
