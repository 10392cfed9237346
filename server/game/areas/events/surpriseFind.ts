import { FixedItemId } from '../../../../src/core/config/ids';
import type { Cfg } from '../../../../src/core/config/tables';
import type { CfgItem } from '../../../../src/core/config/tables/cells';
import { Find, surpriseFindPlan } from '../../../../src/game/events/surpriseFind/plan';
import {
  FLOORS,
  floorOf,
  isBoxOrKey,
  isUnlimited,
  isUseless,
  priceOf,
} from '../../../../src/game/events/surpriseFind/rules';
import { boosted } from '../../../../src/game/orders/rules';
import { byNumber, readAmounts } from '../../amounts';
import { area, type Game } from '../../area';
import { drawn, picked } from '../../chance';
import { dayStart } from '../../days';
import { activityOf, gainedIn, noteFirstVisit, openActivity, progressIn } from '../../events';
import { boostsOf, grownFlowers } from '../../growing';
import type { Player } from '../../player';
import { Code, need, whole } from '../../refusal';
import { dailyPart, statePart } from '../../state';
import type { Townsman } from '../../town/habit';
import { type Order, orderFor } from '../orders/orders';
import { usersOf } from '../player/account';
import { friendIds } from '../social/friends';

const DAY = 86_400_000;
/** Shovels that everybody gets each day. */
const SHOVELS = 5;
const MOST_GIFTS = 40;
const Kind = { send: 1, free: 2, paid: 3 } as const;
const GIFTS = 2;

interface Gift {
  id: string;
  userId: number;
  hasBox: boolean;
  time: number;
  isTaken: boolean;
  isAnswered: boolean;
}
interface Floor {
  /** What lies in each cell, by its number; the first one isn't used. */
  cells: [itemId: number, count: number][];
  dug: number[];
  /** Start and stairs, by cell. */
  ways: Record<number, number>;
}
const start = () => ({
  activityId: 0,
  floor: 1,
  /** The lowest floor to which stairs lead. */
  deepest: 1,
  floors: {} as Record<number, Floor>,
  /** Boxes and keys, and the floors whose box was emptied. */
  found: [] as number[],
  emptied: [] as number[],
  orders: {} as Record<string, Order>,
  gifts: [] as Gift[],
  /** Gifts that came since the player last looked. */
  news: 0,
  /** Counts orders and gifts, so that each has a name of its own. */
  last: 0,
});
const hunts = statePart('surpriseFind', start);
const today = dailyPart('surpriseFindToday', () => ({
  /** To whom something was given, and how many gifts were taken for nothing. */
  given: [] as number[],
  taken: 0,
  /** By exchange. */
  used: {} as Record<number, number>,
}));

/** What can lie in a cell, the most frequent first: each kind as often as told among a hundred. */
const FINDS: [share: number, itemId: number, least: number, most: number][] = [
  [36, Find.shell, 1, 4],
  [16, FixedItemId.Gold, 60, 240],
  [14, Find.stamina, 1, 2],
  [12, Find.order, 1, 1],
  [9, Find.gift, 1, 1],
  [4, Find.giftBox, 1, 1],
  [5, FixedItemId.SpeedUp, 1, 1],
  [4, FixedItemId.Diamond, 1, 3],
];

function rowOf(game: Game, activityId: number): Cfg<'Treasure'> {
  const row = game.tables.row('Treasure', activityId);
  need(row);
  return row;
}

/** Fills a floor: box, key and stairs are in it once, the rest is luck. */
function newFloor(game: Game, row: Cfg<'Treasure'>, { floor, cellNum, start }: Cfg<'TreasureCell'>): Floor {
  const { box, key } = floorOf(row, floor);
  const once = [box, key, ...(floor < FLOORS.length ? [row.downId] : [])];
  const things = once.map((id): [number, number] => [id, 1]);
  while (things.length < cellNum - 1) {
    const [, itemId, least, most] = drawn(game, FINDS, ([share]) => share)!;
    things.push([itemId, least + game.random(most - least + 1)]);
  }
  const cells: Floor['cells'] = [[0, 0]];
  for (let cell = 1; cell <= cellNum; cell++) {
    cells[cell] = cell === start ? [0, 0] : things.splice(game.random(things.length), 1)[0];
  }
  return { cells, dug: [], ways: { [start]: floor === 1 ? row.startId : row.upId } };
}

/** How far a player is; another activity begins anew. */
function huntOf(player: Player, activityId: number) {
  const { game } = player;
  const hunt = hunts(player);
  if (hunt.activityId === activityId) return hunt;
  const row = rowOf(game, activityId);
  const floors = game.tables.rowsBy('TreasureCell', 'activityId', activityId);
  return Object.assign(hunt, start(), {
    activityId,
    floors: Object.fromEntries(floors.map((one) => [one.floor, newFloor(game, row, one)])),
  });
}

function newOrder(player: Player): Order {
  const { game, bag } = player;
  const flowers = grownFlowers(player);
  const kinds = 1 + game.random(2);
  const { target, reward } = orderFor(
    picked(game, flowers, kinds).map((flower) => [flower, 3 + Math.floor(bag.level / 4) + game.random(4)]),
  );
  return { target, reward: { ...reward, [Find.shell]: 3, [Find.stamina]: 2 } };
}

/** Rewards that bring VIPs more experience. */
function giveMore(player: Player, reward: Order['reward'] | readonly CfgItem[]): void {
  const { vip } = boostsOf(player);
  for (const [id, count] of readAmounts(reward)) {
    player.bag.add(id, id === FixedItemId.Exp ? boosted(count, vip) : count);
  }
}

/** Takes what lies in a cell. */
function dig(player: Player, activityId: number, floor: number, cell: number): Map<number, number> {
  const hunt = huntOf(player, activityId);
  const row = rowOf(player.game, activityId);
  const bed = hunt.floors[floor];
  need(bed && floor <= hunt.deepest, Code.locked);
  need(cell in bed.cells && cell > 0 && !(cell in bed.ways) && !bed.dug.includes(cell), Code.taken);
  player.bag.take(Find.stamina, 1);
  bed.dug.push(cell);
  const [itemId, count] = bed.cells[cell];
  if (isBoxOrKey(row, itemId)) hunt.found.push(itemId);
  else if (itemId === row.orderId) hunt.orders[`${++hunt.last}`] = newOrder(player);
  else if (itemId === row.downId) {
    hunt.deepest = floor + 1;
    bed.ways[cell] = itemId;
  } else player.bag.add(itemId, count);
  return new Map([[itemId, count]]);
}

/** Nothing is left in the ground: besides the first cell, which isn't used, only the start was never dug. */
const isDugUp = (floors: Record<number, Floor>): boolean =>
  Object.values(floors).every(({ cells, dug }) => dug.length === cells.length - 2);

/** What is in the boxes that were found with their keys, and never opened. */
export function fullBoxes(player: Player, activityId: number, row: Cfg<'Treasure'>): (readonly CfgItem[])[] {
  const hunt = hunts(player);
  if (hunt.activityId !== activityId) return [];
  return FLOORS.filter((floor) => !hunt.emptied.includes(floor))
    .map((floor) => floorOf(row, floor))
    .filter(({ box, key }) => hunt.found.includes(box) && hunt.found.includes(key))
    .map(({ reward }) => reward);
}

// ---- gifts
/** The friends who can open the hunt: others would never see a gift. */
const hunters = (player: Player): number[] =>
  friendIds(player).filter((id) => {
    const friend = player.game.player(id);
    return friend && activityOf(friend, surpriseFindPlan.functionId);
  });

function sendGift(from: Player, to: Player, activityId: number, hasBox: boolean): void {
  const hunt = huntOf(to, activityId);
  const gift = { id: `${from.id}-${++hunt.last}`, userId: from.id, hasBox, time: from.game.now };
  hunt.gifts = [{ ...gift, isTaken: false, isAnswered: false }, ...hunt.gifts].slice(0, MOST_GIFTS);
  hunt.news++;
}

function give(player: Player, activityId: number, friendId: number, hasBox: boolean, giftId: string): void {
  const { game, bag } = player;
  const { given } = today(player);
  const gift = huntOf(player, activityId).gifts.find(({ id }) => id === giftId);
  need(!giftId || (gift && !gift.isAnswered && gift.time + DAY > game.earlier), Code.taken);
  const id = gift?.userId ?? friendId;
  const friend = gift || hunters(player).includes(id) ? game.player(id) : undefined;
  need(friend, Code.nobody);
  need(!given.includes(id), Code.taken);
  need(given.length < rowOf(game, activityId).sendGiftLimit, Code.spent);
  bag.take(Find.gift, 1);
  if (hasBox) bag.take(Find.giftBox, 1);
  given.push(id);
  if (gift) gift.isAnswered = true;
  sendGift(player, friend, activityId, hasBox);
}

function accept(player: Player, activityId: number, giftId: string, isPaid: boolean): void {
  const { game, bag } = player;
  const row = rowOf(game, activityId);
  const gift = huntOf(player, activityId).gifts.find(({ id }) => id === giftId);
  need(gift && !gift.isTaken && gift.time + 2 * DAY > game.earlier, Code.taken);
  if (isPaid) bag.pay(row.getGiftCost);
  else need(today(player).taken++ < row.getGiftLimit, Code.spent);
  gift.isTaken = true;
  giveMore(player, gift.hasBox ? row.giftReward2 : row.giftReward1);
}

/** The people of the town go on the hunt as well, and think of their friends once a day. */
function bringGift({ player }: Townsman, host: Player): void {
  const activity = activityOf(host, surpriseFindPlan.functionId);
  if (!activity || !friendIds(host).includes(player.id)) return;
  const { gifts } = huntOf(host, activity.activityId);
  const { now, townsDice } = player.game;
  if (gifts.some(({ userId, time }) => userId === player.id && dayStart(time) === dayStart(now))) return;
  sendGift(player, host, activity.activityId, townsDice(4) === 0);
}

/** The treasure hunt. */
export const surpriseFindArea = area({
  events: [surpriseFindPlan],
  handlers: {
    C_TREASURE(player, { activityId }, game) {
      const activity = openActivity(player, activityId);
      const { bag } = player;
      const hunt = huntOf(player, activityId);
      const day = today(player);
      if (noteFirstVisit(player, activityId)) bag.add(Find.stamina, SHOVELS);
      const dug = (floor: number) => hunt.floors[floor]?.dug ?? [];
      const ways = (floor: number) => byNumber(hunt.floors[floor]?.ways ?? {});
      const rows = game.tables.rowsBy('TreasureExchange', 'activityId', activityId);
      return {
        activityId,
        info: {
          physical: bag.count(Find.stamina),
          bucket: gainedIn(player, activityId, Find.shell),
          bucketReward: progressIn(player, activity).taken.ActivityProgressReward ?? [],
          status: FLOORS.map((floor) => (floor <= hunt.deepest ? 1 : 0)),
          openCellId1: dug(1),
          openCellId2: dug(2),
          openCellId3: dug(3),
          cell1: ways(1),
          cell2: ways(2),
          cell3: ways(3),
          treasure: hunt.found,
          treasureReward: FLOORS.map((floor) => (hunt.emptied.includes(floor) ? 1 : 0)),
          giftNum: bag.count(Find.gift),
          giftBoxNum: bag.count(Find.giftBox),
          orderCount: Object.keys(hunt.orders).length,
          newGiftNum: hunt.news,
          sendGiftCount: day.given.length,
          getGiftCount: day.taken,
        },
        // Those of yesterday are told as well: they begin at 0 again.
        exchangeList: new Map(rows.map(({ indexId }) => [indexId, day.used[indexId] ?? 0])),
        nowFloor: hunt.floor,
      };
    },
    C_TREASURE_OPEN(player, { activityId, floor, cell }) {
      openActivity(player, activityId);
      return { activityId, floor, cell, rewardItems: dig(player, activityId, floor, cell) };
    },
    C_TREASURE_FLOOR(player, { activityId, floor }) {
      openActivity(player, activityId);
      const hunt = huntOf(player, activityId);
      need(hunt.floors[floor] && floor <= hunt.deepest, Code.locked);
      hunt.floor = floor;
      return { activityId, floor };
    },
    C_TREASURE_BOX_REWARD(player, { activityId, floor }, game) {
      openActivity(player, activityId);
      const { found, emptied, floors } = huntOf(player, activityId);
      need(floors[floor] && !emptied.includes(floor), Code.taken);
      const { box, key, reward } = floorOf(rowOf(game, activityId), floor);
      need(found.includes(box) && found.includes(key), Code.early);
      emptied.push(floor);
      player.bag.give(reward);
      return { activityId, floor };
    },
    C_TREASURE_ORDER(player, { activityId }) {
      openActivity(player, activityId);
      return {
        list: Object.entries(huntOf(player, activityId).orders).map(([orderId, { target, reward }]) => ({
          orderId,
          target: readAmounts(target),
          reward: readAmounts(reward),
        })),
      };
    },
    C_TREASURE_COMMIT(player, { activityId, orderId }) {
      openActivity(player, activityId);
      const { orders } = huntOf(player, activityId);
      need(Object.hasOwn(orders, orderId), Code.taken);
      const { target, reward } = orders[orderId];
      player.bag.pay(target);
      giveMore(player, reward);
      delete orders[orderId];
      return { activityId, orderId };
    },
    C_TREASURE_EXCHANGE(player, { activityId, indexId, num }, game) {
      const activity = openActivity(player, activityId);
      const row = game.tables.row('TreasureExchange', indexId);
      need(row?.activityId === activityId);
      const { used } = today(player);
      const before = used[indexId] ?? 0;
      const isToday = (time: number) => dayStart(time) === dayStart(game.now);
      need(before + whole(num, 999) <= row.limit || isUnlimited(row, activity, isToday), Code.spent);
      need(!isUseless(row, isDugUp(huntOf(player, activityId).floors)), Code.spent);
      const [first, ...others] = row.costItems;
      player.bag.take(Number(first.entityID), priceOf(row, before, num));
      player.bag.pay(others, num);
      player.bag.give(row.rewardItems, num);
      used[indexId] = before + num;
      return { activityId, indexId, num };
    },
    C_TREASURE_FRIEND(player, { activityId, type }, game) {
      openActivity(player, activityId);
      const hunt = huntOf(player, activityId);
      const { given } = today(player);
      if (type === GIFTS) hunt.news = 0;
      // Whoever has left the game has no name, but his gift can still be taken.
      const isShown = ({ userId, isTaken }: Gift) => !isTaken || game.player(userId);
      const gifts = type === GIFTS ? hunt.gifts.filter(isShown) : [];
      return {
        activityId,
        type,
        sendGiftUserIds: given,
        userList: usersOf(game, type === GIFTS ? gifts : hunters(player)),
        getGiftList: gifts.map(({ id, userId, hasBox, time, isTaken, isAnswered }) => ({
          giftId: id,
          userId,
          time,
          hasBox: hasBox ? 1 : 0,
          status: isTaken ? 1 : 0,
          back: isAnswered ? 1 : 0,
        })),
      };
    },
    C_TREASURE_GIFT(player, { activityId, friendId, hasBox, type, giftId }) {
      openActivity(player, activityId);
      need(Object.values<number>(Kind).includes(type));
      if (type === Kind.send) give(player, activityId, friendId, hasBox === 1, giftId);
      else accept(player, activityId, giftId, type === Kind.paid);
      return { activityId, friendId, hasBox, type, giftId };
    },
  },
  habits: [{ name: 'surpriseFind', every: 60, atPlayers: bringGift }],
});
