import { TaskType } from '../../../src/config/ids';
import type { Draft, task } from '../../../src/net/messages';
import type { Area, Game } from '../area';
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

/** Every area tells here what the player has done: its kind, how much, and of what. The client counts the same way. */
export function countWork(player: Player, counter: number, amount: number, itemId = 0): void {
  const state = training(player);
  if (player.bag.level > state.level) {
    advance(player, TaskType.task_20026, player.bag.level - state.level, 0);
    state.level = player.bag.level;
  }
  advance(player, counter, amount, itemId);
}

function record(player: Player): Draft<task.Task> | undefined {
  const { taskId, progress } = training(player);
  const row = rowOf(player.game, taskId);
  return row && { taskId, progress, needProgress: row.progress, status: 0 };
}

/** The tasks that lead a new player on. */
export const tasksArea: Area = {
  handlers: {
    // No task against the clock runs.
    C_LIMIT_TASK: () => ({ limitId: 0 }),
    C_TRAINING: (player, { activityId }) => ({ activityId, info: record(player) }),
    C_TRAINING_REWARD: (player, { activityId, taskId }, game) => {
      const state = training(player);
      const row = rowOf(game, taskId);
      need(row && taskId === state.taskId, Code.taken);
      need(state.progress >= row.progress, Code.early);
      player.bag.give(row.rewardItems);
      Object.assign(state, { taskId: row.nextId, progress: 0 });
      const rewardItems = new Map(row.rewardItems.map(({ entityID, value }) => [Number(entityID), Number(value)]));
      return { activityId, taskId, rewardItems, info: record(player) };
    },
  },

  snapshot: (player, game) => ({
    otherParams: { isComplete: !rowOf(game, training(player).taskId) },
  }),
};
