import { MainTask } from '../../../../src/core/config/limits';
import type { Draft, S_LIMIT_TASK } from '../../../../src/core/net/messages';
import { countsWork } from '../../../../src/core/session/events/taskRules';
import { byNumber, readAmounts } from '../../amounts';
import { area } from '../../area';
import type { Player } from '../../player';
import { Code, need } from '../../refusal';
import { dailyPart, statePart } from '../../state';
import { isPast } from '../../training';

/** The tasks that a visitor has set: until when (ms) they must be done, and how much of each is. */
export const limitTask = statePart('limitTask', () => ({ id: 0, endTime: 0, done: {} as Record<number, number> }));
/** Each set comes once a day. */
const today = dailyPart('limitTasks', () => ({ sets: [] as number[] }));

const tasksOf = (player: Player) => player.game.tables.rowsBy('LimitTask', 'limitId', limitTask(player).id);

const isDone = (player: Player): boolean =>
  tasksOf(player).every(({ taskId, progress }) => (limitTask(player).done[taskId] ?? 0) >= progress);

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
  const isOver = !tables.row('LimitTaskInfo', state.id) || (state.endTime <= soon && !isDone(player));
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
      need(isDone(player), Code.early);
      player.bag.give(set.rewardItems);
      state.id = 0;
      return { rewardItems: readAmounts(set.rewardItems), data: current(player) };
    },
  },

  /** Only what is done in time counts. */
  onWork(player, counter, amount, itemId) {
    const { id, endTime, done } = limitTask(player);
    if (!id || endTime <= player.game.earlier) return;
    for (const row of tasksOf(player)) {
      if (countsWork(row, counter, itemId)) done[row.taskId] = (done[row.taskId] ?? 0) + amount;
    }
  },
});
