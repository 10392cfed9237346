import { serverTime } from '../../../core/framework/time/serverTime';
import { Mgr } from '../../../core/session/locator/mgr';
import { dayOfPlayer } from '../../../core/session/player/rules';

export const LAST_DAY = 7;

/** The rewards of a new player's first seven days. */
export class SevenDayData {
  private HasGetted: number[] = [];
  private knownDay: number | null = null;

  /** Adds to the days whose reward was taken. */
  parseGetted(days: readonly number[]): void {
    this.HasGetted = [...new Set([...this.HasGetted, ...days])];
  }

  /** The day is counted anew at its next reading. */
  reset(): void {
    this.knownDay = null;
  }

  get Day(): number {
    this.knownDay ??= dayOfPlayer(Mgr.data.User.RegisterTime, serverTime());
    return this.knownDay;
  }

  IsGetted(day: number): boolean {
    return this.HasGetted.includes(day);
  }

  /** A day has come whose reward is still there. */
  get hasReward(): boolean {
    const days = Array.from({ length: Math.min(this.Day, LAST_DAY) }, (_, i) => i + 1);
    return days.some((day) => !this.IsGetted(day));
  }

  /** The reward of the second day is still there. */
  get ShowSecond(): boolean {
    return !this.IsGetted(2);
  }
}
