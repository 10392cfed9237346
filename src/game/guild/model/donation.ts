import type { DONATE_LOG, S_GUILD_DONATE_LOG } from '../../../core/net/messages';
import { cachePlayer } from '../../../core/session/records/playerRecord';

/** What the members give to their guild. */
export class Donation {
  myDonateTimes = 0;
  guildDonateLog: DONATE_LOG[] = [];

  parseDonateLog({ list, userInfo }: S_GUILD_DONATE_LOG): void {
    this.guildDonateLog = list;
    for (const user of userInfo) cachePlayer(user);
  }
}
