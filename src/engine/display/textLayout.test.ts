import { expect, test } from 'vitest';
import { TextField } from './text';
import { breakLines } from './textLayout';

const letters = (text: string) => [...text].length;

test.each([
  ['abc def', 5, ['abc ', 'def']],
  ['abc\ndef', 9, ['abc', 'def']],
  ['abc\r\ndef\n', 9, ['abc', '', 'def']],
  ['  abc', 9, ['  abc']],
  ['abc  def', 4, ['abc ', 'def']],
  ['abc\n def', 4, ['abc', ' def']],
  ['春夏秋冬花开', 4, ['春夏秋冬', '花开']],
  ['ab 春夏秋', 4, ['ab ', '春夏秋']],
  ['', 4, []],
])('%j breaks at %i', (text, width, lines) => {
  expect(breakLines(text, width, letters)).toEqual(lines);
});

test('a text field measures itself until it is given a size', () => {
  const field = new TextField('花园');
  field.fontSize = 20;
  expect([field.width, field.height]).toEqual([40, 24]);
  field.text = '花园花园';
  expect(field.width).toBe(80);
  field.wordWrap = true;
  field.width = 45;
  expect([field.lines, field.height]).toEqual([['花园', '花园'], 48]);
  field.overflow = 'shrink';
  field.height = 24;
  expect(field.textHeight).toBeLessThanOrEqual(24);
  expect([field.fontSize, field.fittedSize < 20]).toEqual([20, true]);
});
