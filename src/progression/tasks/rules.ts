/** What a row says about what its task counts. */
export interface Counted {
  readonly taskType: number;
  /** Of what; 0 for anything. */
  readonly itemId: number;
}

/** Whether a task counts what was done: its kind, and of what. */
export const countsWork = (row: Counted, counter: number, itemId: number): boolean =>
  row.taskType === counter && (row.itemId === 0 || row.itemId === itemId);

/** Tasks of some lists wait for the player's day. */
export const isDueOn = (day: number, row: object): boolean => !('day' in row) || Number(row.day) <= day;
