import { ActAndFunType } from '../../core/config/ids';
import type { PRAYER, S_GILDING, S_GILDING_HELP_INFO, VARIATION } from '../../core/net/messages';
import { Mgr } from '../../core/session/locator/mgr';
import { FlowerInfo } from '../../core/session/records/flowerInfo';
import { UserInfo } from '../../core/session/records/userInfo';
import { MagicItem } from './rules';

const OPENED = 1;
const byId = (a: FlowerInfo, b: FlowerInfo) => a.Id - b.Id;

/** The magic flowers, the prayer table where they turn into coins, and the friends who help. */
export class MagicData {
  /** By their rows in the tables. A status of 1 means that the flower was opened in the book. */
  private readonly Flowers = new Map<number, FlowerInfo>();
  /** The open places of the prayer table. */
  private readonly TradeList = new Map<number, FlowerInfo>();
  /** How often each offer was bought. */
  private Counts: ReadonlyMap<number, number> = new Map();

  IsOpenFriend = false;
  /** When the friends' bonus ends (server ms); 0 before it was started. */
  FriendEndTime = 0;
  FriendIds: number[] = [];
  /** Magic flowers of the own harvests, and those taken from others. Both have a limit. */
  GetCount = 0;
  StealCount = 0;

  // Flowers

  parseList(flowers: readonly VARIATION[]): void {
    this.Flowers.clear();
    for (const flower of flowers) this.parseFlower(flower);
  }

  parseFlower(flower: VARIATION): void {
    const info = new FlowerInfo();
    info.setData2(flower);
    this.Flowers.set(info.Id, info);
  }

  IsFlowerUnlock(id: number): boolean {
    return this.GetFlower(id)?.Status === OPENED;
  }

  GetFlower(id: number): FlowerInfo | undefined {
    return this.Flowers.get(id);
  }

  /** Those that the player has some of. */
  GetFlowers(): FlowerInfo[] {
    return [...this.Flowers.values()].filter(({ Count }) => Count > 0).sort(byId);
  }

  UnlockFlower(id: number): void {
    this.known(id).Status = OPENED;
  }

  AddFlower(id: number, count: number): void {
    this.known(id).Count += count;
  }

  RemoveFlower(id: number, count: number): void {
    const flower = this.GetFlower(id);
    if (flower) flower.Count = Math.max(0, flower.Count - count);
  }

  AddSeed(id: number, count: number): void {
    this.known(id).SeedCount += count;
  }

  private known(id: number): FlowerInfo {
    const flower = this.GetFlower(id) ?? FlowerInfo.create(id);
    this.Flowers.set(id, flower);
    return flower;
  }

  // The prayer table

  /** Places that the message leaves out stay as they are. */
  parseTradeList({ list }: { list: readonly PRAYER[] }): void {
    for (const place of list) {
      const info = new FlowerInfo();
      info.setData3(place);
      this.TradeList.set(info.Id, info);
    }
  }

  GetTrade(pos: number): FlowerInfo | undefined {
    return this.TradeList.get(pos);
  }

  UnlockTrade(pos: number): void {
    if (!this.GetTrade(pos)) this.TradeList.set(pos, emptyPlace(pos));
  }

  SpeedTrade(pos: number): void {
    const place = this.GetTrade(pos);
    if (place) place.Status = 0;
  }

  RewardTrade(places: readonly number[]): void {
    for (const pos of places) if (this.GetTrade(pos)) this.TradeList.set(pos, emptyPlace(pos));
  }

  // Coins and offers

  parseInfo({ points, itemId1, itemId2, itemId3, exchangeIds }: S_GILDING): void {
    Mgr.data.SetItem(MagicItem.coin, points);
    for (const [i, count] of [itemId1, itemId2, itemId3].entries()) Mgr.data.SetItem(MagicItem.tickets[i], count);
    this.Counts = exchangeIds;
  }

  GetExchangeCount(id: number): number {
    return this.Counts.get(id) ?? 0;
  }

  AddExchangeCount(id: number, count: number): void {
    this.Counts = new Map(this.Counts).set(id, this.GetExchangeCount(id) + count);
  }

  // Friends

  parseFriendInfo({ status, expire, userList, harvestNum, stealNum, isSeniorContract }: S_GILDING_HELP_INFO): void {
    this.IsOpenFriend = status === 1;
    this.FriendEndTime = expire;
    this.FriendIds = userList.map((user) => {
      const friend = UserInfo.create();
      friend.setData(user);
      Mgr.data.Main.AddPlayer(friend);
      return friend.Id;
    });
    this.GetCount = harvestNum;
    this.StealCount = stealNum;
    const [card] = Mgr.way.GetActivityData(ActAndFunType.MAGIC_BMC);
    if (card) Mgr.data.CommonActivity.BigMonthCard.SetState(card.activityId, isSeniorContract === 1);
  }
}

const emptyPlace = (pos: number) => FlowerInfo.create(pos, { Level: 0 });

/** A place of the prayer table, by what its numbers mean there. */
export const readPlace = ({ Id, Level, Count, SeedCount, Status }: FlowerInfo) => ({
  pos: Id,
  /** 0 while nothing lies there. */
  flowerId: Level,
  count: Count,
  since: SeedCount,
  until: Status,
});
