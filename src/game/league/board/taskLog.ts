import type { guildMatchTaskLogView } from '../../../../interface/guildmatch';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import type { COMPETITION_LOG } from '../../../core/net/messages';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { GuildCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { recordList } from '../../../widgets/records';
import { TaskLine } from '../../guild/league/rules';
import { taskWords } from '../words';

/** How each kind of line is told; the others aren't. */
const WORDS: Readonly<Record<number, string | undefined>> = {
  [TaskLine.done]: Words.memberFinishedTask,
  [TaskLine.givenUp]: Words.memberDroppedTask,
};

function story({ time, name, type, pos, taskId, score, num, itemId }: COMPETITION_LOG): string {
  const parts = [TimeUtil.chatFormat(time), HtmlUtil.escape(name), taskWords(taskId, num, itemId), pos, score];
  return clientText(WORDS[type]!, ...parts);
}

/** What has become of the guild's tasks. */
export class GuildMatchTaskLogMediator extends BaseRender<Bound<typeof guildMatchTaskLogView>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const lines = recordList(this, ui.list, story);
    this.listen(GuildCmd.GUILD_MATCH_TASK_LOG_UPDATE, () =>
      lines.render(Mgr.data.Guild.league.MatchTaskLogs.filter(({ type }) => WORDS[type])),
    );
    controllers.guild.getMatchTaskLog();
  }
}
