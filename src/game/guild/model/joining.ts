import type { S_GUILD_APPLY, S_GUILD_LIST_V2, S_GUILD_LIST_V3 } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';
import { filled } from '../../../core/session/records/filled';
import { GuildInfo } from '../guildInfo';

/** The guilds that a player may join. This is his own, whatever guild he is in. */
export class Joining {
  guildList: GuildInfo[] = [];
  /** Guilds that he has asked to admit him. */
  myApply: number[] = [];
  /** Who has left a guild waits until then (ms) to join another. */
  exitCd = 0;

  parseGuildList({ guildList, applyList, leaveGuildCd }: S_GUILD_LIST_V2 | S_GUILD_LIST_V3): void {
    this.guildList = guildList.map((guild) => filled(GuildInfo, guild, true));
    this.myApply = [...applyList.keys()];
    this.exitCd = leaveGuildCd || this.exitCd;
  }

  parseGuildApply({ guildId, isJoin }: S_GUILD_APPLY): void {
    if (!guildId) return;
    if (isJoin === 1) Mgr.data.User.guildId = guildId;
    else this.myApply.push(guildId);
  }

  hasApply(guildId: number): boolean {
    return this.myApply.includes(guildId);
  }
}
