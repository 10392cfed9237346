import { area } from '../../area';
import type { Guild } from '../../guild/guild';
import { guildOf, may } from '../../guild/membership';
import { bedRow, beds } from '../../league/beds';
import { board, heldBy, isDone } from '../../league/board';
import { leagueHour } from '../../league/calendar';
import { hires } from '../../league/hires';
import { isFighting, ownSeason, tierOf } from '../../league/league';
import { statePart } from '../../state';
import type { Townsman } from '../../town/habit';

/** When somebody of the town was last at work for his guild (ms). */
const work = statePart('leagueWork', () => ({ time: 0 }));
/** A task takes them so many visits; in between they rest for some hours of the league's calendar. */
const VISITS = 3;
const PAUSE = 2;
/** Some beds stay free for the others. */
const MOST_BEDS = 2;

/** The people of the town do their part in the league. */
function takePart({ player, ask }: Townsman): void {
  const { game } = player;
  const guild = guildOf(player);
  if (!guild || !isFighting(guild) || work(player).time + PAUSE * leagueHour(game) > game.now) return;
  work(player).time = game.now;
  doTask({ player, ask }, guild);
  if (game.random(4) === 0) useBed({ player, ask }, guild);
  if (may(player, 'hire') && hires(guild).list.length === 0 && game.random(6) === 0) {
    const [row] = game.tables.rows('GuildCompetitionHire');
    ask('C_GUILD_COMPETITION_HIRE', {
      hireId: row.indexId,
      duration: Number(row.hireCost[0].entityID),
      isAutoRenewal: 0,
    });
  }
}

function doTask({ player, ask }: Townsman, guild: Guild): void {
  const { game } = player;
  const task = heldBy(guild, player.id);
  if (task) {
    task.done += Math.ceil(task.need / VISITS);
    if (isDone(task)) ask('C_GUILD_COMPETITION_COMMIT', {});
    return;
  }
  const open = board(guild).tasks.filter(({ userId, opens }) => !userId && opens <= game.now);
  const isTired = ownSeason(guild, player).done >= (tierOf(guild)?.taskLimit ?? 0);
  // Half of the board is left to the others.
  if (isTired || open.length <= board(guild).tasks.length / 2) return;
  ask('C_GUILD_COMPETITION_RECEIVE', { pos: open[game.random(open.length)].pos });
}

function useBed({ player, ask }: Townsman, guild: Guild): void {
  const { game } = player;
  const { used } = beds(guild);
  const free = game.tables.rows('GuildCompetitionBed').find(({ indexId }) => !used.some(({ pos }) => pos === indexId));
  const row = free && bedRow(guild, free.indexId);
  if (!row || used.length >= MOST_BEDS) return;
  player.bag.addArrangements(Number(row.ikebanaId), row.num);
  ask('C_GUILD_COMPETITION_BED_ONSHELF', { pos: row.indexId });
}

/** What the people of the town do in the league. */
export const guildLeagueLifeArea = area({
  habits: [{ name: 'league', every: 1, atHome: takePart }],
});
