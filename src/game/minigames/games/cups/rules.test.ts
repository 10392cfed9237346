import { expect, it } from 'vitest';
import { cupsRows } from '../../../../../content/tables/park/cups';
import { dice } from '../../../../../test/random';
import type { Roll } from '../../run/random';
import { CupBoard, type CupLevel, EMPTY, SLOTS } from './rules';

const levels = cupsRows.flatMap(({ HGThreeLevel = [] }) => HGThreeLevel) as CupLevel[];

/** Puts like to like, frees what lies behind, and sometimes does as it likes. Answers the moves it took. */
function solve(board: CupBoard, whim: Roll): number {
  const cups = [...board.cups.keys()];
  const front = (cup: number) => board.cups[cup][Math.max(0, board.topOf(cup))];
  for (let moves = 0; moves < 3000; moves++) {
    const ready = cups.find((cup) => board.tripleOf(cup) !== EMPTY);
    if (ready !== undefined) board.clear(ready);
    if (board.left === 0) return moves;
    const options = cups.flatMap((from) =>
      [0, 1, 2].flatMap((slot) => {
        const flower = board.flowerAt(from, slot);
        if (flower === EMPTY) return [];
        const alike = front(from).filter((one) => one === flower).length;
        const isAlone = front(from).filter((one) => one !== EMPTY).length === 1;
        return cups
          .filter((to) => board.canMove(from, to))
          .map((to) => {
            const there = front(to).filter((one) => one === flower).length;
            return { from, slot, to, worth: there * 20 - (alike - 1) * 15 + (isAlone ? 8 : 0) + whim(0, 14) };
          });
      }),
    );
    if (options.length === 0) return Number.POSITIVE_INFINITY;
    const { from, slot, to } = options.sort((a, b) => b.worth - a.worth)[0];
    board.move(from, slot, to);
  }
  return Number.POSITIVE_INFINITY;
}

it('has levels that can be won, whatever is dealt', () => {
  for (const [i, level] of levels.entries()) {
    for (let seed = 1; seed <= (i < 4 ? 40 : 4); seed++) {
      const attempts = Array.from({ length: 20 }, (_, i) => i + 1).map(
        (whim) => () => solve(new CupBoard(level, dice(seed)), dice(whim)),
      );
      expect(
        attempts.some((attempt) => attempt() < 3000),
        `level ${i + 1}, deal ${seed}`,
      ).toBe(true);
    }
  }
});

it('keeps every flower, whatever tools do', () => {
  for (let seed = 1; seed <= 60; seed++) {
    const board = new CupBoard(levels[2 + (seed % 8)], dice(seed));
    while (board.left > 0) {
      const { left } = board;
      board.shuffle();
      const cup = board.gather()!;
      expect([board.left, board.tripleOf(cup) !== EMPTY]).toEqual([left, true]);
      board.clear(cup);
      expect(board.left).toBe(left - SLOTS);
    }
  }
});

it('puts a flower into the layer that can be reached', () => {
  const board = new CupBoard(levels[0], dice(1));
  board.cups = [
    [
      [0, 0, 0],
      [1, 0, 0],
      [2, 2, 0],
    ],
    [
      [0, 3, 0],
      [4, 4, 5],
      [0, 0, 0],
    ],
    [
      [0, 0, 0],
      [0, 0, 0],
      [0, 0, 0],
    ],
  ];
  board.move(1, 1, 0);
  expect([board.cups[0][1], board.topOf(1), board.canMove(0, 1)]).toEqual([[1, 3, 0], 1, false]);
  board.move(0, 0, 2);
  expect([board.cups[2][0], board.canMove(0, 0)]).toEqual([[1, 0, 0], false]);
});
