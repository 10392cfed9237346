import type { OTHER, S_GUILD_DONATE_LOG } from '../../../core/net/messages';
import { cachePlayer } from '../../../core/session/records/playerRecord';
import { GuildDonateLogInfo } from '../guildRecords';

/** What the members give to their guild. */
export class Donation {
  MyDonateTimes = 0;
  GuildDonateTimes = 0;
  GuildDonateLog: GuildDonateLogInfo[] = [];

  parseDonateTimes(other: OTHER | null | undefined): void {
    this.MyDonateTimes = other?.myDonate ?? 0;
    this.GuildDonateTimes = other?.guildDonate ?? 0;
  }

  parseDonateLog({ list, userInfo }: S_GUILD_DONATE_LOG): void {
    this.GuildDonateLog = list.map((line) => {
      const record = new GuildDonateLogInfo();
      record.setData(line);
      return record;
    });
    for (const user of userInfo) cachePlayer(user);
  }
}
