import type { Player } from '../player';
import { dailyPart } from '../state';
import type { Guild } from './guild';

/** How often a player has given something today. */
export const donatedToday = dailyPart('guildDonations', () => ({ count: 0 }));
/** How often its members ever have. */
export const allDonations = (guild: Guild) => guild.part('donations', () => ({ count: 0 }));

export const donationsOf = (player: Player, guild: Guild) => ({
  myDonate: donatedToday(player).count,
  guildDonate: allDonations(guild).count,
});
