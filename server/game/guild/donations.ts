import { FixedItemId } from '../../../src/core/config/ids';
import type { Cfg } from '../../../src/core/config/tables';
import { DonationType } from '../../../src/game/guild/rules/donation';
import { readAmounts } from '../amounts';
import type { Player } from '../player';
import { dailyPart } from '../state';
import { about, type Guild } from './guild';
import { others } from './membership';

interface Given {
  gold: number;
  diamond: number;
  /** How many. */
  video: number;
  /** What all of it has brought the guild's funds. */
  funds: number;
}

/** How often a player has given something today. */
export const donatedToday = dailyPart('guildDonations', () => ({ count: 0 }));
/** How often its members ever have, and what each of them gave. */
export const allDonations = (guild: Guild) =>
  guild.part('donations', () => ({ count: 0, givers: {} as Record<number, Given> }));

export const donationsOf = (player: Player, guild: Guild) => ({
  myDonate: donatedToday(player).count,
  guildDonate: allDonations(guild).count,
});

const columns = {
  [DonationType.gold]: 'gold',
  [DonationType.diamond]: 'diamond',
  [DonationType.video]: 'video',
} as const;

/** The player and his guild get what a donation brings. */
export function thank(player: Player, guild: Guild, { type, num, rewardItems, guildItems }: Cfg<'GuildDonate'>): void {
  player.bag.give(rewardItems);
  player.bag.give(guildItems);
  about(guild).activity += others(guild.game).activityDonate;
  const all = allDonations(guild);
  all.count++;
  const given = (all.givers[player.id] ??= { gold: 0, diamond: 0, video: 0, funds: 0 });
  given[columns[type as keyof typeof columns]] += type === DonationType.video ? 1 : num;
  given.funds += readAmounts(guildItems).get(FixedItemId.GuildFunds) ?? 0;
}
