import { expect, it } from 'vitest';
import { centreOf } from '../../test/tables';
import { getConf, getConfProp } from './tableSearch';

it('searches a table by its columns', () => {
  const rows = [5, '5', 6].map((type, i) => ({ itemId: i + 1, type, quality: i }));
  centreOf({ Item: rows });
  expect(getConf('Item', '2')).toBe(rows[1]);
  expect(getConfProp('Item', 'type', 5)).toBe(rows[0]);
  expect(getConfProp('Item', 'type', 5, false)).toEqual([rows[0], rows[1]]);
  expect(getConfProp('Item', 'type', 5, false, 'quality', 1)).toEqual([rows[1]]);
  expect(getConfProp('Item', 'type', 7, false)).toBeUndefined();
});
