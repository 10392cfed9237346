import { Point } from '../../src/engine/display/geometry';

/** Places on a map of upright tiles: the corner of a tile, and the tile that holds a pixel. */
export const convertRectMap = (tileX: number, tileY: number, width: number, height: number): Point =>
  Point.create(tileX * width, tileY * height);
export const getPositionRectMap = (x: number, y: number, width: number, height: number): Point =>
  Point.create(Math.floor(x / width), Math.floor(y / height));
