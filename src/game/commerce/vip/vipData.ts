import { Dictionary } from '../../../core/framework/collections/dictionary';
import type { S_VIP_SHOP_INFO } from '../../../core/net/messages';

/** The VIP shop. */
export class VIPData {
  readonly BuyTimes = new Dictionary<number>();
  /** The special offers of the day and of the month; the month's is a flower. */
  SpecialDayId = 0;
  SpecialMonthId = 0;

  parseInfo(message: S_VIP_SHOP_INFO): void {
    // What isn't told has not been bought since its limit began anew.
    this.BuyTimes.clear();
    for (const [id, count] of message.buyList) this.BuyTimes.set(id, count);
    this.SpecialDayId = message.specialDayId;
    this.SpecialMonthId = message.specialMonthId;
  }

  IsSpecial(id: number): boolean {
    return id === this.SpecialDayId || id === this.SpecialMonthId;
  }

  IsSpecialFlower(id: number): boolean {
    return id === this.SpecialMonthId;
  }

  GetHasBuy(id: number): number {
    return this.BuyTimes.getValueOrDefault(id, 0);
  }

  AddHasBuy(id: number, count: number): void {
    if (id && count) this.BuyTimes.set(id, this.GetHasBuy(id) + count);
  }
}
