import { expect, it } from 'vitest';
import { actGameRows } from '../../../../content/tables/actGames';
import { clearRows, tileRows } from '../../../../content/tables/park/clear';
import { dice } from '../../../../test/random';
import { TileBoard, type TileKinds, TRAY } from './tileBoard';

const kinds = clearRows[0].HappyParadiseV2![0] as TileKinds;
/** The games that are played with these layouts, the easiest first. */
const games = [actGameRows[0].ActivityGame![0] as TileKinds, kinds, actGameRows[0].ActivityGame![1] as TileKinds];
const spots = Array.from({ length: TRAY }, (_, i) => ({ x: i * 96, y: 900 }));
const flowers = Array.from({ length: 30 }, (_, i) => i + 1);
const dealt = (map: number, seed: number, game = kinds) =>
  new TileBoard(
    tileRows.filter(({ mapId }) => mapId === map),
    game,
    flowers,
    spots,
    dice(seed),
  );
const countOf = (board: TileBoard) => {
  const counts = new Map<number, number>();
  for (const flower of board.flowers.values()) counts.set(flower, (counts.get(flower) ?? 0) + 1);
  return [...counts.values()];
};

/** Prefers what completes a triple, and tries another way when it gets stuck. */
function solve(map: number, seed: number, game: TileKinds): number {
  for (let attempt = 1; attempt <= 60; attempt++) {
    const board = dealt(map, seed, game);
    const whim = dice(attempt);
    while (board.left > 0 && !board.isFull) {
      const free = board.stack.filter((tile) => board.canTake(tile));
      const worth = (tile: number) => {
        const isSame = (other: number) => board.flowers.get(other) === board.flowers.get(tile);
        const [held, near] = [board.tray.filter(isSame).length, free.filter(isSame).length];
        return (held + near >= 3 ? 100 : 0) + held * 20 + near * 2 + whim(0, 12);
      };
      const best = free.map((tile) => [worth(tile), tile]).sort(([a], [b]) => b - a)[0][1];
      board.take(best);
      board.clearTriple();
    }
    if (board.left === 0) return attempt;
  }
  return Number.POSITIVE_INFINITY;
}

it('can be cleared, whatever is dealt, and takes more and more thought', () => {
  const attempts = games.map((game) => {
    let sum = 0;
    for (const map of [1, 2, 3]) {
      for (let seed = 1; seed <= 12; seed++) {
        expect(countOf(dealt(map, seed, game)).every((count) => count % 3 === 0)).toBe(true);
        const tries = solve(map, seed, game);
        expect(tries, `layout ${map}, deal ${seed}, ${game.deleteType} kinds`).toBeLessThan(60);
        sum += tries;
      }
    }
    return sum;
  });
  expect(attempts).toEqual([...attempts].sort((a, b) => a - b));
});

it('neither makes nor loses a tile, whatever the player does', () => {
  for (let seed = 1; seed <= 30; seed++) {
    const whim = dice(seed + 1000);
    const board = dealt(1 + (seed % 3), seed);
    for (let step = 0; step < 150 && board.left > 0; step++) {
      const free = board.stack.filter((tile) => board.canTake(tile));
      const deed = whim(0, 9);
      const before = board.left;
      if (deed === 0) board.shuffle();
      else if (deed === 1) board.undo();
      else if (deed === 2 || free.length === 0) board.lift();
      else board.take(free[whim(0, free.length - 1)]);
      expect(board.left).toBe(before);
      const cleared = board.clearTriple().length;
      expect([board.left, board.stack.length + board.tray.length]).toEqual([before - cleared, board.left]);
      expect(countOf(board).every((count) => count % 3 === 0)).toBe(true);
    }
  }
});

it('lays lifted tiles on each other, and takes back only what is in the tray', () => {
  const board = dealt(1, 5);
  const take = () => board.take(board.stack.find((tile) => board.canTake(tile))!);
  for (let i = 0; i < 2; i++) take();
  const lifted = board.lift();
  expect([lifted.length, board.canUndo, board.undo()]).toEqual([2, false, undefined]);
  expect(lifted.map((tile) => board.placeOf(tile).floor)).toEqual([1, 1]);
  take();
  expect([board.undo()?.slot, board.tray.length]).toEqual([0, 0]);
});
