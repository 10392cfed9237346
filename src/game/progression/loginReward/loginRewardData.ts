import type { Cfg } from '../../../core/config/tables';
import { jsonList } from '../../../core/framework/text/json';
import { serverTime } from '../../../core/framework/time/serverTime';
import type { SIGN } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';
import { boxRun, current, firstSign, isSigned, type SignIn, type SignInRows, signed } from './rules';

const rows = (): SignInRows => ({ days: Mgr.cfg.rows('DailySignIn'), boxes: Mgr.cfg.rows('DailySignInReward') });

/** The daily sign-in: seven days in a row, and boxes for many days. */
export class LoginRewardData {
  private last: SignIn = firstSign;

  parseLoginData({ progressStatus, ...sign }: SIGN): void {
    this.last = { ...sign, opened: jsonList(progressStatus) };
  }

  /** Days signed in, of the seven. */
  get day(): number {
    return this.sign.day;
  }

  /** Which rows of the seven days hold for the player. */
  get dayFirst(): number {
    return this.sign.isFirst;
  }

  /** Days that count for the boxes. */
  get times(): number {
    return this.sign.progress;
  }

  /** Which rows of the boxes hold for the player. */
  get timesFirst(): number {
    return boxRun(this.sign);
  }

  /** The player has signed in today. */
  get isLogin(): boolean {
    return isSigned(this.last, serverTime());
  }

  /** The day that was signed today, or would be now. */
  get today(): number {
    return this.isLogin ? this.day : this.day + 1;
  }

  /** The rows of the seven days that hold, in their order. */
  get days(): Cfg<'DailySignIn'>[] {
    return Mgr.cfg
      .rows('DailySignIn')
      .filter(({ isFirst }) => isFirst === this.dayFirst)
      .sort((a, b) => a.day - b.day);
  }

  get boxes(): Cfg<'DailySignInReward'>[] {
    const { timesFirst } = this;
    return Mgr.cfg
      .rows('DailySignInReward')
      .filter(({ isFirst }) => isFirst === timesFirst)
      .sort((a, b) => a.day - b.day);
  }

  hasGet(id: number): boolean {
    return this.last.opened.includes(id);
  }

  addGet(id: number): void {
    if (!this.hasGet(id)) this.last = { ...this.last, opened: [...this.last.opened, id] };
  }

  /** The player signed in at a time (server ms). */
  addLogin(time: number): void {
    if (!isSigned(this.last, time)) this.last = signed(this.last, rows(), time);
  }

  private get sign(): SignIn {
    return current(this.last, rows(), serverTime());
  }
}
