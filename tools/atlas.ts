import type { SpriteData } from '../src/engine/toolkit/packageData';
import { hashOf } from './files';
import type { Pixels } from './pictureFiles';
import type { Raster } from './raster';

const SIZE = 2048;
/** The colours of a packed page run within blocks of so many pixels: two pictures never share one. */
const BLOCK = 8;
/** The pixels round a picture repeat its edge, so that a stretched one doesn't fade at its end. */
const EDGE = 1;
const roomFor = (length: number) => Math.ceil((length + 2 * EDGE) / BLOCK) * BLOCK;

export interface Page {
  width: number;
  height: number;
  sprites: [Raster, SpriteData][];
}

/** Puts pictures on as few pages as it can: each at the lowest free place along the skyline, the highest ones first. */
export function pack(rasters: Raster[]): Page[] {
  const area = rasters.reduce((sum, one) => sum + roomFor(one.width) * roomFor(one.height), 0);
  const widest = Math.max(1, ...rasters.map((one) => roomFor(one.width)));
  let width = 128;
  while (width < SIZE && (width < widest || width * width < area * 1.05)) width *= 2;
  const sorted = [...rasters].sort((a, b) => b.height - a.height || b.width - a.width || (a.hash < b.hash ? -1 : 1));
  const pages: (Page & { line: Uint16Array })[] = [];
  for (const one of sorted) {
    const [w, h] = [roomFor(one.width), roomFor(one.height)];
    if (w > SIZE || h > SIZE) throw new Error(`A picture of ${one.width} x ${one.height} fits on no page.`);
    let page = pages.find((candidate) => place(candidate.line, w, h));
    if (!page) {
      page = { width, height: 0, sprites: [], line: new Uint16Array(width) };
      pages.push(page);
    }
    const { x, y } = place(page.line, w, h)!;
    page.line.fill(y + h, x, x + w);
    page.height = Math.max(page.height, y + h);
    const sprite: SpriteData = {
      atlas: pages.indexOf(page),
      x: x + EDGE,
      y: y + EDGE,
      width: one.width,
      height: one.height,
    };
    if (one.left) sprite.offsetX = one.left;
    if (one.top) sprite.offsetY = one.top;
    page.sprites.push([one, sprite]);
  }
  return pages.map(({ width, height, sprites }) => ({ width, height, sprites }));
}

function place(line: Uint16Array, w: number, h: number) {
  let best: { x: number; y: number } | undefined;
  for (let x = 0; x + w <= line.length; x += BLOCK) {
    let y = 0;
    for (let i = x; i < x + w; i++) {
      if (line[i] > y) {
        y = line[i];
        if (best && y >= best.y) break;
      }
    }
    if (y + h <= SIZE && (!best || y < best.y)) best = { x, y };
  }
  return best;
}

export const pageHash = (page: Page) =>
  hashOf(JSON.stringify([page.width, page.height, page.sprites.map(([one, at]) => [one.hash, at.x, at.y])]));

export function drawPage({ width, height, sprites }: Page): Pixels {
  const pixels = new Uint8Array(width * height * 4);
  for (const [one, { x, y }] of sprites) {
    const source = one.pixels();
    const wide = one.width * 4;
    for (let row = -1; row <= one.height; row++) {
      const from = Math.max(0, Math.min(one.height - 1, row)) * wide;
      const to = ((y + row) * width + x) * 4;
      pixels.set(source.subarray(from, from + wide), to);
      pixels.copyWithin(to - 4, to, to + 4);
      pixels.copyWithin(to + wide, to + wide - 4, to + wide);
    }
  }
  return { width, height, pixels };
}
