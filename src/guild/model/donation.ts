import type { OTHER } from '../../net/messages';

/** What the members give to their guild. */
export class Donation {
  MyDonateTimes = 0;
  GuildDonateTimes = 0;

  parseDonateTimes(other: OTHER | null | undefined): void {
    this.MyDonateTimes = other?.myDonate ?? 0;
    this.GuildDonateTimes = other?.guildDonate ?? 0;
  }
}
