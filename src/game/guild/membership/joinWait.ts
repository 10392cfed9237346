import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Msg } from '../../../core/platform/prompt/msg';
import { Mgr } from '../../../core/session/locator/mgr';

/** Who has just left a guild is told how long he waits for another. Answers whether he may join one now. */
export function checkJoinWait(): boolean {
  const left = Mgr.data.Guild.joining.exitCd - serverTime();
  if (left <= 0) return true;
  Msg.prompt(`${clientText(Words.waitAfterLeavingGuild)}:${TimeUtil.secondsToHMS(left / 1000)}`);
  return false;
}
