import { Config } from '../../../src/core/config/constants';
import { TimeMgr } from '../../../src/core/framework/time/timeMgr';
import { ItemListRender } from '../../../src/core/ui/list/itemListRender';
import type { GObject } from '../../../src/engine/toolkit/object';

const APPEND_PAUSE = 200;

/** Also fills a list page by page or over some frames, and selects items by code. */
export class PagedListRender<Item = any, Cell extends GObject = any> extends ItemListRender<Item, Cell> {
  private pageSize = 10;
  private isVirtual = true;
  private stepsLeft = 0;
  private scrollIndex = 0;
  /** The page that comes after a pull. */
  private append = 0;

  /** Number of items from which a list is long, and in how many steps it is then filled. */
  protected get longList(): { count: number; steps: number } {
    return { count: Config.MaxList, steps: Config.MaxTurn };
  }

  /** Without it, a long list grows over some frames. */
  set virtual(value: boolean) {
    this.isVirtual = value;
  }

  get selectedIndex(): number {
    return this.current;
  }
  /** Selects an item as a tap on it would; -1 selects none. */
  set selectedIndex(index: number) {
    const list = this.listView;
    if (!list || index === this.current) return;
    list.selectedIndex = index;
    if (index < 0) this.current = -1;
    list.scrollToView(index);
    const cell = list.getChildAt(list.itemIndexToChildIndex(index));
    if (cell) this.onTap(cell, index);
  }

  get selectedItem(): Item | undefined {
    return this.items[this.current];
  }

  override render(items?: readonly Item[] | null, clickable = false, selecting = true, scrollIndex = 0): void {
    this.stopSteps();
    super.render(items, clickable, selecting, scrollIndex);
    const { count, steps } = this.longList;
    if (this.isVirtual || this.items.length < count) return;
    this.stepsLeft = steps;
    this.scrollIndex = scrollIndex;
    TimeMgr.me.addFrame(this.fillStep, this);
    this.fillStep();
  }

  /** Shows the first page; each pull beyond the end brings another. */
  renderPage(items: readonly Item[] | null | undefined, pageSize = 10, clickable = false): void {
    const list = this.listView;
    if (!list) return;
    this.render(items, clickable);
    this.stopSteps();
    this.pageSize = pageSize;
    list.numItems = Math.min(pageSize, this.items.length);
    list.onPullUpRelease(this.onPullUp, this);
  }

  override dispose(): void {
    const list = this.listView;
    this.stopSteps();
    TimeMgr.me.clearTimeOut(this.append);
    if (list && !list.isDisposed) list.offPullUpRelease(this.onPullUp, this);
    super.dispose();
  }

  private fillStep(): void {
    const list = this.listView!;
    const total = this.items.length;
    list.numItems = Math.floor(total / this.stepsLeft);
    if (this.scrollIndex > 0) list.scrollToView(this.scrollIndex);
    if (--this.stepsLeft === 0) this.stopSteps();
  }

  private stopSteps(): void {
    TimeMgr.me.removeFrame(this.fillStep, this);
  }

  private onPullUp(): void {
    const list = this.listView!;
    if (list.numItems >= this.items.length) return;
    list.scrollPane?.lockFooter(list.height);
    TimeMgr.me.clearTimeOut(this.append);
    this.append = TimeMgr.me.setTimeOut(this.appendPage, this, APPEND_PAUSE);
  }

  private appendPage(): void {
    const list = this.listView!;
    list.numItems = Math.min(list.numItems + this.pageSize, this.items.length);
    list.scrollPane?.lockFooter(0);
  }
}

/** Serves also before the game's settings are there. */
export class ItemListRender2<Item = any, Cell extends GObject = any> extends PagedListRender<Item, Cell> {
  protected override get longList(): { count: number; steps: number } {
    return { count: 100, steps: 20 };
  }
}
