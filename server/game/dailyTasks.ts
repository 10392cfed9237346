import { FixedItemId, TaskType } from '../../src/core/config/ids';
import { MainTask } from '../../src/core/config/limits';
import type { Cfg } from '../../src/core/config/tables';
import { picked } from './chance';
import { risingFlowers } from './growing';
import type { Player } from './player';
import { statePart } from './state';
import { isPast } from './training';

type Task = Cfg<'DailyTask'>;

/** Always as many: a client that has heard of more once would keep the last of them. */
const A_DAY = 6;

const chosen = statePart('dailyTasks', () => ({ day: 0, ids: [] as number[] }));

/** What has to be there for some kinds of work: rabbits come late, and flowers have a highest level. */
const conditions: Record<number, ((player: Player) => boolean) | undefined> = {
  [TaskType.rabbits]: (player) => isPast(player, MainTask.Rabbits),
  [TaskType.upgraded]: (player) =>
    risingFlowers(player).some(({ price }) => price.coins <= player.bag.count(FixedItemId.Gold)),
};

/** What the player can do: of a certain flower only when he can sow it. */
function canDo(player: Player, { level, itemId, taskType }: Task): boolean {
  const { bag, game } = player;
  const flower = game.tables.row('Flower', itemId);
  const isThere = conditions[taskType]?.(player) ?? true;
  return level <= bag.level && isThere && (!flower || bag.grows(flower));
}

/** The tasks of this day, each of another kind, first those that yesterday didn't have. They stay, though he may rise. */
export function tasksToday(player: Player, rows: readonly Task[]): Task[] {
  const { game } = player;
  const state = chosen(player);
  const isChosen = ({ taskId }: Task) => state.ids.includes(taskId);
  const today = game.today();
  if (state.day !== today) {
    const before = rows.filter(isChosen).map(({ taskType }) => taskType);
    const able = rows.filter((row) => canDo(player, row));
    const ids = picked(game, able, able.length)
      .filter(({ taskType }, i, all) => all.findIndex((other) => other.taskType === taskType) === i)
      .sort((a, b) => Number(before.includes(a.taskType)) - Number(before.includes(b.taskType)))
      .slice(0, A_DAY)
      .map(({ taskId }) => taskId);
    Object.assign(state, { day: today, ids });
  }
  return rows.filter(isChosen);
}
