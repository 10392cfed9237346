import { expect, it } from 'vitest';
import { sortingRows } from '../../../../../content/tables/park/sorting';
import { dice } from '../../../../../test/random';
import { SortBoard, type SortLevel } from './rules';

const stateOf = ({ cups }: SortBoard) =>
  cups
    .map((cup) => cup.join())
    .sort()
    .join('|');

/** Looks ahead, the most promising move first. */
function solve(board: SortBoard, most = 20_000): boolean {
  const seen = new Set<string>();
  const search = (): boolean => {
    if (board.cups.every((cup, i) => cup.length === 0 || board.isSorted(i))) return true;
    const state = stateOf(board);
    if (seen.has(state) || seen.size > most) return false;
    seen.add(state);
    const moves = board.cups.flatMap((cup, from) =>
      cup.length === 0 || board.isSorted(from)
        ? []
        : board.cups.flatMap((target, to) => {
            const { count, refusal } = board.canMove(from, to);
            const run = board.topRun(from);
            const isIdle = from === to || refusal || (target.length === 0 && run === cup.length);
            return isIdle
              ? []
              : [{ from, to, count, worth: (target.length ? 10 : 0) + (run === count ? 5 : -5) + run }];
          }),
    );
    for (const { from, to, count } of moves.sort((a, b) => b.worth - a.worth)) {
      board.move(from, to, count);
      if (search()) return true;
      board.cups[from].push(...board.cups[to].splice(-count));
    }
    return false;
  };
  return search();
}

it('has levels that can be won, whatever is dealt', () => {
  const levels = sortingRows.flatMap(({ HGCompose = [], HGComposeLevel = [] }) => [...HGCompose, ...HGComposeLevel]);
  expect(levels).toHaveLength(13);
  for (const [i, level] of levels.entries()) {
    for (let seed = 1; seed <= 20; seed++) {
      const board = new SortBoard(level as SortLevel, dice(seed));
      expect(solve(board), `level ${i}, deal ${seed}`).toBe(true);
      expect([board.isWon, board.cups.flat().length]).toEqual([true, 7 * level.flowerNum!]);
    }
  }
});

it('moves what has room, and counts each kind once', () => {
  const board = new SortBoard({ flowerNum: 2, emptyNum: 2, flowerIds: [1, 2] }, dice(1));
  const put = (...cups: number[][]) => board.cups.splice(0, 4, ...cups);
  put([2, 1, 1, 1], [2, 2, 2, 2, 1], [2, 2, 1, 1, 1, 1, 1], []);
  expect([1, 2, 3].map((to) => board.canMove(0, to))).toEqual([
    { count: 2 },
    { count: 3, refusal: 'full' },
    { count: 3 },
  ]);
  put([1, 1, 1], [1, 1, 1, 1], [2, 2], []);
  expect(board.canMove(0, 2)).toEqual({ count: 3, refusal: 'other' });
  board.move(0, 1, 3);
  board.move(1, 3, 7);
  board.move(3, 1, 7);
  expect(board.isWon).toBe(false);
});
