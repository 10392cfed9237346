import { FixedItemId } from '../../../../src/core/config/ids';
import { bedUsed, hirePrice } from '../../../../src/game/guild/league/rules';
import { area } from '../../area';
import { needRight, ownGuild } from '../../guild/membership';
import { bedRecord, bedRow, beds, clear, occupy } from '../../league/beds';
import { hire, hireRecord, hires, isWorking } from '../../league/hires';
import { fightingGuild, rules } from '../../league/league';
import { goOnLeague } from '../../league/season';
import { Code, need } from '../../refusal';

/** Beds on which arrangements earn league points, and helpers who do. */
export const guildLeagueBedsArea = area({
  handlers: {
    C_GUILD_COMPETITION_BED: (player) => ({ list: beds(ownGuild(player)).used.map(bedRecord) }),
    C_GUILD_COMPETITION_BED_ONSHELF: (player, { pos }, game) => {
      const guild = fightingGuild(player);
      const row = bedRow(guild, pos);
      const { used } = beds(guild);
      need(row);
      need(!used.some((bed) => bed.pos === pos), Code.late);
      need(used.filter(({ userId }) => userId === player.id).length < rules(game).bedLimit, Code.spent);
      player.bag.addArrangements(Number(row.ikebanaId), -row.num);
      occupy(guild, player, pos, row.num);
      return { pos };
    },
    C_GUILD_COMPETITION_BED_OFFSHELF: (player, { pos }, game) => {
      const guild = fightingGuild(player);
      const bed = beds(guild).used.find((one) => one.pos === pos && one.userId === player.id);
      need(bed, Code.taken);
      need(bedUsed(game.now - bed.start, Number.POSITIVE_INFINITY, rules(game)) > 0, Code.early);
      return { pos, ...clear(guild, player, bed, true) };
    },
    C_GUILD_COMPETITION_BED_LOG: (player) => ({ list: beds(ownGuild(player)).log }),

    /** Asked for as soon as a helper's time is over: whoever stays on has to be among them. */
    C_GUILD_COMPETITION_HIRE_LIST: (player, _request, game) => {
      goOnLeague(game);
      return { list: hires(ownGuild(player)).list.map(hireRecord) };
    },
    C_GUILD_COMPETITION_HIRE: (player, { hireId, duration, isAutoRenewal }, game) => {
      const guild = fightingGuild(player);
      needRight(player, 'hire');
      const row = game.tables.row('GuildCompetitionHire', hireId);
      const price = row && hirePrice(row, duration);
      need(price !== undefined);
      need(!hires(guild).list.some((one) => one.id === hireId && isWorking(guild, one)), Code.late);
      player.bag.take(FixedItemId.GuildFunds, price);
      return { data: hireRecord(hire(guild, hireId, duration, isAutoRenewal === 1)) };
    },
    C_GUILD_COMPETITION_HIRE_CHANGE: (player, { hireId, isAutoRenewal }) => {
      const guild = fightingGuild(player);
      needRight(player, 'hire');
      const one = hires(guild).list.find(({ id }) => id === hireId);
      need(one && isWorking(guild, one), Code.early);
      one.isAuto = isAutoRenewal === 1;
      return { hireId, isAutoRenewal: one.isAuto ? 1 : 0 };
    },
  },
});
