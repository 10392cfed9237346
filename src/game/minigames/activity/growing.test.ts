import { expect, it } from 'vitest';
import { actGameRows } from '../../../../content/tables/actGames';
import { dice } from '../../../../test/random';
import { CELL_TIME, GrowingBoard, MoveDirection, mostIn, mostPoints, SIDE, TOP } from './growing';
import { directionOf } from './growingScreen';

const { Up, Down, Left, Right } = MoveDirection;

/** A board from its rows; 0 is an empty cell. */
function boardOf(rows: readonly (readonly number[])[], roll = dice(1)): GrowingBoard {
  const board = new GrowingBoard(roll);
  for (const [y, row] of rows.entries()) {
    for (const [x, value] of row.entries()) if (value) board.items.add({ value, posX: x + 1, posY: y + 1 });
  }
  return board;
}
const rowsOf = ({ items }: GrowingBoard): number[][] =>
  Array.from({ length: SIDE }, (_, y) =>
    Array.from(
      { length: SIDE },
      (_, x) => [...items].find((one) => one.posX === x + 1 && one.posY === y + 1)?.value ?? 0,
    ),
  );
const pointsOf = (travels: readonly { points: number }[]) => travels.reduce((sum, { points }) => sum + points, 0);

it.each([
  ['the first two of three', [1, 1, 1, 0], [2, 1, 0, 0], 2],
  ['four into two', [1, 1, 1, 1], [2, 2, 0, 0], 4],
  ['nothing twice', [1, 1, 2, 0], [2, 2, 0, 0], 2],
  ['over a gap', [3, 0, 0, 3], [4, 0, 0, 0], 8],
  ['none of the last step', [TOP, TOP, 1, 0], [TOP, TOP, 1, 0], 0],
])('joins %s', (_, before, after, points) => {
  const column = (line: readonly number[]) => line.map((value) => [value, 0, 0, 0]);
  const turned = (line: readonly number[]) => [...line].reverse();
  for (const [direction, from, to] of [
    [Left, [before], [after]],
    [Right, [turned(before)], [turned(after)]],
    [Up, column(before), column(after)],
    [Down, column(turned(before)), column(turned(after))],
  ] as const) {
    const board = boardOf(from);
    expect(pointsOf(board.move(direction))).toBe(points);
    expect(rowsOf(board).slice(0, to.length)).toEqual(to.map((row) => [...row, 0, 0, 0].slice(0, SIDE)));
  }
});

it('ends when the board is full and nothing fits, also beside two of the last step', () => {
  const full = [
    [1, 2, 1, 2],
    [2, 1, 2, 1],
    [1, 2, 1, 2],
    [2, 1, TOP, TOP],
  ];
  expect(boardOf(full).canMove).toBe(false);
  expect(boardOf([...full.slice(0, 3), [2, 1, 3, 3]]).canMove).toBe(true);
  expect(boardOf(full.slice(0, 3)).canMove).toBe(true);
});

const game = actGameRows[0].ActivityGame!.at(-1)!;
const { minPoint = 0 } = actGameRows[0].ActivityGameReward![0];

/** Keeps the large ones in a corner, as players soon learn; `careless` ones stroke anyhow. */
function play(seed: number, isCareless: boolean): number {
  const board = new GrowingBoard(dice(seed));
  const whim = dice(seed + 500);
  let [score, time] = [0, 0];
  board.add();
  board.add();
  while (board.canMove) {
    const order = isCareless ? [whim(Up, Right) as MoveDirection] : [Down, Left, Right, Up];
    const worth = [...board.items].reduce((sum, { value }) => sum + 2 ** value, 0);
    const travels = order.reduce<ReturnType<GrowingBoard['move']>>(
      (done, direction) => (done.length > 0 ? done : board.move(direction)),
      [],
    );
    // Two that meet are worth as much as the one that they become.
    expect([...board.items].reduce((sum, { value }) => sum + 2 ** value, 0)).toBe(worth);
    if (travels.length === 0) continue;
    score += pointsOf(travels);
    time += CELL_TIME * Math.max(...travels.map(({ cells }) => cells));
    expect(score).toBeLessThanOrEqual(mostIn(time));
    board.add();
    if (score >= game.changeScore!) board.add();
  }
  return score;
}

it('is won by most who take a little care, and ends for everybody', () => {
  const scores = (isCareless: boolean) => Array.from({ length: 60 }, (_, seed) => play(seed + 1, isCareless));
  const won = (list: number[]) => list.filter((score) => score >= minPoint).length / list.length;
  const careful = scores(false);
  expect(won(careful)).toBeGreaterThan(0.8);
  expect(won(scores(true))).toBeLessThan(0.6);
  expect(Math.max(...careful)).toBeLessThan(mostPoints);
});

it.each([
  [120, 120, undefined],
  [120, 119, Right],
  [-99, 99, undefined],
  [-99, 100, Down],
  [-100, 20, Left],
  [0, -300, Up],
])('understands a stroke by %i, %i', (x, y, direction) => expect(directionOf(x, y)).toBe(direction));
