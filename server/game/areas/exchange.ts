import type { Area } from '../area';
import { type Counters, use, usesByRow } from '../counters';
import { isOpen } from '../days';
import { Code, need, whole } from '../refusal';
import { statePart } from '../state';

const exchanges = statePart('exchange', () => ({ made: {} as Counters }));

/** How far a player is in an event, for the events that only count. */
export const eventProgress = statePart('eventProgress', () => ({
  byEvent: {} as Record<number, { total: number; score: number; rewards: number[] }>,
}));

/** The shops where things of an event are exchanged. */
export const exchangeArea: Area = {
  handlers: {
    C_EXCHANGE_INFO: (player, { activityId }, game) => ({
      list: usesByRow(
        exchanges(player).made,
        (id) => {
          const row = game.tables.row('ExchangeShop', id);
          return row?.activityId === activityId ? row : undefined;
        },
        game.now,
      ),
    }),
    C_EXCHANGE: (player, { activityId, indexId, num }, game) => {
      const { bag } = player;
      const row = game.tables.row('ExchangeShop', indexId);
      need(row && row.activityId === activityId);
      need(isOpen(row, game.now) && bag.meets(row.unlock), Code.locked);
      need(
        row.rewardItems.every(({ entityID }) => !bag.isUnique(Number(entityID)) || bag.count(Number(entityID)) === 0),
        Code.taken,
      );
      use(exchanges(player).made, indexId, row, game.now, whole(num));
      bag.pay(row.costItems, num);
      bag.give(row.rewardItems, num);
      return { activityId, indexId, num };
    },
    C_WAY_DAY: (player, { activityId }) => {
      const { total, score, rewards } = eventProgress(player).byEvent[activityId] ?? {
        total: 0,
        score: 0,
        rewards: [],
      };
      return { info: { activityId, total, score, reward: rewards.join() } };
    },
  },
};
