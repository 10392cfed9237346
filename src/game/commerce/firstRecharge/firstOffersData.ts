import { Mgr } from '../../../core/session/locator/mgr';
import { FIRST_OFFERS, OFFER_DAYS } from './rules';

/** How far the player is with the first offers. */
export class FirstOffersData {
  /** The first screens of the game wait for the state of an offer. */
  isGreeting = true;
  /** The offers of which all days were taken. */
  completed: number[] = [];

  /** The days that were taken, and when each offer was bought (server ms), by offer. */
  private readonly days = new Map<number, Set<number>>();
  private readonly times = new Map<number, number>();

  setTaken(goodId: number, day: number, isTaken: boolean): void {
    const days = this.days.get(goodId) ?? new Set();
    this.days.set(goodId, days);
    if (isTaken) days.add(day);
    else days.delete(day);
  }

  isTaken(goodId: number, day: number): boolean {
    return this.days.get(goodId)?.has(day) ?? false;
  }

  /** What the server tells later than a purchase doesn't take it back. */
  setBought(goodId: number, time: number): void {
    if (time) this.times.set(goodId, time);
  }

  /** 0 while it isn't bought. */
  boughtAt(goodId: number): number {
    return this.times.get(goodId) ?? 0;
  }

  /** Each offer comes when the one before it was bought. */
  canBuy(goodId: number): boolean {
    const previous = Mgr.cfg.row('PaymentFixed', goodId)?.previousId ?? 0;
    return previous === 0 || this.boughtAt(previous) > 0;
  }

  /** The player has taken the reward of a day. */
  take(goodId: number, day: number): void {
    this.setTaken(goodId, day, true);
    const isOver = OFFER_DAYS.every((one) => this.isTaken(goodId, one));
    if (isOver && !this.completed.includes(goodId)) this.completed.push(goodId);
  }

  get isComplete(): boolean {
    return FIRST_OFFERS.every((id) => this.completed.includes(id));
  }
}
