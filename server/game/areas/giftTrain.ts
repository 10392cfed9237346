/*
 * Shows which gifts of a running activity a player has taken, and hands out the free ones in their
 * order. Both requests read the same progress, where a gift is marked before it is given.
 */
import { trainPlan } from '../../../src/game/commerce/giftTrain/plan';
import { grants } from '../../../src/game/commerce/offers/grants';
import { area } from '../area';
import { isTaken, openActivity, progressIn, take } from '../events';
import { Code, need } from '../refusal';

const FREE = 0;
const NONE = -1;

/** A train of gifts: free carriages, and carriages that are bought. */
export const giftTrainArea = area({
  events: [trainPlan],
  handlers: {
    C_PROP_GIFT: (player, { activityId }) => ({
      info: progressIn(player, openActivity(player, activityId)).taken.PropGift ?? [],
    }),
    C_PROP_GIFT_REWARD: (player, { activityId, indexId }, game) => {
      const row = game.tables.row('PropGift', indexId);
      // The row has to belong to the activity named, or a gift could be booked on another train's
      // progress.
      need(row?.activityId === activityId && row.type === FREE);
      const progress = progressIn(player, openActivity(player, activityId));
      // A carriage comes after the one before it.
      need(row.before === NONE || isTaken(progress, 'PropGift', row.before), Code.locked);
      take(progress, 'PropGift', indexId);
      player.bag.give(grants.giftTrain.rewards(row));
      return { activityId, indexId };
    },
  },
});
