import { serverTime } from '../../../core/framework/time/serverTime';
import { Mgr } from '../../../core/session/locator/mgr';
import { dayOfPlayer } from '../../../core/session/player/rules';

export const LAST_DAY = 7;

/** The rewards of a new player's first seven days. */
export class SevenDayData {
  private taken: number[] = [];

  /** Adds to the days whose reward was taken. */
  parseTaken(days: readonly number[]): void {
    this.taken = [...new Set([...this.taken, ...days])];
  }

  get day(): number {
    return dayOfPlayer(Mgr.data.User.registerTime, serverTime());
  }

  isTaken(day: number): boolean {
    return this.taken.includes(day);
  }

  /** A day has come whose reward is still there. */
  get hasReward(): boolean {
    const days = Array.from({ length: Math.min(this.day, LAST_DAY) }, (_, i) => i + 1);
    return days.some((day) => !this.isTaken(day));
  }

  /** The reward of the second day is still there. */
  get showSecond(): boolean {
    return !this.isTaken(2);
  }
}
