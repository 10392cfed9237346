import { existsSync, readFileSync } from 'node:fs';
import { inflateRawSync } from 'node:zlib';
import { CACHE, hashOf, write } from './files';
import { pictureFonts } from './fonts';
import type { RasterTask } from './rasterWorker';
import { inWorker } from './workers';

/** A drawn picture without its empty edges. */
export interface Raster {
  /** Stands for what it shows. */
  hash: string;
  /** Size with the edges, and where the rest lies in it. */
  fullWidth: number;
  fullHeight: number;
  left: number;
  top: number;
  width: number;
  height: number;
  /** Red, green, blue, alpha; read when asked for. */
  pixels(): Uint8Array;
}

/** Goes up when the worker draws otherwise. */
const VERSION = '2';
const HEAD = 24;

/** Many places ask for the same picture at the same time. */
const underWay = new Map<string, Promise<void>>();

async function draw(file: string, svg: string, whole: boolean): Promise<void> {
  const fonts = svg.includes('<text') ? await pictureFonts() : [];
  write(file, await inWorker<Uint8Array>('rasterWorker', { svg, whole, fonts } satisfies RasterTask));
}

/** Draws SVG text on the next free core, or takes what was drawn from the same text before. */
export async function raster(svg: string, { whole = false } = {}): Promise<Raster> {
  const hash = hashOf(VERSION, whole ? 'whole' : '', svg);
  const file = `${CACHE}raster/${hash.slice(0, 2)}/${hash.slice(2)}`;
  if (!existsSync(file)) {
    const drawing = underWay.get(file) ?? draw(file, svg, whole);
    underWay.set(file, drawing);
    await drawing.finally(() => underWay.delete(file));
  }
  const data = readFileSync(file);
  const [fullWidth, fullHeight, left, top, width, height] = new Int32Array(
    Uint8Array.from(data.subarray(0, HEAD)).buffer,
  );
  return { hash, fullWidth, fullHeight, left, top, width, height, pixels: () => inflateRawSync(data.subarray(HEAD)) };
}
