import { TaskType } from '../../../src/config/ids';
import type { Draft, task } from '../../../src/net/messages';
import type { Area, Game } from '../area';
import { noteWork } from '../diary';
import type { Player } from '../player';
import { Code, need } from '../refusal';
import { statePart } from '../state';

/** The task that leads the player on; 0 after the last one. */
const training = statePart('training', ({ bag }) => ({ taskId: 1, progress: 0, level: bag.level }));

const rowOf = (game: Game, taskId: number) => game.tables.row('Training', taskId);

function advance(player: Player, counter: number, amount: number, itemId: number): void {
  const state = training(player);
  const row = rowOf(player.game, state.taskId);
  if (row?.taskType === counter && (row.itemId === 0 || row.itemId === itemId)) state.progress += amount;
}

/** Counts the levels that the player has reached since the last time. */
function countLevels(player: Player): void {
  const state = training(player);
  const levels = player.bag.level - state.level;
  state.level = player.bag.level;
  if (levels > 0) advance(player, TaskType.task_20026, levels, 0);
}

/** Every area tells here what the player has done: its kind, how much, and of what. The client counts the same way. */
export function countWork(player: Player, counter: number, amount: number, itemId = 0): void {
  countLevels(player);
  advance(player, counter, amount, itemId);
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
  countLevels(player);
  const { taskId, progress } = training(player);
  const row = rowOf(player.game, taskId);
  return row && { taskId, progress, needProgress: row.progress, status: 0 };
}

/** The tasks that lead a new player on. */
export const tasksArea: Area = {
  handlers: {
    // No task against the clock runs.
    C_LIMIT_TASK: () => ({ limitId: 0 }),
    C_TRAINING: (player, { activityId }) => ({ activityId, info: trainingRecord(player) }),
    C_TRAINING_REWARD: (player, { activityId, taskId }, game) => {
      const state = training(player);
      const row = rowOf(game, taskId);
      countLevels(player);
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
