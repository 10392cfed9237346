import { Dictionary } from '../../../core/framework/collections/dictionary';
import type { S_TREASURE, S_TREASURE_FRIEND, S_TREASURE_ORDER } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';
import { OrderInfo } from '../../../core/session/records/orderInfo';
import { UserInfo } from '../../../core/session/records/userInfo';
import { Ask, FLOORS } from './rules';
import { SFGiftInfo } from './sfGiftInfo';

/** The treasure hunt as the server told it, and what was dug, exchanged and given since. */
export class SurpriseFindData {
  /** The floor that shows. */
  floor = 1;
  /** How often the player can still dig. */
  stamina = 0;
  /** The floors to which there is a way. */
  private readonly open = new Set<number>();
  /** The cells that were dug, by floor. */
  private readonly dug = new Map<number, number[]>();
  /** Start and stairs, by floor and cell. */
  private readonly ways = new Map<number, Map<number, number>>();
  /** Boxes and keys that were found, and the floors whose box was emptied. */
  private readonly found = new Set<number>();
  private readonly emptied = new Set<number>();
  giftCount = 0;
  giftBoxCount = 0;
  orderCount = 0;
  /** Gifts that nobody has looked at. */
  newGiftCount = 0;
  giftSendTimes = 0;
  giftGetTimes = 0;
  readonly exchangeCount = new Map<number, number>();
  readonly orders = new Dictionary<OrderInfo>();
  friendIds: number[] = [];
  /** Those to whom the player has given something today. */
  private given = new Set<number>();
  readonly giftsReceive = new Dictionary<SFGiftInfo>();

  parseInfo({ activityId, info, exchangeList, nowFloor }: S_TREASURE): void {
    const { Activity } = Mgr.data;
    this.stamina = info?.physical ?? 0;
    Activity.setPointAll(activityId, info?.bucket ?? 0);
    for (const id of info?.bucketReward ?? []) Activity.addTaken(activityId, id);
    for (const [i, state] of (info?.status ?? []).entries()) if (state === 1) this.addOpen(i + 1);
    for (const floor of FLOORS) {
      this.dug.set(floor, [...(info?.[`openCellId${floor}`] ?? [])]);
      this.ways.set(floor, new Map(info?.[`cell${floor}`]));
    }
    for (const id of info?.treasure ?? []) this.addFound(id);
    for (const [i, state] of (info?.treasureReward ?? []).entries()) if (state === 1) this.addEmptied(i + 1);
    this.giftCount = info?.giftNum ?? 0;
    this.giftBoxCount = info?.giftBoxNum ?? 0;
    this.orderCount = info?.orderCount ?? 0;
    this.newGiftCount = info?.newGiftNum ?? 0;
    this.giftSendTimes = info?.sendGiftCount ?? 0;
    this.giftGetTimes = info?.getGiftCount ?? 0;
    for (const [id, count] of exchangeList) this.exchangeCount.set(id, count);
    this.floor = nowFloor || 1;
  }

  parseOrderInfo({ list }: S_TREASURE_ORDER): void {
    this.orders.clear();
    for (const one of list) {
      const order = new OrderInfo();
      order.setDataSF(one);
      this.orders.set(one.orderId, order);
    }
    this.orderCount = list.length;
  }

  parseFriendInfo({ type, userList, sendGiftUserIds, getGiftList }: S_TREASURE_FRIEND): void {
    this.friendIds = userList.map(({ userId }) => userId);
    for (const one of userList) {
      const user = new UserInfo();
      user.setData(one);
      Mgr.data.Main.addPlayer(user);
    }
    this.given = new Set(sendGiftUserIds);
    if (type !== Ask.gifts) return;
    this.giftsReceive.clear();
    for (const one of getGiftList) {
      const gift = new SFGiftInfo();
      gift.setData(one);
      const known = this.getGift(gift.giftId);
      if (!known || (gift.time > known.time && !gift.isGetTimeOut)) this.giftsReceive.set(gift.giftId, gift);
    }
  }

  // Floors and cells

  isOpen(floor: number): boolean {
    return this.open.has(floor);
  }
  addOpen(floor: number): void {
    this.open.add(floor);
  }
  isDug(floor: number, cell: number): boolean {
    return this.dug.get(floor)?.includes(cell) ?? false;
  }
  addDug(floor: number, cell: number): void {
    if (!this.isDug(floor, cell)) this.dug.set(floor, [...(this.dug.get(floor) ?? []), cell]);
  }
  /** The start or the stairs that lie in a cell. */
  wayAt(floor: number, cell: number): number | undefined {
    return this.ways.get(floor)?.get(cell);
  }
  addWay(floor: number, cell: number, itemId: number): void {
    this.ways.set(floor, (this.ways.get(floor) ?? new Map()).set(cell, itemId));
  }
  /** The cells of a floor that hold nothing more. Stairs that were dug up are counted among both kinds. */
  usedCells(floor: number): number {
    const ways = this.ways.get(floor)?.size ?? 0;
    const used = ways + (this.dug.get(floor)?.length ?? 0);
    return ways > 1 ? used - 1 : used;
  }

  // Boxes and keys

  isFound(itemId: number): boolean {
    return this.found.has(itemId);
  }
  addFound(itemId: number): void {
    this.found.add(itemId);
  }
  /** The player has taken what the box of a floor held. */
  isEmptied(floor: number): boolean {
    return this.emptied.has(floor);
  }
  addEmptied(floor: number): void {
    this.emptied.add(floor);
  }

  // Exchanges

  shopExchangeCount(indexId: number): number {
    return this.exchangeCount.get(indexId) ?? 0;
  }
  addExchangeCount(indexId: number, count: number): void {
    this.exchangeCount.set(indexId, this.shopExchangeCount(indexId) + count);
  }

  // Gifts

  getGift(giftId: string): SFGiftInfo | undefined {
    return this.giftsReceive.getValue(giftId);
  }
  setTaken(giftId: string): void {
    const gift = this.getGift(giftId);
    if (gift) gift.isTaken = true;
  }
  /** The gift was answered with another one. */
  setAnswered(giftId: string): void {
    const gift = this.getGift(giftId);
    if (!gift) return;
    gift.isSend = true;
    this.addGiven(gift.userId);
  }
  hasGiven(userId: number): boolean {
    return this.given.has(userId);
  }
  addGiven(userId: number): void {
    this.given.add(userId);
  }
}
