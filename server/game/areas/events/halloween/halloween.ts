import { FixedItemId } from '../../../../../src/core/config/ids';
import type { Cfg } from '../../../../../src/core/config/tables';
import { halloweenPlan, Sweet } from '../../../../../src/game/events/halloween/plan';
import { askedBy, paidFor, speedUpPrice } from '../../../../../src/game/events/halloween/rules';
import { area, type Game } from '../../../area';
import { activityOf, gainedIn, noteFirstVisit, openActivity, progressIn } from '../../../events';
import type { Player } from '../../../player';
import { Code, need } from '../../../refusal';
import { dailyPart, statePart } from '../../../state';
import type { Townsman } from '../../../town/habit';

const ORDERS = 6;
const POTS = 8;
const FIRST_POTS = 2;
/** One order in so many is golden. */
const GOLDEN = 6;
/** Sugar and paper that everybody gets on the first visit of a day. */
const WELCOME = 12;
/** Until the next free gift (ms). */
const FREE_PAUSE = 2 * 3_600_000;

interface Order {
  indexId: number;
  quality: number;
  endTime: number;
}
interface Pot {
  indexId: number;
  endTime: number;
}
const start = () => ({
  activityId: 0,
  /** The player has been on the street before. */
  isKnown: false,
  /** By place, from 1 on. */
  orders: {} as Record<number, Order>,
  pots: {} as Record<number, Pot>,
});
const streets = statePart('halloween', start);
const today = dailyPart('halloweenToday', () => ({ gifts: 0, nextGift: 0 }));

/** Another child wants another candy. */
function newOrder(game: Game, wait = 0, last = 0): Order {
  const candies = game.tables.rows('HalloweenCandy').filter(({ index }) => index !== last);
  need(candies.length > 0, Code.locked);
  return {
    indexId: candies[game.random(candies.length)].index,
    quality: game.random(GOLDEN) === 0 ? 1 : 0,
    endTime: wait && game.now + wait * 1000,
  };
}

const rules = ({ tables }: Game): Cfg<'Halloween'> => {
  const row = tables.row('Halloween', 1);
  need(row);
  return row;
};
const candyOf = ({ tables }: Game, index: number): Cfg<'HalloweenCandy'> => {
  const row = tables.row('HalloweenCandy', index);
  need(row);
  return row;
};

/** How a player's street looks; another activity begins anew. */
function streetOf(player: Player, activityId: number) {
  openActivity(player, activityId, halloweenPlan.functionId);
  const street = streets(player);
  if (street.activityId !== activityId) {
    const places = (count: number) => Array.from({ length: count }, (_, i) => i + 1);
    Object.assign(street, start(), {
      activityId,
      orders: Object.fromEntries(places(ORDERS).map((pos) => [pos, newOrder(player.game)])),
      pots: Object.fromEntries(places(FIRST_POTS).map((pos) => [pos, { indexId: 0, endTime: 0 }])),
    });
  }
  return street;
}

function orderAt(player: Player, activityId: number, pos: number): Order {
  const { orders } = streetOf(player, activityId);
  need(Object.hasOwn(orders, pos));
  return orders[pos];
}
/** The pot of a place, with candy in it or without. */
function potAt(player: Player, activityId: number, pos: number, isFull: boolean): Pot {
  const { pots } = streetOf(player, activityId);
  need(Object.hasOwn(pots, pos), Code.locked);
  need(pots[pos].indexId > 0 === isFull, Code.taken);
  return pots[pos];
}

/** The people of the town bring candy as well, so that there is somebody to be ranked with. */
function bringCandy({ player }: Townsman): void {
  if (activityOf(player, halloweenPlan.functionId)) player.bag.add(Sweet.score, 4 + player.game.townsDice(12));
}

/** Candy for Halloween: orders, the pots in which it is cooked, and a free gift. */
export const halloweenArea = area({
  events: [halloweenPlan],
  handlers: {
    C_HALLOWEEN(player, { activityId }) {
      const { bag } = player;
      const street = streetOf(player, activityId);
      const day = today(player);
      if (noteFirstVisit(player, activityId)) for (const id of [Sweet.sugar, Sweet.paper]) bag.add(id, WELCOME);
      const state = !street.isKnown;
      street.isKnown = true;
      const { taken } = progressIn(player, openActivity(player, activityId));
      const places = <T>(record: Record<number, T>) =>
        Object.entries(record).map(([pos, one]) => ({ pos: Number(pos), ...one }));
      return {
        activityId,
        info: {
          rewardCount: day.gifts,
          cdTime: day.nextGift,
          state,
          score: gainedIn(player, activityId, Sweet.score),
          reward: (taken.ActivityProgressReward ?? []).join(),
        },
        items: bag.totals(halloweenPlan.items ?? []),
        orderList: places(street.orders),
        candyList: places(street.pots),
      };
    },
    C_HALLOWEEN_REWARD(player, { activityId }, game) {
      streetOf(player, activityId);
      const { freeReward, limit } = rules(game);
      const day = today(player);
      need(day.gifts < limit, Code.spent);
      need(day.nextGift <= game.soon, Code.early);
      day.gifts++;
      day.nextGift = game.now + FREE_PAUSE;
      player.bag.give(freeReward);
      return { cdTime: day.nextGift };
    },

    C_HALLOWEEN_CANDY_UNLOCK(player, { activityId, pos }, game) {
      const { pots } = streetOf(player, activityId);
      need(Number.isInteger(pos) && pos > 0 && pos <= POTS);
      need(!Object.hasOwn(pots, pos), Code.taken);
      player.bag.pay(rules(game).unlockCost);
      pots[pos] = { indexId: 0, endTime: 0 };
      return { activityId, pos };
    },
    C_HALLOWEEN_CANDY_MAKE(player, { activityId, pos, indexId, flowerId }, game) {
      const pot = potAt(player, activityId, pos, false);
      const candy = candyOf(game, indexId);
      const flowers = candy.flowerIds.filter(({ entityID }) => Number(entityID) === flowerId);
      need(flowers.length > 0);
      player.bag.pay([...candy.costItems, ...flowers]);
      Object.assign(pot, { indexId, endTime: game.now + candy.makeTime * 1000 });
      return { info: { pos, ...pot }, flowerId };
    },
    C_HALLOWEEN_CANDY_SPEEDUP(player, { activityId, pos }, game) {
      const pot = potAt(player, activityId, pos, true);
      const price = speedUpPrice(rules(game), pot.endTime, game.now);
      if (price > 0) player.bag.take(FixedItemId.Diamond, price);
      pot.endTime = 0;
      return { info: { pos, ...pot } };
    },
    C_HALLOWEEN_CANDY_COMMIT(player, { activityId, pos }, game) {
      const pot = potAt(player, activityId, pos, true);
      need(pot.endTime <= game.soon, Code.early);
      player.bag.give(candyOf(game, pot.indexId).rewardItems);
      Object.assign(pot, { indexId: 0, endTime: 0 });
      return { info: { pos, ...pot } };
    },

    C_HALLOWEEN_ORDER_COMMIT(player, { activityId, pos }, game) {
      const order = orderAt(player, activityId, pos);
      need(order.endTime <= game.soon, Code.early);
      const candy = candyOf(game, order.indexId);
      player.bag.pay(askedBy(candy, order.quality));
      player.bag.give(paidFor(candy, order.quality));
      Object.assign(order, newOrder(game, rules(game).orderCd));
      return { info: { pos, ...order } };
    },
    C_HALLOWEEN_ORDER_REFRESH(player, { activityId, pos }, game) {
      const order = orderAt(player, activityId, pos);
      need(order.endTime <= game.soon, Code.early);
      player.bag.pay(rules(game).orderRefresh);
      Object.assign(order, newOrder(game, 0, order.indexId));
      return { info: { pos, ...order } };
    },
    C_HALLOWEEN_ORDER_SPEEDUP(player, { activityId, pos }, game) {
      const order = orderAt(player, activityId, pos);
      need(order.endTime > game.earlier, Code.taken);
      player.bag.pay(rules(game).orderSpeed);
      order.endTime = 0;
      return { info: { pos, ...order } };
    },
  },
  habits: [{ name: 'halloween', every: 120, atHome: bringCandy }],
});
