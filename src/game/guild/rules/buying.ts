import type { Cfg } from '../../../core/config/tables';

/** Members give whole portions; what a request costs and brings is told for one. */
type Limits = Pick<Cfg<'GuildOthers'>, 'acquiringCommitNum' | 'acquiringCellMinNum' | 'acquiringCellMaxNum'>;

export const portionsOf = (flowers: number, { acquiringCommitNum }: Pick<Limits, 'acquiringCommitNum'>): number =>
  Math.ceil(flowers / acquiringCommitNum);

/** How many flowers may be asked for, from the fewest to the most, a portion apart. */
export function amountsFor({ acquiringCommitNum, acquiringCellMinNum, acquiringCellMaxNum }: Limits): number[] {
  const amounts: number[] = [];
  for (let one = acquiringCellMinNum; one < acquiringCellMaxNum; one += acquiringCommitNum) amounts.push(one);
  return [...amounts, acquiringCellMaxNum];
}
