import { expect, it } from 'vitest';
import { breedingSpeedPrice, readyFirst, researchSpeedPrice, shopRefresh } from './rules';

it.each([
  ['breeding counts each step that was begun', breedingSpeedPrice, 61, '1,2', 4],
  ['a full step is one step', breedingSpeedPrice, 60, '1,2', 2],
  ['nothing is left', breedingSpeedPrice, -5, '5,1', 0],
  ['research counts parts of a step', researchSpeedPrice, 61, '1,2', 3],
])('prices time: %s', (_case, priceOf, seconds, text, price) => {
  expect(priceOf(seconds * 1000, text)).toBe(price);
});

it('brings new offers for nothing at first, then for ever higher prices up to the last', () => {
  const offers = [0, 1, 2, 3, 7].map((used) => shopRefresh(used, 2, ['a', 'b', 'c']));
  expect(offers).toEqual([{ left: 2 }, { left: 1 }, ...['a', 'b', 'c'].map((price) => ({ left: 0, price }))]);
});

it('shows first what can be bred at once', () => {
  expect(readyFirst([1, 2, 3, 4], (id) => id % 2 === 0)).toEqual([2, 4, 1, 3]);
});
