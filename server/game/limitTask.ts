import { countsWork } from '../../src/core/session/events/taskRules';
import type { Player } from './player';
import { statePart } from './state';

/** The tasks that a visitor has set: until when (ms) they must be done, and how much of each is. */
export const limitTask = statePart('limitTask', () => ({ id: 0, endTime: 0, done: {} as Record<number, number> }));

const tasksOf = (player: Player) => player.game.tables.rowsBy('LimitTask', 'limitId', limitTask(player).id);

export const isLimitTaskDone = (player: Player): boolean =>
  tasksOf(player).every(({ taskId, progress }) => (limitTask(player).done[taskId] ?? 0) >= progress);

/** What is done in time counts, as the client counts it. */
export function countForLimitTask(player: Player, counter: number, amount: number, itemId: number): void {
  const { id, endTime, done } = limitTask(player);
  if (!id || endTime <= player.game.earlier) return;
  for (const row of tasksOf(player)) {
    if (countsWork(row, counter, itemId)) done[row.taskId] = (done[row.taskId] ?? 0) + amount;
  }
}
