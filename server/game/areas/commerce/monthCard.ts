import type { Cfg } from '../../../../src/core/config/tables';
import { gardenCard } from '../../../../src/game/commerce/monthCard/plan';
import { hasMore, Track } from '../../../../src/game/commerce/monthCard/tracks';
import { area } from '../../area';
import { type Activity, activityOf, isTaken, openActivity, progressIn, take } from '../../events';
import type { Player } from '../../player';
import { Code, need } from '../../refusal';
import { rewardFor } from '../../rewards';

type Tier = Cfg<'ContractReward'>;

const RED_DOT = 9;
/** Under these names it is kept which tiers were taken. */
export const COMMON = 'ContractReward';
export const SENIOR = 'ContractReward.senior';

/** Whether the card that is paid for is owned, in the activity of a function that runs. */
export function hasCard(player: Player, functionId: number): boolean {
  const activity = activityOf(player, functionId);
  return !!activity && progressIn(player, activity).hasCard;
}

const tiersOf = ({ game }: Player, { activityId }: Activity): readonly Tier[] =>
  game.tables.rowsBy('ContractReward', 'activityId', activityId);

const pointsOf = ({ bag, game }: Player, { funId }: Activity): number => bag.count(game.events.get(funId)?.points ?? 0);

export function needsPoints(player: Player, functionId: number): boolean {
  const activity = activityOf(player, functionId);
  return !!activity && hasMore(tiersOf(player, activity), pointsOf(player, activity), hasCard(player, functionId));
}

/** The rows whose reward was taken, as the client reads them. */
export const takenMap = (ids: readonly number[] = []) => JSON.stringify(Object.fromEntries(ids.map((id) => [id, 1])));

/** The month cards: their points open tiers, with a free reward and one for the owner of the card. */
export const monthCardsArea = area({
  events: [gardenCard],

  handlers: {
    C_CONTRACT: (player, { activityId }) => {
      const activity = openActivity(player, activityId);
      const { taken, hasCard: isOwned } = progressIn(player, activity);
      return {
        activityId,
        data: {
          point: pointsOf(player, activity),
          general: takenMap(taken[COMMON]),
          senior: takenMap(taken[SENIOR]),
          startTime: activity.startTime * 1000,
          endTime: activity.endTime * 1000,
          status: isOwned ? 1 : 0,
        },
      };
    },
    C_CONTRACT_REWARD: (player, { activityId, type, pos }, game) => {
      const activity = openActivity(player, activityId);
      const tier = game.tables.row('ContractReward', pos);
      const isFree = type === Track.common;
      need(tier?.activityId === activityId && (isFree || type === Track.senior));
      const progress = progressIn(player, activity);
      need(isFree || progress.hasCard, Code.locked);
      need(pointsOf(player, activity) >= tier.target, Code.early);
      take(progress, isFree ? COMMON : SENIOR, pos);
      player.bag.give(isFree ? tier.commonReward : rewardFor(player, tier.seniorReward, tier.replaceRewards));
      return { activityId, type, pos };
    },
  },

  redDots(player) {
    const activity = activityOf(player, gardenCard.functionId);
    if (!activity) return [];
    const progress = progressIn(player, activity);
    const points = pointsOf(player, activity);
    const isDue = tiersOf(player, activity).some(
      ({ id, target, commonReward }) =>
        target <= points &&
        ((commonReward.length > 0 && !isTaken(progress, COMMON, id)) ||
          (progress.hasCard && !isTaken(progress, SENIOR, id))),
    );
    return isDue ? [RED_DOT] : [];
  },
});
