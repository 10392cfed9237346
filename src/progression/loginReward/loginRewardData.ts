import { jsonList } from '../../framework/text/json';
import { serverTime } from '../../framework/time/serverTime';
import { TimeUtil } from '../../framework/time/timeUtil';
import type { SIGN } from '../../net/messages';

/** A day long ago, for players who never signed in. */
const NEVER = 1000;

/** The daily sign-in: seven days in a row, and boxes for many days. */
export class LoginRewardData {
  /** Days signed in, of the seven. */
  Day = 0;
  /** Which rows of the seven days hold for the player. */
  DayFirst = 0;
  /** Days that count for the boxes. */
  Times = 0;
  /** Which rows of the boxes hold for the player. */
  TimesFirst = 0;
  lastLoginTime = NEVER;
  /** The boxes that were taken. */
  private TimesReward: number[] = [];

  parseLoginData(sign: SIGN): void {
    this.Day = sign.day;
    this.DayFirst = sign.isFirst;
    this.Times = sign.progress;
    this.TimesReward = jsonList(sign.progressStatus);
    this.TimesFirst = sign.resetTime > 0 ? 0 : 1;
    this.lastLoginTime = sign.updateTime || NEVER;
  }

  /** The player has signed in today. */
  get IsLogin(): boolean {
    return TimeUtil.IsTheSameDay(this.lastLoginTime);
  }

  HasGet(id: number): boolean {
    return this.TimesReward.includes(id);
  }

  AddGet(id: number): void {
    if (!this.HasGet(id)) this.TimesReward.push(id);
  }

  AddLogin(): void {
    if (this.IsLogin) return;
    this.lastLoginTime = serverTime();
    this.Day++;
    this.Times++;
  }
}
