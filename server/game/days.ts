/** When the day that holds a time began. Some things begin their day at a later hour than midnight. */
export function dayStart(time: number, hour = 0): number {
  const day = new Date(time);
  if (day.getHours() < hour) day.setDate(day.getDate() - 1);
  return day.setHours(hour, 0, 0, 0);
}

/** The hour at which the second daily reset comes. */
export const FIVE = 5;

/** Over which time a limit counts, as the tables number it. Anything else is for ever. */
const DAY = 1;
const WEEK = 2;
const MONTH = 3;

export function periodStart(time: number, limitType?: number): number {
  const day = new Date(dayStart(time));
  if (limitType === DAY) return day.getTime();
  if (limitType === WEEK) return day.setDate(day.getDate() - ((day.getDay() + 6) % 7));
  if (limitType === MONTH) return day.setDate(1);
  return 0;
}
