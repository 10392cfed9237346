import { Dictionary } from '../../../core/framework/collections/dictionary';
import type { S_TREASURE, S_TREASURE_FRIEND, S_TREASURE_ORDER } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';
import { OrderInfo } from '../../../core/session/records/orderInfo';
import { UserInfo } from '../../../core/session/records/userInfo';
import { Ask, FLOORS } from './rules';
import { SFGiftInfo } from './sfGiftInfo';

const NOTHING = -1;

/** The treasure hunt as the server told it, and what was dug, exchanged and given since. */
export class SurpriseFindData {
  /** The floor that shows. */
  level = 1;
  /** How often the player can still dig. */
  value = 0;
  readonly open = new Map<number, boolean>();
  /** The cells that were dug, by floor. */
  readonly boxOpen = new Map<number, number[]>();
  /** Start and stairs, by floor and cell. */
  readonly sBox = new Map<number, Dictionary<number>>();
  /** Boxes and keys that were found, and the floors whose box was emptied. */
  readonly found: number[] = [];
  readonly openedFloors: number[] = [];
  giftCount = 0;
  giftBoxCount = 0;
  orderCount = 0;
  /** Gifts that nobody has looked at. */
  newGiftCount = 0;
  giftSendTimes = 0;
  giftGetTimes = 0;
  readonly exchangeCount = new Map<number, number>();
  readonly orders = new Dictionary<OrderInfo>();
  ids: number[] = [];
  sendIds: number[] = [];
  readonly giftsReceive = new Dictionary<SFGiftInfo>();

  parseInfo({ activityId, info, exchangeList, nowFloor }: S_TREASURE): void {
    const { Activity } = Mgr.data;
    this.value = info?.physical ?? 0;
    Activity.setPointAll(activityId, info?.bucket ?? 0);
    for (const id of info?.bucketReward ?? []) Activity.addTaken(activityId, id);
    for (const [i, state] of (info?.status ?? []).entries()) this.open.set(i + 1, state === 1);
    for (const floor of FLOORS) {
      this.boxOpen.set(floor, [...(info?.[`openCellId${floor}`] ?? [])]);
      const cells = new Dictionary<number>();
      for (const [cell, itemId] of info?.[`cell${floor}`] ?? []) cells.set(cell, itemId);
      this.sBox.set(floor, cells);
    }
    for (const id of info?.treasure ?? []) this.addFound(id);
    for (const [i, state] of (info?.treasureReward ?? []).entries()) if (state === 1) this.addOpenedFloor(i + 1);
    this.giftCount = info?.giftNum ?? 0;
    this.giftBoxCount = info?.giftBoxNum ?? 0;
    this.orderCount = info?.orderCount ?? 0;
    this.newGiftCount = info?.newGiftNum ?? 0;
    this.giftSendTimes = info?.sendGiftCount ?? 0;
    this.giftGetTimes = info?.getGiftCount ?? 0;
    for (const [id, count] of exchangeList) this.exchangeCount.set(id, count);
    this.level = nowFloor || 1;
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
    this.ids = userList.map(({ userId }) => userId);
    for (const one of userList) {
      const user = new UserInfo();
      user.setData(one);
      Mgr.data.Main.addPlayer(user);
    }
    this.sendIds = [...new Set(sendGiftUserIds)];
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
    return this.open.get(floor) ?? false;
  }
  addOpen(floor: number): void {
    this.open.set(floor, true);
  }
  isBoxOpen(floor: number, cell: number): boolean {
    return this.boxOpen.get(floor)?.includes(cell) ?? false;
  }
  addBoxOpen(floor: number, cell: number): void {
    if (!this.isBoxOpen(floor, cell)) this.boxOpen.set(floor, [...(this.boxOpen.get(floor) ?? []), cell]);
  }
  /** Start or stairs; -1 for any other cell. */
  getBoxId(floor: number, cell: number): number {
    return this.sBox.get(floor)?.getValue(cell) ?? NOTHING;
  }
  setBoxId(floor: number, cell: number, itemId: number): void {
    if (!this.sBox.has(floor)) this.sBox.set(floor, new Dictionary<number>());
    this.sBox.get(floor)!.set(cell, itemId);
  }
  /** The cells of a floor that hold nothing more. Stairs that were dug up are counted among both kinds. */
  boxOpenCount(floor: number): number {
    const special = this.sBox.get(floor)?.count ?? 0;
    const used = special + (this.boxOpen.get(floor)?.length ?? 0);
    return special > 1 ? used - 1 : used;
  }

  // Boxes and keys

  isFound(itemId: number): boolean {
    return this.found.includes(itemId);
  }
  addFound(itemId: number): void {
    if (!this.isFound(itemId)) this.found.push(itemId);
  }
  isFloorOpened(floor: number): boolean {
    return this.openedFloors.includes(floor);
  }
  addOpenedFloor(floor: number): void {
    if (!this.isFloorOpened(floor)) this.openedFloors.push(floor);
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
  /** The gift was taken. */
  setGift(giftId: string): void {
    const gift = this.getGift(giftId);
    if (gift) gift.isTaken = true;
  }
  /** The gift was answered with another one. */
  setGiftBack(giftId: string): void {
    const gift = this.getGift(giftId);
    if (!gift) return;
    gift.isSend = true;
    this.addSend(gift.userId);
  }
  isSend(userId: number): boolean {
    return this.sendIds.includes(userId);
  }
  addSend(userId: number): void {
    if (!this.isSend(userId)) this.sendIds.push(userId);
  }
}
