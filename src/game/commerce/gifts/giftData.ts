/** The gift packs that were bought, and how long those of a level are offered. */
export class GiftData {
  private giftIds: number[] = [];
  private readonly endTimes = new Map<number, number>();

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
}
