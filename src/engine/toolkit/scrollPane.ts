import { wallClock } from '../display/clock';
import { Point } from '../display/geometry';
import { Sprite } from '../display/sprite';
import { timers } from '../display/timers';
import { anchorOf } from './anchor';
import type { GComponent } from './component';
import { DragGesture, type Draggable } from './dragGesture';
import { GObject } from './object';
import type { ScrollData } from './packageData';
import { ScrollAxis } from './scrollAxis';

/** Pulled this far beyond its end, the area asks for more when it is let go. */
const PULL = 40;
const ANIMATION = 300;
/** Between two turns of the wheel lies at least this (ms). A trackpad's swipe is one: it fades away in many small steps. */
const WHEEL_REST = 100;

export interface Rect {
  x: number;
  y: number;
  width: number;
  height: number;
}

type PaneEvent = 'scroll' | 'scrollEnd' | 'pullUpRelease';

/** Shows a part of a component's content and moves it under the finger. Positions are lengths of its content. */
export class ScrollPane implements Draggable {
  /** Fingers and the mouse wheel move the content; code can always. */
  touchEffect = true;
  /** Lists have their own idea of a page. */
  pageWidth = 0;
  pageHeight = 0;
  /** Told of every movement before the game hears of it. */
  moved: (() => void) | null = null;

  private readonly x = new ScrollAxis();
  private readonly y = new ScrollAxis();
  /** The children lie in it. */
  private readonly view = new Sprite();
  private readonly gesture = new DragGesture(this.view, this);
  readonly above: number;
  readonly below: number;
  private width = 0;
  private height = 0;
  /** Without overhang, what stands out over the edge may stay visible. */
  private clips = true;
  private stepped = 0;
  private wheeled = 0;

  /** A list brings the size of its content up to date by itself, with `setContentSize`. */
  constructor(
    private readonly owner: GComponent,
    private readonly data: ScrollData,
    private readonly measureList?: () => void,
  ) {
    this.above = data.above ?? 0;
    this.below = data.below ?? 0;
    this.x.bounce = this.y.bounce = data.bounce ?? true;
    this.view.touchThrough = false;
    this.view.on('wheel', this.onWheel, this);
    owner.displayObject.addChild(this.view);
    owner.displayListContainer = this.view;
    this.ownerResized();
  }

  dispose(): void {
    this.gesture.stop();
    timers.clearAll(this);
  }

  on(name: PaneEvent, fn: Function, owner?: unknown): void {
    this.view.on(name, fn as any, owner);
  }

  off(name: PaneEvent, fn: Function, owner?: unknown): void {
    this.view.off(name, fn as any, owner);
  }

  onScroll(fn: Function, owner?: unknown): void {
    this.on('scroll', fn, owner);
  }

  /** After a swipe or an animated movement has come to rest. */
  onScrollEnd(fn: Function, owner?: unknown): void {
    this.on('scrollEnd', fn, owner);
  }

  // Sizes

  private get horizontal(): boolean {
    return this.data.direction !== 'vertical';
  }

  private get vertical(): boolean {
    return this.data.direction !== 'horizontal';
  }

  get viewWidth(): number {
    return this.x.view;
  }

  get viewHeight(): number {
    return this.y.view;
  }

  get contentWidth(): number {
    this.prepare();
    return this.width;
  }

  get contentHeight(): number {
    this.prepare();
    return this.height;
  }

  setContentSize(width: number, height: number, clips = true): void {
    this.width = width;
    this.height = height;
    const { x, y } = this;
    x.page = this.data.paged && this.horizontal ? this.pageWidth || x.view : 0;
    y.page = this.data.paged && this.vertical ? this.pageHeight || y.view : 0;
    x.max = this.horizontal ? furthest(width, x) : 0;
    y.max = this.vertical ? furthest(height, y) : 0;
    this.clips = clips || width > x.view || height > y.view;
    if (!this.gesture.active) {
      x.settle();
      y.settle();
    }
    this.apply();
  }

  /** Called by the owner when its size has changed. */
  ownerResized(): void {
    this.x.view = this.owner.width;
    this.y.view = this.owner.height;
    this.view.pos(0, -this.above).size(this.x.view, this.above + this.y.view + this.below);
    this.setContentSize(this.width, this.height, this.clips);
  }

  /** Without some of its children the view may stand beyond their end. */
  childRemoved(): void {
    if (!this.measureList && (this.x.position || this.y.position)) timers.later(this.measureChildren, this);
  }

  private prepare(): void {
    if (this.measureList) this.measureList();
    else this.measureChildren();
  }

  private measureChildren(): void {
    let width = 0;
    let height = 0;
    for (let i = 0; i < this.owner.numChildren; i++) {
      const child = this.owner.getChildAt(i)!;
      if (!child.isShown) continue;
      width = Math.max(width, child.x + child.width * (1 - anchorOf(child, 'x')));
      height = Math.max(height, child.y + child.height * (1 - anchorOf(child, 'y')));
    }
    if (width !== this.width || height !== this.height) this.setContentSize(width, height);
  }

  // Position

  get posX(): number {
    this.prepare();
    return this.x.position;
  }
  set posX(value: number) {
    this.setPosX(value);
  }

  get posY(): number {
    this.prepare();
    return this.y.position;
  }
  set posY(value: number) {
    this.setPosY(value);
  }

  setPosX(value: number, animated = false): void {
    this.prepare();
    this.move(this.x, value, animated);
  }

  setPosY(value: number, animated = false): void {
    this.prepare();
    this.move(this.y, value, animated);
  }

  scrollTop(animated = false): void {
    this.setPosY(0, animated);
  }

  scrollBottom(animated = false): void {
    this.setPosY(Number.MAX_VALUE, animated);
  }

  /** Page in view, from 0. */
  get currentPageX(): number {
    return Math.round(this.posX / this.pageX);
  }
  set currentPageX(value: number) {
    this.setCurrentPageX(value);
  }

  setCurrentPageX(value: number, animated = false): void {
    this.setPosX(value * this.pageX, animated);
  }

  scrollLeft(animated = false): void {
    this.turnPage(-1, animated);
  }

  scrollRight(animated = false): void {
    this.turnPage(1, animated);
  }

  /** Moves no further than needed, or so that the target comes `first` in view. */
  scrollToView(target: GObject | Rect, animated = false, first = false): void {
    this.prepare();
    this.reveal(target instanceof GObject ? this.rectOf(target) : target, animated, first);
  }

  /** Keeps the end open by this much while something loads there; 0 closes it. */
  lockFooter(size: number): void {
    this.prepare();
    const axis = this.vertical ? this.y : this.x;
    axis.foot = size;
    if (this.gesture.active) return;
    if (!axis.hold()) axis.settle(200);
    if (axis.moving) this.run();
  }

  private get pageX(): number {
    this.prepare();
    return this.x.page || this.x.view || 1;
  }

  /** Counts from where a running movement leads, so that quick taps on an arrow add up. */
  private turnPage(by: number, animated: boolean): void {
    this.setCurrentPageX(Math.round(this.x.goal / this.pageX) + by, animated);
  }

  private rectOf(target: GObject): Rect {
    const { view } = this;
    const from = view.globalToLocal(target.displayObject.localToGlobal(new Point()));
    const to = view.globalToLocal(target.displayObject.localToGlobal(new Point(target.width, target.height)));
    return { x: from.x, y: from.y, width: to.x - from.x, height: to.y - from.y };
  }

  // For lists, which ask and tell while they find out how large their content is

  get place(): { x: number; y: number } {
    return { x: this.x.position, y: this.y.position };
  }

  reveal(rect: Rect, animated: boolean, first: boolean): void {
    this.move(this.x, placeFor(this.x, rect.x, rect.width, first), animated);
    this.move(this.y, placeFor(this.y, rect.y, rect.height, first), animated);
  }

  /** What lies before the view has grown; what is in view stays there. */
  shift(dx: number, dy: number): void {
    this.x.shift(dx);
    this.y.shift(dy);
  }

  // Movement

  get moving(): boolean {
    return this.x.moving || this.y.moving;
  }

  canDrag(name: 'x' | 'y'): boolean {
    if (!this.touchEffect || !(name === 'x' ? this.horizontal : this.vertical)) return false;
    this.prepare();
    const axis = this[name];
    return axis.max > 0 || axis.foot > 0 || (axis.bounce && this.view.hasListener('pullUpRelease'));
  }

  grab(): void {
    timers.clear(this.step, this);
    this.x.grab();
    this.y.grab();
  }

  drag(dx: number, dy: number): void {
    // The content follows the finger, so the view goes the other way.
    if (this.canDrag('x')) this.x.drag(-dx);
    if (this.canDrag('y')) this.y.drag(-dy);
    this.apply();
  }

  release(speedX: number, speedY: number): void {
    const { pulled } = this.vertical ? this.y : this.x;
    if (pulled > PULL) this.view.event('pullUpRelease');
    this.x.release(this.horizontal ? -speedX : 0);
    this.y.release(this.vertical ? -speedY : 0);
    if (this.moving) this.run();
    else this.end();
  }

  private move(axis: ScrollAxis, to: number, animated: boolean): void {
    if (to === axis.goal) return;
    axis.moveTo(to, animated ? ANIMATION : 0);
    if (axis.moving) this.run();
    else this.apply();
  }

  private run(): void {
    this.stepped = wallClock();
    timers.clear(this.step, this);
    timers.frame(this.step, this);
  }

  private step(): void {
    const now = wallClock();
    this.x.advance(now - this.stepped);
    this.y.advance(now - this.stepped);
    this.stepped = now;
    this.apply();
    if (!this.moving) this.end();
  }

  private end(): void {
    timers.clear(this.step, this);
    this.view.event('scrollEnd');
  }

  /** Shows the content where the axes stand. */
  private apply(): void {
    const { view, x, y, above, below } = this;
    const top = y.position - above;
    const { x: oldX, y: oldTop } = view.scrollRect ?? { x: 0, y: -above };
    const clips = this.clips || above || below || x.position || y.position;
    view.scrollRect = clips ? { x: x.position, y: top, width: x.view, height: above + y.view + below } : null;
    if (x.position === oldX && top === oldTop) return;
    this.moved?.();
    view.event('scroll');
  }

  private onWheel(dx: number, dy: number): void {
    const axis = this.vertical ? this.y : this.x;
    if (!this.canDrag(this.vertical ? 'y' : 'x')) {
      let outer = this.view.parent;
      while (outer && !outer.event('wheel', dx, dy)) outer = outer.parent;
      return;
    }
    const now = wallClock();
    const goesOn = Math.abs(now - this.wheeled) < WHEEL_REST;
    this.wheeled = now;
    if (this.gesture.active) return;
    const turned = this.vertical ? dy : dx || dy;
    if (!axis.page) this.move(axis, axis.goal + turned * this.stageScale, true);
    else if (!goesOn) this.move(axis, axis.goal + Math.sign(turned) * axis.page, true);
  }

  /** Length of a stage pixel in the content. */
  private get stageScale(): number {
    return this.view.globalToLocal(new Point(0, 1)).y - this.view.globalToLocal(new Point(0, 0)).y;
  }
}

/** The last position; paged content ends on a whole page. */
function furthest(length: number, { view, page }: ScrollAxis): number {
  const over = Math.max(0, length - view);
  return page ? Math.ceil(over / page - 0.01) * page : over;
}

function placeFor(axis: ScrollAxis, start: number, size: number, first: boolean): number {
  if (axis.page) return Math.floor(start / axis.page + 0.01) * axis.page;
  if (first || size > axis.view || start < axis.goal) return start;
  return Math.max(axis.goal, start + size - axis.view);
}
