import { putCorner } from './anchor';
import type { GList } from './list';
import { type Arrangement, arrange, lineAt, pageStep, visibleRange } from './listLayout';
import type { GObject } from './object';

interface Cell {
  item: GObject;
  index: number;
  url: string;
  /** Shows what its index stands for. */
  filled: boolean;
}

/** Items may change their size while they are filled, which brings others into view; more rounds than this are a loop. */
const MAX_ROUNDS = 20;

/** The cells of a virtual list: only those in view exist, and they are filled anew for other items as it scrolls. */
export class VirtualCells {
  /** In the order of the list's children. */
  cells: Cell[] = [];
  private readonly widths: number[] = [];
  private readonly heights: number[] = [];
  private places: Arrangement;
  private placed = false;

  constructor(private readonly list: GList) {
    this.places = arrange([], [], list);
  }

  get count(): number {
    return this.widths.length;
  }

  /** Everything in view is filled again. */
  reset(count: number): void {
    if (count > this.count) {
      const { width, height } = this.list.itemSize();
      while (this.count < count) {
        this.widths.push(width);
        this.heights.push(height);
      }
    }
    this.widths.length = this.heights.length = count;
    for (const cell of this.cells) cell.filled = false;
    this.placed = false;
  }

  /** The view or the rules of the layout have changed. */
  rearrange(): void {
    this.placed = false;
  }

  /** True when a cell has another size than it was placed with. */
  measure(item: GObject): boolean {
    const cell = this.cells.find((one) => one.item === item);
    if (!cell || (this.widths[cell.index] === item.width && this.heights[cell.index] === item.height)) return false;
    this.widths[cell.index] = item.width;
    this.heights[cell.index] = item.height;
    this.placed = false;
    return true;
  }

  rectOf(index: number) {
    const { xs, ys } = this.places;
    return { x: xs[index], y: ys[index], width: this.widths[index], height: this.heights[index] };
  }

  update(): void {
    const anchor = this.cells.find((cell) => cell.filled && cell.index < this.count)?.index;
    for (let round = 0; round < MAX_ROUNDS; round++) {
      if (!this.placed) this.place(anchor);
      this.list.followAim();
      this.show(...this.range());
      this.fill();
      if (this.placed) break;
    }
    const { xs, ys } = this.places;
    for (const { item, index } of this.cells) putCorner(item, xs[index], ys[index]);
  }

  /** Cells go back to the pool; the items stay known. */
  drop(): void {
    for (const cell of this.cells) this.list.returnToPool(cell.item);
    this.cells = [];
  }

  /** What was in view already stays where it is when items above it turn out larger or smaller. */
  private place(anchor?: number): void {
    const { list, places: old } = this;
    const places = arrange(this.widths, this.heights, list);
    this.places = places;
    this.placed = true;
    const pane = list.scrollPane;
    if (!pane) return;
    if (anchor !== undefined) {
      if (places.horizontal) pane.shift(places.xs[anchor] - old.xs[anchor], 0);
      else pane.shift(0, places.ys[anchor] - old.ys[anchor]);
    }
    if (places.horizontal) pane.pageWidth = pageStep(places, pane.viewWidth);
    else pane.pageHeight = pageStep(places, pane.viewHeight);
    pane.setContentSize(places.contentWidth, places.contentHeight, false);
  }

  private range(): [first: number, end: number] {
    const { places } = this;
    const pane = this.list.scrollPane;
    if (!pane) return [0, this.count];
    const { horizontal, starts, ends } = places;
    const view = horizontal ? pane.viewWidth : pane.viewHeight;
    const length = horizontal ? places.contentWidth : places.contentHeight;
    const position = horizontal ? pane.place.x : pane.place.y;
    const from = Math.max(0, Math.min(position, length - view));
    if (this.list.layout === 'page' || !starts.length) return visibleRange(places, from, from + view);
    // One line more than shows at rest, so that the number of cells stays the same while it scrolls.
    const line = lineAt(places, from);
    return visibleRange(places, from - pane.above, ends[line] + view + pane.below);
  }

  /** Gives every item of the range a cell, those that have left it first. */
  private show(first: number, end: number): void {
    const { list } = this;
    const before = this.cells;
    if (before.length === end - first && before[0]?.index === first && before.every((cell) => cell.filled)) return;
    const kept = new Map<number, Cell>();
    const spare: Cell[] = [];
    for (const cell of before) {
      const stays = cell.index >= first && cell.index < end && cell.url === list.urlOf(cell.index);
      if (stays) kept.set(cell.index, cell);
      else spare.push(cell);
    }
    this.cells = [];
    for (let index = first; index < end; index++) {
      let cell = kept.get(index);
      if (!cell) {
        const url = list.urlOf(index);
        const other = spare.findIndex((one) => one.url === url);
        const item = other < 0 ? list.getFromPool(url) : spare.splice(other, 1)[0].item;
        cell = { item, index, url, filled: false };
      }
      this.cells.push(cell);
    }
    for (const cell of spare) list.returnToPool(cell.item);
    const items = this.cells.map((cell) => cell.item);
    for (const item of items) if (item.parent !== list) list.addChild(item);
    // Begins at the end to which cells were moved, so that the others stay where they are.
    const downwards = first > (before[0]?.index ?? 0);
    for (let i = 0; i < items.length; i++) {
      const at = downwards ? items.length - 1 - i : i;
      list.setChildIndex(items[at], at);
    }
  }

  private fill(): void {
    for (const cell of this.cells) {
      if (cell.filled) continue;
      cell.filled = true;
      this.list.fillItem(cell.index, cell.item);
      this.measure(cell.item);
    }
  }
}
