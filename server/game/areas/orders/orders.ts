import { ActAndFunType, DressAttType, FixedItemId, TaskType } from '../../../../src/core/config/ids';
import { CUSTOMERS } from '../../../../src/core/config/limits';
import type { SettingName } from '../../../../src/core/config/settings';
import type { Cfg } from '../../../../src/core/config/tables';
import type { CustomerOrder, Draft } from '../../../../src/core/net/messages';
import { plain } from '../../../../src/core/session/items/prices';
import { StarBonus } from '../../../../src/game/book/flowerStarInfo';
import { arrangementReward, boosted, boostOf, customerBoost } from '../../../../src/game/orders/rules';
import { area, type Game } from '../../area';
import { picked } from '../../chance';
import { boostsOf, grownFlowers, isReached } from '../../growing';
import type { Player } from '../../player';
import { hasVideoBonus } from '../../privileges';
import { Code, need } from '../../refusal';
import { dailyPart, statePart } from '../../state';
import { starBonus } from '../book/stars';
import { decorationBonus } from '../decoration';
import { countWork } from '../progression/tasks';

const { Gold, Exp } = FixedItemId;
type Items = Record<number, number>;

export interface Order {
  target: Items;
  reward: Items;
}

/** What an order pays for flowers, in their worth. In a bunch they bring nearly twice as much. */
const ORDER_RATE = 2;

/** Asks for flowers. What it pays for each goes by the flower. */
export const orderFor = (
  flowers: [flower: { flowerId: number; gold: number; exp: number }, count: number][],
  rate = ORDER_RATE,
) => {
  const sum = (key: 'gold' | 'exp') => flowers.reduce((total, [flower, count]) => total + flower[key] * count, 0);
  return {
    target: Object.fromEntries(flowers.map(([{ flowerId }, count]) => [flowerId, count])),
    reward: { [Gold]: Math.ceil(sum('gold') * rate), [Exp]: sum('exp') },
  };
};

/** Of this quality flowers bloom while one waits. */
const SIMPLE = 1;
/** Of the others people ask for a few, and only when there are so many. */
const FEW = 4;
const isAtHand = ({ bag }: Player, { flowerId, quality }: Pick<Cfg<'Flower'>, 'flowerId' | 'quality'>) =>
  quality === SIMPLE || bag.count(flowerId) >= FEW;

/** Simple flowers by the armful, more of them as the player rises, and a few others besides. */
function newOrder(player: Player): Order {
  const { game, bag } = player;
  const flowers = grownFlowers(player).filter((flower) => isAtHand(player, flower));
  const simple = flowers.filter(({ quality }) => quality === SIMPLE);
  const first = simple[game.random(simple.length)];
  const others = picked(
    game,
    flowers.filter((flower) => flower !== first),
    game.random(Math.min(3, 1 + Math.floor(bag.level / 3))),
  );
  return orderFor(
    [first, ...others].map((flower) => [
      flower,
      flower.quality === SIMPLE ? 3 + Math.floor(bag.level / 3) + game.random(4) : 2 + game.random(FEW - 1),
    ]),
  );
}

interface Wish {
  recipe: number;
  count: number;
  /** When the customer walks in (ms). */
  comes: number;
}
const NEXT_CUSTOMER = 60_000;

export const orders = statePart('orders', (player) => ({
  current: newOrder(player),
  /** By the customer's place. */
  wishes: {} as Record<number, Wish>,
}));
export const ordersToday = dailyPart('ordersToday', () => ({ count: 0 }));

/**
 * One of the arrangements that the player can make, rather of flowers that he has, or the simplest of all; nobody repeats
 * what others have asked for.
 */
function newWish(player: Player, comes: number, others: readonly number[]): Wish {
  const { game, bag } = player;
  const grown = grownFlowers(player);
  const ready = grown.filter((flower) => isAtHand(player, flower));
  const recipes = game.tables.rows('Ikebana').toSorted((a, b) => a.level - b.level);
  const madeOf = (flowers: typeof grown) =>
    recipes.filter(
      ({ id, vaseId, flowerCombinationId }) =>
        !others.includes(id) &&
        bag.count(vaseId) > 0 &&
        flowerCombinationId.every(({ entityID }) => flowers.some(({ flowerId }) => flowerId === Number(entityID))),
    );
  const choice = [madeOf(ready), madeOf(grown), recipes.slice(0, 1)].find(({ length }) => length > 0)!;
  const { id } = choice[game.random(choice.length)];
  return { recipe: id, count: 1 + game.random(Math.min(3, 1 + Math.floor(bag.level / 5))), comes };
}

const wishRecord = (indexId: number, { recipe, count, comes }: Wish): Draft<CustomerOrder> => ({
  indexId,
  taskId: recipe,
  num: count,
  showTime: comes,
});
const wishList = (player: Player) =>
  Object.entries(orders(player).wishes).map(([place, wish]) => wishRecord(Number(place), wish));

/** Including the wish of whoever is about to leave. */
const askedFor = (player: Player) => Object.values(orders(player).wishes).map(({ recipe }) => recipe);

/** Somebody takes each of these places that is free, once customers come at all. */
function fill(player: Player, places: readonly number[]): void {
  const { wishes } = orders(player);
  if (!isReached(player, ActAndFunType.Order_NPC)) return;
  for (const place of places) wishes[place] ??= newWish(player, player.game.now, askedFor(player));
}

/** What a flower brings in a bunch or in a challenge, with the bonuses of its stars. */
export function worthOf(player: Player, flowerId: number): Record<'gold' | 'exp', number> {
  const { gold = 0, exp = 0 } = player.game.tables.row('Flower', flowerId) ?? {};
  const factor = (kind: number) => 1 + starBonus(player, flowerId, kind) / 100;
  return { gold: gold * factor(StarBonus.price), exp: exp * factor(StarBonus.exp) };
}

/** What a customer gives. The client adds the bonus of a VIP by itself, and that on gold is told apart. */
function rewardOf(player: Player, { recipe, count }: Wish, { tables }: Game) {
  const row = tables.row('Ikebana', recipe)!;
  const worth = (key: 'gold' | 'exp', percent: SettingName) =>
    arrangementReward(row, (id) => worthOf(player, id)[key], tables.number(percent), count);
  const gold = worth('gold', 'CustomerGold');
  const video = hasVideoBonus(player) ? tables.number('VideoFlower') : 1;
  const factor = customerBoost(video, decorationBonus(player, DressAttType.FlowerMade_Price));
  const { vip } = boostsOf(player);
  const allExp = boosted(
    worth('exp', 'CustomerExp'),
    customerBoost(vip, decorationBonus(player, DressAttType.Exp_Rate)),
  );
  const exp = Math.ceil(plain(allExp / vip));
  return { rewardItems: { [Gold]: gold, [Exp]: exp }, buffNum: boosted(gold, factor) - gold };
}

const orderRecord = ({ target, reward }: Order) => ({
  type: 1,
  target: JSON.stringify(target),
  reward: JSON.stringify(reward),
});

export function giveBoosted(player: Player, reward: Items): void {
  const boosts = boostsOf(player);
  for (const [id, count] of Object.entries(reward)) {
    player.bag.add(Number(id), boosted(count, boostOf(Number(id), boosts)));
  }
}

/** The order building, and the customers who want arrangements. */
export const ordersArea = area({
  handlers: {
    C_FLOWER_ORDER_COMMIT: (player) => {
      const state = orders(player);
      player.bag.pay(state.current.target);
      // Lists of tasks that come with a new level begin after it.
      countWork(player, TaskType.ordered, 1);
      giveBoosted(player, state.current.reward);
      ordersToday(player).count++;
      state.current = newOrder(player);
      return { data: orderRecord(state.current) };
    },
    /** An order that asks for something stays until it is delivered. */
    C_FLOWER_ORDER_REFRESH: (player) => {
      const state = orders(player);
      if (Object.keys(state.current.target).length === 0) state.current = newOrder(player);
      return { data: orderRecord(state.current) };
    },

    C_CUSTOMER_ORDER_REFRESH: (player, { indexIds }) => {
      fill(
        player,
        CUSTOMERS.filter((place) => indexIds.includes(place)),
      );
      return { list: wishList(player) };
    },
    C_CUSTOMER_ORDER_DEAL: (player, { indexId, type }, game) => {
      const { wishes } = orders(player);
      const wish = wishes[indexId];
      need(wish && wish.comes <= game.soon, Code.early);
      wishes[indexId] = newWish(player, game.now + NEXT_CUSTOMER, askedFor(player));
      const answer = { indexId, type, list: wishRecord(indexId, wishes[indexId]) };
      if (!type) return answer;
      player.bag.addArrangements(wish.recipe, -wish.count);
      const { rewardItems, buffNum } = rewardOf(player, wish, game);
      countWork(player, TaskType.served, 1, indexId);
      player.bag.add(Gold, rewardItems[Gold] + buffNum);
      player.bag.add(Exp, boosted(rewardItems[Exp], boostsOf(player).vip));
      return { ...answer, rewardItems, buffNum };
    },
  },

  habits: [{ name: 'orders', every: 20, atHome: ({ ask }) => ask('C_FLOWER_ORDER_COMMIT', {}) }],

  login(player) {
    fill(player, CUSTOMERS);
  },

  snapshot: (player) => ({
    flowerOrder: orderRecord(orders(player).current),
    customerOrderList: wishList(player),
    otherParams: { flowerOrderCount: ordersToday(player).count },
  }),
});
