import { expect, test } from 'vitest';
import { arrange, type LayoutRules, pageStep, visibleRange } from './listLayout';

const rules = (over: Partial<LayoutRules>): LayoutRules => ({
  layout: 'column',
  viewWidth: 100,
  viewHeight: 100,
  lineGap: 0,
  columnGap: 0,
  columns: 0,
  lines: 0,
  align: 'left',
  valign: 'top',
  ...over,
});
const same = (count: number, size: number) => new Array<number>(count).fill(size);

test.each([
  { name: 'column', rules: { lineGap: 5 }, xs: [0, 0, 0, 0, 0], ys: [0, 35, 70, 105, 140], size: [30, 170] },
  {
    name: 'row',
    rules: { layout: 'row', columnGap: 5 },
    xs: [0, 35, 70, 105, 140],
    ys: [0, 0, 0, 0, 0],
    size: [170, 30],
  },
  {
    name: 'flowRow wraps at the view',
    rules: { layout: 'flowRow', columnGap: 5, lineGap: 10 },
    xs: [0, 35, 70, 0, 35],
    ys: [0, 0, 0, 40, 40],
    size: [100, 70],
  },
  {
    name: 'flowRow with two columns, centred',
    rules: { layout: 'flowRow', columns: 2, align: 'center' },
    xs: [20, 50, 20, 50, 20],
    ys: [0, 0, 30, 30, 60],
    size: [60, 90],
  },
  {
    name: 'flowColumn',
    rules: { layout: 'flowColumn', lines: 2 },
    xs: [0, 0, 30, 30, 60],
    ys: [0, 30, 0, 30, 0],
    size: [90, 60],
  },
  {
    name: 'page',
    rules: { layout: 'page', columns: 2, lines: 1, columnGap: 10, align: 'center', valign: 'bottom' },
    xs: [15, 55, 115, 155, 215],
    ys: [70, 70, 70, 70, 70],
    size: [300, 100],
  },
] as const)('$name', ({ rules: over, xs, ys, size }) => {
  const result = arrange(same(5, 30), same(5, 30), rules(over as Partial<LayoutRules>));
  expect(result.xs).toEqual(xs);
  expect(result.ys).toEqual(ys);
  expect([result.contentWidth, result.contentHeight]).toEqual(size);
});

test('finds what shows between two positions', () => {
  const column = arrange(same(5, 100), [30, 80, 30, 30, 30], rules({ lineGap: 10 })); // begin at 0, 40, 130, 170, 210
  expect(visibleRange(column, 0, 100)).toEqual([0, 2]);
  expect(visibleRange(column, 35, 131)).toEqual([1, 3]);
  expect(visibleRange(column, 500, 600)).toEqual([4, 5]);
  const pages = arrange(same(5, 50), same(5, 100), rules({ layout: 'page' }));
  expect(visibleRange(pages, 100, 200)).toEqual([2, 4]);
  expect(visibleRange(pages, 150, 250)).toEqual([2, 5]);
  expect(visibleRange(arrange([], [], rules({})), 0, 100)).toEqual([0, 0]);
});

test('a row turns by the whole items that fit', () => {
  const row = arrange(same(9, 30), same(9, 30), rules({ layout: 'row', columnGap: 5 }));
  expect(pageStep(row, 100)).toBe(105);
  expect(pageStep(row, 20)).toBe(35);
});
