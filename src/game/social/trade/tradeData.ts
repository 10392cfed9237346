import { Dictionary } from '../../../core/framework/collections/dictionary';
import type { S_TRADEITE_FRIEND_SHOP, S_TRADEITE_INFO, TradeIte } from '../../../core/net/messages';
import { FriendShopInfo } from './friendShopInfo';
import { emptyStall, type TradeInfo } from './tradeInfo';

/** What was for sale at a place before something happened there. */
export interface Offer {
  readonly flowerId: number;
  readonly count: number;
  readonly total: number;
}
const offerOf = ({ FlowerId, FlowerCount, FlowerPrice }: TradeInfo): Offer => ({
  flowerId: FlowerId,
  count: FlowerCount,
  total: FlowerCount * FlowerPrice,
});

/** The player's stall and those of his friends. */
export class TradeData {
  /** By place; null until the server has told of them. */
  TradeList: Dictionary<TradeInfo> | null = null;
  /** Friends who have something for sale. */
  FriendShopList = new Dictionary<FriendShopInfo>();
  /** The game still buys a lot of one flower today. */
  canSell = false;
  /** The friend whose offer was asked for last. */
  seller = 0;
  /** The videos that were watched for each place. */
  private readonly times = new Dictionary<number>();

  GetIndexs(): number[] {
    return (this.TradeList?.getKeys() ?? []).map(Number);
  }

  GetTradeInfo(place: number): TradeInfo | undefined {
    return this.TradeList?.getValue(place);
  }

  GetFriendIds(): number[] {
    return this.FriendShopList.getKeys().map(Number);
  }

  GetFriendInfo(friendId: number): FriendShopInfo | undefined {
    return this.FriendShopList.getValue(friendId);
  }

  parseTradeData({ list, dumpStatus }: S_TRADEITE_INFO): void {
    // Without an open place, one can still be opened.
    this.TradeList ??= emptyStall();
    for (const place of list) this.parseOneTradeData(place);
    this.canSell = !dumpStatus;
  }

  /** Answers what lay there before. */
  parseOneTradeData(record: TradeIte | undefined): Offer | undefined {
    if (!record) return undefined;
    this.TradeList ??= emptyStall();
    const place = this.TradeList.getValue(record.pos);
    const before = place && offerOf(place);
    place?.setData(record);
    return before;
  }

  parseFriendShopList({ list }: S_TRADEITE_FRIEND_SHOP): void {
    this.FriendShopList = new Dictionary();
    for (const { info, list: places } of list.values()) {
      if (!info || places.every(({ itemId }) => !itemId)) continue;
      const shop = new FriendShopInfo();
      shop.setData(info, places);
      this.FriendShopList.set(shop.Id, shop);
    }
  }

  /** Something was bought of a friend: answers what it was. A friend with nothing left goes. */
  parseBought(record: TradeIte | undefined): Offer | undefined {
    const shop = this.GetFriendInfo(this.seller);
    const place = record && shop?.TradeList.getValue(record.pos);
    if (!shop || !place) return undefined;
    const before = offerOf(place);
    place.setDataFriend(record);
    if (shop.IsEmpty()) this.FriendShopList.remove(shop.Id);
    return before;
  }

  ClearVideoTimes(): void {
    this.times.clear();
  }

  SetVideoTimes(place: number, count: number): void {
    this.times.set(place, count);
  }

  AddVideoTimes(place: number): void {
    this.times.set(place, this.GetVideoTimes(place) + 1);
  }

  GetVideoTimes(place: number): number {
    return this.times.getValueOrDefault(place, 0);
  }
}
