import { Dictionary } from '../../../core/framework/collections/dictionary';
import type { S_TRADEITE_FRIEND_SHOP, S_TRADEITE_INFO, TradeIte } from '../../../core/net/messages';
import { filled } from '../../../core/session/records/filled';
import { FriendShopInfo } from './friendShopInfo';
import { emptyStall, type TradeInfo } from './tradeInfo';

/** What was for sale at a place before something happened there. */
export interface Offer {
  readonly flowerId: number;
  readonly count: number;
  readonly total: number;
}
const offerOf = ({ flowerId, flowerCount, flowerPrice }: TradeInfo): Offer => ({
  flowerId,
  count: flowerCount,
  total: flowerCount * flowerPrice,
});

/** The player's stall and those of his friends. */
export class TradeData {
  /** By place; null until the server has told of them. */
  tradeList: Dictionary<TradeInfo> | null = null;
  /** Friends who have something for sale. */
  friendShopList = new Dictionary<FriendShopInfo>();
  /** The game still buys a lot of one flower today. */
  canSell = false;
  /** The friend whose offer was asked for last. */
  seller = 0;
  /** The videos that were watched for each place. */
  private readonly times = new Map<number, number>();

  /** The player's own places. */
  get places(): TradeInfo[] {
    return this.tradeList?.getValues() ?? [];
  }

  getTradeInfo(place: number): TradeInfo | undefined {
    return this.tradeList?.getValue(place);
  }

  get friends(): FriendShopInfo[] {
    return this.friendShopList.getValues();
  }

  getFriendInfo(friendId: number): FriendShopInfo | undefined {
    return this.friendShopList.getValue(friendId);
  }

  parseTradeData({ list, dumpStatus }: S_TRADEITE_INFO): void {
    // Without an open place, one can still be opened.
    this.tradeList ??= emptyStall();
    for (const place of list) this.parseOneTradeData(place);
    this.canSell = !dumpStatus;
  }

  /** Answers what lay there before. */
  parseOneTradeData(record: TradeIte | undefined): Offer | undefined {
    if (!record) return undefined;
    this.tradeList ??= emptyStall();
    const place = this.tradeList.getValue(record.pos);
    const before = place && offerOf(place);
    place?.setData(record);
    return before;
  }

  parseFriendShopList({ list }: S_TRADEITE_FRIEND_SHOP): void {
    this.friendShopList = new Dictionary();
    for (const { info, list: places } of list.values()) {
      if (!info || places.every(({ itemId }) => !itemId)) continue;
      const shop = filled(FriendShopInfo, info, places);
      this.friendShopList.set(shop.id, shop);
    }
  }

  /** Something was bought of a friend: answers what it was. A friend with nothing left goes. */
  parseBought(record: TradeIte | undefined): Offer | undefined {
    const shop = this.getFriendInfo(this.seller);
    const place = record && shop?.tradeList.getValue(record.pos);
    if (!shop || !place) return undefined;
    const before = offerOf(place);
    place.setData(record);
    if (shop.isEmpty()) this.friendShopList.remove(shop.id);
    return before;
  }

  clearVideoTimes(): void {
    this.times.clear();
  }

  setVideoTimes(place: number, count: number): void {
    this.times.set(place, count);
  }

  addVideoTimes(place: number): void {
    this.times.set(place, this.getVideoTimes(place) + 1);
  }

  getVideoTimes(place: number): number {
    return this.times.get(place) ?? 0;
  }
}
