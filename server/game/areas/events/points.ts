import { FixedItemId } from '../../../../src/core/config/ids';
import { pointPlans } from '../../../../src/core/session/events/pointPlans';
import { countsWork } from '../../../../src/core/session/events/taskRules';
import { readAmounts } from '../../amounts';
import { area, type Game } from '../../area';
import { gainedIn, openActivity, progressIn } from '../../events';
import { grownFlowers } from '../../growing';
import type { Player } from '../../player';
import { Code, need, whole } from '../../refusal';
import { statePart } from '../../state';
import { type Order, orderFor } from '../orders/orders';

interface FlowerOrder extends Order {
  /** When it can be delivered (ms). */
  opens: number;
}
const start = () => ({
  /** When the pack can be bought again (ms). */
  packTime: 0,
  orders: {} as Record<number, FlowerOrder>,
});
/** By function; another activity begins anew. */
const states = statePart('pointEvents', () => ({
  byFunction: {} as Record<number, ReturnType<typeof start> & { activityId: number }>,
}));

function stateOf(player: Player, activityId: number) {
  const { funId } = openActivity(player, activityId);
  const { byFunction } = states(player);
  if (byFunction[funId]?.activityId !== activityId) byFunction[funId] = { activityId, ...start() };
  return byFunction[funId];
}

function pointsOf(player: Player, activityId: number) {
  const activity = openActivity(player, activityId);
  const point = pointPlans.find(({ functionId }) => functionId === activity.funId)?.points ?? 0;
  const reward = (progressIn(player, activity).taken.ActivityProgressReward ?? []).join();
  return { total: gainedIn(player, activityId, point), num: player.bag.count(point), reward };
}

// ---- the pack
type PackTable = 'Goals' | 'FlowersBlooming';
function buyPack(player: Player, activityId: number, table: PackTable) {
  const state = stateOf(player, activityId);
  const { now, soon, tables } = player.game;
  const row = tables.row(table, activityId);
  need(row && state.packTime <= soon, Code.early);
  player.bag.pay(row.giftPackCostItems);
  player.bag.give(row.giftPackRewardItems);
  state.packTime = now + 1000 * row.giftPackCdTime;
  return { activityId };
}
function clearPack(player: Player, activityId: number, table: PackTable) {
  const state = stateOf(player, activityId);
  const row = player.game.tables.row(table, activityId);
  need(row && state.packTime > player.game.earlier, Code.taken);
  player.bag.pay(row.cdGiftPackCostItems);
  state.packTime = 0;
  return { activityId };
}

// ---- a hundred flowers
const settingsOf = (game: Game, activityId: number) => {
  const row = game.tables.row('FlowersBlooming', activityId);
  need(row);
  return row;
};
/** Asks for flowers that the player can grow, for points and more gold than elsewhere. */
function newOrder(player: Player, activityId: number, opens = 0): FlowerOrder {
  const { game, bag } = player;
  const { orderGoldTimes, pointId } = settingsOf(game, activityId);
  const flowers = grownFlowers(player);
  const count = 4 + Math.floor(bag.level / 3) + game.random(5);
  const { target, reward } = orderFor([[flowers[game.random(flowers.length)], count]]);
  const gold = orderGoldTimes * reward[FixedItemId.Gold];
  return { target, reward: { [pointId]: count, [FixedItemId.Gold]: gold }, opens };
}
const orderRecord = (pos: number, { target, reward, opens }: FlowerOrder) => ({
  pos,
  cdTime: opens,
  costItems: readAmounts(target),
  rewardItems: readAmounts(reward),
});
function orderAt(player: Player, activityId: number, pos: number): FlowerOrder {
  const order = stateOf(player, activityId).orders[pos];
  need(order);
  return order;
}

// ---- boxes
interface BoxTask {
  taskId: number;
  quality: number;
  progress: number;
}
/** The boxes that open once something is done, by place, and the activity to which they belong. */
export const boxTasks = statePart('boxTasks', () => ({ activityId: 0, places: {} as Record<number, BoxTask> }));

/** Any task but the last one of the place. */
function newTask(player: Player, activityId: number, last?: BoxTask): BoxTask {
  const { game } = player;
  const all = game.tables.rowsBy('SurpriseBoxTask', 'activityId', activityId);
  const rows = all.filter(({ taskId }) => taskId !== last?.taskId);
  need(rows.length > 0, Code.locked);
  // A quality is the same in every turn of the event.
  const qualities = game.tables.rows('SurpriseBoxQuality');
  // Of two tries the lower one counts: the best boxes are rare.
  const luck = Math.min(game.random(qualities.length), game.random(qualities.length));
  return { taskId: rows[game.random(rows.length)].taskId, quality: qualities[luck].quality, progress: 0 };
}
const needOf = (game: Game, { taskId }: BoxTask): number => game.tables.row('SurpriseBoxTask', taskId)?.progress ?? 0;
const taskRecord = (game: Game, pos: number, task: BoxTask) => ({ pos, ...task, needProgress: needOf(game, task) });

function boxesOf(player: Player, activityId: number) {
  openActivity(player, activityId);
  const boxes = boxTasks(player);
  // The first box is there from the start.
  if (boxes.activityId !== activityId) {
    Object.assign(boxes, { activityId, places: { 1: newTask(player, activityId) } });
  }
  return boxes.places;
}
/** A box whose task is done, or isn't yet. */
function boxAt(player: Player, activityId: number, pos: number, isDone: boolean): BoxTask {
  const task = boxesOf(player, activityId)[pos];
  need(task && task.progress >= needOf(player.game, task) === isDone, isDone ? Code.early : Code.taken);
  return task;
}
function showBox(player: Player, activityId: number, pos: number, task: BoxTask) {
  boxesOf(player, activityId)[pos] = task;
  return { activityId, pos, task: taskRecord(player.game, pos, task) };
}
/** Now and then an exchange brings more. In percent. */
const LUCK = [
  [5, 3],
  [20, 2],
] as const;

/** Events whose points come from daily work. */
export const pointEventsArea = area({
  events: pointPlans,

  onWork(player, counter, amount, itemId) {
    for (const task of Object.values(boxTasks(player).places)) {
      const row = player.game.tables.row('SurpriseBoxTask', task.taskId);
      if (row && countsWork(row, counter, itemId)) task.progress += amount;
    }
  },

  handlers: {
    C_GOALS(player, { activityId }) {
      const { packTime: giftPackCdTime } = stateOf(player, activityId);
      return { activityId, info: { ...pointsOf(player, activityId), giftPackCdTime } };
    },
    C_GOALS_EXCHANGE(player, { activityId, indexId, num }, game) {
      openActivity(player, activityId);
      const row = game.tables.row('GoalsExchange', indexId);
      need(row?.activityId === activityId);
      player.bag.pay(row.costItems, whole(num));
      player.bag.give(row.rewardItems, num);
      return { activityId, indexId, num };
    },
    C_GOALS_BUY: (player, { activityId }) => buyPack(player, activityId, 'Goals'),
    C_GOALS_CLEAR_GIFT_CD: (player, { activityId }) => clearPack(player, activityId, 'Goals'),

    C_FLOWER_BLOOMING(player, { activityId }, game) {
      const { packTime: giftPackCdTime, orders } = stateOf(player, activityId);
      for (let pos = 1; pos <= settingsOf(game, activityId).orderNum; pos++)
        orders[pos] ??= newOrder(player, activityId);
      return {
        activityId,
        info: { ...pointsOf(player, activityId), giftPackCdTime },
        list: Object.entries(orders).map(([pos, order]) => orderRecord(Number(pos), order)),
      };
    },
    C_FLOWER_BLOOMING_REWARD(player, { activityId, pos }, game) {
      const { target, reward, opens } = orderAt(player, activityId, pos);
      need(opens <= game.soon, Code.early);
      player.bag.pay(target);
      player.bag.give(reward);
      const next = newOrder(player, activityId, game.now + 1000 * settingsOf(game, activityId).orderCdTime);
      stateOf(player, activityId).orders[pos] = next;
      return { activityId, data: orderRecord(pos, next) };
    },
    C_FLOWER_BLOOMING_CLEAR_CD(player, { activityId, pos }, game) {
      const order = orderAt(player, activityId, pos);
      need(order.opens > game.earlier, Code.taken);
      player.bag.pay(settingsOf(game, activityId).cdCostItems);
      order.opens = 0;
      return { activityId, data: orderRecord(pos, order) };
    },
    C_FLOWER_BLOOMING_BUY: (player, { activityId }) => buyPack(player, activityId, 'FlowersBlooming'),
    C_FLOWER_BLOOMING_CLEAR_GIFT_CD: (player, { activityId }) => clearPack(player, activityId, 'FlowersBlooming'),
    C_FLOWER_BLOOMING_EXCHANGE(player, { activityId }, game) {
      openActivity(player, activityId);
      const { pointId, eachangeRatio } = settingsOf(game, activityId);
      const points = player.bag.count(pointId);
      need(points > 0, Code.taken);
      player.bag.take(pointId, points);
      const rewardItems = new Map([[FixedItemId.Gold, points * eachangeRatio]]);
      player.bag.give(rewardItems);
      return { activityId, rewardItems };
    },

    C_SURPRISE_BOX: (player, { activityId }, game) => ({
      activityId,
      info: pointsOf(player, activityId),
      taskList: Object.entries(boxesOf(player, activityId)).map(([pos, task]) => taskRecord(game, Number(pos), task)),
    }),
    C_SURPRISE_BOX_UNLOCK(player, { activityId, pos }, game) {
      const price = JSON.parse(game.tables.setting('BoxPlaces'))[pos];
      need(price && !boxesOf(player, activityId)[pos], Code.taken);
      player.bag.pay(price);
      return showBox(player, activityId, pos, newTask(player, activityId));
    },
    C_SURPRISE_BOX_REFRESH(player, { activityId, pos }, game) {
      const last = boxAt(player, activityId, pos, false);
      player.bag.pay(game.tables.setting('BoxRefresh'));
      return showBox(player, activityId, pos, newTask(player, activityId, last));
    },
    C_SURPRISE_BOX_COMPLETE(player, { activityId, pos }, game) {
      const task = boxAt(player, activityId, pos, false);
      player.bag.pay(game.tables.row('SurpriseBoxQuality', task.quality)!.costItems);
      return showBox(player, activityId, pos, { ...task, progress: needOf(game, task) });
    },
    C_SURPRISE_BOX_REWARD(player, { activityId, pos }, game) {
      const { quality } = boxAt(player, activityId, pos, true);
      player.bag.give(game.tables.row('SurpriseBoxQuality', quality)!.rewardItems);
      return showBox(player, activityId, pos, newTask(player, activityId));
    },
    C_SURPRISE_BOX_EXCHANGE(player, { activityId, indexId }, game) {
      openActivity(player, activityId);
      const row = game.tables.row('SurpriseBoxExchange', indexId);
      need(row?.activityId === activityId);
      player.bag.pay(row.costItems);
      const luck = game.random(100);
      const times = LUCK.find(([percent]) => luck < percent)?.[1] ?? 1;
      player.bag.give(row.rewardItems, times);
      return { activityId, indexId, times };
    },
  },
});
