import type { guildSearchView } from '../../../interface/guild';
import { clientText } from '../../framework/text/clientTexts';
import { Mgr } from '../../session/locator/mgr';
import type { Bound } from '../../toolkit/bound';
import { GuildCmd } from '../../ui/notify/names';
import type { GuildInfo } from '../guildInfo';
import { GuildRender } from '../guildRender';
import { drawGuild, openCondition } from './guildList';

/** The guild with the number that the player has typed. */
export class GuildSearchMediator extends GuildRender<Bound<typeof guildSearchView>, GuildInfo> {
  override awake(): void {
    super.awake();
    const { ui, openData: guild } = this;
    ui.titleLab.text = clientText('CN_282');
    drawGuild(ui.result, guild, false);
    this.addClickEvent(ui.result, () => openCondition(guild), false);
    this.listen(GuildCmd.GUILD_LIST_UPDATE, this.closeMe);
    // He may have been admitted at once.
    this.listen(GuildCmd.GUILD_UPDATE, () => Mgr.data.User.IsJoinGuild && this.closeMe());
  }
}
