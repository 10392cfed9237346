import type { Cfg } from '../../../../src/core/config/tables';
import { trainPlan } from '../../../../src/game/commerce/giftTrain/plan';
import { grants } from '../../../../src/game/commerce/offers/grants';
import type { Good } from '../../../../src/game/commerce/purchase/goods';
import { area } from '../../area';
import { isTaken, openActivity, type Progress, progressIn, take } from '../../events';
import type { Player } from '../../player';
import { Code, need } from '../../refusal';

const FREE = 0;
const NONE = -1;

/** A carriage comes after the one before it. */
const isNext = (progress: Progress, { before }: Cfg<'PropGift'>): boolean =>
  before === NONE || isTaken(progress, 'PropGift', before);

/** What the player has taken of a carriage's train; nothing when that is gone. */
function trainOf(player: Player, row: Cfg<'PropGift'> | undefined): Progress | undefined {
  const activity = player.game.tables.row('Activity', row?.activityId ?? 0);
  return activity && progressIn(player, activity);
}

/** Carriages that are bought have their place in the train as well. */
export function sellsCarriage(player: Player, { goodId }: Good): boolean {
  const row = player.game.tables.row('PropGift', goodId);
  const train = trainOf(player, row);
  return !!row && !!train && !isTaken(train, 'PropGift', goodId) && isNext(train, row);
}
export function noteCarriage(player: Player, { goodId }: Good): void {
  const train = trainOf(player, player.game.tables.row('PropGift', goodId));
  if (train && !isTaken(train, 'PropGift', goodId)) take(train, 'PropGift', goodId);
}

/** A train of gifts: free carriages, and carriages that are bought. */
export const giftTrainArea = area({
  events: [trainPlan],
  handlers: {
    C_PROP_GIFT: (player, { activityId }) => ({
      info: progressIn(player, openActivity(player, activityId)).taken.PropGift ?? [],
    }),
    C_PROP_GIFT_REWARD: (player, { activityId, indexId }, game) => {
      const row = game.tables.row('PropGift', indexId);
      need(row?.activityId === activityId && row.type === FREE);
      const progress = progressIn(player, openActivity(player, activityId));
      need(isNext(progress, row), Code.locked);
      take(progress, 'PropGift', indexId);
      player.bag.give(grants.giftTrain.rewards(row));
      return { activityId, indexId };
    },
  },
});
