import { ActAndFunType, TaskType } from '../../../../src/core/config/ids';
import { area } from '../../area';
import { grownFlowers, isReached } from '../../growing';
import type { Player } from '../../player';
import { Code, need } from '../../refusal';
import { dailyPart, statePart } from '../../state';
import { countWork } from '../progression/tasks';
import { giveBoosted, type Order, orderFor } from './orders';

const Status = { waiting: 0, served: 1 } as const;
const BY_ITSELF = 1;

/** What the train pays for flowers, in their worth: as much as they bring in bunches. */
const TRAIN_RATE = 4;

/** A lot of one flower, fewer of those that take their time. */
function newGoods(player: Player): Order {
  const { game, bag } = player;
  const flowers = grownFlowers(player);
  const flower = flowers[game.random(flowers.length)];
  return orderFor([[flower, Math.ceil((12 + bag.level + game.random(8)) / flower.quality)]], TRAIN_RATE);
}

export const market = statePart('market', (player) => ({
  goods: newGoods(player),
  /** How often this train's goods were exchanged for others. */
  exchanges: 0,
  status: Status.waiting as number,
  /** The last delivery (ms). */
  time: 0,
}));
const today = dailyPart('marketToday', () => ({ deliveries: 0 }));

const record = (player: Player) => {
  const { goods, exchanges, status, time } = market(player);
  return {
    data: {
      target: JSON.stringify(goods.target),
      reward: JSON.stringify(goods.reward),
      refreshCount: exchanges,
      status,
      commitCount: today(player).deliveries,
      commitTime: time,
    },
  };
};

/** The next train comes some time after the last one, or on the next day. */
function renew(player: Player): void {
  const { tables, soon } = player.game;
  const state = market(player);
  const isDue = state.time + tables.number('TrainPause') * 1000 <= soon;
  if (state.status === Status.waiting || !isDue || today(player).deliveries >= tables.number('Trains')) return;
  Object.assign(state, { goods: newGoods(player), exchanges: 0, status: Status.waiting });
}

/** The train that takes flowers along. */
export const flowerMarketArea = area({
  handlers: {
    C_FLOWER_MARKET_INFO: (player) => {
      renew(player);
      return record(player);
    },
    C_FLOWER_MARKET_REFRESH: (player, { isAuto }, game) => {
      renew(player);
      if (isAuto === BY_ITSELF) return record(player);
      const state = market(player);
      need(isReached(player, ActAndFunType.Order_Shop), Code.level);
      need(state.status === Status.waiting, Code.taken);
      if (state.exchanges > 0) player.bag.pay(game.tables.setting('TrainPrice'));
      state.exchanges++;
      state.goods = newGoods(player);
      return record(player);
    },
    C_FLOWER_MARKET_COMMIT: (player, _, game) => {
      need(isReached(player, ActAndFunType.Order_Shop), Code.level);
      renew(player);
      const state = market(player);
      need(state.status === Status.waiting, Code.taken);
      player.bag.pay(state.goods.target);
      countWork(player, TaskType.trainLoaded, 1);
      giveBoosted(player, state.goods.reward);
      Object.assign(state, { status: Status.served, exchanges: 0, time: game.now });
      today(player).deliveries++;
      return record(player);
    },
  },

  snapshot: (player) => ({ otherParams: { flowerMarketStatus: market(player).status } }),
});
