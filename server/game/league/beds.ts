import { FixedItemId } from '../../../src/core/config/ids';
import type { BED, Draft } from '../../../src/core/net/messages';
import { BedLine, bedLasts, bedPoints, bedUsed } from '../../../src/game/guild/league/rules';
import { priceOf } from '../areas/farm/beds';
import { identity } from '../areas/player/account';
import { type Guild, guildPart } from '../guild/guild';
import { tellMembers } from '../guild/membership';
import { withLine } from '../logs';
import type { Player } from '../player';
import { addPoints, battleTime, rules } from './league';

interface Bed {
  pos: number;
  userId: number;
  /** Since when and until when (ms). */
  start: number;
  end: number;
}
const LONGEST_LOG = 50;

/** The beds that are in use. */
export const beds = guildPart('leagueBeds', () => ({
  used: [] as Bed[],
  log: [] as { type: number; time: number; userId: number; name: string; params: string }[],
}));

export const bedRow = (guild: Guild, pos: number) => {
  const row = guild.game.tables.row('GuildCompetitionBed', pos);
  const now = guild.game.now / 1000;
  return row && row.startTime <= now && now < row.endTime ? row : undefined;
};

export const bedRecord = ({ pos, userId, start, end }: Bed): Draft<BED> => ({
  pos,
  userId,
  startTime: start,
  endTime: end,
});
/** The one who acts is told as well. */
const tellBed = (guild: Guild, bed: Bed): void =>
  tellMembers(guild, 'S_WS_DATA_GUILD_COMPETITION_BED', { data: bedRecord(bed) });

function note(guild: Guild, type: number, player: Player, params: object): void {
  const state = beds(guild);
  const { name } = identity(player);
  const line = { type, time: guild.game.now, userId: player.id, name, params: JSON.stringify(params) };
  state.log = withLine(state.log, line, LONGEST_LOG);
}

export function occupy(guild: Guild, player: Player, pos: number, num: number): void {
  const { now } = guild.game;
  const bed = { pos, userId: player.id, start: now, end: now + bedLasts(num, rules(guild.game)) };
  beds(guild).used.push(bed);
  note(guild, BedLine.up, player, { pos });
  tellBed(guild, bed);
}

/**
 * Pays for what a bed has sold so far, at the price that was promised when it began. Who takes it down gets back the rest;
 * when the battle ends, that is sold as well.
 */
export function clear(guild: Guild, player: Player, bed: Bed, isTakenDown: boolean) {
  const { game } = guild;
  const { ikebanaId, num } = game.tables.row('GuildCompetitionBed', bed.pos)!;
  const recipe = Number(ikebanaId);
  const used = bedUsed(Math.min(battleTime(guild), bed.end) - bed.start, num, rules(game));
  const count = isTakenDown ? num - used : 0;
  const gold = priceOf(player, recipe, num - count, game, bed.start);
  const points = bedPoints(used, game.tables.row('Ikebana', recipe)?.integral ?? 0);
  if (count) player.bag.addArrangements(recipe, count);
  player.bag.add(FixedItemId.Gold, gold);
  addPoints(guild, points);
  const state = beds(guild);
  state.used = state.used.filter((one) => one.pos !== bed.pos);
  note(guild, count ? BedLine.takenBack : BedLine.sold, player, { pos: bed.pos, gold, integral: points });
  tellBed(guild, { pos: bed.pos, userId: 0, start: 0, end: 0 });
  return { gold, ikebanaId: recipe, count };
}
