import { svg } from '../content/art/svg';
import { covered, standing } from '../content/garden/footprint';
import { ground } from '../content/garden/ground';
import { SEEN, SIZE, START, walkable } from '../content/garden/land';
import { isDecor, pieceOf } from '../content/garden/pieces';
import { LAYERS, SCENERY, type Scenery, type Unit } from '../content/garden/plan';
import { LAND } from '../content/garden/plots';
import { MapLayerBaseType, MapTileSize } from '../src/framework/map/mapConstants';
import type { Report } from './content';
import { hashOf, RESOURCES, renew, write } from './files';
import { buildPiece, type Piece } from './mapPieces';
import { encode, type Pixels } from './pictures';
import { raster } from './raster';

const MAP = 101;
/** The packs that pictures of the map are listed in. */
const [GROUND, THINGS, SHOP] = [101, 102, 1];
/** The ground is cut into pieces, and a piece to the right or below lies so many tiles further. */
const CUT = { width: 512, height: 480, right: [8, -8], down: [15, 15] };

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
export async function buildMapFiles(report: Report): Promise<string[]> {
  const files: string[] = [];
  const packs = new Map([GROUND, THINGS, SHOP].map((id) => [id, new Pack()]));
  const put = (path: string, data: object) => {
    write(RESOURCES + path, JSON.stringify(data));
    files.push(path);
  };

  const all = Object.values(LAYERS).flat();
  const kinds = [...new Map(all.map((unit) => [pieceOf(unit), unit])).values()];
  const columns = Math.ceil(SEEN.width / CUT.width);
  const rows = Math.ceil(SEEN.height / CUT.height);
  const total = kinds.length + columns * rows;
  let done = 0;
  report('map', done, total);

  const pieces = new Map<string, Piece>();
  const draw = kinds.map(async (unit, i) => {
    const built = await buildPiece(unit, i + 1);
    report('map', ++done, total);
    if (!built) return;
    pieces.set(pieceOf(unit), built.piece);
    files.push(...built.files);
  });
  const background: PlacedItem[] = [];
  const text = svg(columns * CUT.width, rows * CUT.height, ground());
  let painted: Promise<Pixels> | undefined;
  const paint = Array.from({ length: columns * rows }, async (_, i) => {
    const [column, row] = [i % columns, Math.floor(i / columns)];
    const url = `map/${MAP}/${String(i + 1).padStart(2, '0')}.jpg`;
    background.push({
      name: String(i + 1),
      rid: packs.get(GROUND)!.add({ url }),
      x: START[0] + CUT.right[0] * column + CUT.down[0] * row,
      y: START[1] + CUT.right[1] * column + CUT.down[1] * row,
    });
    files.push(`map/${url}`);
    await renew(`map/${url}`, hashOf(text), async () => {
      painted ??= whole(text);
      return encode(url, cut(await painted, column * CUT.width, row * CUT.height));
    });
    report('map', ++done, total);
  });
  await Promise.all([...draw, ...paint]);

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
  put(`map/resources/map/${MAP}.json`, { data: { map } });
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
  return files;
}

async function whole(text: string): Promise<Pixels> {
  const drawn = await raster(text, { whole: true });
  return { width: drawn.width, height: drawn.height, pixels: drawn.pixels() };
}

function cut(from: Pixels, left: number, top: number): Pixels {
  const { width, height } = CUT;
  const pixels = new Uint8Array(width * height * 4);
  for (let row = 0; row < height; row++) {
    const start = ((top + row) * from.width + left) * 4;
    pixels.set(from.pixels.subarray(start, start + width * 4), row * width * 4);
  }
  return { width, height, pixels };
}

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
