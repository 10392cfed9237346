import { tileToPixel } from '../../../core/framework/map/convertTile';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { TweenUtil } from '../../../core/framework/tween/tweenUtil';
import { StageUtil } from '../../../core/ui/layers/stageUtil';
import { Ease } from '../../../engine/display/ease';
import { Point } from '../../../engine/display/geometry';
import type { Sprite } from '../../../engine/display/sprite';
import { Tween } from '../../../engine/display/tween';

/** The part of the map that can be seen, in map pixels; it begins at tile (1, 55). */
export const mapArea = { mapId: 101, left: -1728, top: 896, width: 3072, height: 2299, right: 1344, bottom: 3195 };

export interface Place {
  readonly x: number;
  readonly y: number;
}

/** Somebody whom the view follows. */
export interface Follower extends Place {
  readonly isMoving: boolean;
}

type Done = (() => void) | undefined;

/** Slower swipes leave the map where it is (pixels a millisecond). */
const SWIPE = 0.5;
/** A glide loses so much of its speed in a millisecond. */
const BRAKE = 0.006;

/** Moves the map beneath the window. What it moves is the map's container, in design units. */
export class MapCamera {
  follower: Follower | null = null;
  /** Goes to the place of the move that is under way. */
  private go: Done;
  private onSettled: Done;

  constructor(readonly container: Sprite) {}

  /** A move to a place is under way: the map takes no touches. */
  get isMoving(): boolean {
    return this.go !== undefined;
  }

  /** Where the container may be. */
  get moveRect() {
    const { left, top, right, bottom } = mapArea;
    return { left: StageUtil.stageWidth - right, right: -left, top: StageUtil.stageHeight - bottom, bottom: -top };
  }

  clampX(x: number): number {
    const { left, right } = this.moveRect;
    return Math.min(Math.max(x, left), right);
  }

  clampY(y: number): number {
    const { top, bottom } = this.moveRect;
    return Math.min(Math.max(y, top), bottom);
  }

  place(x: number, y: number): void {
    this.container.pos(this.clampX(x), this.clampY(y));
  }

  /** Where the container belongs when a point of the map is in the middle of the window. */
  private centred(x: number, y: number): { x: number; y: number } {
    return { x: this.clampX(StageUtil.stageWidth / 2 - x), y: this.clampY(StageUtil.stageHeight / 2 - y) };
  }

  private centredTile(tileX: number, tileY: number): { x: number; y: number } {
    const { x, y } = tileToPixel.convert(tileX, tileY);
    return this.centred(x, y);
  }

  setMapPosition(tileX: number, tileY: number): void {
    const { x, y } = this.centredTile(tileX, tileY);
    this.stopTweens();
    this.container.pos(x, y);
  }

  /** `settled` is called at the end, also when something else takes the map over meanwhile; `done` only at the end. */
  moveTo(tileX: number, tileY: number, msPerPixel: number, ease: typeof Ease.linear, done: Done, settled: Done): void {
    this.stopTweens();
    const { container } = this;
    const arrive = () => {
      done?.();
      this.settle();
    };
    this.onSettled = settled;
    this.go = () => {
      const target = this.centredTile(tileX, tileY);
      const ms = this.distance(target) * msPerPixel;
      if (ms > 0) Tween.to(container, target, ms, ease, arrive);
      else {
        container.pos(target.x, target.y);
        arrive();
      }
    };
    this.go();
  }

  /** The window has another size: a glide ends, and a move goes on to where its place lies now. */
  fit(): void {
    const { container, go } = this;
    TweenUtil.clearTarget(container);
    this.place(container.x, container.y);
    go?.();
  }

  private distance({ x, y }: { x: number; y: number }): number {
    return Math.max(Math.abs(x - this.container.x), Math.abs(y - this.container.y));
  }

  /** Lets go in passing: from where the finger has brought it the map runs on, ever slower. */
  glide(from: Place, speed: Place): void {
    const time = (v: number) => (Math.abs(v) > SWIPE ? Math.abs(v) / BRAKE : 0);
    const [msX, msY] = [time(speed.x), time(speed.y)];
    if (!msX && !msY) return;
    this.stopTweens();
    const target = {
      ...(msX && { x: this.clampX(from.x + (speed.x * msX) / 2) }),
      ...(msY && { y: this.clampY(from.y + (speed.y * msY) / 2) }),
    };
    Tween.to(this.container, target, Math.max(msX, msY), Ease.circOut);
  }

  stopTweens(): void {
    TweenUtil.clearTarget(this.container);
    this.settle();
  }

  private settle(): void {
    if (!this.isMoving) return;
    this.go = undefined;
    const settled = this.onSettled;
    this.onSettled = undefined;
    settled?.();
  }

  follow(): void {
    TimeMgr.me.addFrame(this.onFollow, this);
  }

  stop(): void {
    TimeMgr.me.removeFrame(this.onFollow, this);
  }

  private onFollow(): void {
    const { follower } = this;
    if (!follower?.isMoving) return;
    const { x, y } = this.centred(follower.x, follower.y);
    this.container.pos(x, y);
  }

  /** A point of the stage in design units, in which the container moves. */
  toWindow(stageX: number, stageY: number): Point {
    const point = new Point(stageX, stageY);
    return this.container.parent ? this.container.parent.globalToLocal(point) : point;
  }
}
