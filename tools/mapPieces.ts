import { at, svg } from '../content/art/svg';
import { draw, isDecor, pieceOf } from '../content/garden/pieces';
import type { Unit } from '../content/garden/plan';
import { SUITS } from '../content/garden/shop';
import { hashOf, renew } from './files';
import { encode, type Pixels } from './pictures';
import { type Raster, raster } from './raster';

/** Larger than any piece, with its middle in it. */
const CANVAS = { width: 640, height: 560, x: 320, y: 400 };

/** A drawn piece of the map. */
export interface Piece {
  url: string;
  /** Where its picture begins, seen from the middle of the piece. */
  left: number;
  top: number;
}

/** Draws a piece once for the map, or once for each suit of the shop, and answers where its picture lies. */
export async function buildPiece(unit: Unit, number: number): Promise<{ piece: Piece; files: string[] } | undefined> {
  const suits = isDecor(unit.name) ? Array.from({ length: SUITS }, (_, i) => i + 1) : [1];
  const drawings = suits.map((suit) => draw(unit, suit));
  if (drawings[0] === undefined) return undefined;
  const { width, height, x, y } = CANVAS;
  const rasters = await Promise.all(drawings.map((drawing) => raster(svg(width, height, at(x, y, drawing)))));
  // The map holds one place for the pictures of all suits.
  const left = Math.min(...rasters.map((one) => one.left));
  const top = Math.min(...rasters.map((one) => one.top));
  const right = Math.max(...rasters.map((one) => one.left + one.width));
  const bottom = Math.max(...rasters.map((one) => one.top + one.height));
  const url = isDecor(unit.name) ? `map/1/${number}.png` : `map/scene/${pieceOf(unit)}.png`;
  const files = suits.map((suit) => (isDecor(unit.name) ? `dress/scene/${suit}/${number}.png` : `map/${url}`));
  await Promise.all(
    files.map((file, i) =>
      renew(file, hashOf(rasters[i].hash, `${left} ${top} ${right} ${bottom}`), () =>
        encode(file, framed(rasters[i], left, top, right - left, bottom - top)),
      ),
    ),
  );
  return { piece: { url, left: left - x, top: top - y }, files };
}

function framed(one: Raster, left: number, top: number, width: number, height: number): Pixels {
  const pixels = new Uint8Array(width * height * 4);
  const source = one.pixels();
  for (let row = 0; row < one.height; row++) {
    const from = row * one.width * 4;
    pixels.set(source.subarray(from, from + one.width * 4), ((row + one.top - top) * width + one.left - left) * 4);
  }
  return { width, height, pixels };
}
