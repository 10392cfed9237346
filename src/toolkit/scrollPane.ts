import { wallClock } from '../engine/clock';
import { Point } from '../engine/geometry';
import { Sprite } from '../engine/sprite';
import { stage } from '../engine/stage';
import { timers } from '../engine/timers';
import { Touch, type TouchEvent, type TouchKind } from '../engine/touch';
import type { GComponent } from './component';
import { GObject } from './object';
import type { ScrollData } from './packageData';
import { ScrollAxis } from './scrollAxis';
import { GScrollBar } from './scrollBar';

/** How far a finger may tremble before its press becomes a drag. */
const TREMBLE = 16;
/** A swipe is as fast as in its last moments (ms). */
const SPEED_WINDOW = 80;
/** Pulled this far beyond an end, the area asks for more when it is let go. */
const PULL = 40;
const ANIMATION = 300;

export interface Rect {
  x: number;
  y: number;
  width: number;
  height: number;
}

export type PaneEvent = 'scroll' | 'scrollEnd' | 'pullUpRelease' | 'pullDownRelease';

/** Shows a part of a component's content and moves it under the finger. Positions are lengths of its content. */
export class ScrollPane {
  /** The one that is dragged now. Of nested areas the innermost that moves in the finger's direction takes it. */
  private static dragged: ScrollPane | null = null;

  /** Fingers and the mouse wheel move the content; code can always. */
  touchEffect = true;
  /** Lists that have their own idea of a page, and of where to stop. */
  pageWidth = 0;
  pageHeight = 0;
  /** Told of every movement before the game hears of it. */
  moved: (() => void) | null = null;

  private readonly x = new ScrollAxis();
  private readonly y = new ScrollAxis();
  /** The children lie in it. */
  private readonly view = new Sprite();
  private readonly bars: GScrollBar[] = [];
  private readonly margin: [number, number, number, number];
  private width = 0;
  private height = 0;
  /** Without overhang, what stands out over the edge may stay visible. */
  private clips = true;
  private readonly press = new Point();
  private trail: { time: number; x: number; y: number }[] = [];
  private stepped = 0;

  /** `prepare` brings the size of the content up to date with `setContentSize`. */
  constructor(
    private readonly owner: GComponent,
    private readonly data: ScrollData,
    private readonly prepare: () => void = () => this.measureChildren(),
  ) {
    this.margin = data.margin ?? [0, 0, 0, 0];
    this.x.bounce = this.y.bounce = data.bounce ?? true;
    this.view.touchThrough = false;
    this.view.on(Touch.DOWN, this.onDown, this);
    this.view.on('wheel', this.onWheel, this);
    owner.displayObject.addChild(this.view);
    owner.displayListContainer = this.view;
    if (data.bar && data.bar !== 'none') {
      if (this.horizontal) this.bars.push(new GScrollBar());
      if (this.vertical) this.bars.push(new GScrollBar());
      for (const bar of this.bars) owner.displayObject.addChild(bar.displayObject);
      if (data.bar === 'auto') for (const bar of this.bars) bar.alpha = 0;
    }
    this.ownerResized();
  }

  dispose(): void {
    if (ScrollPane.dragged === this) ScrollPane.dragged = null;
    stage.off('touch', this.onTouch, this);
    timers.clearAll(this);
    for (const bar of this.bars) bar.dispose();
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

  get horizontal(): boolean {
    return this.data.direction !== 'vertical';
  }

  get vertical(): boolean {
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
    if (ScrollPane.dragged === this) return;
    if (!x.moving) x.settle();
    if (!y.moving) y.settle();
    this.apply();
  }

  /** Called by the owner when its size has changed. */
  ownerResized(): void {
    const [left, top, right, bottom] = this.margin;
    this.x.view = Math.max(0, this.owner.width - left - right);
    this.y.view = Math.max(0, this.owner.height - top - bottom);
    this.view.pos(left, top).size(this.x.view, this.y.view);
    this.setContentSize(this.width, this.height, this.clips);
  }

  private measureChildren(): void {
    let width = 0;
    let height = 0;
    for (let i = 0; i < this.owner.numChildren; i++) {
      const child = this.owner.getChildAt(i)!;
      if (!child.isShown) continue;
      const [px, py] = child.pivotAsAnchor ? [child.pivotX, child.pivotY] : [0, 0];
      width = Math.max(width, child.x + child.width * (1 - px));
      height = Math.max(height, child.y + child.height * (1 - py));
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

  /** Share of the way to the end, 0 to 1. */
  get percX(): number {
    return this.posX / (this.x.max || 1);
  }
  set percX(value: number) {
    this.prepare();
    this.setPosX(value * this.x.max);
  }

  get percY(): number {
    return this.posY / (this.y.max || 1);
  }
  set percY(value: number) {
    this.prepare();
    this.setPosY(value * this.y.max);
  }

  get isBottomMost(): boolean {
    return this.posY >= this.y.max - 1;
  }

  get isRightMost(): boolean {
    return this.posX >= this.x.max - 1;
  }

  scrollTop(animated = false): void {
    this.setPosY(0, animated);
  }

  scrollBottom(animated = false): void {
    this.setPosY(Number.POSITIVE_INFINITY, animated);
  }

  /** One view, or one page, to a side. */
  scrollLeft(animated = false): void {
    this.prepare();
    this.turn(this.x, -1, animated);
  }

  scrollRight(animated = false): void {
    this.prepare();
    this.turn(this.x, 1, animated);
  }

  scrollUp(animated = false): void {
    this.prepare();
    this.turn(this.y, -1, animated);
  }

  scrollDown(animated = false): void {
    this.prepare();
    this.turn(this.y, 1, animated);
  }

  /** Page in view, from 0. */
  get currentPageX(): number {
    return Math.round(this.posX / (this.x.page || this.x.view || 1));
  }
  set currentPageX(value: number) {
    this.setCurrentPageX(value);
  }

  get currentPageY(): number {
    return Math.round(this.posY / (this.y.page || this.y.view || 1));
  }
  set currentPageY(value: number) {
    this.setCurrentPageY(value);
  }

  setCurrentPageX(value: number, animated = false): void {
    this.prepare();
    this.move(this.x, value * (this.x.page || this.x.view), animated);
  }

  setCurrentPageY(value: number, animated = false): void {
    this.prepare();
    this.move(this.y, value * (this.y.page || this.y.view), animated);
  }

  /** Moves no further than needed, or so that the target comes `first` in view. */
  scrollToView(target: GObject | Rect, animated = false, first = false): void {
    this.prepare();
    this.reveal(target instanceof GObject ? this.rectOf(target) : target, animated, first);
  }

  /** The same for a caller that has just set the content's size. */
  reveal(rect: Rect, animated: boolean, first: boolean): void {
    this.move(this.x, placeFor(this.x, rect.x, rect.width, first), animated);
    this.move(this.y, placeFor(this.y, rect.y, rect.height, first), animated);
  }

  /** Keeps the ends open by this much while something loads there; 0 closes them. */
  lockHeader(size: number): void {
    this.lock('head', size);
  }

  lockFooter(size: number): void {
    this.lock('foot', size);
  }

  /** Position for lists that are about to say how large their content is. */
  get place(): { x: number; y: number } {
    return { x: this.x.position, y: this.y.position };
  }

  /** What lies before the view has grown; what is in view stays there. */
  shift(dx: number, dy: number): void {
    this.x.shift(dx);
    this.y.shift(dy);
  }

  /** Where a list likes to stop. */
  set snapX(snap: (position: number) => number) {
    if (this.data.snap) this.x.snap = snap;
  }

  set snapY(snap: (position: number) => number) {
    if (this.data.snap) this.y.snap = snap;
  }

  private rectOf(target: GObject): Rect {
    const from = this.view.globalToLocal(target.localToGlobal(0, 0));
    const to = this.view.globalToLocal(target.localToGlobal(target.width, target.height));
    return { x: from.x, y: from.y, width: to.x - from.x, height: to.y - from.y };
  }

  private lock(end: 'head' | 'foot', size: number): void {
    this.prepare();
    const axis = this.vertical ? this.y : this.x;
    axis[end] = size;
    if (ScrollPane.dragged === this) return;
    if (!size || !axis.hold()) axis.settle(200);
    this.run();
  }

  private turn(axis: ScrollAxis, by: number, animated: boolean): void {
    const page = axis.page || axis.view;
    this.move(axis, axis.page ? (Math.round(axis.goal / page) + by) * page : axis.goal + by * page, animated);
  }

  private move(axis: ScrollAxis, to: number, animated: boolean): void {
    if (to === axis.goal) return;
    axis.moveTo(to, animated ? ANIMATION : 0);
    if (axis.moving) this.run();
    else this.apply();
  }

  // Movement

  private run(): void {
    this.stepped = wallClock();
    timers.clear(this.step, this);
    timers.frame(this.step, this);
    if (this.data.bar === 'auto') for (const bar of this.bars) bar.fadeTo(1);
  }

  private step(): void {
    const now = wallClock();
    this.x.advance(now - this.stepped);
    this.y.advance(now - this.stepped);
    this.stepped = now;
    this.apply();
    if (this.x.moving || this.y.moving) return;
    timers.clear(this.step, this);
    this.end();
  }

  private end(): void {
    if (this.data.bar === 'auto') for (const bar of this.bars) bar.fadeTo(0);
    this.view.event('scrollEnd');
  }

  /** Shows the content where the axes stand. */
  private apply(): void {
    const { view, x, y } = this;
    const old = view.scrollRect;
    const [oldX, oldY] = [old?.x ?? 0, old?.y ?? 0];
    const clips = this.clips || x.position !== 0 || y.position !== 0;
    view.scrollRect = clips ? { x: x.position, y: y.position, width: x.view, height: y.view } : null;
    this.bars.forEach((bar, i) => {
      const horizontal = this.horizontal && i === 0;
      const axis = horizontal ? x : y;
      bar.follow(horizontal, this.owner, axis.position, axis.max + axis.view);
    });
    if (x.position === oldX && y.position === oldY) return;
    this.moved?.();
    view.event('scroll');
  }

  // Touches

  private onDown(event: TouchEvent): void {
    if (!this.touchEffect) return;
    this.prepare();
    stage.on('touch', this.onTouch, this);
    this.press.copyFrom(this.local(event.stageX, event.stageY));
  }

  private onTouch(kind: TouchKind, stageX: number, stageY: number): void {
    const { x, y } = this.local(stageX, stageY);
    if (kind === 'down') {
      // A touch stops the glide; it isn't meant for what happens to lie under it.
      if (this.x.moving || this.y.moving) this.grab(x, y);
    } else if (kind === 'up') {
      stage.off('touch', this.onTouch, this);
      if (ScrollPane.dragged === this) this.release();
    } else if (ScrollPane.dragged === this) {
      this.trail.push({ time: wallClock(), x, y });
      if (this.canDrag(this.x, this.horizontal)) this.x.drag(this.press.x - x);
      if (this.canDrag(this.y, this.vertical)) this.y.drag(this.press.y - y);
      this.apply();
    } else if (!ScrollPane.dragged) {
      const dx = Math.abs(x - this.press.x);
      const dy = Math.abs(y - this.press.y);
      const sideways = dx > TREMBLE && this.canDrag(this.x, this.horizontal) && (dx >= dy || this.vertical);
      const upright = dy > TREMBLE && this.canDrag(this.y, this.vertical) && (dy >= dx || this.horizontal);
      if (sideways || upright) this.grab(x, y);
    }
  }

  private grab(x: number, y: number): void {
    ScrollPane.dragged = this;
    stage.cancelPress(this.view);
    timers.clear(this.step, this);
    this.x.grab();
    this.y.grab();
    this.press.set(x, y);
    this.trail = [{ time: wallClock(), x, y }];
    if (this.data.bar === 'auto') for (const bar of this.bars) bar.fadeTo(1);
  }

  private release(): void {
    ScrollPane.dragged = null;
    const pulled = this.vertical ? this.y.pulled : this.x.pulled;
    if (pulled > PULL) this.view.event('pullUpRelease');
    else if (pulled < -PULL) this.view.event('pullDownRelease');
    const speed = this.speed();
    this.x.release(this.horizontal ? speed.x : 0);
    this.y.release(this.vertical ? speed.y : 0);
    if (this.x.moving || this.y.moving) this.run();
    else this.end();
  }

  /** Of the content, which goes against the finger. */
  private speed(): { x: number; y: number } {
    const now = wallClock();
    const recent = this.trail.filter((point) => now - point.time <= SPEED_WINDOW);
    const from = recent[0];
    const to = recent[recent.length - 1];
    const ms = from ? now - from.time : 0;
    return ms > 0 ? { x: (from.x - to.x) / ms, y: (from.y - to.y) / ms } : { x: 0, y: 0 };
  }

  private canDrag(axis: ScrollAxis, wanted: boolean): boolean {
    const pulls = this.view.hasListener('pullUpRelease') || this.view.hasListener('pullDownRelease');
    return wanted && (axis.max > 0 || axis.head > 0 || axis.foot > 0 || (pulls && axis.bounce));
  }

  private onWheel(dx: number, dy: number): void {
    if (ScrollPane.dragged) return;
    this.prepare();
    const axis = this.vertical ? this.y : this.x;
    if (!this.touchEffect || axis.max === 0) {
      let outer = this.view.parent;
      while (outer && !outer.event('wheel', dx, dy)) outer = outer.parent;
      return;
    }
    const scale = this.local(0, 1).y - this.local(0, 0).y;
    const turn = this.vertical ? dy : dx || dy;
    if (axis.page) {
      if (!axis.moving) this.turn(axis, Math.sign(turn), true);
    } else this.move(axis, axis.goal + turn * scale, true);
  }

  private local(stageX: number, stageY: number): Point {
    return this.owner.globalToLocal(stageX, stageY);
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
