import type { S_TRADEITE_FRIEND_SHOP, S_TRADEITE_INFO, TradeIte } from '../../net/messages';

/** The player's stalls and those of his friends. They aren't open yet. */
export class TradeData {
  /** The bulk sale of the day is still there. */
  canSell = false;
  parseTradeData(_stalls: S_TRADEITE_INFO): void {}
  parseOneTradeData(_stall: TradeIte | undefined): void {}
  parseFriendShopList(_shops: S_TRADEITE_FRIEND_SHOP): void {}
  ClearVideoTimes(): void {}
  SetVideoTimes(_stall: number, _count: number): void {}
  AddVideoTimes(_stall: number): void {}
  GetVideoTimes(_stall: number): number {
    return 0;
  }
}
