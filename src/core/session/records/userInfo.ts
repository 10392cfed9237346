import { PoolUtil } from '../../framework/pools/poolUtil';
import { clientText } from '../../framework/text/clientTexts';
import { serverTime } from '../../framework/time/serverTime';
import type { User } from '../../net/messages';
import { maskName } from './nameMask';

type RankedUser = Omit<User, 'time'>;

/** A player as others see him. */
export class UserInfo {
  Id = 0;
  Level = 0;
  /** Id of the head picture, as text. */
  Head = '';
  HeadFrame = 0;
  /** The last login, or what time else the message tells; 0 in ranks. */
  Time = 0;
  /** As it was when the record was filled. */
  IsVip = false;

  private shownName = '';

  static create(): UserInfo {
    return PoolUtil.pop(UserInfo);
  }

  get Name(): string {
    return this.shownName;
  }

  set Name(name: string) {
    this.shownName = name === '' ? clientText('CN_317') : maskName(name);
  }

  setData(user: User): void {
    this.setDataR(user);
    this.Time = user.time;
  }

  setDataF(user: User): void {
    this.setData(user);
  }

  /** For the ranks, which tell no time. */
  setDataR(user: RankedUser): void {
    this.Id = user.userId;
    this.Level = user.level;
    this.Name = user.name;
    this.Head = user.headImg;
    this.HeadFrame = user.headFrame;
    this.Time = 0;
    this.IsVip = user.vipValidity > serverTime();
  }

  setDataR2(user: RankedUser): void {
    this.setDataR(user);
  }

  clone(): UserInfo {
    return Object.assign(UserInfo.create(), this);
  }

  reset(): this {
    return Object.assign(this, new UserInfo());
  }

  recover(): void {
    PoolUtil.push(this.reset());
  }
}
