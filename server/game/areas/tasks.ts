import type { Draft, task } from '../../../src/net/messages';
import { dailyTasks, growthRoad, sevenDays } from '../../../src/progression/tasks/plans';
import { countsWork } from '../../../src/progression/tasks/rules';
import type { Area, Game } from '../area';
import { noteWork } from '../diary';
import { countForEvents } from '../events';
import type { Player } from '../player';
import { Code, need } from '../refusal';
import { statePart } from '../state';

/** The task that leads the player on; 0 after the last one. */
const training = statePart('training', () => ({ taskId: 1, progress: 0 }));

const rowOf = (game: Game, taskId: number) => game.tables.row('Training', taskId);

/** Every area tells here what the player has done: its kind, how much, and of what. The client counts the same way. */
export function countWork(player: Player, counter: number, amount: number, itemId = 0): void {
  const state = training(player);
  const row = rowOf(player.game, state.taskId);
  if (row && countsWork(row, counter, itemId)) state.progress += amount;
  countForEvents(player, counter, amount, itemId);
  noteWork(player, counter, amount);
}

/** Puts the player before another task of the line. */
export function setTask(player: Player, taskId: number): void {
  need(rowOf(player.game, taskId));
  Object.assign(training(player), { taskId, progress: 0 });
  player.isBehind = true;
}

/** Where the player stands in the line. */
export function trainingRecord(player: Player): Draft<task.Task> | undefined {
  const { taskId, progress } = training(player);
  const row = rowOf(player.game, taskId);
  return row && { taskId, progress, needProgress: row.progress, status: 0 };
}

/** The tasks that lead a new player on, and the lists of every day, of the first week and of the whole way. */
export const tasksArea: Area = {
  events: [dailyTasks, growthRoad, sevenDays],

  handlers: {
    // No task against the clock runs.
    C_LIMIT_TASK: () => ({ limitId: 0 }),
    C_TRAINING: (player, { activityId }) => ({ activityId, info: trainingRecord(player) }),
    C_TRAINING_REWARD: (player, { activityId, taskId }, game) => {
      const state = training(player);
      const row = rowOf(game, taskId);
      need(row && taskId === state.taskId, Code.taken);
      need(state.progress >= row.progress, Code.early);
      Object.assign(state, { taskId: row.nextId, progress: 0 });
      const info = trainingRecord(player);
      // A level that the reward brings counts for the next task, and the client counts it by itself.
      player.bag.give(row.rewardItems);
      const rewardItems = new Map(row.rewardItems.map(({ entityID, value }) => [Number(entityID), Number(value)]));
      return { activityId, taskId, rewardItems, info };
    },
  },

  snapshot: (player, game) => ({
    otherParams: { isComplete: !rowOf(game, training(player).taskId) },
  }),
};
