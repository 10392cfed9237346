import { clientText } from '../../../core/framework/text/clientTexts';
import type { GUILD_COMPETITION, GUILD_HIRE } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';

/** One guild of the league group. */
export class GuildMatchInfo {
  /** 0 or less for a guild that the server moves. */
  id = 0;
  name = '';
  point = 0;
  /** Who it is, when the server moves it. */
  robotId = 0;
  hireIds: number[] = [];

  setData(guild: GUILD_COMPETITION): void {
    this.id = guild.guildId;
    this.name = guild.name;
    this.point = guild.point;
    this.robotId = Math.abs(guild.robIndex);
  }

  setNPC({ hireIds }: GUILD_HIRE): void {
    this.hireIds = [...hireIds];
  }

  isHire(hireId: number): boolean {
    return this.hireIds.includes(hireId);
  }

  addHire(hireId: number): void {
    if (!this.isHire(hireId)) this.hireIds.push(hireId);
  }

  /** As players read it. */
  get shownName(): string {
    return this.id > 0 ? this.name : clientText(Mgr.cfg.row('GuildCompetitionRobot', this.robotId)?.robotName ?? '');
  }
}
