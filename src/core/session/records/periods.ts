import { ExchangeLimitType } from './kinds';

const { DAY, WEEK, MONTH } = ExchangeLimitType;

/** When the day, the week or the month began over which a limit counts (ms); 0 for a limit that counts for ever. */
export function periodStart(time: number, limitType?: number): number {
  const day = new Date(time);
  day.setHours(0, 0, 0, 0);
  if (limitType === DAY) return day.getTime();
  if (limitType === WEEK) return day.setDate(day.getDate() - ((day.getDay() + 6) % 7));
  if (limitType === MONTH) return day.setDate(1);
  return 0;
}
