import { ActAndFunType, FixedItemId, TaskType } from '../../../../src/core/config/ids';
import type { Cfg } from '../../../../src/core/config/tables';
import type { Draft, task, tree, treeV2 } from '../../../../src/core/net/messages';
import { countsWork } from '../../../../src/core/session/events/taskRules';
import { vipExp } from '../../../../src/game/farm/rules';
import { type Fruit, FruitStage, fruitState, GROWN, grownExp } from '../../../../src/game/progression/trees/rules';
import { area, type Game } from '../../area';
import { drawn } from '../../chance';
import { activityOf, openActivity } from '../../events';
import { isReached } from '../../levels';
import type { Player } from '../../player';
import { isVip } from '../../privileges';
import { Code, need, Refusal } from '../../refusal';
import { dailyPart, statePart } from '../../state';
import { countWork } from './tasks';

const { Tree } = ActAndFunType;
const PLACES = 5;
const MOST_PERCENT = 100;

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

function tasksOf(player: Player): Draft<task.Task>[] {
  const { status, tasks } = treeOf(player);
  if (status === GROWN) return [];
  return player.game.tables.rows('TreeTask').map(({ taskId, need: needProgress, groupId }) => ({
    taskId,
    needProgress,
    progress: tasks[taskId] ?? 0,
    status: groupId <= status ? 1 : 0,
  }));
}

/** The groups come one after the other; the last one lets the tree grow up. */
function claimGroup(player: Player, groupId: number): { groupId: number } {
  const state = treeOf(player);
  const { tables } = player.game;
  need(state.status !== GROWN && groupId === state.status + 1, Code.taken);
  const rows = tables.rowsBy('TreeTask', 'groupId', groupId);
  need(rows.length > 0);
  need(
    rows.every((row) => (state.tasks[row.taskId] ?? 0) >= row.need),
    Code.early,
  );
  state.status = tables.rowsBy('TreeTask', 'groupId', groupId + 1).length > 0 ? groupId : GROWN;
  player.bag.give(tables.row('TreeGroupReward', groupId)?.rewardItems ?? []);
  return { groupId };
}

function grownTree(player: Player) {
  const state = treeOf(player);
  need(state.status === GROWN, Code.locked);
  return state;
}

// The first form: something is planted, and brings experience until it is ripe

/** A level lasts until so much was planted in all. */
function levelFor(game: Game, num: number): Cfg<'TreeLevel'> | undefined {
  return game.tables.rows('TreeLevel').find(({ demand }, i, all) => num < demand || i === all.length - 1);
}

function plantingInfo(player: Player): Draft<tree.TreeInfo> {
  const { status, num, planting } = treeOf(player);
  const { harvestTime, time, exp: perExp } = planting;
  return { level: levelFor(player.game, num)?.taskId ?? 0, num, harvestTime, time, status, perExp };
}

/** Gives all that a ripe seed has brought. */
function reap(player: Player): void {
  const { planting } = treeOf(player);
  const exp = grownExp(planting, planting.harvestTime);
  player.bag.add(FixedItemId.Exp, vipExp(exp, isVip(player) ? player.game.tables.number('VipExp') : 0));
}

// The second form: wishes for a day, and fruits

const levelRow = ({ game }: Player, level: number) => game.tables.row('TreeLevelV2', level);

function treeInfo(player: Player): Draft<treeV2.TreeInfo> {
  const { level, exp, manure, fruits, status } = treeOf(player);
  return { level, exp, itemId: manure, fruitId: fruits.length > 0 ? JSON.stringify(fruits) : '', status };
}

const timesOf = ({ tables }: Game) => {
  const times = tables.row('TreeV2', 1);
  need(times);
  return times;
};

/** A better offering leaves out the wishes of lower quality. */
function drawWish(player: Player, lowest: number): Cfg<'TreeBuffV2'> {
  const { game } = player;
  const chances = levelRow(player, treeOf(player).level)?.buffProp ?? [];
  const good = chances.filter(({ entityID }) => Number(entityID) >= lowest);
  const quality = Number(drawn(game, good, ({ value }) => value)?.entityID ?? lowest);
  const wish = drawn(game, game.tables.rowsBy('TreeBuffV2', 'quality', quality), ({ prop }) => prop);
  need(wish);
  return wish;
}

/** A fruit may grow better, again and again. */
function drawFruit({ game }: Player, chance: number): number {
  const fruits = game.tables.rows('TreeFruitV2');
  let i = 0;
  while (i < fruits.length - 1 && game.random(MOST_PERCENT) < chance) i++;
  return fruits[i].ID;
}

const fruitsAt = (player: Player, places: readonly number[]) =>
  grownTree(player).fruits.filter(({ indexId }) => places.includes(indexId));

function pick(player: Player, fruits: readonly Fruit[]) {
  const state = treeOf(player);
  state.fruits = state.fruits.filter((fruit) => !fruits.includes(fruit));
  return { info: treeInfo(player), indexId: fruits.map(({ indexId }) => indexId) };
}

/** The wish tree in both its forms. */
export const treesArea = area({
  events: [{ functionId: Tree }],

  handlers: {
    C_TREE_INFO: (player, { activityId }) => {
      openActivity(player, activityId, Tree);
      return { treeInfo: plantingInfo(player), taskList: tasksOf(player) };
    },
    C_TREE_COMPLETE: (player, { groupId, activityId }) => {
      openActivity(player, activityId, Tree);
      return claimGroup(player, groupId);
    },
    C_TREE_CULTIVATE_V2: (player, { itemId }, { now, tables }) => {
      const state = grownTree(player);
      const row = tables.row('TreeProp', itemId);
      need(row && activityOf(player, Tree), Code.locked);
      // What grows there already would be lost for it. The client has counted the seed, and is told how many there are.
      if (state.planting.harvestTime > 0) throw new Refusal(Code.full, [itemId]);
      player.bag.take(itemId, 1);
      state.num++;
      const exp = row.treeExp + (levelFor(player.game, state.num)?.addition ?? 0);
      state.planting = { harvestTime: now + row.time * 1000, time: now, exp };
      countWork(player, TaskType.treePlanted, 1);
      return { treeInfo: plantingInfo(player) };
    },
    C_TREE_REWARD_V2: (player, _, { soon }) => {
      const state = grownTree(player);
      const { harvestTime } = state.planting;
      need(harvestTime > 0, Code.taken);
      need(harvestTime <= soon, Code.early);
      reap(player);
      state.planting = { harvestTime: 0, time: 0, exp: 0 };
      return { treeInfo: plantingInfo(player) };
    },

    C_TREE_INFO_V2: (player) => {
      need(isReached(player, Tree), Code.locked);
      const { used: usedNum, buffId } = wishesOf(player);
      return { info: treeInfo(player), taskList: tasksOf(player), usedNum, buffId };
    },
    C_TREE_COMPLETE_V2: (player, { groupId }) => {
      need(isReached(player, Tree), Code.locked);
      return claimGroup(player, groupId);
    },
    C_TREE_UPGRADE_V2: (player) => {
      const state = grownTree(player);
      const next = levelRow(player, state.level + 1);
      need(next, Code.spent);
      need(state.exp >= next.treeExp, Code.early);
      player.bag.pay(next.upgradeCost);
      state.level = next.level;
      return { newLevel: state.level };
    },
    C_TREE_PRAYERS_V2: (player, { itemId }, game) => {
      grownTree(player);
      const today = wishesOf(player);
      const { freeWish, wishMax } = timesOf(game);
      need(today.used < (itemId ? wishMax : freeWish), Code.spent);
      const offering = game.tables.row('ItemQuality', itemId);
      if (itemId) {
        need(offering);
        player.bag.take(itemId, 1);
      }
      today.used++;
      const { Id: buffId } = drawWish(player, offering?.lowestQuality ?? 1);
      // The player keeps the wish that he has until he says otherwise.
      const isSelect = today.buffId !== 0 && today.buffId !== buffId;
      today[isSelect ? 'offered' : 'buffId'] = buffId;
      return { itemId, buffId, isSelect };
    },
    C_TREE_CHANGE_BUFF_V2: (player) => {
      const today = wishesOf(player);
      need(today.offered, Code.taken);
      Object.assign(today, { buffId: today.offered, offered: 0 });
      return { buffId: today.buffId };
    },
    C_TREE_SPREAD_MANURE_V2: (player, { itemId }, game) => {
      const state = grownTree(player);
      const manure = game.tables.row('ItemQuality', itemId);
      const level = levelRow(player, state.level);
      need(manure && level);
      need(state.fruits.length === 0, Code.early);
      player.bag.take(itemId, 1);
      state.exp += manure.treeExp;
      state.manure = itemId;
      const { cdMature1, cdMature2 } = timesOf(game);
      const harvestTime = game.now + (cdMature1 + cdMature2) * 1000;
      // A tree of a higher level bears more.
      const count = Math.min(manure.fruitNum + state.level - 1, level.pickMax, PLACES);
      state.fruits = Array.from({ length: count }, (_, i) => ({
        indexId: i + 1,
        fruitId: drawFruit(player, level.fruitProp),
        harvestTime,
      }));
      return { info: treeInfo(player) };
    },
    /** Each goes on to its next stage. One that has ripened meanwhile costs nothing. */
    C_TREE_SPEED_UP_V2: (player, { indexId }, game) => {
      const times = timesOf(game);
      const fruits = fruitsAt(player, indexId).filter(({ harvestTime }) => harvestTime > game.now);
      for (const fruit of fruits) {
        const isFirst = fruitState(fruit.harvestTime, game.now, times).stage === FruitStage.first;
        player.bag.pay(isFirst ? times.speedCost1 : times.speedCost2);
        fruit.harvestTime = game.now + (isFirst ? times.cdMature2 * 1000 : 0);
      }
      return { info: treeInfo(player), indexId: fruits.map((fruit) => fruit.indexId) };
    },
    C_TREE_MOVE_V2: (player, { indexId }) => pick(player, fruitsAt(player, indexId)),
    C_TREE_HARVEST_V2: (player, { indexId }, game) => {
      const fruits = fruitsAt(player, indexId).filter(({ harvestTime }) => harvestTime <= game.soon);
      need(fruits.length > 0, Code.early);
      for (const { fruitId } of fruits) player.bag.give(game.tables.row('TreeFruitV2', fruitId)?.pickReward ?? []);
      return pick(player, fruits);
    },
  },

  /** What the player does counts for the tree, and brings more while a wish is for it. */
  onWork(player, counter, amount, itemId) {
    if (!isReached(player, Tree)) return;
    const { tables } = player.game;
    const wish = tables.row('TreeBuffV2', wishesOf(player).buffId);
    if (wish?.type === counter) player.bag.add(wish.specifyParam, wish.value * amount);
    const { status, tasks } = treeOf(player);
    if (status === GROWN) return;
    for (const row of tables.rows('TreeTask')) {
      if (countsWork(row, counter, itemId)) tasks[row.taskId] = (tasks[row.taskId] ?? 0) + amount;
    }
  },

  snapshot: (player) => ({
    otherParams: { treeStatus: treeOf(player).status, treeBuffId: wishesOf(player).buffId },
  }),
});
