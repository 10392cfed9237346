import { serverTime } from '../../../core/framework/time/serverTime';

interface LimitGift {
  id: number;
  endTime: number;
}

/** The gift packs that were bought, and how long others are offered. */
export class GiftData {
  private giftIds: number[] = [];
  /** Of those that come with a level. */
  private readonly endTimes = new Map<number, number>();
  /** Those that come when something is missing: the one on offer, by type. */
  private readonly limitGift = new Map<number, LimitGift>();
  /** At the last look, a second ago. */
  hadWaterGift = false;

  parseIds(ids: readonly number[]): void {
    this.giftIds = [...ids];
  }

  parseEndTimes(times: ReadonlyMap<number, number>): void {
    for (const [id, time] of times) this.addGiftEndTime(id, time);
  }

  isGiftBuy(id: number): boolean {
    return this.giftIds.includes(id);
  }

  addGiftBuy(id: number): void {
    this.giftIds.push(id);
  }

  addGiftEndTime(id: number, time: number): void {
    this.endTimes.set(id, time);
  }

  giftEndTime(id: number): number {
    return this.endTimes.get(id) ?? 0;
  }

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
}
