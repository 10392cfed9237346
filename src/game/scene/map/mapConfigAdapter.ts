import type { PictureSheet } from '../../../core/framework/assets/engineCustomSpriteSheet';
import { Dictionary } from '../../../core/framework/collections/dictionary';
import type { MapConfig } from '../../../core/framework/map/mapConfig';
import { IDMgr } from '../../../core/ui/mvc/idMgr';
import { MapToftConfig } from './mapToftConfig';

type NumberLike = number | string;

/** The layout file of a map. */
export interface MapLayout {
  data: {
    map: {
      version: NumberLike;
      backgroundcolor: string;
      id: NumberLike;
      name: string;
      width: NumberLike;
      height: NumberLike;
      tilewidth: NumberLike;
      tileheight: NumberLike;
      keylayertype: string;
      minix: NumberLike;
      miniy: NumberLike;
      miniscale: NumberLike;
      layers: { type: string; index: NumberLike; resources: { id: NumberLike; items: PlacedItem[] }[] }[];
    };
  };
  /** Where pictures of the map lie together. Those on none are files of their own. */
  pages?: PictureSheet[];
}

interface PlacedItem {
  id?: string;
  name: string;
  rid: NumberLike;
  x: number;
  y: number;
  ox?: NumberLike;
  oy?: NumberLike;
}

/** The road file of a map: numbers joined by commas, x and y of each tile in turn. */
export interface MapRoads {
  block: string;
  mask: string;
}

export function readLayout({ data: { map } }: MapLayout, config: MapConfig<MapToftConfig>): void {
  config.version = String(map.version);
  config.backGroundColor = map.backgroundcolor;
  config.mapId = Number(map.id);
  config.mapName = map.name;
  config.mapWidth = Number(map.width);
  config.mapHeight = Number(map.height);
  config.mapTileWidth = Number(map.tilewidth);
  config.mapTileHeight = Number(map.tileheight);
  config.keyLayer = map.keylayertype;
  config.minix = Number(map.minix);
  config.miniy = Number(map.miniy);
  config.miniscale = Number(map.miniscale);
  const packs = new Set<string>();
  config.layerTypes = new Dictionary();
  config.layers = map.layers.flatMap(({ type, index, resources }) => {
    config.layerTypes.set(type, Number(index));
    return resources.flatMap(({ id: packId, items }) => {
      packs.add(String(packId));
      return items.map((item) => {
        const toft = new MapToftConfig();
        toft.id = item.id ?? String(IDMgr.MapUnitId++);
        toft.name = item.name;
        toft.packId = packId;
        toft.layerType = type;
        toft.layerIndex = Number(index);
        toft.resourceId = Number(item.rid);
        toft.mapX = item.x;
        toft.mapY = item.y;
        toft.offsetX = Number(item.ox) || 0;
        toft.offsetY = Number(item.oy) || 0;
        return toft;
      });
    });
  });
  config.resPacks = [...packs];
}

export function readRoads(file: MapRoads, config: MapConfig<MapToftConfig>): void {
  config.roads = tiles(file.block);
  config.masks = new Dictionary();
  for (const [x, y] of tiles(file.mask)) config.masks.set(`${x}_${y}`, 1);
}

function tiles(text: string): [x: number, y: number][] {
  const numbers = text ? text.split(',').map(Number) : [];
  return Array.from({ length: numbers.length >> 1 }, (_, i) => [numbers[2 * i], numbers[2 * i + 1]]);
}
