import { ActAndFunType, ProfileType } from '../../../../src/core/config/ids';
import { dayOfPlayer } from '../../../../src/core/session/player/rules';
import { grants } from '../../../../src/game/commerce/offers/grants';
import { area, profileRecord } from '../../area';
import { activityOf, isTaken, progressIn, taskState, tasksOf } from '../../events';
import type { Player } from '../../player';
import { Code, need } from '../../refusal';
import { rewardFor } from '../../rewards';
import { statePart } from '../../state';
import { identity } from '../player/account';

const week = statePart('sevenDays', () => ({ taken: [] as number[] }));

/** Gives the rewards of these days; none for a day that was taken or hasn't come. */
function takeDays(player: Player, isMeant: (day: number) => boolean) {
  const { game, bag } = player;
  const { taken } = week(player);
  const today = dayOfPlayer(identity(player).registered, game.now);
  const rows = game.tables.rows('SevenLogin').filter(({ day }) => isMeant(day) && !taken.includes(day));
  need(rows.length > 0, Code.taken);
  const due = rows.filter(({ day }) => day <= today);
  need(due.length > 0, Code.early);
  for (const row of due) {
    taken.push(row.day);
    bag.give(rewardFor(player, grants.sevenDays.rewards(row), row.replaceRewards));
  }
  return { rewardDays: due.map(({ day }) => day) };
}

/** The first week is over when its boxes, its targets and the rewards of its days were all taken. */
function isOver(player: Player): boolean {
  const activity = activityOf(player, ActAndFunType.Seven_Day_Task);
  if (!activity) return false;
  const { tables } = player.game;
  const progress = progressIn(player, activity);
  return (
    tables
      .rowsBy('TaskProgressReward', 'activityId', activity.activityId)
      .every(({ indexId }) => isTaken(progress, 'TaskProgressReward', indexId)) &&
    tasksOf(player, activity).every((row) => taskState(player, activity, row).taken > 0) &&
    tables.rows('SevenLogin').every(({ day }) => week(player).taken.includes(day))
  );
}

/** Each day of a new player's first week has a reward. */
export const sevenDaysArea = area({
  handlers: {
    C_SEVEN_DAY_LOGIN_REWARD: (player) => takeDays(player, () => true),
    C_SEVEN_DAY_LOGIN_REWARD_V2: (player, { days }) => takeDays(player, (day) => days.includes(day)),
  },
  snapshot: (player) => ({ otherParams: { isCompleteSevenTarget: isOver(player) } }),
  profile: (player) => [profileRecord(ProfileType.USER_INFO_TYPE_SEVEN_DAY_LOGIN, week(player).taken)],
});
