/*
 * Deals 200 boards from fixed seeds and checks that each has 48 cells of eight kinds, and that
 * three wanted kinds need nine flowers in all.
 */
import { expect, it } from 'vitest';
import { findRows } from '../../../../../content/tables/park/find';
import { dice } from '../../../../../test/random';
import type { Cfg } from '../../../../core/config/tables';
import { FindBoard } from './rules';

it('deals boards on which everything that is wanted can be found', () => {
  const row = findRows[0].HappyParadiseV2![0] as Cfg<'HappyParadiseV2'>;
  const flowers = Array.from({ length: 30 }, (_, i) => i + 1);
  for (let seed = 1; seed <= 200; seed++) {
    const board = new FindBoard(row, flowers, dice(seed));
    const needs = [...board.needed.values()];
    expect([board.cells.length, new Set(board.cells).size, needs.length]).toEqual([48, 8, 3]);
    expect(needs.reduce((sum, need) => sum + need)).toBe(9);
    // Taking changes the board during the filter, so surplus cells of a wanted kind are refused
    // once its count is reached.
    const found = board.cells.filter((_flower, cell) => board.take(cell));
    expect([found.length, board.isComplete, board.take(board.cells.indexOf(found[0]))]).toEqual([9, true, false]);
  }
});
