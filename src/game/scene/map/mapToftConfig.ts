import type { MapResourceConfig } from '../../../core/framework/map/mapConfig';

/** One item that is placed on the map. */
export class MapToftConfig {
  id = '';
  /** The kind of unit; pure scenery has a number. */
  name = '';
  packId: string | number = '';
  layerType = '';
  layerIndex = 0;
  /** Its picture within the pack. */
  resourceId = 0;
  mapX = 0;
  mapY = 0;
  /** Pixels from the tile's top corner. */
  offsetX = 0;
  offsetY = 0;
  /** The picture's description, once the item is handed out. */
  resCfg?: MapResourceConfig;

  /** Ids repeat across layers. */
  get key(): string {
    return `${this.layerType}_${this.id}`;
  }

  get resKey(): string {
    return `${this.packId}_${this.resourceId}`;
  }

  clone(): MapToftConfig {
    const { resCfg: _, ...fields } = this;
    return Object.assign(new MapToftConfig(), fields);
  }
}
