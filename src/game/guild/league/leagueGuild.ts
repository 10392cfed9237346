import { clientText } from '../../../core/framework/text/clientTexts';
import type { GUILD_COMPETITION, GUILD_HIRE } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';

/** One guild of the league group. */
export class GuildMatchInfo {
  /** 0 or less for a guild that the server moves. */
  Id = 0;
  Name = '';
  /** Its tier. */
  Rank = 0;
  Point = 0;
  Flags = 0;
  /** Who it is, when the server moves it. */
  RobotId = 0;
  HireIds: number[] = [];

  setData(guild: GUILD_COMPETITION): void {
    this.Id = guild.guildId;
    this.Name = guild.name;
    this.Rank = guild.quality;
    this.Point = guild.point;
    this.Flags = guild.flags;
    this.RobotId = Math.abs(guild.robIndex);
  }

  setNPC({ hireIds }: GUILD_HIRE): void {
    this.HireIds = [...hireIds];
  }

  IsHire(hireId: number): boolean {
    return this.HireIds.includes(hireId);
  }

  AddHire(hireId: number): void {
    if (!this.IsHire(hireId)) this.HireIds.push(hireId);
  }

  /** As players read it. */
  get shownName(): string {
    return this.Id > 0 ? this.Name : clientText(Mgr.cfg.row('GuildCompetitionRobot', this.RobotId)?.robotName ?? '');
  }
}
