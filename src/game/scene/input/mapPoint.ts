import { pixelToPosition } from '../../../core/framework/map/convertTile';
import { Point } from '../../../engine/display/geometry';
import type { Sprite } from '../../../engine/display/sprite';

/** A place that was touched: on the stage, in map pixels and as a tile. */
export interface MapPoint {
  readonly stageX: number;
  readonly stageY: number;
  readonly x: number;
  readonly y: number;
  readonly tileX: number;
  readonly tileY: number;
}

export function mapPoint(container: Sprite, stageX: number, stageY: number): MapPoint {
  const { x, y } = container.globalToLocal(new Point(stageX, stageY));
  const tile = pixelToPosition.convert(x, y);
  return { stageX, stageY, x, y, tileX: tile.x, tileY: tile.y };
}
