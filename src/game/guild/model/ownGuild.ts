import type { S_GUILD } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';
import { GuildInfo } from '../guildInfo';
import { GuildMemberType, grants, mostOf, type Right } from '../rules/positions';

/** The player's guild, and what he is in it. */
export class OwnGuild {
  info = new GuildInfo();
  /** His position, a `GuildMemberType`. */
  myLevel: number = GuildMemberType.Member;
  /** What he may spend; unset until the guild is known. */
  myMoney: number | undefined = undefined;
  /** When he joined (ms). */
  myInTime = 0;
  /** The guild's own titles for its positions. */
  levelName = new Map<number, string>();

  parseOwn({ guildInfo, info, positionNameList }: S_GUILD): void {
    if (guildInfo) this.info.setData(guildInfo, true);
    this.myLevel = info?.position || GuildMemberType.Member;
    this.myMoney = info?.money ?? 0;
    this.myInTime = info?.time ?? 0;
    this.levelName = new Map(positionNameList.map(({ position, name }) => [position, name]));
  }

  /** How many members may hold a position. */
  mostOf(position: number): number {
    return mostOf(position, Mgr.cfg.row('GuildLevel', this.info.level));
  }

  /** What the player's position lets him do. */
  may(right: Right): boolean {
    return grants(Mgr.cfg.row('GuildPermission', this.myLevel), right);
  }
}
