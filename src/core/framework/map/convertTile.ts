import { Point } from '../../../engine/display/geometry';
import { MapTileSize } from './mapConstants';

/** Places on the isometric map: tiles and pixels. The points come from the pool, and the caller may give them back. */
export const tileToPixel = {
  /** The top corner of the tile's diamond. */
  convert(tileX: number, tileY: number, width = MapTileSize.TILE_WIDTH, height = MapTileSize.TILE_HEIGHT): Point {
    return Point.create(((tileX - tileY) * width) / 2, ((tileX + tileY) * height) / 2);
  },
};

export const pixelToPosition = {
  /** The tile whose diamond holds the pixel. */
  convert(x: number, y: number, width = MapTileSize.TILE_WIDTH, height = MapTileSize.TILE_HEIGHT): Point {
    return Point.create(Math.floor(y / height + x / width), Math.floor(y / height - x / width));
  },
};
