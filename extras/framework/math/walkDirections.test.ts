import { expect, test } from 'vitest';
import { MathUtil } from './walkDirections';

test('a figure looks where it walks', () => {
  const from = { x: 100, y: 100 };
  const cases = [
    [105, 50, 1],
    [120, 50, 2],
    [120, 105, 3],
    [120, 120, 4],
    [95, 120, 5],
    [80, 120, 6],
    [80, 91, 7],
    [80, 80, 8],
  ];
  for (const [x, y, direction] of cases) expect(MathUtil.dir(from, { x, y })).toBe(direction);
  expect(MathUtil.dir(from)).toBe(1);
});
