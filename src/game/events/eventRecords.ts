import { serverTime } from '../../core/framework/time/serverTime';
import { TimeUtil } from '../../core/framework/time/timeUtil';
import type { christmas, GIFT } from '../../core/net/messages';

/** What a friend did at the Christmas tree. */
export class ChrisLogInfo {
  Id = '';
  FriendId = 0;
  IsGetted = false;
  Time = 0;

  setData(line: christmas.LOG): void {
    this.Id = line.logId;
    this.FriendId = line.userId;
    this.IsGetted = line.status === 1;
    this.Time = line.time;
  }
}

/** A gift that a friend sent from the treasure hunt. */
export class SFGiftInfo {
  GiftId = '';
  UserId = 0;
  /** There is a box in it. */
  IsBox = false;
  Time = 0;
  IsGetted = false;
  /** The player has sent one back. */
  IsSend = false;

  setData(gift: GIFT): void {
    this.GiftId = gift.giftId;
    this.UserId = gift.userId;
    this.IsBox = gift.hasBox === 1;
    this.Time = gift.time;
    this.IsGetted = gift.status === 1;
    this.IsSend = gift.back === 1;
  }

  /** It is too late to send one back. */
  get IsSendTimeOut(): boolean {
    return this.days >= 1;
  }

  /** It is too late to accept it. */
  get IsGetTimeOut(): boolean {
    return this.days >= 2;
  }

  private get days(): number {
    return (serverTime() - this.Time) / TimeUtil.DAY_MICRO_SECONDS;
  }
}
