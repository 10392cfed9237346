import type { Picture } from '../content/art/picture';
import { at, svg } from '../content/art/svg';
import type { Report } from './content';
import { hashOf } from './files';
import { type Pixels, renew } from './pictureFiles';
import { raster } from './raster';

/** A picture that lies alone. */
export type LoosePicture = Pick<Picture, 'width' | 'height' | 'room' | 'part' | 'isStretched' | 'isFirst' | 'draw'>;

/** Writes the pictures that the game loads one by one. */
export async function buildPictures(
  step: string,
  pictures: Record<string, LoosePicture>,
  report: Report,
): Promise<string[]> {
  const paths = Object.keys(pictures);
  /** Drawings of which several pictures are parts, by their text. */
  const scenes = new Map<string, Promise<Pixels>>();
  const sceneOf = (text: string): Promise<Pixels> => {
    const scene = scenes.get(text) ?? paint(text);
    scenes.set(text, scene);
    return scene;
  };
  let done = 0;
  report(step, done, paths.length);
  await Promise.all(
    Object.entries(pictures).map(async ([path, { width, height, room = [0, 0, 0, 0], part, draw, ...how }]) => {
      const [left, top, right, bottom] = room;
      if (part) {
        const text = svg(part.width, part.height, draw());
        const hash = hashOf(text, `${part.x} ${part.y}`);
        await renew(path, hash, async () => cut(await sceneOf(text), part.x, part.y, width, height));
      } else {
        const text = svg(width + left + right, height + top + bottom, at(left, top, draw()));
        const kind = how.isStretched ? 'stretched' : how.isFirst ? 'first' : 'drawing';
        await renew(path, hashOf(text), () => paint(text), kind);
      }
      report(step, ++done, paths.length);
    }),
  );
  return paths;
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
