import { serverTime } from '../../framework/time/serverTime';
import { TimeUtil } from '../../framework/time/timeUtil';
import { Mgr } from '../locator/mgr';

const LAST_DAY = 7;

/** On which day of the calendar after a player's registration a time lies; the first is 1, and 7 stands for any late one. */
export function dayOfPlayer(registered: number, now: number): number {
  const first = new Date(registered);
  const today = new Date(now);
  const months = (today.getFullYear() - first.getFullYear()) * 12 + today.getMonth() - first.getMonth();
  if (months !== 0 && months !== 1) return LAST_DAY;
  const before = months === 0 ? 0 : TimeUtil.MonthDays(first.getFullYear(), first.getMonth());
  return before + today.getDate() - first.getDate() + 1;
}

/** The rewards of a new player's first seven days. */
export class SevenDayData {
  private HasGetted: number[] = [];
  private day: number | null = null;

  /** Adds to the days whose reward was taken. */
  parseGetted(days: readonly number[]): void {
    this.HasGetted = [...new Set([...this.HasGetted, ...days])];
  }

  /** The day is counted anew at its next reading. */
  reset(): void {
    this.day = null;
  }

  get Day(): number {
    this.day ??= dayOfPlayer(Mgr.data.User.RegisterTime, serverTime());
    return this.day;
  }

  IsGetted(day: number): boolean {
    return this.HasGetted.includes(day);
  }

  /** The reward of the second day is still there. */
  get ShowSecond(): boolean {
    return !this.IsGetted(2);
  }
}
