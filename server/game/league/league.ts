import { FixedItemId } from '../../../src/core/config/ids';
import type { Draft, MEMBER_DATA } from '../../../src/core/net/messages';
import { keysFor } from '../../../src/game/guild/league/rules';
import type { Game } from '../area';
import { about, type Guild, guildPart } from '../guild/guild';
import { guildOf, ownGuild, presentMembers } from '../guild/membership';
import type { Player } from '../player';
import { Code, need } from '../refusal';
import { statePart } from '../state';
import { isBattle, numberedSeason, seasonOf } from './calendar';

/** A guild of the group. Those from elsewhere have numbers below 0, and earn as many points as was cast for them. */
export interface Rival {
  id: number;
  goal: number;
}

/** What a member has done for the guild in this season. */
export interface LeagueMember {
  points: number;
  /** Keys of an earlier season that he hasn't taken. */
  owedKeys: number;
  /** The head frame of the last season waits for him. */
  hasFrame: boolean;
}
export const newMember = (): LeagueMember => ({ points: 0, owedKeys: 0, hasFrame: false });

const newSeason = () => ({
  season: 0,
  /** Tasks that he has handed in, and that he has bought. */
  done: 0,
  bought: 0,
  /** Keys that he has taken. */
  keys: 0,
  /** Until then (ms) he can't give up another task. */
  givesUp: 0,
  /** Refreshes that he has earned by videos. */
  refreshes: 0,
});
const seasonPart = statePart('leagueSeason', newSeason);
/** What has its limits in a season. It goes along when the player moves to another guild. */
export function ownSeason(guild: Guild, player: Player) {
  const own = seasonPart(player);
  const { season } = league(guild);
  return own.season < season ? Object.assign(own, newSeason(), { season }) : own;
}

export const league = guildPart('league', () => ({
  /** The season that it plays, or has played last. */
  season: 0,
  group: [] as Rival[],
  points: 0,
  /** The result of the season is settled: where its place leads to (1 up, -1 down). */
  isRated: true,
  move: 0,
  /** Seasons by tier. */
  history: {} as Record<number, number>,
  highest: 0,
  members: {} as Record<number, LeagueMember>,
}));

export const leagueMember = (guild: Guild, userId: number): LeagueMember =>
  (league(guild).members[userId] ??= newMember());

export const rules = (game: Game) => game.tables.row('GuildCompetitionOther', 1)!;
/** The row of the guild's tier; nothing before its first season. */
export const tierOf = (guild: Guild) => guild.game.tables.row('GuildCompetitionRank', about(guild).quality);

/** Whether the guild plays in the season that runs. */
export const isIn = (guild: Guild): boolean => league(guild).season === seasonOf(guild.game).number;
export const isFighting = (guild: Guild): boolean => isIn(guild) && isBattle(seasonOf(guild.game), guild.game.now);

/** The season that the guild plays, or has played last. */
const lastSeason = (guild: Guild) => numberedSeason(guild.game, league(guild).season);
/** The time by which the guild's battle goes: once that is over, its last moment. */
export const battleTime = (guild: Guild): number => Math.min(guild.game.now, lastSeason(guild).rest - 1);

/** The player's guild, which must be in the middle of a battle. */
export function fightingGuild(player: Player): Guild {
  const guild = ownGuild(player);
  need(isFighting(guild), Code.early);
  return guild;
}

/** All members who are connected hear the new total. */
export function addPoints(guild: Guild, points: number): void {
  league(guild).points += points;
  for (const member of presentMembers(guild)) member.changed.add(FixedItemId.GuildMatchPoint);
}

export const leaguePoints = {
  count(player: Player): number {
    const guild = guildOf(player);
    return guild ? league(guild).points : 0;
  },
  add(player: Player, amount: number): void {
    const guild = guildOf(player);
    if (guild) addPoints(guild, amount);
  },
};

/** Others' guilds are only looked at. */
const guildsById = (game: Game): Map<number, Guild> => new Map([...game.allGuilds].map((guild) => [guild.id, guild]));

/** The guilds of the group with their points, in the order in which they were put together. */
export function standings(guild: Guild): { id: number; guild?: Guild; points: number }[] {
  const { game } = guild;
  const { start, rest } = lastSeason(guild);
  const progress = Math.min(1, Math.max(0, (game.now - start) / (rest - start)));
  const known = guildsById(game);
  return league(guild).group.flatMap(({ id, goal }) => {
    if (id <= 0) return { id, points: Math.floor(goal * progress) };
    const other = known.get(id);
    return other ? { id, guild: other, points: league(other).points } : [];
  });
}

/** Where the guild stands in its group; the first is 0. */
export function placeOf(guild: Guild): number {
  const order = standings(guild).sort((a, b) => b.points - a.points);
  return order.findIndex(({ id }) => id === guild.id);
}

/** Keys that a member can take. */
export function keysOf(guild: Guild, player: Player): number {
  const tier = tierOf(guild);
  const earned = tier ? keysFor(league(guild).points, tier) : 0;
  const left = earned && Math.max(0, earned - ownSeason(guild, player).keys);
  return left + leagueMember(guild, player.id).owedKeys;
}

/** Answers how many he takes. */
export function takeKeys(guild: Guild, player: Player): number {
  const keys = keysOf(guild, player);
  const member = leagueMember(guild, player.id);
  ownSeason(guild, player).keys += keys - member.owedKeys;
  member.owedKeys = 0;
  return keys;
}

export function memberRecord(guild: Guild, player: Player, nowTask = 0): Draft<MEMBER_DATA> {
  const { points } = leagueMember(guild, player.id);
  const { done, bought } = ownSeason(guild, player);
  return { userId: player.id, point: points, nowTask, progress: done, buyTaskNum: bought };
}
