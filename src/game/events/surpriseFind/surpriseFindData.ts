import { Dictionary } from '../../../core/framework/collections/dictionary';
import { serverTime } from '../../../core/framework/time/serverTime';
import type { S_TREASURE, S_TREASURE_FRIEND, S_TREASURE_ORDER } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';
import { OrderInfo } from '../../../core/session/records/orderInfo';
import { UserInfo } from '../../../core/session/records/userInfo';
import { SFGiftInfo } from '../eventRecords';
import { Ask, FLOORS } from './rules';

const NOTHING = -1;
/** Whoever has no answer after this time (ms) may dig there again. */
const LAPSE = 3000;

/** The treasure hunt as the server told it, and what was dug, exchanged and given since. */
export class SurpriseFindData {
  /** The floor that shows. */
  Level = 1;
  /** How often the player can still dig. */
  Value = 0;
  readonly Open = new Dictionary<boolean>();
  /** The cells that were dug, by floor. */
  readonly BoxOpen = new Dictionary<number[]>();
  /** Start and stairs, by floor and cell. */
  readonly SBox = new Dictionary<Dictionary<number>>();
  /** Boxes and keys that were found, and the floors whose box was emptied. */
  readonly BK: number[] = [];
  readonly BKReward: number[] = [];
  GiftCount = 0;
  GiftBoxCount = 0;
  OrderCount = 0;
  /** Gifts that nobody has looked at. */
  NewGiftCount = 0;
  GiftSendTimes = 0;
  GiftGetTimes = 0;
  readonly ExchangeCount = new Dictionary<number>();
  readonly Orders = new Dictionary<OrderInfo>();
  IDs: number[] = [];
  SendIds: number[] = [];
  readonly GiftsReceive = new Dictionary<SFGiftInfo>();
  /** Until when cells, by floor and number, wait for their answer. Each of them has taken its share of the strength. */
  private readonly sendingBox = new Map<string, number>();

  parseInfo({ activityId, info, exchangeList, nowFloor }: S_TREASURE): void {
    const { Activity } = Mgr.data;
    this.Value = info?.physical ?? 0;
    Activity.Set_Point_All(activityId, info?.bucket ?? 0);
    for (const id of info?.bucketReward ?? []) Activity.AddGetted(activityId, id);
    for (const [i, state] of (info?.status ?? []).entries()) this.Open.set(i + 1, state === 1);
    for (const floor of FLOORS) {
      this.BoxOpen.set(floor, [...(info?.[`openCellId${floor}`] ?? [])]);
      const cells = new Dictionary<number>();
      for (const [cell, itemId] of info?.[`cell${floor}`] ?? []) cells.set(cell, itemId);
      this.SBox.set(floor, cells);
    }
    for (const id of info?.treasure ?? []) this.AddBKGet(id);
    for (const [i, state] of (info?.treasureReward ?? []).entries()) if (state === 1) this.AddBKReward(i + 1);
    this.GiftCount = info?.giftNum ?? 0;
    this.GiftBoxCount = info?.giftBoxNum ?? 0;
    this.OrderCount = info?.orderCount ?? 0;
    this.NewGiftCount = info?.newGiftNum ?? 0;
    this.GiftSendTimes = info?.sendGiftCount ?? 0;
    this.GiftGetTimes = info?.getGiftCount ?? 0;
    for (const [id, count] of exchangeList) this.ExchangeCount.set(id, count);
    this.Level = nowFloor || 1;
  }

  parseOrderInfo({ list }: S_TREASURE_ORDER): void {
    this.Orders.clear();
    for (const one of list) {
      const order = new OrderInfo();
      order.setDataSF(one);
      this.Orders.set(one.orderId, order);
    }
    this.OrderCount = list.length;
  }

  parseFriendInfo({ type, userList, sendGiftUserIds, getGiftList }: S_TREASURE_FRIEND): void {
    this.IDs = userList.map(({ userId }) => userId);
    for (const one of userList) {
      const user = new UserInfo();
      user.setDataF(one);
      Mgr.data.Main.AddPlayer(user);
    }
    this.SendIds = [...new Set(sendGiftUserIds)];
    if (type !== Ask.gifts) return;
    this.GiftsReceive.clear();
    for (const one of getGiftList) {
      const gift = new SFGiftInfo();
      gift.setData(one);
      const known = this.GetGift(gift.GiftId);
      if (!known || (gift.Time > known.Time && !gift.IsGetTimeOut)) this.GiftsReceive.set(gift.GiftId, gift);
    }
  }

  // Cells that wait for their answer

  AddSending(floor: number, cell: number): void {
    this.sendingBox.set(`${floor}.${cell}`, serverTime() + LAPSE);
  }
  RemoveSending(floor: number, cell: number): void {
    this.sendingBox.delete(`${floor}.${cell}`);
  }
  IsSending(floor: number, cell: number): boolean {
    return (this.sendingBox.get(`${floor}.${cell}`) ?? 0) > serverTime();
  }
  ClearSending(): void {
    this.sendingBox.clear();
  }
  get SendingCount(): number {
    return [...this.sendingBox.values()].filter((until) => until > serverTime()).length;
  }

  // Floors and cells

  IsOpen(floor: number): boolean {
    return this.Open.getValue(floor) ?? false;
  }
  AddOpen(floor: number): void {
    this.Open.set(floor, true);
  }
  IsBoxOpen(floor: number, cell: number): boolean {
    return this.BoxOpen.getValue(floor)?.includes(cell) ?? false;
  }
  AddBoxOpen(floor: number, cell: number): void {
    if (!this.IsBoxOpen(floor, cell)) this.BoxOpen.set(floor, [...(this.BoxOpen.getValue(floor) ?? []), cell]);
  }
  /** Start or stairs; -1 for any other cell. */
  GetBoxId(floor: number, cell: number): number {
    return this.SBox.getValue(floor)?.getValue(cell) ?? NOTHING;
  }
  SetBoxId(floor: number, cell: number, itemId: number): void {
    if (!this.SBox.hasKey(floor)) this.SBox.set(floor, new Dictionary<number>());
    this.SBox.getValue(floor)!.set(cell, itemId);
  }
  /** The cells of a floor that hold nothing more. Stairs that were dug up are counted among both kinds. */
  BoxOpenCount(floor: number): number {
    const special = this.SBox.getValue(floor)?.count ?? 0;
    const used = special + (this.BoxOpen.getValue(floor)?.length ?? 0);
    return special > 1 ? used - 1 : used;
  }

  // Boxes and keys

  IsBKGet(itemId: number): boolean {
    return this.BK.includes(itemId);
  }
  AddBKGet(itemId: number): void {
    if (!this.IsBKGet(itemId)) this.BK.push(itemId);
  }
  IsBKReward(floor: number): boolean {
    return this.BKReward.includes(floor);
  }
  AddBKReward(floor: number): void {
    if (!this.IsBKReward(floor)) this.BKReward.push(floor);
  }

  // Exchanges

  ShopExchangeCount(indexId: number): number {
    return this.ExchangeCount.getValue(indexId) ?? 0;
  }
  AddExchangeCount(indexId: number, count: number): void {
    this.ExchangeCount.set(indexId, this.ShopExchangeCount(indexId) + count);
  }

  // Gifts

  GetGift(giftId: string): SFGiftInfo | undefined {
    return this.GiftsReceive.getValue(giftId);
  }
  /** The gift was taken. */
  SetGift(giftId: string): void {
    const gift = this.GetGift(giftId);
    if (gift) gift.IsGetted = true;
  }
  /** The gift was answered with another one. */
  SetGiftBack(giftId: string): void {
    const gift = this.GetGift(giftId);
    if (!gift) return;
    gift.IsSend = true;
    this.AddSend(gift.UserId);
  }
  IsSend(userId: number): boolean {
    return this.SendIds.includes(userId);
  }
  AddSend(userId: number): void {
    if (!this.IsSend(userId)) this.SendIds.push(userId);
  }
}
