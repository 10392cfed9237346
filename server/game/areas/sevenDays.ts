import { grants } from '../../../src/commerce/offers/grants';
import { ProfileType } from '../../../src/config/ids';
import { dayOfPlayer } from '../../../src/session/player/rules';
import { type Area, profileRecord } from '../area';
import type { Player } from '../player';
import { Code, need } from '../refusal';
import { statePart } from '../state';
import { identity } from './account';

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
    bag.give(grants.sevenDays.rewards(row));
  }
  return { rewardDays: due.map(({ day }) => day) };
}

/** Each day of a new player's first week has a reward. */
export const sevenDaysArea: Area = {
  handlers: {
    C_SEVEN_DAY_LOGIN_REWARD: (player) => takeDays(player, () => true),
    C_SEVEN_DAY_LOGIN_REWARD_V2: (player, { days }) => takeDays(player, (day) => days.includes(day)),
  },
  profile: (player) => [profileRecord(ProfileType.USER_INFO_TYPE_SEVEN_DAY_LOGIN, week(player).taken)],
};
