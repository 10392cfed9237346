import { existsSync, readFileSync } from 'node:fs';
import sharp, { type Sharp } from 'sharp';
import { CACHE, hashOf, RESOURCES, write } from './files';

export interface Pixels {
  width: number;
  height: number;
  /** Red, green, blue, alpha. */
  pixels: Uint8Array;
}

/** Goes up when the same pixels give another file. */
const VERSION = '3';

/**
 * How a picture is packed. Most lose a little that nobody sees, and the first ones, for which the player waits, some more.
 * Words have few colours and sharp edges: they get smaller without any loss. What the game stretches far is a JPEG, which
 * keeps soft colours smoother.
 */
const PACKED = {
  drawing: (picture: Sharp) => picture.webp({ quality: 85, alphaQuality: 95 }),
  first: (picture: Sharp) => picture.webp({ quality: 75, effort: 5 }),
  words: (picture: Sharp) => picture.webp({ lossless: true }),
  stretched: (picture: Sharp) => picture.jpeg({ quality: 78, chromaSubsampling: '4:4:4', mozjpeg: true }),
};

/**
 * Makes a picture file of the game, unless it already shows what is wanted. Its name may say png or jpg: browsers look at
 * what a file holds.
 */
export async function renew(
  path: string,
  wanted: string,
  make: () => Pixels | Promise<Pixels>,
  kind: keyof typeof PACKED = 'drawing',
): Promise<void> {
  const stamp = `${CACHE}files/${path}`;
  const mark = hashOf(VERSION, kind, wanted);
  if (existsSync(RESOURCES + path) && existsSync(stamp) && readFileSync(stamp, 'utf8') === mark) return;
  const { width, height, pixels } = await make();
  const picture = sharp(pixels, { raw: { width, height, channels: 4 } });
  write(RESOURCES + path, await PACKED[kind](picture).toBuffer());
  write(stamp, mark);
}
