import { type Measure, measures, NO_RANK, RankType } from '../../../src/game/social/ranks/measures';
import { area, type Game } from '../area';
import type { Player } from '../player';
import { placeOf, ranked, rankPage } from '../ranks';
import { need } from '../refusal';
import { countForRanks, weekOf, weeksWork } from '../weeklyWork';
import { decorationPoints } from './decoration';

const REWARDS_LAST = 7 * 86_400_000;

const scoreOf = (player: Player, { type, counter }: Measure): number =>
  counter ? (weeksWork(player).scores[type] ?? 0) : decorationPoints(player, player.game);

const lastPlace = (player: Player, { type }: Measure): number =>
  placeOf(
    ranked(player.game, (one) => weeksWork(one).last?.[type] ?? 0),
    player,
  );

/** The week that has ended, by server. */
const ended = new WeakMap<Game, number>();

/** Ends the week for everybody, with the decorations that they had then. */
function endWeek(game: Game): void {
  const week = weekOf(game.now);
  if (ended.get(game) === week) return;
  ended.set(game, week);
  for (const id of game.playerIds) {
    game.act(id, (player) => {
      const { last } = weeksWork(player);
      if (last) last[RankType.FRD] ??= decorationPoints(player, game);
    });
  }
}

/** The weekly ranks. What last week brought is taken for all measures at once. */
export const weeklyRanksArea = area({
  handlers: {
    C_RANK_CYCLE: (player, request, game) => {
      const measure = measures.find(({ type }) => type === request.rankType);
      need(measure);
      const places = ranked(game, (one) => scoreOf(one, measure));
      return {
        isReward: Number(weeksWork(player).isRewarded),
        lastRank: lastPlace(player, measure),
        ...rankPage(places, player, request),
      };
    },
    C_RANK_CYCLE_LAST_WEEK_INFO: (player, _, game) => {
      const week = weeksWork(player);
      const list = new Map<string, number>();
      for (const measure of week.isRewarded ? [] : measures) {
        const rank = lastPlace(player, measure);
        if (rank === NO_RANK) continue;
        list.set(measure.type, rank);
        player.bag.give(game.tables.rankRow(measure.table, rank)?.rewardItems ?? []);
      }
      week.isRewarded = true;
      return { list, expireTime: game.now + REWARDS_LAST };
    },
  },

  onWork: countForRanks,
  tick: endWeek,
});
