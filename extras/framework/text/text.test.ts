/*
 * Checks the covering of words, the filling of places and the measuring of widths.
 */
import { expect, it } from 'vitest';
import { BadWordChecker } from './badWordChecker';
import { Lang } from './lang';
import { StringUtils } from './stringUtils';

it('covers banned words, the longest first', () => {
  expect(BadWordChecker.validate('xabcx')).toBe(true);
  // If 'ab' were replaced first, 'abc' would no longer be found and the result would be 'x**cx**'.
  BadWordChecker.init('ab\r\n\nabc\n');
  expect([BadWordChecker.replace('xabcxab'), BadWordChecker.validate('xABx')]).toEqual(['x***x**', true]);
});

it('fills places in order', () => {
  // '$&' has a special meaning in a replacement string and must come through unchanged.
  expect([Lang.getLang('{$} of {$}', '$&', 5), Lang.getLang('none', 1)]).toEqual(['$& of 5', 'none']);
});

it('measures texts as they are shown', () => {
  expect(StringUtils.getStringReallyLength('aé中')).toBe(4);
  expect([1, 3, 4, 9].map((width) => StringUtils.slice('a中b中', width))).toEqual(['a', 'a中', 'a中b', 'a中b中']);
});
