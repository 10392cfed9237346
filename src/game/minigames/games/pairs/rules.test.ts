import { expect, it } from 'vitest';
import { pairsRows } from '../../../../../content/tables/park/pairs';
import { dice } from '../../../../../test/random';
import { PairsBoard } from './rules';

it('deals pairs on every level, which are found by whoever remembers them', () => {
  for (const { numX = 0, numY = 0 } of pairsRows.flatMap(({ HGCard = [] }) => HGCard)) {
    const board = new PairsBoard(numX * numY, [1, 2, 3, 4, 5], dice(numX * numY));
    const open = new Map<number, number>();
    for (const [cell, flower] of board.cells.entries()) {
      const other = open.get(flower);
      if (other === undefined) {
        open.set(flower, cell);
        continue;
      }
      open.delete(flower);
      board.first = other;
      expect([board.canTurn(other), board.match(cell), board.canTurn(cell)]).toEqual([false, true, false]);
    }
    expect([open.size, board.isCleared]).toEqual([0, true]);
  }
});
