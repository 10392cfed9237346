import { MainTask } from '../../../src/core/config/limits';
import type { Draft, S_LIMIT_TASK } from '../../../src/core/net/messages';
import { byNumber, readAmounts } from '../amounts';
import { area } from '../area';
import { countForLimitTask, isLimitTaskDone, limitTask } from '../limitTask';
import type { Player } from '../player';
import { Code, need } from '../refusal';
import { dailyPart } from '../state';
import { isPast } from './tasks';

/** Each set comes once a day. */
const today = dailyPart('limitTasks', () => ({ sets: [] as number[] }));

/** The next visitor of today comes with the tasks that the player's level allows. */
function begin(player: Player): void {
  const { tables, now } = player.game;
  const { sets } = today(player);
  const next = tables
    .rows('LimitTaskInfo')
    .find(({ limitId, unlockLevel }) => unlockLevel <= player.bag.level && !sets.includes(limitId));
  if (!next || !isPast(player, MainTask.LimitTasks)) return;
  sets.push(next.limitId);
  Object.assign(limitTask(player), { id: next.limitId, endTime: now + next.timeLimit * 1000, done: {} });
}

/** The set that the player has. When its time is over, only one that is done stays. */
function current(player: Player): Draft<S_LIMIT_TASK> {
  const state = limitTask(player);
  const { tables, soon } = player.game;
  const isOver = !tables.row('LimitTaskInfo', state.id) || (state.endTime <= soon && !isLimitTaskDone(player));
  if (isOver) {
    state.id = 0;
    begin(player);
  }
  const { id: limitId, endTime, done } = state;
  if (!limitId) return { limitId };
  return { limitId, endTime, task: byNumber(done) };
}

/** Tasks that must be done in time. */
export const limitTaskArea = area({
  handlers: {
    C_LIMIT_TASK: current,
    C_LIMIT_TASK_REWARD: (player, _, game) => {
      const state = limitTask(player);
      const set = game.tables.row('LimitTaskInfo', state.id);
      need(set, Code.taken);
      need(isLimitTaskDone(player), Code.early);
      player.bag.give(set.rewardItems);
      state.id = 0;
      return { rewardItems: readAmounts(set.rewardItems), data: current(player) };
    },
  },

  onWork: countForLimitTask,
});
