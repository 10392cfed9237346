import { Point } from '../display/geometry';
import type { Sprite } from '../display/sprite';
import { stage } from '../display/stage';
import { Touch, type TouchEvent, type TouchKind } from '../display/touch';
import { FingerTrail } from './fingerTrail';

/** How far a finger may tremble before its press becomes a drag. */
const TREMBLE = 16;

/** What the finger moves. Lengths are the area's own, speeds per millisecond. */
export interface Draggable {
  canDrag(axis: 'x' | 'y'): boolean;
  /** Still gliding: the next touch stops it, and isn't meant for what happens to lie under it. */
  readonly moving: boolean;
  grab(): void;
  drag(dx: number, dy: number): void;
  release(speedX: number, speedY: number): void;
}

/**
 * Tells a tap from a drag. Once a press has become a drag, buttons under the finger are let go. Of nested areas, the
 * innermost that moves in the finger's direction takes it.
 */
export class DragGesture {
  private static current: DragGesture | null = null;

  /** On the stage: the area itself may be on its way, as a screen grows while it opens. */
  private readonly start = new Point();
  private readonly trail = new FingerTrail();

  constructor(
    private readonly area: Sprite,
    private readonly target: Draggable,
  ) {
    area.on(Touch.DOWN, this.press, this);
  }

  get active(): boolean {
    return DragGesture.current === this;
  }

  stop(): void {
    if (this.active) DragGesture.current = null;
    stage.off('touch', this.follow, this);
  }

  private press(event: TouchEvent): void {
    stage.on('touch', this.follow, this);
    this.start.set(event.stageX, event.stageY);
    const { x, y } = this.local(event.stageX, event.stageY);
    this.trail.begin(x, y);
  }

  private follow(kind: TouchKind, stageX: number, stageY: number): void {
    const { active } = this;
    if (!this.area.stage) {
      // Its screen has closed under the finger, and shrunk to nothing: there are no places in it to go by.
      this.stop();
      if (active) this.target.release(0, 0);
      return;
    }
    const { x, y } = this.local(stageX, stageY);
    const from = this.local(this.start.x, this.start.y);
    const [dx, dy] = [x - from.x, y - from.y];
    if (kind === 'move') this.trail.add(x, y);
    if (kind === 'up') {
      if (!stage.isFingerLost) this.trail.end(x, y);
      this.stop();
      if (active) this.target.release(...this.trail.speed);
    } else if (active) {
      this.target.drag(dx, dy);
    } else if (
      !DragGesture.current &&
      (kind === 'down' ? this.target.moving : this.begins(Math.abs(dx), Math.abs(dy)))
    ) {
      DragGesture.current = this;
      stage.cancelPress(this.area);
      this.start.set(stageX, stageY);
      this.target.grab();
    }
  }

  /** Far enough in a direction that the area moves in, and more in this one than in one that it doesn't. */
  private begins(dx: number, dy: number): boolean {
    const [sideways, upright] = [this.target.canDrag('x'), this.target.canDrag('y')];
    return (sideways && dx > TREMBLE && (upright || dx >= dy)) || (upright && dy > TREMBLE && (sideways || dy >= dx));
  }

  private local(stageX: number, stageY: number): Point {
    return (this.area.parent ?? stage).globalToLocal(new Point(stageX, stageY));
  }
}
