import { periodStart } from './days';
import { Code, need } from './refusal';

/** How often rows of a table were used, each within the period that its limit counts over. */
export type Counters = Record<number, { count: number; since: number }>;

interface Limited {
  /** Day, week, month, or for ever. */
  readonly limitType: number;
  /** Nothing limits a row with -1. */
  readonly limit: number;
}

export function usesOf(counters: Counters, id: number, row: Limited, now: number): number {
  const entry = counters[id];
  return entry?.since === periodStart(now, row.limitType) ? entry.count : 0;
}

/** Counts uses of a row, or refuses when its limit is reached. */
export function use(counters: Counters, id: number, row: Limited, now: number, times = 1): void {
  const count = usesOf(counters, id, row, now) + times;
  need(row.limit < 0 || count <= row.limit, Code.spent);
  counters[id] = { count, since: periodStart(now, row.limitType) };
}

/** The counts that hold now, by row. */
export function usesByRow(
  counters: Counters,
  rowOf: (id: number) => Limited | undefined,
  now: number,
): Map<number, number> {
  const uses = new Map<number, number>();
  for (const id of Object.keys(counters).map(Number)) {
    const row = rowOf(id);
    const count = row ? usesOf(counters, id, row, now) : 0;
    if (count > 0) uses.set(id, count);
  }
  return uses;
}
