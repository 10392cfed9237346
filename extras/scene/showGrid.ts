import { tileToPixel } from '../../src/core/framework/map/convertTile';
import { MapTileSize } from '../../src/core/framework/map/mapConstants';
import { Sprite } from '../../src/engine/display/sprite';
import { MapTileGrid } from './mapTileGrid';

const LAST_TILE = 120;

/** Lays a grid over the map, and marks the tiles that can be walked on. */
export function showGrid(map: Sprite, roads: readonly (readonly [x: number, y: number])[]): void {
  const { TILE_WIDTH, TILE_HEIGHT } = MapTileSize;
  const grid = gridOf(LAST_TILE, 0xffffff);
  grid.show();
  map.addChildAt(grid.pos(0, -TILE_HEIGHT), 1);
  const marks = new Sprite();
  marks.alpha = 0.5;
  for (const [tileX, tileY] of roads) {
    const mark = gridOf(1, 0x0000ff);
    mark.show3();
    const { x, y } = tileToPixel.convert(tileX, tileY);
    marks.addChild(mark.pos(x, y + TILE_HEIGHT / 2));
  }
  map.addChildAt(marks.pos(0, -TILE_HEIGHT / 2), 2);

  function gridOf(tiles: number, fillColor: number): MapTileGrid {
    const made = new MapTileGrid();
    made.fillColor = fillColor;
    made.setTileSize(TILE_WIDTH, TILE_HEIGHT);
    made.setGrid(0, 0, tiles, tiles);
    return made;
  }
}
