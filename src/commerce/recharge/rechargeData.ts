import type { S_GIFT_SHOP } from '../../net/messages';
import type { MemberInfo } from '../../session/records/memberInfo';

/** What the player has paid for, and what is offered to him for a while. Nothing is sold for money yet. */
export class RechargeData {
  /** Takes how often the goods of a kind were bought. */
  parsePayLimit(_kind: number, _counts: ReadonlyMap<number, number>): void {}
  AddPayTimes(_kind: number, _goodId: number, _count?: number): void {}
  initPrivilegeTime(_ends: ReadonlyMap<number, number>): void {}
  addPrivilegeTime(_goodId: number, _time: number): void {}
  parseGiftShop(_gifts: S_GIFT_SHOP): void {}

  ClearLimitGift(): void {}
  SetLimitGift(_kind: number, _gift: MemberInfo): void {}
  IsLimitGift(_kind: number, _time: number): boolean {
    return false;
  }
  RemoveLimitGift(_kind: number): void {}
  GetLimitGift(_kind: number): MemberInfo | undefined {
    return undefined;
  }
}
