/** When the month ends that holds a time: another flower is sold then. */
export function monthEnd(time: number): number {
  const day = new Date(time);
  return new Date(day.getFullYear(), day.getMonth() + 1).getTime();
}
