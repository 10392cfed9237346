import { ActAndFunType } from '../../../core/config/ids';
import type { EventPlan } from '../../../core/session/events/plan';

/** Won on the river and spent in the shop. Who wins most leads the ranks. */
export const COIN = 20070010;
/** Each throw of the dice takes some. */
export const DICE = 20030070;
/** What the featured goods of the shop are made of. */
export const INGREDIENTS = [20030071, 20030072, 20030073, 20030074, 20030075] as const;

/** The ladder counts these besides: how often the song was heard and shared, and the days that were signed. */
export const Counted = { plays: 1, shares: 2, days: 4 } as const;

export const dragonBoatPlan: EventPlan = {
  functionId: ActAndFunType.DRAGON_BOAT,
  isPaid: true,
  tasks: { table: 'RankTask', isDaily: true, isTold: true },
  points: COIN,
  items: [DICE, ...INGREDIENTS],
  days: Counted.days,
};
