import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import type { GIFT } from '../../../core/net/messages';

/** A gift that a friend sent from the treasure hunt. */
export class SFGiftInfo {
  giftId = '';
  userId = 0;
  /** There is a box in it. */
  isBox = false;
  time = 0;
  isTaken = false;
  /** The player has sent one back. */
  isSend = false;

  setData(gift: GIFT): void {
    this.giftId = gift.giftId;
    this.userId = gift.userId;
    this.isBox = gift.hasBox === 1;
    this.time = gift.time;
    this.isTaken = gift.status === 1;
    this.isSend = gift.back === 1;
  }

  /** It is too late to send one back. */
  get isSendTimeOut(): boolean {
    return this.days >= 1;
  }

  /** It is too late to accept it. */
  get isGetTimeOut(): boolean {
    return this.days >= 2;
  }

  private get days(): number {
    return (serverTime() - this.time) / TimeUtil.DAY_MS;
  }
}
