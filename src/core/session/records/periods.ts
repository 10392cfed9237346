import { ExchangeLimitType } from './kinds';

const { DAY, WEEK, MONTH } = ExchangeLimitType;

/** When the day, the week or the month began over which a limit counts (ms); 0 for a limit that counts for ever. */
export function periodStart(time: number, limitType?: number): number {
  const day = new Date(time);
  if (limitType === WEEK) day.setDate(day.getDate() - ((day.getDay() + 6) % 7));
  else if (limitType === MONTH) day.setDate(1);
  else if (limitType !== DAY) return 0;
  // Last, as not every day has a midnight: where clocks change then, it begins at one.
  return day.setHours(0, 0, 0, 0);
}
