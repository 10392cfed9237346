import { at, svg } from '../content/art/svg';
import { draw, isDecor, pieceOf } from '../content/garden/pieces';
import type { Unit } from '../content/garden/plan';
import { SUITS } from '../content/garden/shop';
import type { MapPicture } from './mapPages';
import { raster } from './raster';

/** Larger than any piece, with its middle in it. */
const CANVAS = { width: 640, height: 560, x: 320, y: 400 };

/** A drawn piece of the map. */
export interface Piece {
  url: string;
  /** Where its picture begins, seen from the middle of the piece. */
  left: number;
  top: number;
  /** Of a piece of the shop: one for each suit. */
  pictures: MapPicture[];
}

/** Draws a piece once for the map, or once for each suit of the shop. */
export async function drawPiece(unit: Unit, number: number): Promise<Piece | undefined> {
  const suits = isDecor(unit.name) ? Array.from({ length: SUITS }, (_, i) => i + 1) : [1];
  const drawings = suits.map((suit) => draw(unit, suit));
  if (drawings[0] === undefined) return undefined;
  const { width, height, x, y } = CANVAS;
  const rasters = await Promise.all(drawings.map((drawing) => raster(svg(width, height, at(x, y, drawing)))));
  // The map holds one place for the pictures of all suits.
  const left = Math.min(...rasters.map((one) => one.left));
  const top = Math.min(...rasters.map((one) => one.top));
  const box = {
    left,
    top,
    width: Math.max(...rasters.map((one) => one.left + one.width)) - left,
    height: Math.max(...rasters.map((one) => one.top + one.height)) - top,
  };
  const url = isDecor(unit.name) ? `map/1/${number}.png` : `map/scene/${pieceOf(unit)}.png`;
  const pictures = rasters.map((drawn, i) => ({
    ...(isDecor(unit.name)
      ? { path: `dress/scene/${suits[i]}/${number}.png`, page: `suit${suits[i]}` }
      : { path: `map/${url}`, page: 'scenery' }),
    drawn,
    ...box,
  }));
  return { url, left: left - x, top: top - y, pictures };
}
