import { existsSync, readFileSync } from 'node:fs';
import jpeg from 'jpeg-js';
import { at, svg } from '../content/art/svg';
import { PICTURES } from '../content/pictures';
import { encodePng } from './atlas';
import type { Report } from './content';
import { CACHE, hashOf, RESOURCES, write } from './files';
import { raster } from './raster';

/** Writes the pictures that the game loads one by one, as their names say: png, or jpg for large ones without holes. */
export async function buildPictures(report: Report): Promise<string[]> {
  const all = Object.entries(PICTURES);
  let done = 0;
  report('pictures', done, all.length);
  await Promise.all(
    all.map(async ([path, { width, height, room = [0, 0, 0, 0], draw }]) => {
      const [left, top, right, bottom] = room;
      const text = svg(width + left + right, height + top + bottom, at(left, top, draw()));
      const stamp = `${CACHE}pictures/${path}`;
      const wanted = hashOf(text);
      if (!existsSync(RESOURCES + path) || !existsSync(stamp) || readFileSync(stamp, 'utf8') !== wanted) {
        const drawn = await raster(text, { whole: true });
        const picture = { width: drawn.width, height: drawn.height, pixels: drawn.pixels() };
        write(RESOURCES + path, path.endsWith('.jpg') ? asJpeg(picture) : await encodePng(picture));
        write(stamp, wanted);
      }
      report('pictures', ++done, all.length);
    }),
  );
  return all.map(([path]) => path);
}

const asJpeg = ({ width, height, pixels }: { width: number; height: number; pixels: Uint8Array }) =>
  jpeg.encode({ width, height, data: Buffer.from(pixels) }, 86).data;
