import type { Cfg } from '../../../core/config/tables';
import type { CfgItem } from '../../../core/config/tables/cells';

/** What a tour gives for its first or its second step. Whoever has the thing of the second gets something else. */
export function tourReward(
  { rewardItems1, rewardItems2, replaceReward }: Cfg<'TourGift'>,
  step: number,
  isOwned: (item: CfgItem) => boolean,
): readonly CfgItem[] {
  if (step === 1) return rewardItems1;
  return rewardItems2.length > 0 && isOwned(rewardItems2[0]) ? replaceReward : rewardItems2;
}
