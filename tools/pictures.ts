import type { Picture } from '../content/art/picture';
import { at, svg } from '../content/art/svg';
import { hashOf } from './files';
import { type Pixels, renew } from './pictureFiles';
import { raster } from './raster';
import { Step } from './steps';

/** A picture that lies alone. */
export type LoosePicture = Pick<Picture, 'width' | 'height' | 'room' | 'part' | 'isStretched' | 'isFirst' | 'draw'>;

const SOURCES = ['content/pictures.ts', 'content/garden/pictures.ts', 'tools/pictures.ts', 'tools/rasterWorker.ts'];

/** The pictures that the game loads one by one. */
export const pictures = new Step('pictures', SOURCES, async () => {
  const [{ PICTURES }, { gardenPictures }] = await Promise.all([
    import('../content/pictures'),
    import('../content/garden/pictures'),
  ]);
  const all: [string, LoosePicture][] = Object.entries({ ...PICTURES, ...gardenPictures });
  return new Map(all.map(([path, picture]) => [path, () => draw(path, picture)]));
});

async function draw(path: string, picture: LoosePicture): Promise<string[]> {
  const { width, height, room = [0, 0, 0, 0], part, isStretched, isFirst } = picture;
  if (part) {
    const text = svg(part.width, part.height, picture.draw());
    const hash = hashOf(text, `${part.x} ${part.y}`);
    await renew(path, hash, async () => cut(await sceneOf(text), part.x, part.y, width, height));
    return [path];
  }
  const [left, top, right, bottom] = room;
  const text = svg(width + left + right, height + top + bottom, at(left, top, picture.draw()));
  await renew(path, hashOf(text), () => paint(text), isStretched ? 'stretched' : isFirst ? 'first' : 'drawing');
  return [path];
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
