import type { Cfg } from '../../../core/config/tables';
import { settle } from '../../../core/session/items/settle';
import { givenBy } from '../../../widgets/rewards';
import type { Grant } from './grants';

/** The best that a row gives now: something else once its flower is there already. */
export const seniorRewardsOf = (
  { seniorRewards, replaceRewards }: Pick<Cfg<'TargetRecharge'>, 'seniorRewards' | 'replaceRewards'>,
  isTaken: boolean,
) => givenBy({ rewardItems: seniorRewards, replaceRewards }, isTaken);

/** The server has given what these rows hold, together. A row that the tables lack gives nothing. */
export function claim<Row>(
  grant: Grant<Row>,
  rows: Row | undefined | readonly (Row | undefined)[],
  done?: () => void,
): void {
  const rewards = [rows].flat().flatMap((row) => (row ? grant.rewards(row as Row) : []));
  if (rewards.length > 0) settle({ rewards, show: grant.show, done });
  else done?.();
}
