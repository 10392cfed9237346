import { expect, it } from 'vitest';
import { Heap } from './heap';

it('a heap gives its elements in order, also after one was taken out or changed', () => {
  const items = [5, 3, 8, 1, 9, 2].map((rank) => ({ rank }));
  const moved = items[0];
  const heap = new Heap([...items], (a, b) => a.rank - b.rank);
  expect(heap.remove(items[2])).toBe(true);
  expect(heap.remove(items[2])).toBe(false);
  moved.rank = 0;
  heap.modify(moved);
  expect(heap.peek()).toBe(moved);
  expect(heap.sort().map((item) => item.rank)).toEqual([0, 1, 2, 3, 9]);
  expect(Array.from({ length: 6 }, () => heap.pop()?.rank)).toEqual([0, 1, 2, 3, 9, undefined]);
});
