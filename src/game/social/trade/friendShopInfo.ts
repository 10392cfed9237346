import type { TradeIte, User } from '../../../core/net/messages';
import { cachePlayer, PlayerRecord } from '../../../core/session/records/playerRecord';
import { emptyStall, type TradeInfo } from './tradeInfo';

/** The stalls of one friend. */
export class FriendShopInfo extends PlayerRecord {
  readonly TradeList = emptyStall();

  setData(friend: User, stalls: readonly TradeIte[]): void {
    this.Id = friend.userId;
    cachePlayer(friend);
    for (const stall of stalls) this.TradeList.getValue(stall.pos)?.setDataFriend(stall);
  }

  /** The open stalls first. */
  GetShops(): TradeInfo[] {
    return this.TradeList.getValues().sort((a, b) => Number(b.IsUnLocked) - Number(a.IsUnLocked));
  }

  IsEmpty(): boolean {
    return this.TradeList.getValues().every((stall) => stall.FlowerId === 0);
  }
}
