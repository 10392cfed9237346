import type { Draft, rankActivity } from '../../src/core/net/messages';
import { NO_RANK } from '../../src/game/social/ranks/measures';
import type { Game } from './area';
import { userOf } from './areas/player/account';
import { gainedIn } from './events';
import type { Player } from './player';

export const MOST_RANKED = 100;

/** What somebody has done, among others. */
export interface Place {
  readonly player: Player;
  readonly score: number;
}

/** The best first. */
export const inOrder = (places: readonly Place[]): Place[] =>
  places.toSorted((a, b) => b.score - a.score || a.player.id - b.player.id);

/** Whoever has a score, the best first. */
export const ranked = (game: Game, scoreOf: (player: Player) => number): Place[] =>
  inOrder(
    Array.from(game.everybody, (player) => ({ player, score: scoreOf(player) })).filter(({ score }) => score > 0),
  );

/** Whoever has gained enough in an event. When it is over, the row of another turn tells what counts. */
export function rankedIn(game: Game, activityId: number, row = game.tables.row('RankActivity', activityId)): Place[] {
  if (!row) return [];
  const places = ranked(game, (player) => gainedIn(player, activityId, row.rankItemId));
  return places.filter(({ score }) => score >= row.target);
}

export const placeOf = (places: readonly Place[], player: Player): number =>
  places.findIndex((place) => place.player === player) + 1 || NO_RANK;

const record = ({ player, score }: Place): Draft<rankActivity.Rank> => ({ ...userOf(player), score });

/** The page that a client asks for, and where its player stands himself. */
export function rankPage(places: readonly Place[], player: Player, { page, rows }: { page: number; rows: number }) {
  const size = Math.min(Math.max(1, rows), MOST_RANKED);
  const from = (Math.max(1, page) - 1) * size;
  return {
    page,
    total: places.length,
    currentRank: placeOf(places, player),
    score: places.find((place) => place.player === player)?.score ?? 0,
    rank: places.slice(from, from + size).map(record),
  };
}
