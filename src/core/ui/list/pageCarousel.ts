import { Ease } from '../../../engine/display/ease';
import { Point } from '../../../engine/display/geometry';
import { stage } from '../../../engine/display/stage';
import { Touch, type TouchEvent } from '../../../engine/display/touch';
import { Tween } from '../../../engine/display/tween';
import type { GComponent } from '../../../engine/toolkit/component';

const TAP = { ms: 300, way: 50 };
/** A shorter drag springs back. */
const TURN = 35;
const SETTLE = 300;
/** Leaving the area ends the push as well. */
const ENDS = [Touch.UP, Touch.UP_OUTSIDE, Touch.OUT];

interface Options {
  /** Where the left, the middle and the right page rest. */
  rest: readonly [left: number, middle: number, right: number];
  /** Whether there is a page before (-1) or after (1). */
  canTurn(by: number): boolean;
  turned(by: number): void;
  /** A tap, in the space of the area. */
  tapped?(x: number, y: number): void;
}

/** Three pages that the finger pushes sideways over an area. The same three serve for any number of pages. */
export class PageCarousel<Page extends GComponent> {
  private from: { x: number; y: number; time: number; pages: number[] } | null = null;
  private firstX: number | null = null;

  /** `pages` stay in the order left, middle, right. */
  constructor(
    readonly pages: [left: Page, middle: Page, right: Page],
    private readonly area: GComponent,
    private readonly options: Options,
  ) {
    area.on(Touch.DOWN, this.onDown, this);
    this.rest();
  }

  /** Puts the pages back to their places, with only the middle one to be seen. */
  rest(): void {
    this.release();
    this.from = null;
    this.pages.forEach((page, i) => {
      Tween.clearAll(page);
      page.x = this.options.rest[i];
      page.visible = i === 1;
    });
  }

  dispose(): void {
    this.release();
    this.area.off(Touch.DOWN, this.onDown, this);
    for (const page of this.pages) Tween.clearAll(page);
    this.from = null;
  }

  private onDown(event: TouchEvent): void {
    event.stopPropagation();
    if (this.from) return;
    const { pages, area, options } = this;
    this.from = { x: event.stageX, y: event.stageY, time: stage.touchTime, pages: pages.map((page) => page.x) };
    this.firstX = null;
    pages[0].visible = options.canTurn(-1);
    pages[2].visible = options.canTurn(1);
    area.on(Touch.MOVE, this.onMove, this);
    for (const end of ENDS) area.on(end, this.onUp, this);
  }

  private onMove(event: TouchEvent): void {
    event.stopPropagation();
    this.firstX ??= event.stageX;
    const moved = event.stageX - this.firstX;
    this.pages.forEach((page, i) => {
      page.x = this.from!.pages[i] + moved;
    });
  }

  private onUp(event: TouchEvent): void {
    event.stopPropagation();
    this.release();
    const { from, pages, options } = this;
    if (!from) return;
    if (stage.isFingerLost) {
      this.rest();
      return;
    }
    const [dx, dy] = [event.stageX - from.x, event.stageY - from.y];
    if (stage.touchTime - from.time < TAP.ms && Math.abs(dx) + Math.abs(dy) < TAP.way) {
      this.rest();
      const point = this.area.displayObject.globalToLocal(new Point(event.stageX, event.stageY));
      options.tapped?.(point.x, point.y);
      return;
    }
    const way = dx < 0 ? 1 : -1;
    const by = Math.abs(pages[0].x - from.pages[0]) > TURN && options.canTurn(way) ? way : 0;
    const step = options.rest[2] - options.rest[1];
    pages.forEach((page, i) => {
      const end = i === 1 ? () => this.settled(by) : undefined;
      Tween.to(page, { x: options.rest[i] - by * step }, SETTLE, Ease.circOut, end);
    });
  }

  /** The page that came into the middle is the middle one now; the one that left serves at the other end. */
  private settled(by: number): void {
    const { pages } = this;
    if (by > 0) pages.push(pages.shift()!);
    else if (by < 0) pages.unshift(pages.pop()!);
    this.rest();
    if (by) this.options.turned(by);
  }

  private release(): void {
    const { area } = this;
    area.off(Touch.MOVE, this.onMove, this);
    for (const end of ENDS) area.off(end, this.onUp, this);
  }
}
