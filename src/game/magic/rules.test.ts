import { expect, it } from 'vitest';
import { coinsFor, isListed, layAll, rateText, speedPrice } from './rules';

const MINUTE = 60_000;

it('prices, rates and windows', () => {
  expect([25 * MINUTE, 1].map((left) => speedPrice(left, [10, 2]))).toEqual([6, 2]);
  expect([0.125, 0.1, 0.0575, 0.121].map(rateText)).toEqual(['12.5%', '10%', '5.75%', '12.10%']);
  const rewards = [{ entityID: '3', value: 5 }];
  expect([coinsFor(3, rewards, false), coinsFor(3, rewards, true), coinsFor(4, rewards, true)]).toEqual([5, 10, 0]);
  const window = { startTime: 10, endTime: '20' as unknown as number };
  expect([9_999, 10_000, 19_999, 20_000].map((now) => isListed(window, now))).toEqual([false, true, true, false]);
  expect(isListed({ startTime: -1, endTime: -1 }, 5)).toBe(true);
});

it('lays all flowers on the empty places, as many as one takes', () => {
  const flowers = [
    { id: 7, count: 25 },
    { id: 2, count: 3 },
  ];
  const planned = (places: number[]) => layAll(places, flowers, 10).map(({ pos, itemId, num }) => [pos, itemId, num]);
  expect(planned([1, 2, 4, 5, 6])).toEqual([
    [1, 7, 10],
    [2, 7, 10],
    [4, 7, 5],
    [5, 2, 3],
  ]);
  expect(planned([3])).toEqual([[3, 7, 10]]);
});
