import type { Cfg } from '../../../core/config/tables';

/** What an order is filled with. */
export const FillWith = { flowers: 0, money: 1, storage: 2 } as const;

/** The progress of the guild is counted in hundredths of a percent. */
export const PERCENT = 100;
export const percentOf = (progress: number): number => progress / PERCENT;

/** "30,10": each begun half hour costs 10 diamonds. */
export function speedUpPrice(left: number, priceList: string): number {
  const [minutes, price] = priceList.split(',').map(Number);
  return left > 0 ? Math.ceil(left / (60_000 * minutes)) * price : 0;
}

/** By how many percent an order brings the guild on. */
export const progressOf = (
  isHot: boolean,
  hot: Pick<Cfg<'GuildOrderHotFlower'>, 'progress'> | undefined,
  quality: Pick<Cfg<'FlowerQuality'>, 'progress'> | undefined,
): number => (isHot ? hot?.progress : quality?.progress) ?? 0;

type Step = Cfg<'GuildOrderReward'>;
/** The step that is reached, and the next one. */
export function rewardSteps(rows: readonly Step[], progress: number): { reached?: Step; next?: Step } {
  const steps = [...rows].sort((a, b) => a.progress - b.progress);
  const next = steps.find((step) => step.progress > percentOf(progress));
  return { reached: steps[(next ? steps.indexOf(next) : steps.length) - 1], next };
}
