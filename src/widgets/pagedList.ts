import type { ItemListRender } from '../core/ui/list/itemListRender';
import type { BaseRender } from '../core/ui/screen/baseRender';
import type { GList } from '../engine/toolkit/list';
import type { GObject } from '../engine/toolkit/object';
import { bindArrows, showArrows } from './arrows';
import { partOf } from './rewards';

type Dot = GObject & { yesImg: GObject };

/** Most screens have them under these names. */
interface Parts<Cell extends GObject> {
  readonly list: GList<Cell>;
  readonly btn_left: GObject;
  readonly btn_right: GObject;
  /** A dot for each page, or its number. */
  readonly pageList?: GList<Dot>;
  readonly pageLab?: GObject;
}

interface Options<Item, Cell extends GObject> {
  perPage: number;
  draw(cell: Cell, item: Item): void;
  tap?(item: Item): void;
  /** Another page stands there, or there is something else on it. */
  turned?(page: number): void;
}

/** A list that is turned page by page: with arrows, with the finger, and by its dots. */
export class PagedList<Item, Cell extends GObject = any> {
  private readonly items: ItemListRender<Item, Cell>;
  private readonly dots: ItemListRender<number, Dot> | undefined;
  private pages = 0;

  constructor(
    screen: BaseRender,
    private readonly parts: Parts<Cell>,
    private readonly options: Options<Item, Cell>,
  ) {
    const { list, btn_left, btn_right } = parts;
    const { draw, tap } = options;
    const pageList = partOf<GList<Dot>>(parts, 'pageList');
    const { scrollPane } = list;
    btn_left.visible = btn_right.visible = false;
    this.items = screen.list(list, draw, (_cell: Cell, item: Item) => tap?.(item));
    this.dots =
      pageList &&
      screen.list(
        pageList,
        (dot: Dot, page: number) => {
          dot.yesImg.visible = page === this.page;
        },
        (_dot: Dot, page: number) => this.turnTo(page),
      );
    bindArrows(screen, parts, (by) => this.turnTo(this.page + by, true));
    scrollPane?.onScrollEnd(this.update, this);
    screen.onRelease(() => scrollPane?.off('scrollEnd', this.update, this));
  }

  render(items: readonly Item[]): void {
    this.pages = Math.ceil(items.length / this.options.perPage);
    this.items.render(items, true, false);
    if (this.page >= this.pages) this.parts.list.scrollPane?.setCurrentPageX(Math.max(0, this.pages - 1));
    this.update();
  }

  /** Draws the same again, after its data changed. */
  fresh(): void {
    this.items.fresh();
    this.update();
  }

  private get page(): number {
    return this.parts.list.scrollPane?.currentPageX ?? 0;
  }

  turnTo(page: number, animated = false): void {
    this.parts.list.scrollPane?.setCurrentPageX(page, animated);
    if (!animated) this.update();
  }

  private update(): void {
    const { page, pages } = this;
    const pageLab = partOf<GObject>(this.parts, 'pageLab');
    showArrows(this.parts, page, pages);
    if (pageLab) pageLab.text = pages > 0 ? `${page + 1}/${pages}` : '';
    this.dots?.render(
      Array.from({ length: Math.max(1, pages) }, (_, i) => i),
      true,
      false,
      page,
    );
    this.options.turned?.(page);
  }
}
