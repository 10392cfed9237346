import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Msg } from '../../../core/platform/prompt/msg';
import { Mgr } from '../../../core/session/locator/mgr';
import { GuildCmd } from '../../../core/ui/notify/names';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import type { GuildInfo } from '../guildInfo';

/** Who has just left a guild is told how long he waits for another. Answers whether he may join one now. */
export function checkJoinWait(): boolean {
  const left = Mgr.data.Guild.joining.exitCd - serverTime();
  if (left <= 0) return true;
  Msg.prompt(`${clientText(Words.waitAfterLeavingGuild)}:${TimeUtil.secondsToHMS(left / 1000)}`);
  return false;
}

/** Closes a page about a guild once the player has asked there to be let in. The list may also be told anew. */
export function closeOnceApplied(screen: BaseRender, { id }: GuildInfo): void {
  const hasApplied = () => Mgr.data.Guild.joining.hasApply(id);
  if (!hasApplied()) screen.listen(GuildCmd.GUILD_LIST_UPDATE, () => hasApplied() && screen.closeMe());
}
