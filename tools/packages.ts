import { pathToFileURL } from 'node:url';
import type { Picture } from '../content/art/picture';
import { at, svg } from '../content/art/svg';
import type { ImageItem, PackageData, SpriteData } from '../src/engine/toolkit/packageData';
import { drawPage, pack, pageHash } from './atlas';
import { RESOURCES, ROOT, write } from './files';
import { EARLY_PACKAGES } from './firstPictures';
import { type CompiledPackage, PackageCompiler, type PackageModule, SHARED } from './packageCompiler';
import { packageNames } from './packageTypes';
import { renew } from './pictureFiles';
import { type Raster, raster } from './raster';
import type { Parts } from './steps';

/** What writes the packages of interface/ with their atlases. */
export async function packageParts(): Promise<Parts> {
  const modules: Record<string, PackageModule> = {};
  for (const name of packageNames()) modules[name] = await import(pathToFileURL(`${ROOT}interface/${name}.ts`).href);
  const { packages } = new PackageCompiler(modules);
  return new Map([...packages].map(([name, one]) => [`UI/${name}`, () => buildPackage(one)]));
}

/** The picture as SVG, with the room that its shadow takes. */
function drawing({ width, height, room = [0, 0, 0, 0], draw }: Picture): string {
  const [left, top, right, bottom] = room;
  return svg(width + left + right, height + top + bottom, at(left, top, draw()));
}

async function buildPackage(home: CompiledPackage): Promise<string[]> {
  const pictures = [...home.pictures];
  const drawings = pictures.map(([, picture]) => drawing(picture));
  const kind = drawings.every((text) => text.includes('<text')) ? 'words' : 'drawing';
  const isEarly = EARLY_PACKAGES.includes(home.name);
  const rasters = await Promise.all(pictures.map(([, picture], i) => raster(drawings[i], { whole: !!picture.grid })));
  const own = new Map<string, Raster>();
  const next = new Map<string, Raster>();
  const lent = new Map<string, Raster>();
  const groupOf = (id: string) => (home.late.has(id) ? lent : home.next.has(id) ? next : own);
  for (const [i, [id]] of pictures.entries()) groupOf(id).set(rasters[i].hash, rasters[i]);
  for (const hash of own.keys()) next.delete(hash);
  for (const hash of [...own.keys(), ...next.keys()]) lent.delete(hash);
  const [ownPages, nextPages, lentPages] = [own, next, lent].map((group) => pack([...group.values()]));
  const pages = [...ownPages, ...nextPages, ...lentPages];
  const places = new Map<string, SpriteData>(
    pages.flatMap(({ sprites }, atlas) => sprites.map(([{ hash }, place]) => [hash, { ...place, atlas }])),
  );
  const data: PackageData = {
    id: home.id,
    name: home.name,
    atlases: pages.map((_, i) => `atlas${i}.png`),
    ...(pages.length > ownPages.length && { ownPages: ownPages.length, nextPages: nextPages.length }),
    ...(home.borrows && { borrowsFrom: SHARED }),
    items: [...pictures.map(([id, picture], i) => imageItem(id, picture, rasters[i], places)), ...home.components],
  };
  const atlases = pages.map(async (page, i) => {
    const name = `UI/${home.name}_atlas${i}.png`;
    await renew(name, pageHash(page), () => drawPage(page), isEarly && !lentPages.includes(page) ? 'first' : kind);
    return name;
  });
  const name = `UI/${home.name}.bin`;
  write(RESOURCES + name, JSON.stringify(data));
  return [name, ...(await Promise.all(atlases))];
}

function imageItem(id: string, picture: Picture, drawn: Raster, places: Map<string, SpriteData>): ImageItem {
  const { name, width, height, grid, room = [0, 0, 0, 0] } = picture;
  const sprite = places.get(drawn.hash)!;
  if (!grid) {
    // The room lies outside the picture's own box, so that it stands and scales by its drawing.
    const [offsetX, offsetY] = [(sprite.offsetX ?? 0) - room[0], (sprite.offsetY ?? 0) - room[1]];
    return { type: 'image', id, name, width, height, sprite: { ...sprite, offsetX, offsetY } };
  }
  // A margin of 0 means that the side isn't cut: the shadow beside it goes with the middle.
  const margins = grid.map((margin, i) => (margin ? margin + room[i] : 0)) as ImageItem['grid'];
  const size = { width: drawn.fullWidth, height: drawn.fullHeight };
  return { type: 'image', id, name, ...size, sprite, grid: margins, ...(picture.room && { room }) };
}
