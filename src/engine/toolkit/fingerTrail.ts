import { stage } from '../display/stage';

/** A swipe is as fast as in its last moments (ms). */
const SPEED_WINDOW = 80;
/** A finger that rests this long before it lifts doesn't swipe. */
const PAUSE = 100;

/** Where a finger has been since it was put down, and so how fast it is when it lifts. */
export class FingerTrail {
  private points: { time: number; x: number; y: number }[] = [];

  begin(x: number, y: number): void {
    this.points = [];
    this.add(x, y);
  }

  add(x: number, y: number): void {
    this.points.push({ time: stage.touchTime, x, y });
  }

  /** The finger lifts. On a slow device that may tell of its last way. */
  end(x: number, y: number): void {
    const last = this.points.at(-1);
    if (last && (last.x !== x || last.y !== y)) this.add(x, y);
  }

  /** The way along both axes in a millisecond. */
  get speed(): [x: number, y: number] {
    const { points } = this;
    const to = points[points.length - 1];
    if (points.length < 2 || stage.touchTime - to.time > PAUSE) return [0, 0];
    // On a slow device the last moments may hold a single point: then the one before counts too.
    const recent = points.findIndex((point) => to.time - point.time <= SPEED_WINDOW);
    const from = points[Math.min(recent, points.length - 2)];
    const ms = Math.max(1, to.time - from.time);
    return [(to.x - from.x) / ms, (to.y - from.y) / ms];
  }
}
