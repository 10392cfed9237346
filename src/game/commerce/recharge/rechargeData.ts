import { Dictionary } from '../../../core/framework/collections/dictionary';
import type { S_GIFT_SHOP } from '../../../core/net/messages';
import { RechargeEnum } from '../../../core/session/records/kinds';

/** How the player stands with the goods that are sold for money. */
export class RechargeData {
  /** By the kind of good, then by good. */
  readonly payLimitBuyTimes = new Map<number, Dictionary<number>>();
  private readonly chooseIndexs = new Map<number, readonly number[]>();
  /** When the privileges of a good began. */
  private readonly privilegeTimes = new Map<number, number>();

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

  // Privileges of a good

  initPrivilegeTime(times: ReadonlyMap<number, number>): void {
    this.privilegeTimes.clear();
    for (const [goodId, time] of times) this.addPrivilegeTime(goodId, time);
  }

  addPrivilegeTime(goodId: number, time: number): void {
    this.privilegeTimes.set(goodId, time);
  }

  removePrivilegeTime(goodId: number): void {
    this.privilegeTimes.delete(goodId);
  }

  getPrivilegeTime(goodId: number): number {
    return this.privilegeTimes.get(goodId) ?? 0;
  }
}
