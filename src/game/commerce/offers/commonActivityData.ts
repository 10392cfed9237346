import { makeAll, makersOf } from '../../../core/session/features';
import { Mgr } from '../../../core/session/locator/mgr';
import { BaseData } from '../../../core/ui/mvc/baseData';
import { FIRST_OFFERS, OFFER_DAYS } from '../firstRecharge/rules';

/** The models of the recurring offers. Features add them here. */
// biome-ignore lint/suspicious/noEmptyInterface: it grows by declarations of the features
export interface OfferModels {}

const Base = BaseData as unknown as new (name: string) => BaseData & OfferModels;

/** The recurring offers, and how far the player is with the first ones. */
export class CommonActivityData extends Base {
  static readonly NAME = 'CommonActivityData';
  static readonly Ids = FIRST_OFFERS;

  /** Until the first screens have dealt with the first offer. */
  IsInit = true;
  /** The offers of which all days were taken. */
  CompleteId: number[] = [];

  /** The days that were taken, and when each offer was bought (server ms), by offer. */
  private readonly DayReward = new Map<number, Set<number>>();
  private readonly CompleteTime = new Map<number, number>();

  constructor() {
    super(CommonActivityData.NAME);
    Object.assign(this, makeAll(makersOf('offers')));
  }

  SetDayReward(goodId: number, day: number, isTaken: boolean): void {
    const days = this.DayReward.get(goodId) ?? new Set();
    this.DayReward.set(goodId, days);
    if (isTaken) days.add(day);
    else days.delete(day);
  }

  GetDayReward(goodId: number, day: number): boolean {
    return this.DayReward.get(goodId)?.has(day) ?? false;
  }

  /** What the server tells later than a purchase doesn't take it back. */
  SetCompleteTime(goodId: number, time: number): void {
    if (time) this.CompleteTime.set(goodId, time);
  }

  /** 0 while it isn't bought. */
  GetCompleteTime(goodId: number): number {
    return this.CompleteTime.get(goodId) ?? 0;
  }

  AddCompleteId(goodId: number): void {
    if (!this.CompleteId.includes(goodId)) this.CompleteId.push(goodId);
  }

  CheckFirstComplete(): void {
    Mgr.way.isFirstRechargeComplete = CommonActivityData.Ids.every((id) => this.CompleteId.includes(id));
  }

  /** Each offer comes when the one before it was bought. */
  CanFirstBuy(goodId: number): boolean {
    const previous = Mgr.cfg.row('PaymentFixed', goodId)?.previousId ?? 0;
    return previous === 0 || this.GetCompleteTime(previous) > 0;
  }

  isAllTaken(goodId: number): boolean {
    return OFFER_DAYS.every((day) => this.GetDayReward(goodId, day));
  }
}
