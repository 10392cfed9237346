import { expect, test } from 'vitest';
import { ArrayUtil, ObjectUtils } from './plainObjects';

test('a deep copy shares nothing and keeps its shape', () => {
  const shared = [1, 2];
  const source: any = { list: shared, again: shared, date: new Date(5), none: null };
  source.self = source;
  const copy = ObjectUtils.deepCopy(source);
  expect(copy).toEqual(source);
  expect(copy.self).toBe(copy);
  expect(copy.again).toBe(copy.list);
  expect(copy.list).not.toBe(shared);
});

test('copyArray and hashStr', () => {
  const target = [1, 2, 3];
  ArrayUtil.copyArray([9], target);
  expect(target).toEqual([9]);
  expect([ObjectUtils.hashStr(''), ObjectUtils.hashStr('a')]).toEqual([0, 97]);
});
