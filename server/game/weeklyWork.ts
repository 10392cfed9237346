import { ExchangeLimitType } from '../../src/core/session/records/kinds';
import { periodStart } from '../../src/core/session/records/periods';
import { measures } from '../../src/game/social/ranks/measures';
import type { Player } from './player';
import { statePart } from './state';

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
export function weeksWork(player: Player) {
  const state = work(player);
  const { now } = player.game;
  const week = weekOf(now);
  if (state.week >= week) return state;
  const wasActive = state.week === weekOf(week - 1);
  const last = state.week === 0 ? null : wasActive ? state.scores : {};
  return Object.assign(state, { week, scores: {}, last, isRewarded: false });
}

export function countForRanks(player: Player, counter: number, amount: number): void {
  const measure = measures.find((one) => one.counter === counter);
  if (!measure) return;
  const { scores } = weeksWork(player);
  scores[measure.type] = (scores[measure.type] ?? 0) + amount;
}
