import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Mgr } from '../../../core/session/locator/mgr';

/** How long the player still is a VIP, or that he is none. */
export function vipWords(): string {
  const seconds = (Mgr.data.User.vipTime - serverTime()) / 1000;
  return seconds > 0
    ? clientText(Words.premiumTimeLeft, TimeUtil.secondsToWordDHM(seconds))
    : clientText(Words.notPremium);
}
