import { device } from '../../../src/engine/display/device';
import { Sprite } from '../../../src/engine/display/sprite';
import { stage } from '../../../src/engine/display/stage';
import { TextField } from '../../../src/engine/display/text';
import { timers } from '../../../src/engine/display/timers';
import type { TouchKind } from '../../../src/engine/display/touch';
import { Touch, type TouchEvent } from '../../../src/engine/display/touch';
import { Tween } from '../../../src/engine/display/tween';
import { GComponent } from '../../../src/engine/toolkit/component';
import { ScrollPane } from '../../../src/engine/toolkit/scrollPane';

/** Children this near to the view are on display already. */
const NEAR = 20;
/** With more children than this, those that begin a whole view before it are left out, however large they are. */
const MANY = 10;

/** A mouse that moves further than this while it is pressed doesn't click. Fingers tremble more. */
const DRAG = 4;

/** Each direction can be closed to the finger by itself. */
class Pane extends ScrollPane {
  readonly open = { x: true, y: true };

  override canDrag(axis: 'x' | 'y'): boolean {
    return this.open[axis] && super.canDrag(axis);
  }
}

interface Grid {
  perRow: number;
  perColumn: number;
  gapX: number;
  gapY: number;
  /** Without it, the first child stays where it is. */
  start: { x: number; y: number } | null;
}

/** Scrolls many children in a grid, of which only those near the view are on display. */
export class AppPanel extends Sprite {
  private items: Sprite[] = [];
  /** Holds the children that aren't on display. */
  private readonly parked = new Sprite();
  private readonly frame = new GComponent();
  private readonly pane: Pane;
  private grid: Grid = { perRow: 1, perColumn: 1, gapX: 0, gapY: 0, start: null };
  private initial: { posX?: number; posY?: number } = {};
  private onScrolled: (() => void) | null = null;

  constructor(
    private readonly horizontal = false,
    vertical = false,
    elastic = true,
  ) {
    super();
    const direction = horizontal && vertical ? 'both' : horizontal ? 'horizontal' : 'vertical';
    this.pane = new Pane(this.frame, { direction, bounce: elastic }, () => {});
    this.pane.touchEffect = horizontal || vertical;
    this.pane.onScroll(() => {
      this.markNeedUpdate();
      this.onScrolled?.();
    });
    this.frame.scrollPane = this.pane;
    super.addChild(this.frame.displayObject);
    if (!device.isIOS && !device.isAndroid) this.on(Touch.DOWN, this.press, this);
  }

  private press({ stageX, stageY }: TouchEvent): void {
    const follow = (kind: TouchKind, x: number, y: number) => {
      const isDrag = kind === 'move' && Math.abs(x - stageX) + Math.abs(y - stageY) > DRAG;
      if (isDrag) stage.cancelPress(this);
      if (isDrag || kind === 'up') stage.off('touch', follow);
    };
    stage.on('touch', follow);
  }

  /** `perLine` above 0 counts for rows and columns alike. */
  setupAppPanel(perLine = 1, perRow = -1, perColumn = -1, gapX = 0, gapY = 0, startX = 0, startY = 0): this {
    const counts = perLine > 0 ? { perRow: perLine, perColumn: perLine } : { perRow, perColumn };
    this.grid = { ...counts, gapX, gapY, start: { x: startX, y: startY } };
    return this;
  }

  /** Lays the children out: in columns when the panel scrolls sideways, in rows otherwise. */
  adjustChildPosition(): this {
    const { perRow, perColumn, gapX, gapY } = this.grid;
    const { list } = this;
    const start = this.grid.start ?? { x: list[0]?.x ?? 0, y: list[0]?.y ?? 0 };
    let { x, y } = start;
    for (const [i, item] of list.entries()) {
      item.pos(x, y);
      const { width, height } = item;
      if (this.horizontal) {
        const isLast = (i + 1) % perColumn === 0;
        y = isLast ? start.y : y + gapY + height;
        if (isLast) x += gapX + width;
      } else {
        const isLast = (i + 1) % perRow === 0;
        x = isLast ? start.x : x + gapX + width;
        if (isLast) y += gapY + height;
      }
    }
    this.markNeedUpdate();
    return this;
  }

  // Children

  /** All children, in their order. Who was taken away by others is none any more. */
  private get list(): Sprite[] {
    const box = this.frame.displayListContainer;
    this.items = this.items.filter(({ parent }) => parent === this.parked || parent === box);
    return this.items;
  }

  override get numChildren(): number {
    return this.list.length;
  }

  override addChild(...nodes: any[]): any {
    for (const node of nodes) this.addChildAt(node, this.items.length);
    return nodes[0];
  }

  /** A child that is here already moves before the one that has the index. */
  override addChildAt(node: any, index: number): any {
    const at = Math.max(0, Math.min(index, this.list.length));
    const old = this.items.indexOf(node);
    this.items.splice(at, 0, node);
    if (old >= 0) this.items.splice(old < at ? old : old + 1, 1);
    this.parked.addChild(node);
    this.markNeedUpdate();
    return node;
  }

  override setChildIndex(node: any, index: number): void {
    this.addChildAt(node, index);
  }

  override removeChild(...nodes: any[]): any {
    for (const node of nodes) {
      if (!this.items.includes(node)) {
        super.removeChild(node);
        continue;
      }
      this.items = this.items.filter((item) => item !== node);
      node.removeSelf();
      this.markNeedUpdate();
    }
    return nodes[0];
  }

  override removeChildAt(index: number): any {
    return this.removeChild(this.list[index]);
  }

  override removeChildren(): Sprite[] {
    const removed = this.items;
    this.removeChild(...removed);
    return removed;
  }

  override getChildAt(index: number): any {
    return this.list[index] ?? null;
  }

  override getChildIndex(node: any): number {
    return this.list.indexOf(node);
  }

  override contains(node: any): boolean {
    return super.contains(node) || this.items.includes(node);
  }

  // Scrolling

  enableHScroll(flag: boolean): void {
    this.pane.open.x = flag;
  }

  enableVScroll(flag: boolean): void {
    this.pane.open.y = flag;
  }

  get scrollLeft(): number {
    return Math.floor(this.pane.posX);
  }

  get scrollTop(): number {
    return Math.floor(this.pane.posY);
  }

  setHScrollValue(value: number, tween = false, duration = 300, callback?: () => void): void {
    this.scrollTo('posX', value, tween, duration, callback);
  }

  setVScrollValue(value: number, tween = false, duration = 300, callback?: () => void): void {
    this.scrollTo('posY', value, tween, duration, callback);
  }

  /** Counts also for children that are laid out after this call. */
  setHScrollInitial(value: number, tween = false, duration = 300, callback?: () => void): void {
    if (!tween) this.initial.posX = value;
    this.setHScrollValue(value, tween, duration, callback);
    this.markNeedUpdate();
  }

  setVScrollInitial(value: number, tween = false, duration = 300, callback?: () => void): void {
    if (!tween) this.initial.posY = value;
    this.setVScrollValue(value, tween, duration, callback);
    this.markNeedUpdate();
  }

  setScrollCallback(callback: ((panel: AppPanel) => void) | null, owner?: unknown): void {
    this.onScrolled = callback && (() => callback.call(owner, this));
  }

  /** How far the children reach. */
  measureChildSize(): { width: number; height: number } {
    const ends = (side: 'x' | 'y', size: 'width' | 'height') => this.items.map((item) => item[side] + item[size]);
    return { width: Math.max(0, ...ends('x', 'width')), height: Math.max(0, ...ends('y', 'height')) };
  }

  /** Chooses the children to display, once before the next frame is drawn. */
  markNeedUpdate(): void {
    if (!this.destroyed) timers.later(this.update, this);
  }

  override destroy(withChildren = true): void {
    if (this.destroyed) return;
    this.disposeBindExtObject();
    timers.clearAll(this);
    Tween.clearAll(this.pane);
    for (const item of this.items) item.destroy();
    this.items = [];
    this.parked.destroy();
    this.frame.dispose();
    super.destroy(withChildren);
  }

  protected override sizeChanged(): void {
    this.frame.setSize(this.width, this.height);
    this.markNeedUpdate();
  }

  private scrollTo(axis: 'posX' | 'posY', value: number, tween: boolean, ms: number, done?: () => void): void {
    Tween.clearAll(this.pane);
    if (tween) Tween.to(this.pane, { [axis]: value }, ms, undefined, done);
    else this.pane[axis] = value;
  }

  private update(): void {
    const box = this.frame.displayListContainer;
    const { list } = this;
    const { width, height } = this.measureChildSize();
    this.pane.setContentSize(Math.max(width, this.width), Math.max(height, this.height));
    const { initial } = this;
    this.initial = {};
    Object.assign(this.pane, initial);
    const shown = list.filter((item) => this.isNear(item));
    for (const item of box.children.filter((child) => !shown.includes(child))) this.parked.addChild(item);
    for (const [i, item] of shown.entries()) if (box.children[i] !== item) box.addChildAt(item, i);
  }

  private isNear(item: Sprite): boolean {
    const { x, y } = item;
    const { posX: left, posY: top } = this.pane;
    const width = (item instanceof TextField && item.textWidth) || item.width;
    const height = (item instanceof TextField && item.textHeight) || item.height;
    if (this.items.length > MANY && (x < left - this.width - NEAR || y < top - this.height - NEAR)) return false;
    return (
      x <= left + this.width + NEAR &&
      x + width >= left - NEAR &&
      y <= top + this.height + NEAR &&
      y + height >= top - NEAR
    );
  }
}
