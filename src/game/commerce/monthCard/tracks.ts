import type { Cfg } from '../../../core/config/tables';

/** The two rewards of a tier of a month card: the free one, and the one of the card that is paid for. */
export const Track = { common: 1, senior: 2 } as const;

/** Whether more points still open something, for whoever owns the card or not. */
export const hasMore = (
  tiers: readonly Pick<Cfg<'ContractReward'>, 'target' | 'commonReward'>[],
  points: number,
  isOwned: boolean,
): boolean => tiers.some(({ target, commonReward }) => target > points && (isOwned || commonReward.length > 0));
