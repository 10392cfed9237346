import { expect, test } from 'vitest';
import { StringUtil } from './stringUtil';

test('placeholders are filled in one pass', () => {
  const cases: [string | undefined, unknown[], string][] = [
    ['{0}/{1}', [3, 5], '3/5'],
    ['{0}/{1}', [[[3, 5]]], '3/5'],
    ['{0}{0}', [7], '77'],
    ['{0} {2}', ['a'], 'a {2}'],
    ['{0} gives {1}', ['{1}$&', 'a rose'], '{1}$& gives a rose'],
    [undefined, [1], ''],
  ];
  for (const [text, values, filled] of cases) expect(StringUtil.substitute(text, ...values)).toBe(filled);
});

test('numbers are written short', () => {
  const cases: [number, number, string][] = [
    [99999, 0, '99999'],
    [100000, 0, '100K'],
    [99999999, 0, '99999K'],
    [100000000, 0, '100M'],
    [12.3, 2, '12.30'],
    [12, 2, '12'],
  ];
  for (const [count, decimals, text] of cases) expect(StringUtil.formatCount(count, decimals)).toBe(text);
  expect([0, 9, 10, 123].map(StringUtil.fixedNumber)).toEqual(['00', '09', '10', '123']);
});

test('banned words are found and covered, the longest first', () => {
  StringUtil.initBadWords('|ab||abc|');
  expect(StringUtil.replace('xabcx ab')).toBe('x***x **');
  expect([StringUtil.validate('xABx'), StringUtil.validate('xabx')]).toEqual([true, false]);
  StringUtil.initBadWords('');
  expect(StringUtil.validate('xabx')).toBe(true);
});

test('texts that are not JSON give an empty value', () => {
  expect(StringUtil.$jsonToObj('{"a":1}')).toEqual({ a: 1 });
  expect(StringUtil.$jsonToObj('')).toEqual({});
  expect(StringUtil.$jsonToArray('[1')).toEqual([]);
});
