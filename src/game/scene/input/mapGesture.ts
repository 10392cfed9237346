import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { Mgr } from '../../../core/session/locator/mgr';
import { Busy } from '../../../core/session/requests/busy';
import { wallClock } from '../../../engine/display/clock';
import { stage } from '../../../engine/display/stage';
import { findTouched, Touch } from '../../../engine/display/touch';
import { TopEffectPlay } from '../../../widgets/topEffectPlay';
import { DragMgr } from '../drag/dragMgr';
import { mapState, type StagePoint } from '../garden';
import type { MapCamera, Place } from '../map/mapCamera';
import { sceneParts } from '../units/sceneParts';
import type { MapDrag } from '../units/unitKinds';
import { DRESS_UP, pressLong } from './longPress';
import { mapPoint } from './mapPoint';

const LONG_PRESS = 200;
const TAP_TIME = 300;
/** A finger that moves less than this stands still. */
const TAP_WAY = 50;

const way = (from: Place, to: Place) => Math.abs(to.x - from.x) + Math.abs(to.y - from.y);

/** Follows one finger on the map: a tap, a long press, or a drag that moves the map or a seed. Lengths are design units. */
export class MapGesture {
  dragSpeed = 1;
  private startTime = 0;
  private down: Place = { x: 0, y: 0 };
  private finger: Place = { x: 0, y: 0 };
  /** The finger at the first move. */
  private moveStart: Place | null = null;
  /** The map's place at the press. */
  private mapStart: Place = { x: 0, y: 0 };
  private timer = 0;
  private readonly seedDrag: MapDrag;

  constructor(
    private readonly camera: MapCamera,
    private readonly onTap: (touch: StagePoint) => void,
  ) {
    this.seedDrag = sceneParts.seedDrag(camera);
  }

  press(touch: StagePoint): void {
    touch.stopPropagation?.();
    const { camera } = this;
    const { container } = camera;
    if (camera.isMoving || mapState.isStoryShowing) return;
    // Another garden is on its way: what would be done in this one would be answered when that one is there.
    if (Busy.isWorking('C_VISIT_INIT')) return;
    // A finger holds the map that still glides.
    camera.stopTweens();
    this.startTime = stage.touchTime;
    this.down = this.finger = camera.toWindow(touch.stageX, touch.stageY);
    this.moveStart = null;
    this.mapStart = { x: container.x, y: container.y };
    this.seedDrag.begin();
    container.on(Touch.UP, this.release, this);
    if (Mgr.guide.isRunning) return;
    container.on(Touch.OUT, this.leave, this);
    container.on(Touch.UP_OUTSIDE, this.lose, this);
    container.on(Touch.MOVE, this.move, this);
    TimeMgr.me.clearTimeOut(this.timer);
    this.timer = TimeMgr.me.setTimeOut(this.holdOn, this, LONG_PRESS);
  }

  move(touch: StagePoint): void {
    touch.stopPropagation?.();
    this.finger = this.camera.toWindow(touch.stageX, touch.stageY);
    this.moveStart ??= this.finger;
    if (DragMgr.me.dragData) {
      this.seedDrag.move(touch);
      return;
    }
    const { x, y } = this.dragged;
    this.camera.place(x, y);
  }

  /** Where the finger has dragged the map. */
  private get dragged(): Place {
    const { finger, moveStart, mapStart, dragSpeed } = this;
    const start = moveStart ?? finger;
    return { x: (finger.x - start.x) * dragSpeed + mapStart.x, y: (finger.y - start.y) * dragSpeed + mapStart.y };
  }

  private holdOn(): void {
    // A long frame before the press has counted too.
    const left = LONG_PRESS - (wallClock() - this.startTime);
    if (left > 0) {
      this.timer = TimeMgr.me.setTimeOut(this.holdOn, this, left);
      return;
    }
    const { mouseX, mouseY } = stage;
    if (way(this.down, this.camera.toWindow(mouseX, mouseY)) >= TAP_WAY) return;
    pressLong(mapPoint(this.camera.container, Math.floor(mouseX), Math.floor(mouseY)));
  }

  /** The finger goes from one thing on the map to the next all the time; only what lies over the map ends the gesture. */
  private leave(touch: StagePoint): void {
    const under = findTouched(stage, stage.mouseX, stage.mouseY);
    if (!this.camera.container.contains(under)) this.release(touch);
  }

  /** Let go where the map isn't: a screen has come over it, or the device has taken the finger away. */
  private lose(): void {
    TimeMgr.me.clearTimeOut(this.timer);
    TopEffectPlay.me.stopPlaying(DRESS_UP);
    this.end();
  }

  release(touch: StagePoint): void {
    touch.stopPropagation?.();
    TimeMgr.me.clearTimeOut(this.timer);
    const ms = stage.touchTime - this.startTime;
    const up = this.camera.toWindow(touch.stageX, touch.stageY);
    if (ms < TAP_TIME && way(this.down, up) < TAP_WAY) {
      this.end();
      this.onTap(touch);
      return;
    }
    const hadSeed = DragMgr.me.dragData !== null;
    // A guide may have begun since it was picked up.
    this.seedDrag.drop();
    if (!Mgr.guide.isRunning) {
      TopEffectPlay.me.stopPlaying(DRESS_UP);
      const { down, moveStart } = this;
      if (moveStart && !hadSeed) this.camera.glide(this.dragged, { x: (up.x - down.x) / ms, y: (up.y - down.y) / ms });
    }
    this.end();
  }

  end(): void {
    this.moveStart = null;
    const { container } = this.camera;
    container.off(Touch.UP, this.release, this);
    container.off(Touch.OUT, this.leave, this);
    container.off(Touch.UP_OUTSIDE, this.lose, this);
    container.off(Touch.MOVE, this.move, this);
  }
}
