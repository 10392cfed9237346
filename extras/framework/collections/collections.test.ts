import { expect, it } from 'vitest';
import { Clist } from './clist';
import { HashMap } from './hashMap';

it('searches and walks a list from its end', () => {
  const list = new Clist<{ id: number; name: string }>();
  for (const [id, name] of ['a', 'b', 'a', 'c'].entries()) list.push({ id, name });
  const walked: number[] = [];
  list.forIn1((index, { name }) => {
    walked.push(index);
    return name === 'b';
  });
  expect([list.getIndexByKey('name', 'a'), list.getIndexByKey('name', 'x'), walked]).toEqual([2, -1, [3, 2, 1]]);
  expect([list.removeByKey('name', 'a')?.id, list.remove(-1), list.shift()?.id, list.count]).toEqual([
    2,
    undefined,
    0,
    2,
  ]);
});

it('walks a map that changes meanwhile', () => {
  const map = new HashMap<string>();
  for (const key of [3, 'b', 1, 'd']) map.set(key, `v${key}`);
  map.set('3', 'new');
  map.set('d', null);
  const walked: unknown[] = [];
  map.forEach((key, value) => {
    walked.push(key, value);
    map.remove('b');
    map.set('late', 'x');
  });
  expect(walked).toEqual([3, 'new', 1, 'v1']);
  expect([map.get('late'), map.get('b')]).toEqual(['x', null]);
});
