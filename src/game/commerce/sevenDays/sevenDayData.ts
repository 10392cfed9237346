import { serverTime } from '../../../core/framework/time/serverTime';
import { Mgr } from '../../../core/session/locator/mgr';
import { dayOfPlayer } from '../../../core/session/player/rules';

/** Each of them has a reward. */
export const DAYS: readonly number[] = [1, 2, 3, 4, 5, 6, 7];
export const LAST_DAY = 7;
/** Its flower has a screen of its own. */
export const SECOND_DAY = 2;

/** The rewards of a new player's first seven days. */
export class SevenDayData {
  /** The week's targets are done as well, and all their rewards taken. */
  isOver = false;
  private readonly taken = new Set<number>();

  /** Adds to the days whose reward was taken. */
  parseTaken(days: readonly number[]): void {
    for (const day of days) this.taken.add(day);
  }

  get day(): number {
    return dayOfPlayer(Mgr.data.User.registerTime, serverTime());
  }

  isTaken(day: number): boolean {
    return this.taken.has(day);
  }

  /** The day has come, and its reward is still there. */
  canTake(day: number): boolean {
    return day <= this.day && !this.isTaken(day);
  }

  get hasReward(): boolean {
    return DAYS.some((day) => this.canTake(day));
  }

  get isAllTaken(): boolean {
    return DAYS.every((day) => this.isTaken(day));
  }

  /** The reward of the second day is still there. */
  get showSecond(): boolean {
    return !this.isTaken(SECOND_DAY);
  }
}
