import { Dictionary } from '../collections/dictionary';

/** A tile, or its distance from another one. */
export class MapToft {
  constructor(
    public x = 0,
    public y = 0,
    public z = 0,
  ) {}

  clone(): MapToft {
    return new MapToft(this.x, this.y, this.z);
  }
}

/** One picture of a resource pack, and how it lies on its tile. */
export class MapResourceConfig {
  resourceName = '';
  /** Path of the picture in the map folder. */
  resourcePath = '';
  offsetX = 0;
  offsetY = 0;
  scaleX = 1;
  scaleY = 1;
  /** The tiles that the picture covers, counted from its own. */
  clips?: MapToft[];

  constructor(
    readonly packId: string,
    readonly resourceId: string,
  ) {}

  get key(): string {
    return `${this.packId}_${this.resourceId}`;
  }

  get url(): string {
    return this.resourcePath;
  }
}

/** A map as its files describe it. `Item` is what the scene places on it. */
export class MapConfig<Item extends { clone(): Item }> {
  version = '';
  mapId = 0;
  mapName = '';
  backGroundColor = '';
  /** In tiles. */
  mapWidth = 0;
  mapHeight = 0;
  mapTileWidth = 0;
  mapTileHeight = 0;
  keyLayer = '';
  minix = 0;
  miniy = 0;
  miniscale = 0;

  /** The placed items, in the order of the file. */
  layers: Item[] = [];
  /** Ids of the resource packs that the items use. */
  resPacks: string[] = [];
  /** Layer name -> its index. */
  layerTypes = new Dictionary<number>();
  /** Pack id and resource id, joined by "_" -> the picture. */
  resMap = new Dictionary<MapResourceConfig>();
  /** Tiles that can be walked on. */
  roads: [x: number, y: number][] = [];
  /** "x_y" of the tiles on which units show through what stands before them. */
  masks = new Dictionary<1>();

  private tofts?: Item[];

  /** The scene's own copies of the placed items, made once. */
  getMapTofts(): Item[] {
    this.tofts ??= this.layers.map((item) => item.clone());
    return this.tofts;
  }

  /** New copies of the items at these places of `layers`. */
  getMapToftElementConfigs(positions: number[]): Item[] {
    return positions.filter((position) => this.layers[position]).map((position) => this.layers[position].clone());
  }

  dispose(): void {
    this.layers = [];
    this.resPacks = [];
    this.layerTypes.clear();
    this.tofts = undefined;
  }
}

/** A resource pack file. */
export interface MapResourcePack {
  data: {
    resources: {
      id: string | number;
      items: {
        rid: string | number;
        name: string;
        url: string;
        resOffsetX?: number | string;
        resOffsetY?: number | string;
        sx?: number | string;
        sy?: number | string;
        /** x0, y0, x1, y1 … */
        clip?: number[];
      }[];
    };
  };
}

/** Reads a resource pack into the pictures of a map. */
export function adaptMapResource(pack: MapResourcePack, target: Dictionary<MapResourceConfig>): void {
  const { id, items } = pack.data.resources;
  for (const item of items) {
    const resource = new MapResourceConfig(String(id), String(item.rid));
    resource.resourceName = item.name;
    resource.resourcePath = item.url;
    resource.offsetX = Number(item.resOffsetX) || 0;
    resource.offsetY = Number(item.resOffsetY) || 0;
    resource.scaleX = Number(item.sx) || 1;
    resource.scaleY = Number(item.sy) || 1;
    if (item.clip) resource.clips = pairs(item.clip).map(([x, y]) => new MapToft(x, y, 1));
    target.set(resource.key, resource);
  }
}

/** A flat list x0, y0, x1, y1 … as pairs. */
function pairs(list: number[]): [number, number][] {
  return Array.from({ length: list.length >> 1 }, (_, i) => [list[2 * i], list[2 * i + 1]]);
}
