import { Dictionary } from '../../../core/framework/collections/dictionary';
import type { S_EXCHANGE, S_EXCHANGE_INFO } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';
import { isGone } from '../shops/offer';
import { player } from '../shops/player';

/** How often each good of the exchange shops was taken; all shops share the counts. */
export class ExchangeData {
  readonly Counts = new Dictionary<number>();

  parseInfo({ list }: S_EXCHANGE_INFO): void {
    this.Counts.clear();
    for (const [id, count] of list) this.Counts.set(id, count);
  }

  parseExchange({ indexId, num }: S_EXCHANGE): void {
    if (indexId && num) this.Counts.set(indexId, this.Count(indexId) + num);
  }

  Count(id: number): number {
    return this.Counts.getValueOrDefault(id, 0);
  }

  /** Not beyond the limit, and nothing that can only be owned once. */
  CanExchange(id: number): boolean {
    const row = Mgr.cfg.row('ExchangeShop', id);
    return !!row && !isGone(row, this.Count(id), player);
  }
}
