import { type Align, roomBefore, type VerticalAlign } from '../display/align';
import type { ListChild } from './packageData';

export type LayoutKind = ListChild['layout'];

/** What a list needs to know to put its items in place. */
export interface LayoutRules {
  layout: LayoutKind;
  viewWidth: number;
  viewHeight: number;
  lineGap: number;
  columnGap: number;
  /** Items side by side at most (flowRow, page); 0 = as many as fit. */
  columns: number;
  /** Items above each other at most (flowColumn, page); 0 = as many as fit. */
  lines: number;
  align: Align;
  valign: VerticalAlign;
}

/** Where all items stand. A line is what scrolls by as one: a row, a column or a page. */
export interface Arrangement {
  xs: number[];
  ys: number[];
  contentWidth: number;
  contentHeight: number;
  /** Lines follow each other to the right instead of downwards. */
  horizontal: boolean;
  /** First item of each line, and one entry more: the number of items. */
  firsts: number[];
  /** Where each line begins and ends in the scroll direction. */
  starts: number[];
  ends: number[];
}

function isHorizontal(layout: LayoutKind): boolean {
  return layout === 'row' || layout === 'flowColumn' || layout === 'page';
}

export function arrange(widths: ArrayLike<number>, heights: ArrayLike<number>, rules: LayoutRules): Arrangement {
  return rules.layout === 'page' ? arrangePages(widths, heights, rules) : arrangeLines(widths, heights, rules);
}

function arrangeLines(widths: ArrayLike<number>, heights: ArrayLike<number>, rules: LayoutRules): Arrangement {
  const horizontal = isHorizontal(rules.layout);
  const [along, across] = horizontal ? [widths, heights] : [heights, widths];
  const [lineGap, itemGap] = horizontal ? [rules.columnGap, rules.lineGap] : [rules.lineGap, rules.columnGap];
  const room = horizontal ? rules.viewHeight : rules.viewWidth;
  const single = rules.layout === 'column' || rules.layout === 'row';
  const most = single ? 1 : (horizontal ? rules.lines : rules.columns) || Number.POSITIVE_INFINITY;

  const count = along.length;
  const firsts: number[] = [];
  const starts: number[] = [];
  const ends: number[] = [];
  const mains: number[] = new Array(count);
  const crosses: number[] = new Array(count);
  let start = 0;
  let end = 0;
  let cross = 0;
  let widest = 0;
  for (let i = 0, inLine = 0; i < count; i++, inLine++) {
    // Half a pixel of tolerance: widths made by division still fill their line.
    const full = inLine >= most || (most === Number.POSITIVE_INFINITY && cross + across[i] > room + 0.5);
    if (i === 0 || full) {
      if (i > 0) {
        ends.push(end);
        start = end + lineGap;
      }
      firsts.push(i);
      starts.push(start);
      end = start;
      cross = 0;
      inLine = 0;
    }
    mains[i] = start;
    crosses[i] = cross;
    end = Math.max(end, start + along[i]);
    widest = Math.max(widest, cross + across[i]);
    cross += across[i] + itemGap;
  }
  if (count > 0) ends.push(end);
  firsts.push(count);

  const [xs, ys, contentWidth, contentHeight] = horizontal
    ? [mains, crosses, end, widest]
    : [crosses, mains, widest, end];
  const shiftX = Math.floor(Math.max(0, rules.viewWidth - contentWidth) * roomBefore[rules.align]);
  const shiftY = Math.floor(Math.max(0, rules.viewHeight - contentHeight) * roomBefore[rules.valign]);
  const shift = horizontal ? shiftX : shiftY;
  if (shiftX) for (let i = 0; i < count; i++) xs[i] += shiftX;
  if (shiftY) for (let i = 0; i < count; i++) ys[i] += shiftY;
  for (let i = 0; shift && i < starts.length; i++) {
    starts[i] += shift;
    ends[i] += shift;
  }
  return { xs, ys, contentWidth, contentHeight, horizontal, firsts, starts, ends };
}

/** Pages side by side, each as large as the view and filled row by row; the first item gives the size of all cells. */
function arrangePages(widths: ArrayLike<number>, heights: ArrayLike<number>, rules: LayoutRules): Arrangement {
  const { viewWidth, viewHeight, columnGap, lineGap } = rules;
  const count = widths.length;
  const stepX = (widths[0] ?? 0) + columnGap;
  const stepY = (heights[0] ?? 0) + lineGap;
  const columns = rules.columns || fitting(viewWidth, stepX, columnGap);
  const lines = rules.lines || fitting(viewHeight, stepY, lineGap);
  const left = Math.floor(Math.max(0, viewWidth + columnGap - columns * stepX) * roomBefore[rules.align]);
  const top = Math.floor(Math.max(0, viewHeight + lineGap - lines * stepY) * roomBefore[rules.valign]);
  const pages = Math.ceil(count / (columns * lines));
  const result: Arrangement = {
    xs: new Array(count),
    ys: new Array(count),
    contentWidth: pages * viewWidth,
    contentHeight: viewHeight,
    horizontal: true,
    firsts: [],
    starts: [],
    ends: [],
  };
  for (let page = 0; page < pages; page++) {
    result.firsts.push(page * columns * lines);
    result.starts.push(page * viewWidth);
    result.ends.push((page + 1) * viewWidth);
  }
  result.firsts.push(count);
  for (let i = 0; i < count; i++) {
    const row = Math.floor(i / columns);
    result.xs[i] = Math.floor(row / lines) * viewWidth + left + (i % columns) * stepX;
    result.ys[i] = top + (row % lines) * stepY;
  }
  return result;
}

function fitting(room: number, step: number, gap: number): number {
  return step > 0 ? Math.max(1, Math.floor((room + gap + 0.5) / step)) : 1;
}

/** Index of the line at a position: the last that begins at or before it. */
export function lineAt(arrangement: Arrangement, position: number): number {
  const { starts } = arrangement;
  let low = 0;
  let high = starts.length - 1;
  while (low < high) {
    const middle = (low + high + 1) >> 1;
    if (starts[middle] <= position) low = middle;
    else high = middle - 1;
  }
  return Math.max(0, low);
}

/** First item that shows between two positions, and the one after the last. */
export function visibleRange(arrangement: Arrangement, from: number, to: number): [first: number, end: number] {
  const { starts, ends, firsts } = arrangement;
  if (starts.length === 0) return [0, 0];
  let line = lineAt(arrangement, from);
  if (ends[line] <= from && line < starts.length - 1) line++;
  let last = line;
  while (last < starts.length - 1 && starts[last + 1] < to) last++;
  return [firsts[line], firsts[last + 1]];
}

/** How far a paged list moves at a time: the whole lines that fit into the view, with the gap behind them. */
export function pageStep(arrangement: Arrangement, view: number): number {
  const { starts, ends } = arrangement;
  for (let line = 1; line < starts.length; line++) {
    if (ends[line] - starts[0] > view + 0.5) return starts[line] - starts[0];
  }
  return view;
}
