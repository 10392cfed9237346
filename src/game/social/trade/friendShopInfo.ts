import type { TradeIte, User } from '../../../core/net/messages';
import { cachePlayer, PlayerRecord } from '../../../core/session/records/playerRecord';
import { emptyStall, type TradeInfo } from './tradeInfo';

/** The stalls of one friend. */
export class FriendShopInfo extends PlayerRecord {
  readonly tradeList = emptyStall();

  setData(friend: User, stalls: readonly TradeIte[]): void {
    this.id = friend.userId;
    cachePlayer(friend);
    for (const stall of stalls) this.tradeList.getValue(stall.pos)?.setData(stall);
  }

  /** The open stalls first. */
  getShops(): TradeInfo[] {
    return this.tradeList.getValues().sort((a, b) => Number(b.isUnLocked) - Number(a.isUnLocked));
  }

  isEmpty(): boolean {
    return this.tradeList.getValues().every((stall) => stall.flowerId === 0);
  }
}
