import { expect, it } from 'vitest';
import { firstShown } from './trainWindow';

it('shows six cars from the one after the last that was taken, and the last six in the end', () => {
  const cases: [length: number, lastTaken: number, first: number][] = [
    [20, -1, 0],
    [20, 3, 4],
    [20, 13, 14],
    [20, 16, 14],
    [6, 2, 0],
    [4, 0, 0],
  ];
  for (const [length, lastTaken, first] of cases) expect(firstShown(length, lastTaken)).toBe(first);
});
