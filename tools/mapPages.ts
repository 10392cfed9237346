import { plantPictures } from '../content/art/plantPictures';
import { at, svg } from '../content/art/svg';
import type { PictureSheet } from '../src/core/framework/assets/engineCustomSpriteSheet';
import { drawPage, pack, pageHash } from './atlas';
import { renew } from './pictureFiles';
import { type Raster, raster } from './raster';

/** A picture of the map, as the game asks for it. */
export interface MapPicture {
  /** Below "resource/". */
  path: string;
  /** Pictures that are seen together name the same page. */
  page: string;
  drawn: Raster;
  /** The box that the game places; the drawing may be smaller. */
  left: number;
  top: number;
  width: number;
  height: number;
}

/** A page, and where the pictures lie on it. */
export interface MapPage {
  file: string;
  frames: PictureSheet['frames'];
}

/** Writes the pages. Pictures that don't fit on one get a second. */
export async function buildPages(pictures: MapPicture[]): Promise<MapPage[]> {
  const names = [...new Set(pictures.map(({ page }) => page))];
  const built = names.map((name) =>
    buildPage(
      name,
      pictures.filter(({ page }) => page === name),
    ),
  );
  return (await Promise.all(built)).flat();
}

async function buildPage(name: string, pictures: MapPicture[]): Promise<MapPage[]> {
  const pages = pack([...new Map(pictures.map(({ drawn }) => [drawn.hash, drawn])).values()]);
  const built = pages.map((_, i): MapPage => ({ file: `map/pages/${name}${i ? `_${i}` : ''}.png`, frames: {} }));
  const places = new Map(pages.flatMap(({ sprites }) => sprites.map(([{ hash }, place]) => [hash, place])));
  for (const { path, drawn, left, top, width, height } of pictures) {
    const { atlas, x, y, width: w, height: h } = places.get(drawn.hash)!;
    const [offX, offY] = [drawn.left - left, drawn.top - top];
    built[atlas].frames[path] = { x, y, w, h, offX, offY, sourceW: width, sourceH: height };
  }
  await Promise.all(pages.map((page, i) => renew(built[i].file, pageHash(page), () => drawPage(page))));
  return built;
}

/** Pictures of so many flowers share a page: a young garden loads little of what it doesn't grow yet. */
const TOGETHER = 24;

/** What grows on the plots, kind by kind. */
export function drawPlants(): Promise<MapPicture[]> {
  return Promise.all(
    Object.entries(plantPictures).map(async ([path, { width, height, draw }], i) => {
      const picture = await raster(svg(width, height, at(0, 0, draw())));
      return { path, page: `plants${Math.floor(i / TOGETHER) + 1}`, drawn: picture, left: 0, top: 0, width, height };
    }),
  );
}
