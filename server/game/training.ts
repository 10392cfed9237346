import type { Player } from './player';
import { statePart } from './state';

/** A garden that has done all tasks and doesn't say which was the last has come so far. */
const FORMER_END = 40;

export const training = statePart('training', () => ({
  /** The task that leads the player on; 0 after the last one. */
  taskId: 1,
  progress: 0,
  /** The one that was done last. */
  last: FORMER_END,
  /** What was done before its task, by its kind. */
  early: {} as Record<number, number>,
}));

/** Whether the player has left a task of the line behind. */
export function isPast(player: Player, taskId: number): boolean {
  const { taskId: current } = training(player);
  return current === 0 || current > taskId;
}
