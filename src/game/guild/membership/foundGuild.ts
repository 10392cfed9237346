import type { guildSearchView } from '../../../../interface/guild';
import { Mgr } from '../../../core/session/locator/mgr';
import { GuildCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import type { GuildInfo } from '../guildInfo';
import { drawGuild, openCondition } from './guildList';
import { closeOnceApplied } from './joinWait';

/** The guild with the number that the player has typed. */
export class GuildSearchMediator extends BaseRender<Bound<typeof guildSearchView>, GuildInfo> {
  override awake(): void {
    super.awake();
    const { ui, openData: guild } = this;
    drawGuild(ui.result, guild, false);
    this.addClickEvent(ui.result, () => openCondition(guild), false);
    closeOnceApplied(this, guild);
    // He may have been admitted at once.
    this.listen(GuildCmd.GUILD_UPDATE, () => Mgr.data.User.isJoinGuild && this.closeMe());
  }
}
