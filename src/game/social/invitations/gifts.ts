import type { Cfg } from '../../../core/config/tables';

export type Gift = Cfg<'InviteFriendsReward'>;

const EACH_DAY = 2;
const byLevel = (a: Gift, b: Gift) => a.target - b.target;

/** What is given once for each level, the lowest first. */
export const levelGifts = (rows: readonly Gift[]): Gift[] =>
  rows.filter(({ groupId }) => groupId !== EACH_DAY).sort(byLevel);

/** The gift of the day: the best that the level has reached. Before that, the first one shows what there will be. */
export function dailyGift(rows: readonly Gift[], level: number): Gift | undefined {
  const gifts = rows.filter(({ groupId }) => groupId === EACH_DAY).sort(byLevel);
  return gifts.findLast(({ target }) => target <= level) ?? gifts[0];
}
