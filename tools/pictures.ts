import jpeg from 'jpeg-js';
import type { Picture } from '../content/art/picture';
import { at, svg } from '../content/art/svg';
import { encodePng } from './atlas';
import type { Report } from './content';
import { hashOf, renew } from './files';
import { raster } from './raster';

/** A picture that lies alone. */
export type LoosePicture = Pick<Picture, 'width' | 'height' | 'room' | 'draw'>;
export interface Pixels {
  width: number;
  height: number;
  pixels: Uint8Array;
}

/** Writes the pictures that the game loads one by one, as their names say: png, or jpg for large ones without holes. */
export async function buildPictures(
  step: string,
  pictures: Record<string, LoosePicture>,
  report: Report,
): Promise<string[]> {
  const paths = Object.keys(pictures);
  let done = 0;
  report(step, done, paths.length);
  await Promise.all(
    Object.entries(pictures).map(async ([path, { width, height, room = [0, 0, 0, 0], draw }]) => {
      const [left, top, right, bottom] = room;
      const text = svg(width + left + right, height + top + bottom, at(left, top, draw()));
      await renew(path, hashOf(text), async () => {
        const drawn = await raster(text, { whole: true });
        return encode(path, { width: drawn.width, height: drawn.height, pixels: drawn.pixels() });
      });
      report(step, ++done, paths.length);
    }),
  );
  return paths;
}

export async function encode(path: string, picture: Pixels): Promise<Uint8Array> {
  if (!path.endsWith('.jpg')) return encodePng(picture);
  const { width, height, pixels } = picture;
  return jpeg.encode({ width, height, data: Buffer.from(pixels) }, 86).data;
}
