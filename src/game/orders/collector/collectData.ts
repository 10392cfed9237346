import type { S_COLLECTION } from '../../../core/net/messages';

/** How often each row of the collection was exchanged. */
export class CollectData {
  private readonly exchanges = new Map<number, number>();

  parsePro({ exchangeList }: S_COLLECTION): void {
    this.exchanges.clear();
    for (const [index, count] of exchangeList) this.exchanges.set(index, count);
  }

  getExchangeCount(index: number): number {
    return this.exchanges.get(index) ?? 0;
  }

  addExchangeCount(index: number, amount: number): void {
    this.exchanges.set(index, this.getExchangeCount(index) + amount);
  }
}
