import { covered, standing } from '../content/garden/footprint';
import { SIZE, START, walkable } from '../content/garden/land';
import { isDecor, pieceOf } from '../content/garden/pieces';
import { LAYERS, SCENERY, type Scenery, type Unit } from '../content/garden/plan';
import { LAND } from '../content/garden/plots';
import type { PictureSheet } from '../src/core/framework/assets/engineCustomSpriteSheet';
import { MapLayerBaseType, MapTileSize } from '../src/core/framework/map/mapConstants';
import { RESOURCES, write } from './files';
import { buildGround, groundPieces } from './groundPages';
import { buildPages, drawPlants, type MapPage } from './mapPages';
import { drawPiece, type Piece } from './mapPieces';
import { drawScreenPictures } from './screenPages';

const MAP = 101;
/** The packs that pictures of the map are listed in. */
const [GROUND, THINGS, SHOP] = [101, 102, 1];
/** A piece of the ground to the right or below lies so many tiles further. */
const NEXT = { right: [8, -8], down: [15, 15] };

interface PackItem {
  rid: string;
  url: string;
  resOffsetX?: number;
  resOffsetY?: number;
  /** The tiles that it covers, from its own: they take its taps. */
  clip?: number[];
}
interface PlacedItem {
  id?: string;
  name: string;
  rid: string;
  x: number;
  y: number;
  ox?: number;
  oy?: number;
}
interface Group {
  id: number;
  items: PlacedItem[];
}

/** Each picture with its footprint once. */
class Pack {
  readonly items: PackItem[] = [];
  private readonly known = new Map<string, string>();

  add(item: Omit<PackItem, 'rid'>): string {
    const key = JSON.stringify(item);
    let rid = this.known.get(key);
    if (!rid) {
      rid = String(this.items.length + 1);
      this.known.set(key, rid);
      this.items.push({ rid, ...item });
    }
    return rid;
  }
}

/** Writes layout, roads and packs of the map with all their pictures, and answers the files. */
export async function buildMapFiles(): Promise<string[]> {
  const files: string[] = [];
  const packs = new Map([GROUND, THINGS, SHOP].map((id) => [id, new Pack()]));
  const put = (path: string, data: object) => {
    write(RESOURCES + path, JSON.stringify(data));
    files.push(path);
  };

  const pieces = new Map<string, Piece>();
  const pages = await drawMap(pieces);
  const background = groundPieces.map(
    ({ column, row, name }, i): PlacedItem => ({
      name: String(i + 1),
      rid: packs.get(GROUND)!.add({ url: `map/${MAP}/${name}` }),
      x: START[0] + NEXT.right[0] * column + NEXT.down[0] * row,
      y: START[1] + NEXT.right[1] * column + NEXT.down[1] * row,
    }),
  );

  const place = (unit: Unit): [pack: number, item: PlacedItem] => {
    const pack = isDecor(unit.name) ? SHOP : THINGS;
    const { tileX, tileY, left, top } = standing(unit);
    const scenery = SCENERY.indexOf(unit.name as Scenery) + 1;
    const rid = packs.get(pack)!.add(packItem(unit, pieces.get(pieceOf(unit)), !scenery, tileX, tileY));
    const item: PlacedItem = { name: scenery ? String(scenery) : unit.name, rid, x: tileX, y: tileY };
    if (unit.id) item.id = String(unit.id);
    if (left) item.ox = left;
    if (top) item.oy = top;
    return [pack, item];
  };
  const layers: [string, Group[]][] = [
    [MapLayerBaseType.BACKGROUND, [{ id: GROUND, items: background }]],
    ...Object.entries(LAYERS).map(([type, units]): [string, Group[]] => [type, grouped(units.map(place))]),
  ];
  const { TILE_WIDTH: tilewidth, TILE_HEIGHT: tileheight } = MapTileSize;
  const map = {
    version: 1,
    backgroundcolor: '0xffffff',
    id: MAP,
    name: String(MAP),
    width: SIZE,
    height: SIZE,
    tilewidth,
    tileheight,
    keylayertype: '',
    minix: 0,
    miniy: 0,
    miniscale: 1,
    layers: layers.map(([type, resources], index) => ({ type, index, name: 'layer', resources })),
  };
  put(`map/resources/map/${MAP}.json`, { data: { map }, pages: pages.map(sheetOf) });
  put(`map/resources/map/server/${MAP}.json`, {
    id: MAP,
    width: SIZE,
    height: SIZE,
    block: walkable().join(),
    mask: '',
  });
  for (const [id, { items }] of packs) {
    put(`map/resources/res/${id}.json`, { data: { resources: { id: String(id), items } } });
  }
  return [...files, ...pages.map(({ file }) => file)];
}

/** Draws what stands and grows on the map, and answers the pages with all its pictures. */
async function drawMap(pieces: Map<string, Piece>): Promise<MapPage[]> {
  const kinds = new Map(
    Object.values(LAYERS)
      .flat()
      .map((unit) => [pieceOf(unit), unit]),
  );
  const ground = buildGround(`map/map/${MAP}/`);
  const plants = drawPlants();
  const screens = drawScreenPictures();
  const draw = [...kinds].map(async ([name, unit], i) => {
    const piece = await drawPiece(unit, i + 1);
    if (piece) pieces.set(name, piece);
    return piece?.pictures ?? [];
  });
  const pages = await buildPages([...(await Promise.all(draw)).flat(), ...(await plants), ...(await screens)]);
  return [...(await ground), ...pages];
}

/** A page by the addresses under which the game asks for its pictures. */
const sheetOf = ({ file, frames }: MapPage): PictureSheet => ({
  file: `resource/${file}`,
  isFirst: /\/(ground|scenery)/.test(file) || undefined,
  frames: Object.fromEntries(Object.entries(frames).map(([path, frame]) => [`resource/${path}`, frame])),
});

/** Items one after the other that come from the same pack. Their order tells which lies on top. */
function grouped(items: [pack: number, item: PlacedItem][]): Group[] {
  const groups: Group[] = [];
  for (const [id, item] of items) {
    if (groups.at(-1)?.id !== id) groups.push({ id, items: [] });
    groups.at(-1)!.items.push(item);
  }
  return groups;
}

/** Pictures lie round the middle of a tile; the game counts from its upper corner. */
const MIDDLE = MapTileSize.TILE_HEIGHT / 2;

function packItem(unit: Unit, piece: Piece | undefined, takesTaps: boolean, x: number, y: number) {
  if (/farm$/i.test(unit.name))
    return { url: 'map/scene/21010002.png', resOffsetX: -LAND.x, resOffsetY: MIDDLE - LAND.y };
  const item: Omit<PackItem, 'rid'> = { url: piece?.url ?? `map/scene/${unit.name}.png` };
  if (piece) Object.assign(item, { resOffsetX: piece.left, resOffsetY: MIDDLE + piece.top });
  // Floor tiles are found by their zone.
  if (takesTaps && unit.name !== 'tile') item.clip = covered(unit).flatMap(([tileX, tileY]) => [tileX - x, tileY - y]);
  return item;
}
