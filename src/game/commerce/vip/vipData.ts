import type { S_VIP_SHOP_INFO } from '../../../core/net/messages';

/** The VIP shop. */
export class VIPData {
  readonly buyTimes = new Map<number, number>();
  /** The special offers of the day and of the month; the month's is a flower. */
  specialDayId = 0;
  specialMonthId = 0;

  parseInfo(message: S_VIP_SHOP_INFO): void {
    // What isn't told has not been bought since its limit began anew.
    this.buyTimes.clear();
    for (const [id, count] of message.buyList) this.buyTimes.set(id, count);
    this.specialDayId = message.specialDayId;
    this.specialMonthId = message.specialMonthId;
  }

  isSpecial(id: number): boolean {
    return id === this.specialDayId || id === this.specialMonthId;
  }

  isSpecialFlower(id: number): boolean {
    return id === this.specialMonthId;
  }

  getHasBuy(id: number): number {
    return this.buyTimes.get(id) ?? 0;
  }

  addHasBuy(id: number, count: number): void {
    if (id && count) this.buyTimes.set(id, this.getHasBuy(id) + count);
  }
}
