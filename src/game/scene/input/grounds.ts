import type { MapPoint } from './mapPoint';

/** A piece of the garden's ground that answers the finger itself. */
export interface Ground {
  isIn(point: MapPoint): boolean;
  tap(point: MapPoint): void;
  /** A long press. */
  press?(point: MapPoint): void;
  /** A tap in the garden of a friend, wherever it is. */
  visit?(point: MapPoint): void;
}

/** By their names, in the order in which they are asked. Features put theirs here in their `join`. */
export const grounds: Record<string, Ground> = {};

export const groundAt = (point: MapPoint): Ground | undefined =>
  Object.values(grounds).find((ground) => ground.isIn(point));
