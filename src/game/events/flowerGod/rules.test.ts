import { expect, it } from 'vitest';
import { fedElsewhere, shelve } from './rules';

it('fills lines with small boxes, and gives each large one its own', () => {
  const places = (boxes: string, perLine: number) =>
    shelve(
      [...boxes].map((box) => box === 's'),
      { perLine, wide: 10, high: 1, inset: 3 },
    )
      .map(({ x, y }) => `${x},${y}`)
      .join(' ');
  expect([places('sls', 2), places('ssssl', 3), places('lssl', 2)]).toEqual([
    '0,0 3,1 0,2',
    '0,0 10,0 20,0 0,1 3,2',
    '3,0 0,1 10,1 3,2',
  ]);
});

it('counts what other gardens bring, hour by hour', () => {
  const HOUR = 3_600_000;
  const rows = [
    { startHour: 0, endHour: 10, point: 5, time: 30 },
    { startHour: 4, endHour: 6, point: 100, time: 60 },
  ];
  const after = [-1, 0, 0.4, 0.5, 4.9, 5, 9, 99].map((hours) => fedElsewhere(rows, hours * HOUR));
  expect(after).toEqual([0, 0, 0, 5, 45, 150, 290, 300]);
});
