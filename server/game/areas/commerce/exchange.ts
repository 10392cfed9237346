/*
 * Lists and sells the rows of two exchange tables with the same helpers, soldRows and sell. Event
 * exchanges belong to an activity, while those of the collector need a feature to be reached and
 * may count towards a task.
 */
import { ActAndFunType, ItemKind, TaskType } from '../../../../src/core/config/ids';
import { area } from '../../area';
import { isReached } from '../../growing';
import { Code, need } from '../../refusal';
import { type Sales, sell, soldRows } from '../../sales';
import { statePart } from '../../state';
import { countWork } from '../progression/tasks';

/**
 * Kept apart from the collector's, so that equal row ids of the two tables don't share a count.
 */
const exchanges = statePart('exchange', () => ({ made: {} as Sales }));
/** Those with the collector. */
const collections = statePart('collector', () => ({ made: {} as Sales }));

/** The shops where things of an event are exchanged, and the collector in the garden. */
export const exchangeArea = area({
  handlers: {
    C_EXCHANGE_INFO: (player, { activityId }) => ({
      list: soldRows(player, exchanges(player).made, 'ExchangeShop', (row) => row.activityId === activityId),
    }),
    C_EXCHANGE: (player, { activityId, indexId, num }) => {
      const row = sell(player, exchanges(player).made, 'ExchangeShop', indexId, num);
      need(row.activityId === activityId);
      return { activityId, indexId, num };
    },
    C_COLLECTION: (player) => ({ exchangeList: soldRows(player, collections(player).made, 'Exchange') }),
    C_COLLECTION_EXCHANGE: (player, { indexId }, game) => {
      need(isReached(player, ActAndFunType.Collect_Actor), Code.level);
      const { rewardItems } = sell(player, collections(player).made, 'Exchange', indexId);
      const kind = game.tables.row('Item', Number(rewardItems[0]?.entityID))?.type;
      // Only flower cards count, judged by the first reward item of the row.
      if (kind === ItemKind.FlowerCard) countWork(player, TaskType.collected, 1, indexId);
      return { indexId };
    },
  },
});
