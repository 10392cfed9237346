import type { S_GUILD } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';
import { GuildInfo } from '../guildInfo';
import { GuildMemberType } from '../rules/positions';

/** The player's guild, and what he is in it. */
export class OwnGuild {
  info = new GuildInfo();
  /** His position, a `GuildMemberType`. */
  myLevel: number = GuildMemberType.Member;
  /** What he may spend; unset until the guild is known. */
  myMoney: number | undefined = undefined;
  /** When he joined (ms). */
  myInTime = 0;
  /** How many members may hold a position; there may be any number of plain members. */
  levelMaxCount = new Map<number, number>();
  /** The guild's own titles for its positions. */
  levelName = new Map<number, string>();

  parseOwn({ guildInfo, info, positionNameList }: S_GUILD): void {
    if (guildInfo) this.info.setData(guildInfo, true);
    this.myLevel = info?.position || GuildMemberType.Member;
    this.myMoney = info?.money ?? 0;
    this.myInTime = info?.time ?? 0;
    const row = Mgr.cfg.row('GuildLevel', this.info.level);
    this.levelMaxCount = new Map([
      [GuildMemberType.Leader, 1],
      [GuildMemberType.SubLeader, row?.vicePresident ?? 0],
      [GuildMemberType.EliteMember, row?.experience ?? 0],
    ]);
    this.levelName = new Map(positionNameList.map(({ position, name }) => [position, name]));
  }
}
