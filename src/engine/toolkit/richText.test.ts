import { afterEach, expect, test, vi } from 'vitest';
import { stage } from '../display/stage';
import { HTMLText, LINK, RichTextField } from './richText';
import { layOutRuns } from './richTextLayout';
import { parseHTML, type RichStyle } from './richTextReader';

const base: RichStyle = {
  font: 'f',
  fontSize: 10,
  color: '#000000',
  bold: false,
  italic: false,
  underline: false,
  stroke: 0,
  strokeColor: '#000000',
  leading: 2,
};

afterEach(() => {
  stage.removeChildren();
  vi.restoreAllMocks();
});

test.each<[string, string, [string, Partial<RichStyle>?][], string?]>([
  [
    'nested styles',
    'a<font color="#ff0000" fontSize=\'30\'>b<b>c</b></font>d',
    [
      ['a', { color: '#000000' }],
      ['b', { color: '#ff0000', fontSize: 30, bold: false }],
      ['c', { color: '#ff0000', bold: true }],
      ['d', { color: '#000000', fontSize: 10 }],
    ],
  ],
  ['escaped text of players', '<u>&lt;b&gt;&amp;lt;&quot;</u>', [['<b>&lt;"', { underline: true, bold: false }]]],
  ['links', '<a href="shop&amp;1">go</a>', [['go', { linkData: 'shop&1' }]]],
  ['unknown attributes', '<font __proto__="x" onclick="y" size="9">a</font>', [['a', { fontSize: 10 }]]],
  ['a colour without quotes', '<font color=#ff0000>a</font>', [['#ff0000>a']], 'Incomplete tag: font'],
  ['a missing closing tag', '<b>a', [['a', { bold: true }]], 'Unclosed tag: b'],
  ['a stray "<"', 'a < b', [['a ']]],
])('reads %s', (_name, text, expected, warning) => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const runs = parseHTML(text, base);
  expect(runs.map((run) => run.text)).toEqual(expected.map(([part]) => part));
  expected.forEach(([, style], i) => {
    expect(runs[i].style).toMatchObject(style ?? {});
  });
  expect(warn.mock.calls.map(([said]) => said)).toEqual(warning ? [warning] : []);
});

// The last one is the first half of an emoji.
const widths: Record<string, number> = { W: 10, i: 2, '\ud83d': 1 };
const measure = (text: string) => [...text].reduce((sum, letter) => sum + (widths[letter] ?? 5), 0);

test.each<[string, string, object, [string, number, number][]]>([
  [
    'line breaks',
    'aa\nb',
    {},
    [
      ['aa', 0, 0],
      ['b', 0, 12],
    ],
  ],
  [
    'one row without wrap',
    'aa\nb',
    { wordWrap: false },
    [
      ['aa', 0, 0],
      ['b', 10, 0],
    ],
  ],
  ['an exact fit', 'aaaa', { width: 20 }, [['aaaa', 0, 0]]],
  [
    'the longest part that fits',
    'WWiiiiiW',
    { width: 20 },
    [
      ['WW', 0, 0],
      ['iiiiiW', 0, 12],
    ],
  ],
  [
    'letters wider than the box',
    'WW',
    { width: 3 },
    [
      ['W', 0, 0],
      ['W', 0, 12],
    ],
  ],
  [
    'whole emojis',
    '😀😀',
    { width: 7 },
    [
      ['😀', 0, 0],
      ['😀', 0, 12],
    ],
  ],
  ['middle of the box', 'aa', { align: 'center', valign: 'middle', height: 32 }, [['aa', 45, 10]]],
])('lays out %s', (_name, text, box, expected) => {
  const full = { width: 100, height: 0, wordWrap: true, align: 'left' as const, valign: 'top' as const, ...box };
  const { blocks } = layOutRuns([{ text, style: base }], full, measure);
  expect(blocks.map((block) => [block.text, block.x, block.y])).toEqual(expected);
});

test('a tapped link is told; text without one lets touches through', () => {
  const field = new RichTextField();
  stage.addChild(field);
  const heard = vi.fn();
  field.on(LINK, heard);
  field.fontSize = 20;
  field.htmlText = '你好<a href="go">去</a>';
  stage.tap(50, 10);
  stage.tap(10, 10);
  expect(heard.mock.calls).toEqual([['go', field]]);
  field.htmlText = '你好去';
  stage.tap(50, 10);
  expect(heard).toHaveBeenCalledTimes(1);
  expect(field.children[0]).toBeInstanceOf(HTMLText);
});

test('marked-up text shrinks into its box', () => {
  const field = new RichTextField();
  field.fontSize = 20;
  field.overflow = 'shrink';
  field.size(50, 30);
  field.htmlText = '<b>十个字的文字放不下了</b>';
  expect(field.children[0].scaleX).toBeCloseTo(0.25);
  expect(field.fittedSize).toBeCloseTo(5);
  field.text = 'x';
  expect([field.htmlText, field.children[0].visible]).toEqual(['', false]);
});
