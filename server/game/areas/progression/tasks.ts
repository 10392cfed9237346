import { ActAndFunType, ProfileType, TaskType } from '../../../../src/core/config/ids';
import type { Cfg } from '../../../../src/core/config/tables';
import type { CfgItem } from '../../../../src/core/config/tables/cells';
import type { Draft, task } from '../../../../src/core/net/messages';
import { countsWork, grownRewards, isGrowing } from '../../../../src/core/session/events/taskRules';
import { dailyTasks, growthRoad, sevenDays } from '../../../../src/game/progression/tasks/plans';
import { area, type Game, profileRecord } from '../../area';
import { type Activity, activityOf } from '../../events';
import type { Player } from '../../player';
import { isVip } from '../../privileges';
import { Code, need } from '../../refusal';
import { isPast, training } from '../../training';

/** Whoever does this before he is asked to may have nothing left to do it with. It counts for the next task of its kind. */
const COUNTS_EARLY: readonly number[] = [TaskType.bred, TaskType.upgraded, TaskType.vases];

const rowOf = (game: Game, taskId: number) => game.tables.row('Training', taskId);

/** Every area tells here what the player has done: its kind, how much, and of what. It reaches each `onWork`. */
export const countWork = (player: Player, counter: number, amount: number, itemId = 0): void =>
  player.game.worked(player, counter, amount, itemId);

/** The next task of the line begins with what was done for it before. */
function goOn(player: Player, { nextId }: Cfg<'Training'>): void {
  const state = training(player);
  const next = rowOf(player.game, nextId);
  const early = next ? Math.min(state.early[next.taskType] ?? 0, next.progress) : 0;
  if (next && early > 0) state.early[next.taskType] -= early;
  Object.assign(state, { taskId: nextId, progress: early });
}

/** Puts the player before another task of the line. */
export function setTask(player: Player, taskId: number): void {
  need(rowOf(player.game, taskId));
  Object.assign(training(player), { taskId, progress: 0 });
  player.isBehind = true;
}

/** What a daily task gives: more while the weekend's vote runs, and more with each level where the activity says so. */
export function dailyReward(player: Player, activity: Activity, row: Pick<Cfg<'DailyTask'>, 'rewardItems' | 'need'>) {
  const { tables, now } = player.game;
  const vote = activityOf(player, ActAndFunType.WEEKEND_PK);
  const isVoting = vote && now < (tables.row('PkDetail', vote.activityId)?.endTime ?? 0) * 1000;
  const items: readonly CfgItem[] = [...row.rewardItems, ...((isVoting && tables.row('Pk', 1)?.dailyReward) || [])];
  if (!isGrowing(activity)) return items;
  const level = tables.row('UserLevel', player.bag.level)?.percentage ?? 100;
  return grownRewards(items, row.need, { level, vip: isVip(player) ? tables.number('VipExp') : 0 });
}

/** Where the player stands in the line. */
export function trainingRecord(player: Player): Draft<task.Task> | undefined {
  const { taskId, progress } = training(player);
  const row = rowOf(player.game, taskId);
  return row && { taskId, progress, needProgress: row.progress, status: 0 };
}

/** The tasks that lead a new player on, and the lists of every day, of the first week and of the whole way. */
export const tasksArea = area({
  events: [dailyTasks, growthRoad, sevenDays],

  handlers: {
    C_TRAINING: (player, { activityId }) => ({ activityId, info: trainingRecord(player) }),
    C_TRAINING_REWARD: (player, { activityId, taskId }, game) => {
      const state = training(player);
      const row = rowOf(game, taskId);
      need(row && taskId === state.taskId, Code.taken);
      need(state.progress >= row.progress, Code.early);
      state.last = taskId;
      goOn(player, row);
      const info = trainingRecord(player);
      // A level that the reward brings counts for the next task, and the client counts it by itself.
      player.bag.give(row.rewardItems);
      const rewardItems = new Map(row.rewardItems.map(({ entityID, value }) => [Number(entityID), Number(value)]));
      return { activityId, taskId, rewardItems, info };
    },
  },

  onWork(player, counter, amount, itemId) {
    const state = training(player);
    const row = rowOf(player.game, state.taskId);
    if (row && countsWork(row, counter, itemId)) state.progress += amount;
    else if (row && COUNTS_EARLY.includes(counter)) state.early[counter] = (state.early[counter] ?? 0) + amount;
  },

  /** Whoever has done all tasks goes on when there are more. */
  login(player, game) {
    const state = training(player);
    state.taskId ||= rowOf(game, state.last)?.nextId ?? 0;
  },

  snapshot: (player, game) => ({
    otherParams: { isComplete: !rowOf(game, training(player).taskId) },
  }),

  /** The stories that the player has watched: he can see them again. */
  profile(player, { tables }) {
    const stories = tables.rowsBy('Training', 'taskType', TaskType.story);
    const watched = stories.map(({ taskId }) => taskId).filter((taskId) => isPast(player, taskId));
    return [profileRecord(ProfileType.USER_INFO_TYPE_COMPLETE_ANIMATION, watched)];
  },
});
