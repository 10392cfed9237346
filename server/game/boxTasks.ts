import { countsWork } from '../../src/core/session/events/taskRules';
import type { Player } from './player';
import { statePart } from './state';

export interface BoxTask {
  taskId: number;
  quality: number;
  progress: number;
}
/** The boxes that open once something is done, by place, and the activity to which they belong. */
export const boxTasks = statePart('boxTasks', () => ({ activityId: 0, places: {} as Record<number, BoxTask> }));

/** Counts work as the client does. */
export function countForBoxes(player: Player, counter: number, amount: number, itemId: number): void {
  for (const task of Object.values(boxTasks(player).places)) {
    const row = player.game.tables.row('SurpriseBoxTask', task.taskId);
    if (row && countsWork(row, counter, itemId)) task.progress += amount;
  }
}
