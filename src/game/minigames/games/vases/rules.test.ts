import { expect, it } from 'vitest';
import { vasesRows } from '../../../../../content/tables/park/vases';
import { dice } from '../../../../../test/random';
import { BUNCHES, VaseBoard, type VaseRow } from './rules';

const row = vasesRows.flatMap(({ HGFlower = [] }) => HGFlower)[0] as VaseRow;
const dealt = (seed: number, more: Partial<VaseRow> = {}) => new VaseBoard({ ...row, ...more }, dice(seed));
const stems = ({ bunches, vases }: VaseBoard) =>
  bunches.reduce((sum, bunch) => sum + (bunch?.count ?? 0), 0) + vases.reduce((sum, { has }) => sum + has, 0);

it('has a stem for every vase that asks for one, and loses none', () => {
  for (let seed = 1; seed <= 100; seed++) {
    const board = dealt(seed);
    expect([board.bunches.filter(Boolean).length, stems(board)]).toEqual([BUNCHES, row.showNum * row.showMax]);
    expect(board.vases.reduce((sum, { need }) => sum + need, 0)).toBe(row.flowerCount);
    for (const vase of board.vases.keys()) for (const bunch of board.bunches.keys()) while (board.put(bunch, vase));
    expect([board.isWon, stems(board)]).toEqual([true, row.showNum * row.showMax]);
  }
});

it('leaves places empty when the flowers can’t be cut so often', () => {
  const boards = Array.from({ length: 10 }, (_, seed) => dealt(seed + 1, { showNum: 7, showMin: 2, showMax: 6 }));
  expect(boards.map(stems)).toEqual(boards.map(() => 42));
  expect(boards.some(({ bunches }) => bunches.includes(undefined))).toBe(true);
});
