import { PoolUtil } from '../../framework/pools/poolUtil';
import { clientText } from '../../framework/text/clientTexts';
import { Words } from '../../framework/text/words';
import { serverTime } from '../../framework/time/serverTime';
import type { User } from '../../net/messages';
import { maskName } from './nameMask';

type RankedUser = Omit<User, 'time'>;

/** A player as others see him. */
export class UserInfo {
  id = 0;
  level = 0;
  /** Id of the head picture, as text. */
  head = '';
  headFrame = 0;
  /** The last login, or what time else the message tells; 0 in ranks. */
  time = 0;
  /** As it was when the record was filled. */
  isVip = false;

  private shownName = '';

  static create(): UserInfo {
    return PoolUtil.pop(UserInfo);
  }

  get name(): string {
    return this.shownName;
  }

  set name(name: string) {
    this.shownName = name === '' ? clientText(Words.gardenNewcomer) : maskName(name);
  }

  setData(user: User): void {
    this.setDataR(user);
    this.time = user.time;
  }

  /** For the ranks, which tell no time. */
  setDataR(user: RankedUser): void {
    this.id = user.userId;
    this.level = user.level;
    this.name = user.name;
    this.head = user.headImg;
    this.headFrame = user.headFrame;
    this.time = 0;
    this.isVip = user.vipValidity > serverTime();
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
