/** When the day that holds a time began. Some things begin their day at a later hour than midnight. */
export function dayStart(time: number, hour = 0): number {
  const day = new Date(time);
  if (day.getHours() < hour) day.setDate(day.getDate() - 1);
  return day.setHours(hour, 0, 0, 0);
}

/** The midnight that ends the day: not each has 24 hours. */
export const dayEnd = (time: number): number => new Date(time).setHours(24, 0, 0, 0);

/** The hour at which the second daily reset comes. */
export const FIVE = 5;
