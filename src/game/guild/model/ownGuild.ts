import type { S_GUILD } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';
import { GuildInfo } from '../guildInfo';
import { GuildMemberType } from '../rules/positions';

/** The player's guild, and what he is in it. */
export class OwnGuild {
  Info = new GuildInfo();
  /** His position, a `GuildMemberType`. */
  MyLevel: number = GuildMemberType.Member;
  /** What he may spend; unset until the guild is known. */
  MyMoney: number | undefined = undefined;
  /** When he joined (ms). */
  MyInTime = 0;
  /** How many members may hold a position; there may be any number of plain members. */
  LevelMaxCount = new Map<number, number>();
  /** The guild's own titles for its positions. */
  LevelName = new Map<number, string>();

  parseOwn({ guildInfo, info, positionNameList }: S_GUILD): void {
    if (guildInfo) this.Info.setData(guildInfo, true);
    this.MyLevel = info?.position || GuildMemberType.Member;
    this.MyMoney = info?.money ?? 0;
    this.MyInTime = info?.time ?? 0;
    const row = Mgr.cfg.row('GuildLevel', this.Info.Level);
    this.LevelMaxCount = new Map([
      [GuildMemberType.Leader, 1],
      [GuildMemberType.SubLeader, row?.vicePresident ?? 0],
      [GuildMemberType.EliteMember, row?.experience ?? 0],
    ]);
    this.LevelName = new Map(positionNameList.map(({ position, name }) => [position, name]));
  }
}
