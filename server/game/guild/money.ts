import { FixedItemId } from '../../../src/core/config/ids';
import type { SpecialItem } from '../area';
import type { Player } from '../player';
import { about, type Guild, type Member } from './guild';
import { guildOf, memberOf, presentMembers } from './membership';

/** Something that the whole guild has: all who are connected hear how much there is now. */
const ofGuild = (id: number, field: 'money' | 'exp'): SpecialItem => ({
  count: (player) => {
    const guild = guildOf(player);
    return guild ? about(guild)[field] : 0;
  },
  add(player, amount) {
    const guild = guildOf(player);
    if (!guild) return;
    about(guild)[field] += amount;
    for (const member of presentMembers(guild)) member.changed.add(id);
  },
});

const placeOf = (player: Player): Member | undefined => {
  const guild: Guild | undefined = guildOf(player);
  return guild && memberOf(guild, player.id);
};

/** What a member has contributed and may spend, and the funds and the experience of his guild. */
export const guildMoney: Readonly<Record<number, SpecialItem>> = {
  [FixedItemId.GuildMoney]: {
    count: (player) => placeOf(player)?.money ?? 0,
    add(player, amount) {
      const place = placeOf(player);
      if (place) place.money += amount;
    },
  },
  [FixedItemId.GuildFunds]: ofGuild(FixedItemId.GuildFunds, 'money'),
  [FixedItemId.GuildExp]: ofGuild(FixedItemId.GuildExp, 'exp'),
};
