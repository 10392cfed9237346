import { expect, it } from 'vitest';
import { ArrayCreator } from './arrayCreator';
import { ArrayUtil } from './arrayUtil';
import { ArrayUtil as ListUtil } from './listUtil';
import { ObjectUtils } from './objectUtils';

const by = (value: number) => (element: number) => value - element;

it.each([
  [[1, 2, 2, 2, 3], 2, 1, 4, 1],
  [[1, 2, 2, 2, 3], 0, 0, 0, -1],
  [[1, 2, 2, 2, 3], 9, 5, 5, -1],
  [[], 1, 0, 0, -1],
])('finds in %j the place of %i', (list, value, before, behind, index) => {
  const { binarySearchForInsert, binarySearch } = ArrayUtil;
  const places = [binarySearchForInsert(list, by(value)), binarySearchForInsert(list, by(value), false)];
  expect([...places, binarySearch(list, by(value))]).toEqual([before, behind, index]);
});

const rows = [
  { id: 1, kind: 'a', lv: 5 },
  { id: 2, kind: 'b', lv: 7 },
  { id: 3, kind: 'a', lv: 5 },
];

it('reads and groups lists', () => {
  expect(ArrayUtil.getIntArray(['12px', 'abc', '0x10'])).toEqual([12, Number.NaN, 16]);
  const groups = ArrayUtil.list2listMap(
    rows,
    ({ kind }) => kind,
    (a, b) => b.id - a.id,
  );
  expect(groups).toEqual({ a: [rows[2], rows[0]], b: [rows[1]] });
  const deep = ArrayUtil.list2ThirdKeyMap(
    rows,
    ({ kind }) => kind,
    ({ lv }) => lv,
    ({ id }) => id,
  );
  expect(deep.a[5]).toEqual({ 1: rows[0], 3: rows[2] });
});

it('sorts by fields and draws elements', () => {
  const list = [...rows];
  ListUtil.sortOnArr(list, ['lv', 'id'], [ListUtil.DESCENDING]);
  expect(list).toEqual(rows);
  ListUtil.sortOnArr(list, ['lv', 'id'], [ListUtil.DESCENDING, ListUtil.NUMERIC]);
  expect(list.map(({ id }) => id)).toEqual([2, 1, 3]);
  expect(new Set(ListUtil.getRandomElementsArray(rows, 2)).size).toBe(2);
  expect(ListUtil.getRandomArrayElements([0, 0, 0, 4], 2)).toEqual([4]);
});

it('asks a list by the fields of its elements', () => {
  const list = ArrayCreator.create<any>([null, ...rows]);
  expect([list.findMaxByProperty('lv'), list.findMinByProperty('lv')]).toEqual([rows[1], rows[0]]);
  expect(list.findArrayByPropertys(['kind', 'lv'], ['a', 5])).toEqual([rows[0], rows[2]]);
  expect([list.findIndexByPropertys('kind', 'a'), list.findLastIndexByPropertys('kind', 'a')]).toEqual([1, 3]);
  list.cutWipeByCondition((row) => !row);
  expect(list.sortForMaxByPropertys(['lv', 'id']).map(({ id }) => id)).toEqual([2, 3, 1]);
  expect(Object.keys(list.takeDictArrByPropertys(['kind', 'lv']))).toEqual(['b7', 'a5']);
});

it('compares and copies records', () => {
  const equal = ObjectUtils.checkObjectValueEqual;
  expect([
    equal(0.1 + 0.2, 0.3),
    equal({ a: 1 }, { a: 1, b: null }),
    equal({ a: [1, { b: 2 }] }, { a: [1, { b: 2 }] }),
  ]).toEqual([true, false, true]);
  const target: any = { list: [1, 2, 3], kept: 1 };
  ObjectUtils.copyProps({ list: [7], fresh: [8], box: { a: 1 }, none: null, run() {} }, target);
  expect(target).toEqual({ list: [7], fresh: [8], box: { a: 1 }, none: null, kept: 1 });
});
