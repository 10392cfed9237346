import { guildLetter } from '../../../content/tables/letters';
import { item } from '../../../content/tables/rows';
import { FixedItemId } from '../../../src/core/config/ids';
import { moveOf, Tier } from '../../../src/game/guild/league/rules';
import type { Game } from '../area';
import { about, type Guild, members } from '../guild/guild';
import { memberOf } from '../guild/membership';
import { tellGuild } from '../guild/told';
import { sendLetter } from '../letters';
import type { Player } from '../player';
import { beds, clear } from './beds';
import { board, cast, free, isAbandoned } from './board';
import { isBattle, seasonOf } from './calendar';
import { goOn, isDue as hasDueHires, hires } from './hires';
import {
  addPoints,
  battleTime,
  isFighting,
  isIn,
  keysOf,
  league,
  leagueMember,
  newMember,
  placeOf,
  type Rival,
  rules,
  takeKeys,
  tierOf,
} from './league';

/** What a guild from elsewhere earns in a season, whatever the others do, and for each member of theirs. */
const GOAL = { least: 60, each: 50, spread: 120 };

/** The battle of the guild's season is over, and its result isn't settled yet. */
const isUnrated = (guild: Guild): boolean => !league(guild).isRated && battleTime(guild) < guild.game.now;

/** New guilds join a battle of which more than half is left. */
function canEnter(guild: Guild): boolean {
  const { game } = guild;
  const season = seasonOf(game);
  if (!isBattle(season, game.now) || isIn(guild) || members(guild).length < rules(game).needNum) return false;
  return about(guild).quality !== Tier.none || game.now < (season.start + season.rest) / 2;
}

/** The guild's place decides about its next tier, and everybody who has helped gets the head frame of this one. */
function rate(guild: Guild): void {
  const state = league(guild);
  const tier = tierOf(guild);
  for (const task of board(guild).tasks) if (task.userId) free(guild, task);
  hires(guild).list = [];
  state.isRated = true;
  if (!tier) return;
  state.move = moveOf(placeOf(guild), state.group.length, tier);
  state.history[tier.type] = (state.history[tier.type] ?? 0) + 1;
  state.highest = Math.max(state.highest, state.points);
  for (const member of Object.values(state.members)) member.hasFrame ||= member.points > 0;
}

/** Owners may be away when their beds are paid. */
export function closeBeds(guild: Guild, isOver: (end: number) => boolean = () => true): void {
  for (const bed of beds(guild).used.filter(({ end }) => isOver(end))) {
    const owner = guild.game.player(bed.userId);
    if (owner) clear(guild, owner, bed, false);
    else beds(guild).used = beds(guild).used.filter((one) => one !== bed);
  }
}

/** Guilds of one tier fight in groups. The places that are left are taken by guilds from elsewhere. */
function enter(guilds: readonly Guild[], tier: number): void {
  const [{ game }] = guilds;
  const { guildNum } = rules(game);
  const order = [...guilds].sort((a, b) => league(b).highest - league(a).highest);
  for (let i = 0; i < order.length; i += guildNum) {
    const group = order.slice(i, i + guildNum);
    const people = group.reduce((sum, guild) => sum + members(guild).length, 0) / group.length;
    const rivals = [
      ...group.map(({ id }): Rival => ({ id, goal: 0 })),
      ...strangers(game, guildNum - group.length, (GOAL.least + GOAL.each * people) * (1 + 0.3 * (tier - 1))),
    ];
    for (const guild of group) begin(guild, rivals);
  }
}

function strangers(game: Game, count: number, goal: number): Rival[] {
  const rows = game.tables.rows('GuildCompetitionRobot');
  const first = game.random(rows.length);
  return Array.from({ length: Math.min(count, rows.length) }, (_, i) => ({
    id: -rows[(first + i) % rows.length].indexId,
    goal: Math.round((goal * (40 + game.random(GOAL.spread))) / 100),
  }));
}

/** He wasn't there when the frames of the season were handed over. */
function mailFrame(guild: Guild, member: Player): void {
  const items = tierOf(guild)?.rankHeadFrame;
  if (items) sendLetter(member, { ...guildLetter('season', about(guild).name), items });
}

/** What a season has earned somebody who leaves the guild. */
export function mailSeason(guild: Guild, player: Player): void {
  const member = leagueMember(guild, player.id);
  if (member.hasFrame) mailFrame(guild, player);
  member.hasFrame = false;
  const keys = takeKeys(guild, player);
  if (keys > 0) {
    sendLetter(player, { ...guildLetter('keys', about(guild).name), items: [item(FixedItemId.LeagueKey, keys)] });
  }
}

function begin(guild: Guild, group: readonly Rival[]): void {
  const { game } = guild;
  const state = league(guild);
  // Those who were away all the time are owed keys, too.
  for (const { userId } of members(guild)) leagueMember(guild, userId);
  const owed = Object.entries(state.members).map(([id, { hasFrame, owedKeys }]) => {
    const member = memberOf(guild, Number(id)) && game.player(Number(id));
    if (member && hasFrame) mailFrame(guild, member);
    return [id, { ...newMember(), owedKeys: member ? keysOf(guild, member) : owedKeys }] as const;
  });
  const { number } = seasonOf(game);
  about(guild).quality = nextTier(guild);
  Object.assign(state, { season: number, group: [...group], points: 0, isRated: false, move: 0 });
  state.members = Object.fromEntries(owed);
  addPoints(guild, 0);
  const count = tierOf(guild)?.taskNum ?? 0;
  board(guild).tasks = Array.from({ length: count }, (_, i) => cast(guild, i + 1));
  tellGuild(guild);
}
function nextTier(guild: Guild): number {
  const { quality } = about(guild);
  return Math.min(Tier.diamond, Math.max(Tier.bronze, quality + league(guild).move));
}

const hasDueTasks = (guild: Guild): boolean => board(guild).tasks.some((task) => isAbandoned(guild, task));
const hasDueBeds = (guild: Guild): boolean => beds(guild).used.some(({ end }) => end <= guild.game.now);

/** Whether anything in the league has become due for the guild. */
export const isDue = (guild: Guild): boolean =>
  isUnrated(guild) ||
  canEnter(guild) ||
  (isFighting(guild) && (hasDueTasks(guild) || hasDueBeds(guild) || hasDueHires(guild)));

/** Lets the league go on to the present. Results come before the next season begins anywhere. */
export function goOnLeague(game: Game): void {
  const guilds = [...game.allGuilds].filter(isDue).flatMap(({ id }) => game.guild(id) ?? []);
  for (const guild of guilds.filter(isFighting)) {
    for (const task of board(guild).tasks) if (isAbandoned(guild, task)) free(guild, task);
    closeBeds(guild, (end) => end <= game.now);
  }
  const ended = guilds.filter(isUnrated);
  for (const guild of ended) closeBeds(guild);
  for (const guild of guilds) while (hasDueHires(guild)) goOn(guild);
  // Their places depend on what the others have earned by then.
  for (const guild of ended) rate(guild);
  const entering = guilds.filter(canEnter);
  for (const tier of new Set(entering.map(nextTier))) {
    enter(
      entering.filter((guild) => nextTier(guild) === tier),
      tier,
    );
  }
}
