import { availableParallelism } from 'node:os';
import type { Picture } from '../content/art/picture';
import { at, svg } from '../content/art/svg';
import type { Report } from './content';
import { hashOf, whenChanged } from './files';
import { type Pixels, renew } from './pictureFiles';
import { raster } from './raster';

/** A picture that lies alone. */
export type LoosePicture = Pick<Picture, 'width' | 'height' | 'room' | 'part' | 'isStretched' | 'isFirst' | 'draw'>;

const SOURCES = ['content/pictures.ts', 'content/garden/pictures.ts', 'tools/pictures.ts', 'tools/rasterWorker.ts'];

let known: Promise<Map<string, LoosePicture>> | undefined;
/** All of them by their paths. What draws is loaded only when there is something to draw. */
function loosePictures(): Promise<Map<string, LoosePicture>> {
  known ??= loadPictures();
  return known;
}

async function loadPictures(): Promise<Map<string, LoosePicture>> {
  const [{ PICTURES }, { gardenPictures }] = await Promise.all([
    import('../content/pictures'),
    import('../content/garden/pictures'),
  ]);
  return new Map(Object.entries({ ...PICTURES, ...gardenPictures }));
}

/**
 * Writes the pictures that the game loads one by one. Only so many are drawn `together`: one that the game asks for meanwhile
 * comes next.
 */
export function buildPictures(report: Report, together = 2 * availableParallelism()): Promise<void> {
  return whenChanged('pictures', SOURCES, async () => {
    const paths = [...(await loosePictures()).keys()];
    const left = paths.values();
    let done = 0;
    report('pictures', done, paths.length);
    const drawOn = async () => {
      for (const path of left) {
        await drawPicture(path);
        report('pictures', ++done, paths.length);
      }
    };
    await Promise.all(Array.from({ length: together }, drawOn));
    return paths;
  });
}

const begun = new Map<string, Promise<void>>();
/** Comes when the picture can be loaded, or at once when there is none of that name. */
export function drawPicture(path: string): Promise<void> {
  const drawing = begun.get(path) ?? draw(path);
  begun.set(path, drawing);
  // One that fails now, as on a full disk, may succeed when it is asked for again.
  drawing.catch(() => begun.delete(path));
  return drawing;
}

async function draw(path: string): Promise<void> {
  const picture = (await loosePictures()).get(path);
  if (!picture) return;
  const { width, height, room = [0, 0, 0, 0], part, isStretched, isFirst } = picture;
  if (part) {
    const text = svg(part.width, part.height, picture.draw());
    const hash = hashOf(text, `${part.x} ${part.y}`);
    await renew(path, hash, async () => cut(await sceneOf(text), part.x, part.y, width, height));
    return;
  }
  const [left, top, right, bottom] = room;
  const text = svg(width + left + right, height + top + bottom, at(left, top, picture.draw()));
  await renew(path, hashOf(text), () => paint(text), isStretched ? 'stretched' : isFirst ? 'first' : 'drawing');
}

/** Drawings of which several pictures are parts, by their text. */
const scenes = new Map<string, Promise<Pixels>>();
function sceneOf(text: string): Promise<Pixels> {
  const scene = scenes.get(text) ?? paint(text);
  scenes.set(text, scene);
  return scene;
}

export async function paint(text: string): Promise<Pixels> {
  const drawn = await raster(text, { whole: true });
  return { width: drawn.width, height: drawn.height, pixels: drawn.pixels() };
}

export function cut(from: Pixels, left: number, top: number, width: number, height: number): Pixels {
  const pixels = new Uint8Array(width * height * 4);
  for (let row = 0; row < height; row++) {
    const start = ((top + row) * from.width + left) * 4;
    pixels.set(from.pixels.subarray(start, start + width * 4), row * width * 4);
  }
  return { width, height, pixels };
}
