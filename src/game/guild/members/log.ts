import type { guildLogItem, guildLogView } from '../../../../interface/guild';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { GuildCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import type { LogInfo } from '../model/logInfo';

/** Who came, who went, and who became what. */
export class GuildLogMediator extends BaseRender<Bound<typeof guildLogView>> {
  override awake(): void {
    super.awake();
    const lines = this.list(this.ui.list, (row: Bound<typeof guildLogItem>, { showStr, time }: LogInfo) => {
      row.desLab.text = showStr;
      row.timeLab.text = TimeUtil.format(new Date(time), '{0}.{1}.{2} {3}:{4}:{5}');
    });
    this.listen(GuildCmd.GUILD_MEMBER_LOG_UPDATE, () => lines.render(Mgr.data.Guild.members.memberLogList));
    controllers.guild.getMemberLog();
  }
}
