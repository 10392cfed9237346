import { trainingRecord } from '../server/game/areas/progression/tasks';
import { activitiesOf, taskState, tasksOf } from '../server/game/events';
import { FixedItemId, ProfileType, TaskType } from '../src/core/config/ids';
import type { ItemInfo } from '../src/core/config/itemInfo';
import { GlobalConfig } from '../src/core/platform/globalConfig';
import { Mgr } from '../src/core/session/locator/mgr';
import { BagType } from '../src/core/session/models/bagData';
import type { Play } from './harness';

const { USER_INFO_TYPE_BUILDDING, USER_INFO_TYPE_NPC } = ProfileType;

/** Client and server may see new water so far apart. When there is enough, nobody knows when the last came. */
const TICK = 1100;

/** Fields of the server's records, and what the client calls them. */
const FLOWER = { num: 'count', seedNum: 'seedCount', status: 'status', level: 'level' };
const PLOT = {
  itemId: 'itemId',
  status: 'status',
  level: 'level',
  harvestNum: 'harvestNum',
};
const BED = { itemId: 'itemId', num: 'num' };
const WISH = { taskId: 'taskId', num: 'num' };
const BREEDING = { itemId: 'flowerId', status: 'status', harvestTime: 'time' };

/** Everything in which the client's models and the server's state of its player differ; nothing when they agree. */
export function differences({ game }: Play): string[] {
  const player = game.player(GlobalConfig.userId)!;
  const { bag } = player;
  const { User, Main } = Mgr.data;
  const Scene = Mgr.data.Scene;
  const { flowerList, plantList, flowerbedList, cultivateInfo, flowerOrder, ...rest } = game.snapshot(player);
  const found: string[] = [];
  const same = (what: string, client: unknown, server: unknown) => {
    if (client !== server) found.push(`${what}: client ${client}, server ${server}`);
  };
  const alike = (what: string, client: any, server: any, fields: Record<string, string>) => {
    for (const [theirs, ours] of Object.entries(fields)) same(`${what} ${theirs}`, client?.[ours], server?.[theirs]);
  };

  same('level', User.level, bag.level);
  const { amount, time } = bag.water;
  const [minutes, drops] = game.tables.setting('Water').split(',').map(Number);
  const [since, step] = [game.now - time, minutes * 60_000];
  const ahead = Mgr.data.getItemCount(FixedItemId.Water) - amount;
  const isDropNew = (since < TICK && Math.abs(ahead) === drops) || (since > step - TICK && ahead === drops);
  for (const { itemId } of Mgr.cfg.rows('Item')) {
    if (itemId === FixedItemId.Water && isDropNew) continue;
    if (bag.isUnique(itemId)) same(`owns ${itemId}`, Mgr.data.isOwned(itemId), bag.count(itemId) > 0);
    else if (!game.specials[itemId]) same(`item ${itemId}`, Mgr.data.getItemCount(itemId), bag.count(itemId));
  }
  for (const flower of flowerList!)
    alike(`flower ${flower!.itemId}`, Main.Bag.getFlower(flower!.itemId!), flower, FLOWER);
  for (const { id } of Mgr.cfg.rows('Ikebana')) {
    same(`arrangement ${id}`, Main.Bag.getBagDataCount(BagType.FlowerMede, id), bag.state.arrangements[id] ?? 0);
  }

  for (const { indexId } of Mgr.cfg.rows('FarmUnlock')) {
    const [plot, kept] = [Scene.getFarm(indexId), plantList!.find((one) => one!.decorId === indexId)];
    same(`plot ${indexId} open`, !plot?.locked, !!kept);
    if (kept) alike(`plot ${indexId}`, plot, kept, PLOT);
    // What thieves took is seen at the harvest.
    if (kept && !((plot?.harvestCount ?? 0) >= kept.harvestCount!)) found.push(`plot ${indexId} bears less`);
  }
  for (const bed of flowerbedList!) alike(`bed ${bed!.indexId}`, Scene.getTabel(bed!.indexId!), bed, BED);
  alike('breeding', Main.Cultivate, cultivateInfo, BREEDING);

  const [order] = Main.Order.orderInfos;
  same('order', amountsOf(order.target), flowerOrder!.target);
  same('reward of the order', amountsOf(order.reward), flowerOrder!.reward);
  for (const wish of rest.customerOrderList!) {
    alike(`customer ${wish!.indexId}`, Main.Order.getOrderNpcInfo(wish!.indexId!), wish, WISH);
  }
  const task = game.act(player.id, trainingRecord);
  same('task', Mgr.task.mainTask?.id || undefined, task?.taskId);
  if (task) same('progress', Mgr.task.mainTask?.finishCount, task.progress);

  // Of some events only the server counts, and tells when it is asked.
  const isCounted = (funId: number) => Mgr.way.checkOpen(funId) && !game.events.get(funId)?.tasks?.isTold;
  for (const activity of activitiesOf(player).filter(({ funId }) => isCounted(funId))) {
    for (const { id, finishCount, status } of Mgr.task.getTasks(activity.activityId)) {
      const row = tasksOf(player, activity).find(({ taskId }) => taskId === id);
      // How far all others are is told when the list opens.
      if (row?.taskType === TaskType.others) continue;
      const { done, taken } = row ? taskState(player, activity, row) : { done: 0, taken: 0 };
      same(`task ${id} of ${activity.activityId}`, `${finishCount} ${status}`, `${done} ${taken}`);
    }
  }

  const opened = (kind: number): unknown[] =>
    JSON.parse(rest.profileInfoList!.find((record) => record!.infoType === kind)!.info!);
  const [buildings, people] = [USER_INFO_TYPE_BUILDDING, USER_INFO_TYPE_NPC].map(opened);
  for (const { indexId } of Mgr.cfg.rows('Buildding')) {
    same(`building ${indexId}`, Main.isBuildingUnlock(indexId), buildings.includes(indexId));
  }
  for (const { id, needUnlock } of Mgr.cfg.rows('NpcDes')) {
    if (needUnlock) same(`acquaintance ${id}`, Mgr.actor.known.isUnlock(id), people.includes(id));
  }
  return found;
}

const amountsOf = (items: readonly ItemInfo[]) =>
  JSON.stringify(Object.fromEntries(items.map(({ id, count }) => [id, count])));
