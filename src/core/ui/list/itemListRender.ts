import type { GList } from '../../../engine/toolkit/list';
import type { GObject } from '../../../engine/toolkit/object';
import { showEmptyNote } from '../screen/fitDialog';

/**
 * Fills a list from an array and says which item was tapped. The list makes only the cells that can be seen and uses
 * them again, so drawing a cell sets every child that it uses.
 */
export class ItemListRender<Item = any, Cell extends GObject = any> {
  private static readonly adapters = new WeakMap<GList, ItemListRender>();

  protected listView: GList | null;
  protected items: readonly Item[] = [];
  /** Index of the item that was tapped last. */
  protected current = -1;
  private isClickable = false;
  private isSelecting = true;

  constructor(
    list: GList,
    private readonly draw: (cell: Cell, item: Item, index: number) => void,
    private readonly tap?: ((cell: Cell, item: Item) => void) | null,
    private readonly owner?: unknown,
  ) {
    // A screen that opens again while it is open makes new adapters for its lists.
    ItemListRender.adapters.get(list)?.dispose();
    ItemListRender.adapters.set(list, this);
    this.listView = list;
    list.setVirtual();
    list.scrollItemToViewOnClick = false;
  }

  /**
   * Shows the items. Taps count when `clickable`, a repeated one on the same item only without `selecting`. A scroll
   * index above 0 brings that item into view.
   */
  render(items: readonly Item[] | null | undefined, clickable = false, selecting = true, scrollIndex = 0): void {
    const list = this.listView;
    if (!list) return;
    list.itemRenderer ??= (index, cell) => this.drawCell(index, cell as Cell);
    if (clickable) list.onClickItem(this.onTap, this);
    this.items = items ?? [];
    this.isClickable = clickable;
    this.isSelecting = selecting;
    list.numItems = this.items.length;
    if (scrollIndex > 0 && scrollIndex < this.items.length) list.scrollToView(scrollIndex);
    if (this.items.length === 0) list.removeChildrenToPool();
    showEmptyNote(list, this.items.length === 0);
  }

  /** Draws the same items again, after their data changed. */
  fresh(scrollIndex = 0): void {
    this.render(this.items, this.isClickable, this.isSelecting, scrollIndex);
  }

  /** Lets the list go; afterwards nothing here does anything. */
  dispose(): void {
    const list = this.listView;
    if (!list) return;
    this.listView = null;
    this.items = [];
    this.current = -1;
    ItemListRender.adapters.delete(list);
    if (list.isDisposed) return;
    list.offClickItem(this.onTap, this);
    list.itemRenderer = null;
    list.selectedIndex = -1;
  }

  private drawCell(index: number, cell: Cell): void {
    const item = this.items[index];
    if (item !== null && item !== undefined) this.draw.call(this.owner, cell, item, index);
  }

  protected onTap(cell: GObject, index: number): void {
    if (index === this.current && this.isSelecting) return;
    this.current = index;
    const item = this.items[index];
    if (item !== null && item !== undefined) this.tap?.call(this.owner, cell as Cell, item);
  }
}
