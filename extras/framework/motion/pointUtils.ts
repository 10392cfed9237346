import { Point } from '../../../src/engine/display/geometry';

export interface Place {
  x: number;
  y: number;
}

const DEGREES = 180 / Math.PI;

/** Arithmetic on points. A result goes into the last argument, or into a new point, and is returned. */
export const PointUtils = {
  add: (a: Place, b: Place, out = new Point()): Point => out.set(a.x + b.x, a.y + b.y),
  substract: (a: Place, b: Place, out = new Point()): Point => out.set(a.x - b.x, a.y - b.y),
  scale: (p: Place, factor: number, out = new Point()): Point => out.set(p.x * factor, p.y * factor),
  copy: (p: Place): Point => new Point(p.x, p.y),

  distance: (a: Place, b: Place): number => Math.sqrt(PointUtils.distance2(a, b)),
  distance2: (a: Place, b: Place): number => (a.x - b.x) ** 2 + (a.y - b.y) ** 2,
  dotProduct: (a: Place, b: Place): number => a.x * b.x + a.y * b.y,
  crossProduct: (a: Place, b: Place): number => a.y * b.x - a.x * b.y,

  /** Gives the point the length 1, in place. */
  normalize<P extends Place>(p: P): P {
    const length = Math.hypot(p.x, p.y);
    if (length > 0) {
      p.x /= length;
      p.y /= length;
    }
    return p;
  },

  /** Three decimals. */
  formatNumber: (value: number): number => 0.001 * Math.round(1000 * value),

  formatPoint<P extends Place>(p: P): P {
    p.x = PointUtils.formatNumber(p.x);
    p.y = PointUtils.formatNumber(p.y);
    return p;
  },

  /** Where something is that has moved toward a target for a time, and stops there. */
  moveToTarget(from: Place, to: Place, speed: number, time: number, out: Point): void {
    const way = PointUtils.distance(from, to);
    if (speed * time > way) out.copyFrom(to);
    else PointUtils.formatPoint(PointUtils.bezier1(from, to, way ? (speed * time) / way : 0, out));
  },

  rotate(p: Place, degrees: number, out = new Point()): Point {
    const [cos, sin] = [Math.cos(degrees / DEGREES), Math.sin(degrees / DEGREES)].map((part) =>
      Math.abs(part) < 0.0001 ? 0 : part,
    );
    return out.set(p.x * cos - p.y * sin, p.x * sin + p.y * cos);
  },

  /** The angle from one direction to another, in degrees. */
  angle(a: Place, b: Place): number {
    const cos = PointUtils.dotProduct(
      PointUtils.normalize(PointUtils.copy(a)),
      PointUtils.normalize(PointUtils.copy(b)),
    );
    const angle = Math.acos(Math.min(1, Math.max(-1, cos))) * DEGREES;
    return a.x * b.y - a.y * b.x < 0 ? -angle : angle;
  },

  center: (a: Place, b: Place, out?: Point): Point => PointUtils.bezier1(a, b, 0.5, out),

  bezier1: (a: Place, b: Place, t: number, out = new Point()): Point =>
    out.set((1 - t) * a.x + t * b.x, (1 - t) * a.y + t * b.y),

  bezier2(a: Place, b: Place, t: number, control: Place, out = new Point()): Point {
    const at = (from: number, middle: number, to: number) =>
      (1 - t) ** 2 * from + 2 * t * (1 - t) * middle + t * t * to;
    return out.set(at(a.x, control.x, b.x), at(a.y, control.y, b.y));
  },

  /** Whether a circle touches a rectangle that is turned about its centre, in radians. */
  isRectCircleIntersect(
    rectCenter: Place,
    halfWidth: number,
    halfHeight: number,
    rotation: number,
    circleCenter: Place,
    radius: number,
  ): boolean {
    const { x, y } = PointUtils.rotate(PointUtils.substract(circleCenter, rectCenter), -rotation * DEGREES);
    const beyondX = Math.max(Math.abs(x) - halfWidth, 0);
    const beyondY = Math.max(Math.abs(y) - halfHeight, 0);
    return beyondX ** 2 + beyondY ** 2 <= radius ** 2;
  },
};
