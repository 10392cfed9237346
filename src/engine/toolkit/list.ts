import { guarded } from '../display/guard';
import { timers } from '../display/timers';
import { Touch, type TouchEvent } from '../display/touch';
import { putCorner } from './anchor';
import { GButton } from './button';
import { GComponent } from './component';
import { ComponentSprite } from './componentSprite';
import { ItemPool } from './itemPool';
import { arrange, type LayoutKind, type LayoutRules } from './listLayout';
import type { GObject } from './object';
import type { ChildData, ComponentChild, ListChild } from './packageData';
import { addressIn, itemByURL, type PackageInfo } from './packageItem';
import { ScrollPane } from './scrollPane';
import { VirtualCells } from './virtualCells';

/**
 * Items of one kind, or a few, in rows, columns or pages. Its children are its items. In a virtual list only those in
 * view exist, so a child's index isn't the index of its item.
 */
export class GList<Cell = any> extends GComponent implements LayoutRules {
  /** Types only: what its items are. */
  declare readonly cell: Cell;

  itemRenderer: ((index: number, item: any) => void) | null = null;
  /** Address of the component for an item, where they differ. */
  itemProvider: ((index: number) => string) | null = null;
  defaultItem = '';
  layout: LayoutKind = 'column';
  lineGap = 0;
  columnGap = 0;
  columns = 0;
  lines = 0;
  align: LayoutRules['align'] = 'left';
  valign: LayoutRules['valign'] = 'top';
  scrollItemToViewOnClick = true;

  private virtual: VirtualCells | null = null;
  private readonly pool = new ItemPool((item) => this.listen(item));
  private isSelecting = true;
  private selected = -1;
  private aim: { index: number; animated: boolean; first: boolean } | null = null;
  private stale = false;
  private busy = false;

  override setup(data: ChildData, owner: PackageInfo): void {
    super.setup(data as ComponentChild, owner);
    const list = data as ListChild;
    this.layout = list.layout;
    this.lineGap = list.lineGap ?? 0;
    this.columnGap = list.columnGap ?? 0;
    this.columns = list.columns ?? 0;
    this.lines = list.lines ?? 0;
    this.align = list.align ?? 'left';
    this.valign = list.valign ?? 'top';
    this.isSelecting = list.selection !== 'none';
    if (list.item) this.defaultItem = addressIn(owner, list.item);
    if (list.scroll) {
      this.scrollPane = new ScrollPane(this, list.scroll, () => this.update());
      this.scrollPane.moved = () => this.scrolled();
    }
    for (const { url, title, icon } of list.items ?? []) {
      const item = this.addItemFromPool(url && addressIn(owner, url));
      if (title !== undefined) item.text = title;
      if (icon) item.icon = icon;
    }
  }

  get viewWidth(): number {
    return this.scrollPane?.viewWidth ?? this.width;
  }

  get viewHeight(): number {
    return this.scrollPane?.viewHeight ?? this.height;
  }

  // Items

  /** From now on only the items in view exist. It can't be undone. */
  setVirtual(): void {
    if (this.virtual) return;
    this.removeChildrenToPool();
    this.virtual = new VirtualCells(this);
  }

  get numItems(): number {
    return this.virtual ? this.virtual.count : this._children.length;
  }

  /** Fills the items again as well, those of a virtual list before the next frame is drawn. */
  set numItems(count: number) {
    if (this.selected >= count) this.selected = -1;
    if (this.virtual) this.virtual.reset(count);
    else {
      while (this._children.length > count) this.returnToPool(this._children[this._children.length - 1]);
      while (this._children.length < count) this.addItemFromPool(this.urlOf(this._children.length));
      for (let i = 0; i < count; i++) this.fillItem(i, this._children[i]);
    }
    this.renew();
  }

  addItemFromPool(url?: string): GObject {
    return this.addChild(this.getFromPool(url));
  }

  getFromPool(url?: string): GObject {
    return this.pool.take(url || this.defaultItem);
  }

  returnToPool(item: GObject): void {
    this.removeChild(item);
    this.pool.give(item);
  }

  removeChildrenToPool(): void {
    if (this.virtual) {
      this.virtual.drop();
      this.renew();
    } else for (const item of [...this._children]) this.returnToPool(item);
  }

  childIndexToItemIndex(index: number): number {
    this.update();
    return this.virtual ? (this.virtual.cells[index]?.index ?? -1) : index;
  }

  /** -1 for an item that isn't in view. */
  itemIndexToChildIndex(index: number): number {
    this.update();
    return this.virtual ? this.virtual.cells.findIndex((cell) => cell.index === index) : index;
  }

  /** Counts from the next drawn frame at the latest; no further than needed unless the item is to come `first`. */
  scrollToView(index: number, animated = false, first = false): void {
    if (index < 0 || index >= this.numItems) return;
    this.aim = { index, animated, first };
    this.renew();
  }

  // Selection

  /** The selected item, or -1. */
  get selectedIndex(): number {
    return this.selected;
  }
  set selectedIndex(index: number) {
    this.selected = index < this.numItems ? index : -1;
    this.showSelection();
  }

  // Events

  /** `fn` is given the tapped item and its index. */
  onClickItem(fn: (item: any, index: number) => void, owner?: unknown): void {
    this.on('clickItem', fn, owner);
  }

  offClickItem(fn: Function, owner?: unknown): void {
    this.off('clickItem', fn, owner);
  }

  /** The list was pulled beyond its end and let go. */
  onPullUpRelease(fn: () => void, owner?: unknown): void {
    this.scrollPane?.on('pullUpRelease', fn, owner);
  }

  offPullUpRelease(fn: () => void, owner?: unknown): void {
    this.scrollPane?.off('pullUpRelease', fn, owner);
  }

  // Children: asking for them brings them up to date

  override get numChildren(): number {
    this.update();
    return super.numChildren;
  }

  override getChildAt(index: number): GObject | null {
    this.update();
    return super.getChildAt(index);
  }

  override getChildIndex(child: GObject): number {
    this.update();
    return super.getChildIndex(child);
  }

  override addChildAt<T extends GObject>(child: T, index: number): T {
    super.addChildAt(child, index);
    if (!this.virtual) this.renew();
    return child;
  }

  override removeChild(child: GObject, dispose = false): void {
    super.removeChild(child, dispose);
    if (!this.virtual) this.renew();
  }

  override childResized(child: GObject): void {
    if (this.busy || (this.virtual && !this.virtual.measure(child))) return;
    this.renew();
  }

  override dispose(): void {
    if (this.isDisposed) return;
    this.busy = true;
    timers.clearAll(this);
    super.dispose();
    this.pool.dispose();
  }

  protected override resized(): void {
    super.resized();
    this.virtual?.rearrange();
    this.renew();
  }

  // For the cells

  urlOf(index: number): string {
    return (this.itemProvider && guarded('item provider', this.itemProvider, this, [index])) || this.defaultItem;
  }

  /** Size of an item that wasn't shown yet. */
  itemSize(): { width: number; height: number } {
    return itemByURL(this.defaultItem || this.urlOf(0)) ?? { width: 100, height: 100 };
  }

  fillItem(index: number, item: GObject): void {
    this.showSelected(item, index);
    if (this.itemRenderer) guarded('item renderer', this.itemRenderer, this, [index, item]);
  }

  /** Goes where `scrollToView` wants to, as far as the sizes of the items are known. */
  followAim(): void {
    if (!this.aim || !this.scrollPane) return;
    const { index, animated, first } = this.aim;
    const item = this._children[index];
    const rect = this.virtual ? this.virtual.rectOf(index) : item;
    this.scrollPane.reveal(rect, animated, first);
  }

  // Keeping up

  private renew(): void {
    this.stale = true;
    timers.later(this.update, this);
  }

  private update(): void {
    if (!this.stale || this.busy) return;
    this.stale = false;
    this.busy = true;
    if (this.virtual) this.virtual.update();
    else this.lineUp();
    this.aim = null;
    this.busy = false;
  }

  private scrolled(): void {
    if (!this.virtual || this.busy) return;
    this.stale = true;
    this.update();
  }

  private lineUp(): void {
    const items = this._children.filter((item) => item.isShown);
    const widths = items.map((item) => item.width);
    const places = arrange(
      widths,
      items.map((item) => item.height),
      this,
    );
    items.forEach((item, i) => {
      putCorner(item, places.xs[i], places.ys[i]);
    });
    this.scrollPane?.setContentSize(places.contentWidth, places.contentHeight, false);
    this.followAim();
  }

  // Taps

  private listen(item: GObject): void {
    const display = item.displayObject;
    if (display instanceof ComponentSprite) display.keep(Touch.CLICK, this.tapped, this);
    else display.on(Touch.CLICK, this.tapped, this);
  }

  private tapped(event: TouchEvent): void {
    const child = this._children.findIndex((item) => item.displayObject === event.currentTarget);
    if (child < 0) return;
    const item = this._children[child];
    const index = this.childIndexToItemIndex(child);
    if (this.isSelecting) this.selectedIndex = index;
    if (this.scrollItemToViewOnClick) this.scrollToView(index, true);
    this.displayObject.event('clickItem', item, index);
  }

  private showSelection(): void {
    this._children.forEach((item, child) => {
      const index = this.virtual ? this.virtual.cells[child]?.index : child;
      if (index !== undefined) this.showSelected(item, index);
    });
  }

  private showSelected(item: GObject, index: number): void {
    if (this.isSelecting && item instanceof GButton) item._select(index === this.selected);
  }
}
