import { Point } from '../../../src/engine/display/geometry';
import type { Place } from '../motion/pointUtils';
import { MathUtil as Base } from './walkDirections';

/** A 64-bit value in halves. */
interface Halves {
  high: number;
  low: number;
}

// biome-ignore format: pairs read best side by side
const PLACES = [[1040, 1122], [997, 1283], [870, 1033], [1124, 969], [1216, 1407]];
// biome-ignore format: pairs read best side by side
const OTHER_PLACES = [[1470, 1260], [1394, 1068], [1432, 1241], [1537, 1035], [1473, 1308]];

/** Distances, angles and steps on the map. */
export const MathUtil = {
  ...Base,

  manhattan: (x1: number, y1: number, x2: number, y2: number): number => 100 * (Math.abs(x1 - x2) + Math.abs(y1 - y2)),

  distance: (x1: number, y1: number, x2: number, y2: number): number => Math.hypot(x1 - x2, y1 - y2),
  distancePoint: (a: Place, b: Place): number => MathUtil.distance(a.x, a.y, b.x, b.y),
  distanceSquare: (x1: number, y1: number, x2: number, y2: number): number => (x1 - x2) ** 2 + (y1 - y2) ** 2,
  distancePointSquare: (a: Place, b: Place): number => MathUtil.distanceSquare(a.x, a.y, b.x, b.y),

  /** Degrees. */
  getAngle: (a: Place, b: Place): number => MathUtil.R2A(MathUtil.getDistanceAngle(a.x, a.y, b.x, b.y)),
  /** Radians. */
  getDistanceAngle: (x1: number, y1: number, x2: number, y2: number): number => Math.atan2(y2 - y1, x2 - x1),
  getPointAngle: (x: number, y: number): number => Math.atan2(y, x),
  R2A: (radians: number): number => (radians * 180) / Math.PI,
  A2R: (degrees: number): number => (degrees * Math.PI) / 180,
  getRadianPoint: (radius: number, radians: number): Point =>
    new Point(Math.cos(radians) * radius, Math.sin(radians) * radius),
  getAnglePoint: (radius: number, degrees: number): Point => MathUtil.getRadianPoint(radius, MathUtil.A2R(degrees)),

  /** Whether two ids are the same; an empty one is none. */
  equal(a: number | string | Halves | null | undefined, b: number | string | Halves | null | undefined): boolean {
    if (!a || !b) return false;
    const [left, right] = [a as Halves, b as Halves];
    if (left.high && right.high) return left.high === right.high && left.low === right.low;
    return numberOf(a) === numberOf(b);
  },

  randomCount: (min: number, max: number): number => Math.round(min + Math.random() * (max - min)),

  /** One of five places on the map. */
  getRandomPosition(kind: number): Point {
    const [x, y] = (kind === 1 ? PLACES : OTHER_PLACES)[Math.round(Math.random() * 4)];
    return new Point(x, y);
  },

  /** A point in a box, more often near its middle. */
  getGaussianPoint(width: number, height: number): Point {
    const within = (size: number) => ((Math.random() + Math.random()) * size) / 2;
    return new Point(within(width), within(height));
  },

  gcd: (a: number, b: number): number => (b === 0 ? a : MathUtil.gcd(b, a % b)),

  clamp: (value: number, min: number, max: number): number => Math.min(Math.max(value, min), max),

  /** One step on the way, which ends at the target; the step has the sign of its direction. */
  movePos: (from: number, to: number, step: number): number =>
    from === to ? to : from < to ? Math.min(to, from + step) : Math.max(to, from + step),

  /** A value beyond the range becomes its end, or nothing. */
  getRangeValue(value: number, min: number, max: number, clampToRange = true): number | undefined {
    const inside = MathUtil.clamp(value, min, max);
    return inside === value || clampToRange ? inside : undefined;
  },
};

const numberOf = (value: number | string | Halves): number =>
  typeof value === 'object' ? value.high * 2 ** 32 + (value.low >>> 0) : Number(value);
