/** The eight directions on the map. */
export const DirUtil = {
  UP: 1,
  RIGHT_UP: 2,
  RIGHT: 3,
  RIGHT_DOWN: 4,
  DOWN: 5,
  LEFT_DOWN: 6,
  LEFT: 7,
  LEFT_UP: 8,
} as const;

export type Direction = (typeof DirUtil)[keyof typeof DirUtil];

interface Place {
  x: number;
  y: number;
}

/** A distance below this is none. */
const NEAR = 10;

export const MathUtil = {
  /** In which direction a figure looks that walks from one place to another. */
  dir(from: Place, to?: Place | null): Direction {
    if (!to) return DirUtil.UP;
    const right = to.x > from.x;
    if (Math.abs(to.y - from.y) < NEAR) return right ? DirUtil.RIGHT : DirUtil.LEFT;
    const straight = Math.abs(to.x - from.x) < NEAR;
    if (to.y < from.y) return straight ? DirUtil.UP : right ? DirUtil.RIGHT_UP : DirUtil.LEFT_UP;
    return straight ? DirUtil.DOWN : right ? DirUtil.RIGHT_DOWN : DirUtil.LEFT_DOWN;
  },
};
