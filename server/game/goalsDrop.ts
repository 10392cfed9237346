import { goalPlans } from '../../src/core/session/events/pointPlans';
import { activityOf } from './events';
import type { Player } from './player';

/** What brings points: each has its own luck. */
export const GoalWork = { water: 1, harvest: 2, sell: 3 } as const;

/** While there are goals, their points fall off now and then. Answers how many of each did. */
export function dropGoals(player: Player, work: number, times: number): number {
  const { game, bag } = player;
  const points = goalPlans.flatMap((plan) => (activityOf(player, plan.functionId) && plan.points) || []);
  const row = game.tables.row('GoalsDrop', work);
  if (!row || points.length === 0) return 0;
  let dropped = 0;
  for (let i = 0; i < times; i++) {
    if (game.random(100) < row.probability) dropped += row.min + game.random(row.max - row.min + 1);
  }
  for (const id of points) bag.add(id, dropped);
  return dropped;
}
