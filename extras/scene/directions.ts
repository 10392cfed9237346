import { tileToPixel } from '../../src/core/framework/map/convertTile';
import { Point } from '../../src/engine/display/geometry';
import { DirUtil } from '../framework/math/walkDirections';

const DIRECTIONS_8 = [-90, -45, 0, 45, 90, 135, 180, -135];
/** Those of the isometric tiles. */
const DIRECTIONS_TILE = [-90, -30, 0, 30, 90, 150, 180, -150];
const DIRECTIONS_16 = [-90, -46, -31, -13, 0, 11, 32, 50, 90, 134, 150, 165, 180, -169, -154, -139];

/** Angles (degrees, y downward) by the size under which callers know the list. */
const angleLists = { 8: DIRECTIONS_8, 16: DIRECTIONS_16, 18: DIRECTIONS_TILE };
type Size = keyof typeof angleLists;

/** Half the way between the sizes of two angles. */
const halfWay = (a: number, b: number) => Math.abs((Math.abs(a) - Math.abs(b)) / 2);

/** Whether an angle belongs to an entry: from half the way to the last one to half the way to the next. */
function isIn(angles: number[], index: number, angle: number): boolean {
  const own = angles[index];
  const before = own - halfWay(own, angles.at(index - 1)!);
  const after = own + halfWay(own, angles[(index + 1) % angles.length]);
  return own === 180 ? angle > before || angle <= after - 360 : angle >= before && angle <= after;
}

/** Directions as numbers, from 1, which is up, clockwise. */
export const MathDirectionUtil = {
  DIRECTIONS_8,
  DIRECTIONS_TILE,
  DIRECTIONS_16,

  /** The direction from one point to another, and its angle. */
  getDirectionValueBy2Position(
    x0: number,
    y0: number,
    x1: number,
    y1: number,
    size: Size = 8,
  ): [value: number, angle: number] {
    const angle = (Math.atan2(y1 - y0, x1 - x0) * 180) / Math.PI;
    const angles = angleLists[size];
    const index = angles.findIndex((_, i) => isIn(angles, i, angle));
    return index < 0 ? [5, 0] : [index + 1, angles[index]];
  },

  /** The point that lies so far from the first on the way to the second. */
  getDirectionPointByDistance(x0: number, y0: number, x1: number, y1: number, distance: number): Point {
    const angle = Math.atan2(y1 - y0, x1 - x0);
    return Point.create(x0 + Math.cos(angle) * distance, y0 + Math.sin(angle) * distance);
  },

  getDirectionValueBy2MapTilePosition(x0: number, y0: number, x1: number, y1: number): number {
    const right = x1 - x0;
    const down = y1 - y0;
    if (right === down && right !== 0) return right > 0 ? 5 : 1;
    if (right === -down && right !== 0) return right > 0 ? 3 : 7;
    const from = tileToPixel.convert(x0, y0);
    const to = tileToPixel.convert(x1, y1);
    return MathDirectionUtil.getDirectionValueBy2Position(from.x, from.y, to.x, to.y, 18)[0];
  },
};

/** Who looks to the left is drawn as the mirror of who looks to the right. */
export function getDir(direction: number): number | undefined {
  const { UP, DOWN, LEFT_UP } = DirUtil;
  if (direction >= UP && direction <= DOWN) return direction;
  return direction > DOWN && direction <= LEFT_UP ? 2 * DOWN - direction : undefined;
}

/** A straight path ends after so many tiles. */
const LONGEST = 10;

/** The tile step of each direction. */
const changes = [
  [0, 0],
  [-1, -1],
  [0, -1],
  [1, -1],
  [1, 0],
  [1, 1],
  [0, 1],
  [-1, 1],
  [-1, 0],
] as const;

/** So many eighths of a turn further, clockwise. */
const turned = (direction: number, eighths: number) => ((direction - 1 + eighths + 8) % 8) + 1;

/** Ways straight over the tiles. */
export const MapPathsTool = {
  changes,

  /** The first tile and those that follow in the direction of the second; null without a way. */
  getSimplePaths(x0: number, y0: number, x1: number, y1: number): Point[] | null {
    if (!x0 || !y0 || !x1 || !y1 || (x0 === x1 && y0 === y1)) return null;
    const direction = MathDirectionUtil.getDirectionValueBy2MapTilePosition(x0, y0, x1, y1);
    const steps = Math.min(LONGEST, Math.max(Math.abs(x1 - x0), Math.abs(y1 - y0)));
    return Array.from({ length: steps + 1 }, (_, i) => MapPathsTool.getMapTileRayPoint(x0, y0, direction, i));
  },

  getMapTileReverseDirection: (direction: number): number => turned(direction, 4),

  /** A quarter turn to the left and one to the right. */
  getTurnDirection: (direction: number): [left: number, right: number] => [turned(direction, -2), turned(direction, 2)],

  /** The tile that lies so many steps away. */
  getMapTileRayPoint(x: number, y: number, direction: number, count: number): Point {
    const [right, down] = changes[direction];
    return Point.create(x + right * count, y + down * count);
  },
};
