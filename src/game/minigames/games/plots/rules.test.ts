import { expect, it } from 'vitest';
import { plotsRows } from '../../../../../content/tables/park/plots';
import { dice } from '../../../../../test/random';
import { EMPTY, PlotBoard, type PlotLevel, SLOTS } from './rules';

const levels = plotsRows.flatMap(({ HGFarmLevel = [] }) => HGFarmLevel) as PlotLevel[];
const countOf = ({ slots, queue }: PlotBoard) => slots.filter((flower) => flower !== EMPTY).length + queue.length;

/** Brings three of a kind together by single moves, one free slot being enough. Answers the moves, or none when stuck. */
function gatherByHand(board: PlotBoard): number {
  const { slots } = board;
  const kind = slots.find((flower) => flower !== EMPTY && slots.filter((one) => one === flower).length >= SLOTS);
  if (kind === undefined) return 0;
  const plot = Math.floor(slots.indexOf(kind) / SLOTS);
  const inside = board.slotsOf(plot);
  for (let moves = 1; ; moves++) {
    const hole = inside.find((slot) => slots[slot] === EMPTY);
    const outside = [...slots.keys()].filter((slot) => !inside.includes(slot));
    if (hole !== undefined) board.move(outside.find((slot) => slots[slot] === kind)!, hole);
    else board.move(inside.find((slot) => slots[slot] !== kind)!, outside.find((slot) => slots[slot] === EMPTY)!);
    if (board.clear(plot)) return moves;
  }
}

it('has levels that can be won, whatever is dealt', () => {
  for (const [i, level] of levels.entries()) {
    for (let seed = 1; seed <= 40; seed++) {
      const board = new PlotBoard(level, dice(seed));
      // Three of a kind that lie together from the start are cleared once one of them has moved.
      while (!board.isWon) {
        const before = countOf(board);
        const isDone = [...level.farms.keys()].some((plot) => board.clear(plot)) || gatherByHand(board) > 0;
        expect(isDone, `level ${i + 1}, deal ${seed}`).toBe(true);
        board.refill();
        expect(countOf(board)).toBe(before - SLOTS);
      }
      expect(countOf(board)).toBe(0);
    }
  }
});

it('keeps every flower, whatever tools do', () => {
  for (let seed = 1; seed <= 60; seed++) {
    const board = new PlotBoard(levels[3 + (seed % 7)], dice(seed));
    while (!board.isWon) {
      const [before, laid] = [countOf(board), board.slots.filter((flower) => flower !== EMPTY).length];
      board.shuffle();
      expect([countOf(board), board.slots.filter((flower) => flower !== EMPTY).length]).toEqual([before, laid]);
      const plot = board.gather();
      expect(countOf(board)).toBe(before);
      expect(board.clear(plot!)).toBe(true);
      board.refill();
      expect(countOf(board)).toBe(before - SLOTS);
    }
  }
});
