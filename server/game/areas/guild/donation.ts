/*
 * Takes donations to a guild, in currency up to a daily limit or by watching a video, and lists
 * who gave what. Both ways end in thank, which gets the table row of the donation.
 */
import { VideoEnum } from '../../../../src/core/config/ids';
import { currencyOf, DonationType } from '../../../../src/game/guild/rules/donation';
import { area } from '../../area';
import { allDonations, donatedToday, thank } from '../../guild/donations';
import { memberOf, others, ownGuild } from '../../guild/membership';
import { Code, need } from '../../refusal';
import { usersOf } from '../player/account';

/** The people of the town give gold, the simplest donation. */
const GOLD_GIFT = 1;

/** What the members give to their guild. */
export const guildDonationsArea = area({
  handlers: {
    C_GUILD_DONATE(player, { indexId }, game) {
      const guild = ownGuild(player);
      const row = game.tables.row('GuildDonate', indexId);
      // The video donation costs nothing, so it can't be asked for here; it comes through the
      // video handler below.
      need(row && row.type !== DonationType.video);
      const today = donatedToday(player);
      need(today.count < others(game).donateNum, Code.spent);
      player.bag.take(currencyOf(row.type), row.num);
      today.count++;
      thank(player, guild, row);
      return { indexId };
    },
    C_GUILD_DONATE_LOG(player, _, game) {
      const guild = ownGuild(player);
      // Givers who have left the guild are dropped from the list, though their entries remain in
      // the guild's state.
      const givers = Object.entries(allDonations(guild).givers).filter(([id]) => memberOf(guild, Number(id)));
      // The funds of a giver go out under the name num.
      const list = givers.map(([id, { funds, ...given }]) => ({ userId: Number(id), ...given, num: funds }));
      return { list, userInfo: usersOf(game, list) };
    },
  },

  videos: {
    [VideoEnum.guildGift](player, _, game) {
      const [row] = game.tables.rowsBy('GuildDonate', 'type', DonationType.video);
      need(row);
      thank(player, ownGuild(player), row);
    },
  },

  habits: [
    { name: 'guildDonation', every: 200, atHome: ({ ask }) => void ask('C_GUILD_DONATE', { indexId: GOLD_GIFT }) },
  ],
});
