import type { Cfg } from '../../../core/config/tables';
import type { CfgItem } from '../../../core/config/tables/cells';

type Rewards = readonly CfgItem[];

/** What the row of an offer gives. The client shows it by flying things or by a dialog; the server only gives it. */
export interface Grant<Row> {
  rewards(row: Row): Rewards;
  readonly show: 'fly' | 'dialog' | 'nothing';
}

const allOf = ({ rewardItems }: { readonly rewardItems: Rewards }) => rewardItems;
const bothOf = ({ seniorRewards, commRewards }: { readonly seniorRewards: Rewards; readonly commRewards: Rewards }) => [
  ...seniorRewards,
  ...commRewards,
];

/** What each of the recurring offers gives, on both ends. */
export const grants = {
  /** A day of a first offer. */
  firstOffer: { rewards: bothOf, show: 'dialog' },
  /** A tier of all purchases together. */
  allPurchases: { rewards: bothOf, show: 'dialog' },
  fund: { rewards: allOf, show: 'fly' },
  giftTrain: { rewards: allOf, show: 'dialog' },
  sevenDays: { rewards: allOf, show: 'dialog' },
  dailyWater: { rewards: ({ waterRewards }: Cfg<'ValleyWish'>) => waterRewards, show: 'fly' },
  /** What the wheel or the draw has won lies before the player's eyes. */
  wheel: { rewards: allOf, show: 'nothing' },
  draw: { rewards: ({ reward }: Cfg<'LuckyTurntableReward'>) => reward, show: 'nothing' },
} as const satisfies Record<string, Grant<any>>;
