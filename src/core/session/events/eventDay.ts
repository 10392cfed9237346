const [DAY, YEAR] = [86_400_000, 365];

const midnight = (time: number) => new Date(time).setHours(0, 0, 0, 0);

/** The day of an event, its first one being 1; 0 when it doesn't take place (ms). */
export function eventDay(start: number, now: number): number {
  const day = Math.round((midnight(now) - midnight(start)) / DAY) + 1;
  return day >= 1 && day <= YEAR ? day : 0;
}
