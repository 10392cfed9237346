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
  static readonly ids = FIRST_OFFERS;

  /** Until the first screens have dealt with the first offer. */
  isInit = true;
  /** The offers of which all days were taken. */
  completeId: number[] = [];

  /** The days that were taken, and when each offer was bought (server ms), by offer. */
  private readonly dayReward = new Map<number, Set<number>>();
  private readonly completeTime = new Map<number, number>();

  constructor() {
    super(CommonActivityData.NAME);
    Object.assign(this, makeAll(makersOf('offers')));
  }

  setDayReward(goodId: number, day: number, isTaken: boolean): void {
    const days = this.dayReward.get(goodId) ?? new Set();
    this.dayReward.set(goodId, days);
    if (isTaken) days.add(day);
    else days.delete(day);
  }

  getDayReward(goodId: number, day: number): boolean {
    return this.dayReward.get(goodId)?.has(day) ?? false;
  }

  /** What the server tells later than a purchase doesn't take it back. */
  setCompleteTime(goodId: number, time: number): void {
    if (time) this.completeTime.set(goodId, time);
  }

  /** 0 while it isn't bought. */
  getCompleteTime(goodId: number): number {
    return this.completeTime.get(goodId) ?? 0;
  }

  addCompleteId(goodId: number): void {
    if (!this.completeId.includes(goodId)) this.completeId.push(goodId);
  }

  checkFirstComplete(): void {
    Mgr.way.isFirstRechargeComplete = CommonActivityData.ids.every((id) => this.completeId.includes(id));
  }

  /** Each offer comes when the one before it was bought. */
  canFirstBuy(goodId: number): boolean {
    const previous = Mgr.cfg.row('PaymentFixed', goodId)?.previousId ?? 0;
    return previous === 0 || this.getCompleteTime(previous) > 0;
  }

  isAllTaken(goodId: number): boolean {
    return OFFER_DAYS.every((day) => this.getDayReward(goodId, day));
  }
}
