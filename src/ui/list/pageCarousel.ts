import { wallClock } from '../../engine/clock';
import { Touch, type TouchEvent } from '../../engine/touch';
import { Ease, Tween } from '../../engine/tween';
import type { GObject } from '../../toolkit/object';

/** Where the three pages rest. */
export type CarouselPlaces = readonly [left: number, middle: number, right: number];

export interface CarouselHost {
  /** Whether there is a page before (-1) or after (1) the one that is shown. */
  canTurn(by: number): boolean;
  /** A page was turned: what the pages show is to be drawn anew. */
  turned(by: number): void;
  tapped?(touch: TouchEvent): void;
}

const TAP = { ms: 300, distance: 50 };
const TURNING_DISTANCE = 35;
const STEP = 719;
const SETTLING = 300;

/** Three pages that follow the finger and take turns, for any number of them. */
export class PageCarousel<Page extends GObject> {
  private start: { time: number; x: number; y: number; xs: number[] } | null = null;
  private origin: number | null = null;

  constructor(
    /** Left, middle, right. */
    readonly pages: Page[],
    private readonly area: GObject,
    private readonly places: CarouselPlaces,
    private readonly host: CarouselHost,
  ) {
    this.settle();
    area.on(Touch.DOWN, this.onDown, this);
  }

  dispose(): void {
    this.area.off(Touch.DOWN, this.onDown, this);
    this.release();
    this.stop();
  }

  /** Only the middle page is seen while nothing moves. */
  settle(): void {
    for (const [i, page] of this.pages.entries()) {
      page.x = this.places[i];
      page.visible = i === 1;
    }
  }

  private onDown(touch: TouchEvent): void {
    touch.stopPropagation();
    if (this.start) return;
    const { stageX: x, stageY: y } = touch;
    this.start = { time: wallClock(), x, y, xs: this.pages.map((page) => page.x) };
    this.origin = null;
    this.pages[0].visible = this.host.canTurn(-1);
    this.pages[2].visible = this.host.canTurn(1);
    this.area.on(Touch.MOVE, this.onMove, this);
    for (const end of [Touch.UP, Touch.UP_OUTSIDE, Touch.OUT]) this.area.on(end, this.onUp, this);
  }

  private onMove(touch: TouchEvent): void {
    touch.stopPropagation();
    this.origin ??= touch.stageX;
    for (const [i, page] of this.pages.entries()) page.x = this.start!.xs[i] + touch.stageX - this.origin;
  }

  private onUp(touch: TouchEvent): void {
    touch.stopPropagation();
    this.release();
    const { time, x, y, xs } = this.start!;
    const [dx, dy] = [touch.stageX - x, touch.stageY - y];
    if (wallClock() - time < TAP.ms && Math.abs(dx) + Math.abs(dy) < TAP.distance) {
      this.start = null;
      this.settle();
      this.host.tapped?.(touch);
      return;
    }
    const by = dx < 0 ? 1 : -1;
    const isFar = Math.abs(this.pages[0].x - xs[0]) > TURNING_DISTANCE;
    this.slide(isFar && this.host.canTurn(by) ? by : 0);
  }

  private slide(by: number): void {
    const [left, middle, right] = this.places;
    const still = [left, middle, right];
    const ends = by > 0 ? [left - STEP, left, middle] : by < 0 ? [middle, right, right + STEP] : still;
    this.stop();
    for (const [i, page] of this.pages.entries()) {
      const done = i === 1 ? () => this.slid(by) : undefined;
      Tween.to(page, { x: ends[i] }, SETTLING, Ease.circOut, done);
    }
  }

  /** The page that has left on one side comes back on the other. */
  private slid(by: number): void {
    const { pages } = this;
    this.stop();
    if (by > 0) pages.push(pages.shift()!);
    if (by < 0) pages.unshift(pages.pop()!);
    this.start = null;
    this.settle();
    if (by) this.host.turned(by);
  }

  private release(): void {
    this.area.off(Touch.MOVE, this.onMove, this);
    for (const end of [Touch.UP, Touch.UP_OUTSIDE, Touch.OUT]) this.area.off(end, this.onUp, this);
  }

  private stop(): void {
    for (const page of this.pages) Tween.clearAll(page);
  }
}
