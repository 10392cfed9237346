import { expect, it } from 'vitest';
import { type Move, planMoves, type Throw, Track } from './board';

/** A ring of ten cells: the third carries two on, into the wind; the others hold a game, a story and nothing. */
const kinds = [8, 1, 6, 1, 7, 4, 5, 2, 3, 1];
const track = new Track(
  kinds.map((typeGrid, i) => ({ girdId: 101 + i, typeGrid, targetGrid: typeGrid === 6 ? 103 + i : 0 })),
);
const written = (moves: readonly Move[]) =>
  moves
    .map((move) => ('to' in move ? `${move.does} ${move.to - 100}` : 'id' in move ? `story ${move.id}` : move.does))
    .join(', ');
const plan = (from: number, stop: number, more: Partial<Throw> = {}) =>
  written(planMoves(track, 100 + from, { stop: 100 + stop, end: 100 + stop, mayLeave: false, storyId: 0, ...more }));

it('rows cell by cell, and does what lies there', () => {
  expect([
    plan(1, 2),
    plan(9, 2),
    plan(5, 6),
    plan(6, 7, { storyId: 3 }),
    plan(6, 7),
    // Carried on into the wind, which blows it to the end that the server tells.
    plan(1, 3, { end: 108 }),
    // No wind blows: the boat stays.
    plan(1, 3, { end: 0 }),
    plan(1, 99),
  ]).toEqual([
    'row 2',
    'row 10, row 1, row 2',
    'row 6, game',
    'row 7, story 3',
    'row 7',
    'row 2, row 3, drift 5, drift 8',
    'row 2, row 3, drift 5',
    '',
  ]);
});

it('asks at the end of a round, and goes on from there', () => {
  expect(plan(9, 3, { mayLeave: true })).toBe('row 10, row 1, ask');
  expect(plan(1, 2)).toBe('row 2');
  expect(plan(1, 1)).toBe('');
  expect(track.row(109, 3)).toEqual({ stop: 102, isRound: true });
  expect(track.row(110, 1)).toEqual({ stop: 101, isRound: true });
  expect(track.row(107, 3)).toEqual({ stop: 110, isRound: false });
});
