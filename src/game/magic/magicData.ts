import { ActAndFunType } from '../../core/config/ids';
import type { PRAYER, S_GILDING, S_GILDING_HELP_INFO, VARIATION } from '../../core/net/messages';
import { Mgr } from '../../core/session/locator/mgr';
import { FlowerInfo } from '../../core/session/records/flowerInfo';
import { cachePlayer } from '../../core/session/records/playerRecord';
import { MagicItem } from './rules';

const OPENED = 1;
const byId = (a: FlowerInfo, b: FlowerInfo) => a.id - b.id;

/** The magic flowers, the prayer table where they turn into coins, and the friends who help. */
export class MagicData {
  /** By their rows in the tables. A status of 1 means that the flower was opened in the book. */
  private readonly flowers = new Map<number, FlowerInfo>();
  /** The open places of the prayer table. */
  private readonly tradeList = new Map<number, PRAYER>();
  /** How often each offer was bought. */
  private counts: ReadonlyMap<number, number> = new Map();

  isOpenFriend = false;
  /** When the friends' bonus ends (server ms); 0 before it was started. */
  friendEndTime = 0;
  friendIds: number[] = [];
  /** Magic flowers of the own harvests, and those taken from others. Both have a limit. */
  getCount = 0;
  stealCount = 0;

  // Flowers

  parseList(flowers: readonly VARIATION[]): void {
    this.flowers.clear();
    for (const flower of flowers) this.parseFlower(flower);
  }

  parseFlower(flower: VARIATION): void {
    const info = new FlowerInfo();
    info.setVariation(flower);
    this.flowers.set(info.id, info);
  }

  isFlowerUnlock(id: number): boolean {
    return this.getFlower(id)?.status === OPENED;
  }

  getFlower(id: number): FlowerInfo | undefined {
    return this.flowers.get(id);
  }

  /** Those that the player has some of. */
  getFlowers(): FlowerInfo[] {
    return [...this.flowers.values()].filter(({ count }) => count > 0).sort(byId);
  }

  unlockFlower(id: number): void {
    this.known(id).status = OPENED;
  }

  addFlower(id: number, count: number): void {
    this.known(id).count += count;
  }

  removeFlower(id: number, count: number): void {
    const flower = this.getFlower(id);
    if (flower) flower.count = Math.max(0, flower.count - count);
  }

  addSeed(id: number, count: number): void {
    this.known(id).seedCount += count;
  }

  private known(id: number): FlowerInfo {
    const flower = this.getFlower(id) ?? FlowerInfo.create(id);
    this.flowers.set(id, flower);
    return flower;
  }

  // The prayer table

  /** Places that the message leaves out stay as they are. */
  parseTradeList({ list }: { list: readonly PRAYER[] }): void {
    for (const place of list) this.tradeList.set(place.pos, place);
  }

  getTrade(pos: number): PRAYER | undefined {
    return this.tradeList.get(pos);
  }

  unlockTrade(pos: number): void {
    if (!this.getTrade(pos)) this.tradeList.set(pos, emptyPlace(pos));
  }

  speedTrade(pos: number): void {
    const place = this.getTrade(pos);
    if (place) place.endTime = 0;
  }

  rewardTrade(places: readonly number[]): void {
    for (const pos of places) if (this.getTrade(pos)) this.tradeList.set(pos, emptyPlace(pos));
  }

  // Coins and offers

  parseInfo({ points, itemId1, itemId2, itemId3, exchangeIds }: S_GILDING): void {
    Mgr.data.setItem(MagicItem.coin, points);
    for (const [i, count] of [itemId1, itemId2, itemId3].entries()) Mgr.data.setItem(MagicItem.tickets[i], count);
    this.counts = exchangeIds;
  }

  getExchangeCount(id: number): number {
    return this.counts.get(id) ?? 0;
  }

  addExchangeCount(id: number, count: number): void {
    this.counts = new Map(this.counts).set(id, this.getExchangeCount(id) + count);
  }

  // Friends

  parseFriendInfo({ status, expire, userList, harvestNum, stealNum, isSeniorContract }: S_GILDING_HELP_INFO): void {
    this.isOpenFriend = status === 1;
    this.friendEndTime = expire;
    userList.forEach(cachePlayer);
    this.friendIds = userList.map(({ userId }) => userId);
    this.getCount = harvestNum;
    this.stealCount = stealNum;
    const [card] = Mgr.way.getActivityData(ActAndFunType.MAGIC_BMC);
    if (card) Mgr.data.CommonActivity.BigMonthCard.setState(card.activityId, isSeniorContract === 1);
  }
}

const emptyPlace = (pos: number): PRAYER => ({ pos, itemId: 0, num: 0, saleTime: 0, endTime: 0 });
