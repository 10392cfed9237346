import type { Cfg } from '../../../core/config/tables';

// Sets of things that a player owns, in two series, and one reward for having taken those of both. Client and server.

type SetRow = Pick<Cfg<'Collect'>, 'index' | 'series'>;
/** The series of the last reward. */
const WHOLE = 3;

export interface Album<R> {
  /** The sets of each series. */
  readonly series: readonly [R[], R[]];
  readonly whole: R | undefined;
}

export function albumOf<R extends SetRow>(rows: readonly R[]): Album<R> {
  const inOrder = [...rows].sort((a, b) => a.index - b.index);
  const of = (series: number) => inOrder.filter((row) => row.series === series);
  return { series: [of(1), of(2)], whole: of(WHOLE).at(-1) };
}

/** Whether nothing but the things of its own set stands between a player and a reward. */
export function isNext(rows: readonly SetRow[], row: SetRow, taken: readonly number[]): boolean {
  return (
    row.series !== WHOLE ||
    albumOf(rows)
      .series.flat()
      .every(({ index }) => taken.includes(index))
  );
}
