export const MapLayerBaseType = {
  BACKGROUND: 'background',
  INDEX_BACKGROUND: 0,
  FLOOR: 'floor',
  INDEX_FLOOR: 1,
  UNIT: 'unit',
  INDEX_UNIT: 2,
  BUILDING: 'building',
  INDEX_BUILDING: 3,
  SHELTER: 'shelter',
  INDEX_SHELTER: 4,
  BLOCK: 'block',
  INDEX_BLOCK: 5,
} as const;

/** Size of a tile in pixels; the map loader puts the size of the loaded map here. */
export const MapTileSize = { TILE_WIDTH: 64, TILE_HEIGHT: 32 };

/** Names of the map's local notifications. */
export const MapEvent = {
  LOAD_MAP_COMPLETE: 'LOAD_MAP_COMPLETE',
  LOAD_BLOCK_COMPLETE: 'LOAD_BLOCK_COMPLETE',
  LOAD_RESOURCE_COMPLETE: 'LOAD_RESOURCE_COMPLETE',
  /** The camera moved; carries the visible rectangle. */
  MOVE: 'MOVE',
  TIP_TILE_SHOW: 'tip_tile_show',
  TIP_TILE_HIDE: 'tip_tile_hide',
  SELECT_TILES: 'select_tiles',
  /** Map items are due to be drawn; carries their list. */
  ADD_TILES_RENDER: 'ADD_TILES_RENDER',
  REMOVE_TILES_RENDER: 'REMOVE_TILES_RENDER',
  /** The pictures around the camera's first place have loaded. */
  LOAD_RES_COMPLETE: 'LOAD_RES_COMPLETE',
} as const;
