import type { S_EXCHANGE, S_EXCHANGE_INFO } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';
import { isGone } from '../shops/offer';
import { player } from '../shops/player';

/** How often each good of the exchange shops was taken; all shops share the counts. */
export class ExchangeData {
  readonly counts = new Map<number, number>();

  parseInfo({ list }: S_EXCHANGE_INFO): void {
    this.counts.clear();
    for (const [id, count] of list) this.counts.set(id, count);
  }

  parseExchange({ indexId, num }: S_EXCHANGE): void {
    if (indexId && num) this.counts.set(indexId, this.count(indexId) + num);
  }

  count(id: number): number {
    return this.counts.get(id) ?? 0;
  }

  /** Not beyond the limit, and nothing that can only be owned once. */
  canExchange(id: number): boolean {
    const row = Mgr.cfg.row('ExchangeShop', id);
    return !!row && !isGone(row, this.count(id), player);
  }
}
