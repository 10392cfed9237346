import { ActAndFunType, ItemKind, TaskType } from '../../../src/config/ids';
import type { CfgItem } from '../../../src/config/tables/cells';
import type { Area } from '../area';
import { type Counters, use, usesByRow } from '../counters';
import { isOpen } from '../days';
import { isReached } from '../growing';
import type { Player } from '../player';
import { Code, need, whole } from '../refusal';
import { statePart } from '../state';
import { countWork } from './tasks';

const exchanges = statePart('exchange', () => ({ made: {} as Counters }));
/** Those with the collector. */
const collections = statePart('collector', () => ({ made: {} as Counters }));

/** How far a player is in an event, for the events that only count. */
export const eventProgress = statePart('eventProgress', () => ({
  byEvent: {} as Record<number, { total: number; score: number; rewards: number[] }>,
}));

/** Nobody gets a vase, a flower's card or a decoration a second time. */
const ownsAny = ({ bag }: Player, items: readonly CfgItem[]) =>
  items.some(({ entityID }) => bag.isUnique(Number(entityID)) && bag.count(Number(entityID)) > 0);

/** The shops where things of an event are exchanged, and the collector in the garden. */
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
      need(!ownsAny(player, row.rewardItems), Code.taken);
      use(exchanges(player).made, indexId, row, game.now, whole(num));
      bag.pay(row.costItems, num);
      bag.give(row.rewardItems, num);
      return { activityId, indexId, num };
    },
    C_COLLECTION: (player, _, game) => ({
      exchangeList: usesByRow(collections(player).made, (id) => game.tables.row('Exchange', id), game.now),
    }),
    C_COLLECTION_EXCHANGE: (player, { indexId }, game) => {
      const row = game.tables.row('Exchange', indexId);
      need(row && isOpen(row, game.now), Code.locked);
      need(isReached(player, ActAndFunType.Collect_Actor), Code.level);
      need(!ownsAny(player, row.rewardItems), Code.taken);
      use(collections(player).made, indexId, row, game.now);
      player.bag.pay(row.costItems);
      player.bag.give(row.rewardItems);
      const kind = game.tables.row('Item', Number(row.rewardItems[0]?.entityID))?.type;
      if (kind === ItemKind.FlowerCard) countWork(player, TaskType.task_20031, 1, indexId);
      return { indexId };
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
