import { ExchangeLimitType } from '../../../../src/core/session/records/kinds';
import { periodStart } from '../../../../src/core/session/records/periods';
import { type Measure, measures, NO_RANK, RankType } from '../../../../src/game/social/ranks/measures';
import { area, type Game } from '../../area';
import type { Player } from '../../player';
import { placeOf, ranked, rankPage } from '../../ranks';
import { need } from '../../refusal';
import { firstIn } from '../../seldom';
import { statePart } from '../../state';
import { decorationPoints } from '../decoration';

const REWARDS_LAST = 7 * 86_400_000;

/** When the week of a time began. */
export const weekOf = (time: number): number => periodStart(time, ExchangeLimitType.WEEK);

/** What a player has done, by measure. */
type Scores = Record<string, number | undefined>;

const work = statePart('weeklyWork', () => ({
  /** When the week began (ms); 0 for a newcomer. */
  week: 0,
  scores: {} as Scores,
  /** Those of the week before; null when he wasn't here yet. */
  last: null as Scores | null,
  /** What last week brought was taken. */
  isRewarded: false,
}));

/** This week's work. With the first look at it the old week ends. */
function weeksWork(player: Player) {
  const state = work(player);
  const { now } = player.game;
  const week = weekOf(now);
  if (state.week >= week) return state;
  const wasActive = state.week === weekOf(week - 1);
  const last = state.week === 0 ? null : wasActive ? state.scores : {};
  return Object.assign(state, { week, scores: {}, last, isRewarded: false });
}

const scoreOf = (player: Player, { type, counters }: Measure): number =>
  counters ? (weeksWork(player).scores[type] ?? 0) : decorationPoints(player, player.game);

const lastPlace = (player: Player, { type }: Measure): number =>
  placeOf(
    ranked(player.game, (one) => weeksWork(one).last?.[type] ?? 0),
    player,
  );

const isNewWeek = firstIn(weekOf);

/** Ends the week for everybody, with the decorations that they had then. */
function endWeek(game: Game): void {
  if (!isNewWeek(game)) return;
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

  onWork(player, counter, amount) {
    const measure = measures.find(({ counters }) => counters?.includes(counter));
    if (!measure) return;
    const { scores } = weeksWork(player);
    scores[measure.type] = (scores[measure.type] ?? 0) + amount;
  },

  tick: endWeek,
});
