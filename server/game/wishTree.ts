import { ActAndFunType } from '../../src/core/config/ids';
import { countsWork } from '../../src/core/session/events/taskRules';
import { type Fruit, GROWN } from '../../src/game/progression/trees/rules';
import { isReached } from './levels';
import type { Player } from './player';
import { dailyPart, statePart } from './state';

/** How the tree of a player stands. Both forms of it grow with the same task groups. */
export const treeOf = statePart('tree', () => ({
  status: 0,
  /** How much was done, by task. */
  tasks: {} as Record<number, number>,
  /** How often something was planted, and what grows. */
  num: 0,
  planting: { harvestTime: 0, time: 0, exp: 0 },
  /** The form with levels. */
  level: 1,
  exp: 0,
  manure: 0,
  fruits: [] as Fruit[],
}));

/** The wishes of today: how many, what they bring, and what the player could have instead. */
export const wishesOf = dailyPart('treeWishes', () => ({ used: 0, buffId: 0, offered: 0 }));

/** What the player does counts for the tree, and brings more while a wish is for it. */
export function countForTree(player: Player, counter: number, amount: number, itemId: number): void {
  if (!isReached(player, ActAndFunType.Tree)) return;
  const { tables } = player.game;
  const wish = tables.row('TreeBuffV2', wishesOf(player).buffId);
  if (wish?.type === counter) player.bag.add(wish.specifyParam, wish.value * amount);
  const { status, tasks } = treeOf(player);
  if (status === GROWN) return;
  for (const row of tables.rows('TreeTask')) {
    if (countsWork(row, counter, itemId)) tasks[row.taskId] = (tasks[row.taskId] ?? 0) + amount;
  }
}
