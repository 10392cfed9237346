import type { SpriteData } from '../src/engine/toolkit/packageData';
import { hashOf } from './files';
import type { Pixels } from './pictureFiles';
import type { Raster } from './raster';

/** The colours of a packed page run within blocks of so many pixels: two pictures never share one. */
const BLOCK = 8;
/** The pixels round a picture repeat its edge, so that a stretched one doesn't fade at its end. */
const EDGE = 1;
/** A page is at most so wide and high (blocks), as old devices want it. */
const MOST = 2048 / BLOCK;
/** Pages are tried from the widest shape to the narrowest (width to that of a square), in such steps (blocks). */
const [WIDEST, NARROWEST, STEP] = [1.5, 0.7, 4];

export interface Page {
  width: number;
  height: number;
  sprites: [Raster, SpriteData][];
}

/** A picture with the blocks that it takes. */
interface Box {
  raster: Raster;
  width: number;
  height: number;
}

interface Filled {
  width: number;
  height: number;
  placed: { raster: Raster; x: number; y: number }[];
  left: Box[];
}

const blocksFor = (length: number) => Math.ceil((length + 2 * EDGE) / BLOCK);

/** Puts pictures on as few and small pages as it can. */
export function pack(rasters: Raster[]): Page[] {
  const pages: Page[] = [];
  let boxes = [...rasters]
    .sort((a, b) => b.height - a.height || b.width - a.width || (a.hash < b.hash ? -1 : 1))
    .map((one): Box => ({ raster: one, width: blocksFor(one.width), height: blocksFor(one.height) }));
  while (boxes.length > 0) {
    const { width, height, placed, left } = smallest(boxes);
    const atlas = pages.length;
    const sprites = placed.map(({ raster, x, y }): Page['sprites'][0] => {
      const { width, height, left, top } = raster;
      const place: SpriteData = { atlas, x: x * BLOCK + EDGE, y: y * BLOCK + EDGE, width, height };
      return [raster, { ...place, ...(left && { offsetX: left }), ...(top && { offsetY: top }) }];
    });
    pages.push({ width: width * BLOCK, height: height * BLOCK, sprites });
    boxes = left;
  }
  return pages;
}

/** The smallest page that holds all of them, or else most. */
function smallest(boxes: Box[]): Filled {
  const side = Math.sqrt(boxes.reduce((sum, { width, height }) => sum + width * height, 0));
  const widest = Math.max(...boxes.map(({ width }) => width));
  const tallest = boxes[0].height;
  if (Math.max(widest, tallest) > MOST) {
    throw new Error(`Pictures up to ${widest * BLOCK} x ${tallest * BLOCK} fit on no page.`);
  }
  let width = Math.max(widest, Math.min(MOST, Math.floor(side * WIDEST)));
  let best = fill(boxes, width);
  while ((width -= STEP) >= Math.max(widest, side * NARROWEST)) {
    const next = fill(boxes, width);
    const isSmaller = next.width * next.height < best.width * best.height;
    if (next.left.length < best.left.length || (next.left.length === best.left.length && isSmaller)) best = next;
  }
  return best;
}

/** Each comes to the first free place from the top, the highest ones first: the small ones fill what these leave. */
function fill(boxes: Box[], width: number): Filled {
  const taken = new Uint8Array(width * MOST);
  const filled: Filled = { width, height: 0, placed: [], left: [] };
  for (const box of boxes) {
    const place = freePlace(taken, width, box);
    if (!place) {
      filled.left.push(box);
      continue;
    }
    const { x, y } = place;
    for (let row = y; row < y + box.height; row++) taken.fill(1, row * width + x, row * width + x + box.width);
    filled.height = Math.max(filled.height, y + box.height);
    filled.placed.push({ raster: box.raster, x, y });
  }
  return filled;
}

function freePlace(taken: Uint8Array, width: number, box: Box) {
  for (let y = 0; y + box.height <= MOST; y++) {
    for (let x = 0; x + box.width <= width; ) {
      const next = behindTaken(taken, width, box, x, y);
      if (next === x) return { x, y };
      x = next;
    }
  }
  return null;
}

/** The first column that may be free behind what lies in the way there; the same one when nothing does. */
function behindTaken(taken: Uint8Array, width: number, box: Box, x: number, y: number): number {
  for (let row = y; row < y + box.height; row++) {
    const start = row * width;
    for (let column = x + box.width - 1; column >= x; column--) if (taken[start + column]) return column + 1;
  }
  return x;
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
