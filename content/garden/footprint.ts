// Where a thing of the plan stands in the game, and which tiles it covers on the screen.
import { range } from '../art/softShapes';
import { EXTENT, LAYERS, lockedBy, OUTSIDE, type Unit } from './plan';
import { iso } from './solids';

/** The tile that a thing is placed on, and its middle from that of the tile in pixels. */
export function standing({ x, y, depth }: Unit) {
  const [tileX, tileY] = depth ?? [Math.floor(x), Math.floor(y)];
  const [left, top] = iso(x - tileX - 0.5, y - tileY - 0.5);
  return { tileX, tileY, left: Math.round(left), top: Math.round(top) };
}

export function extent({ name, id, side, length }: Unit): [width: number, depth: number, height: number] {
  const [width, depth, height] = EXTENT[name === 'buildingLock' ? lockedBy(id!) : name];
  if (!side) return [width, depth, height];
  return side === 'L' ? [length!, depth, height] : [width, length!, height];
}

/** Does a thing hide a point of the ground? What stands is drawn up by its height. */
export function hides(unit: Unit, [x, y]: number[], height = extent(unit)[2]): boolean {
  const [width, depth] = extent(unit);
  const [dx, dy] = [x - unit.x, y - unit.y];
  return Math.max(-width / 2 - dx, -depth / 2 - dy, 0) <= Math.min(width / 2 - dx, depth / 2 - dy, height / 32) + 1e-9;
}

/** Is a point of the ground under what is seen outside its box? */
function isOutside(unit: Unit, [x, y]: number[]): boolean {
  const [dx, dy] = iso(x - unit.x, y - unit.y);
  return (OUTSIDE[unit.name] ?? []).some(
    ([left, top, width, height]) => dx >= left && dx < left + width && dy >= top && dy < top + height,
  );
}

/** The tiles whose middle it hides; on the ground alone with a height of 0. */
export function covered(unit: Unit, height?: number): [x: number, y: number][] {
  const beside = unit.beside && LAYERS.unit.find(({ name }) => name === unit.beside);
  if (beside) return [...covered({ ...unit, beside: undefined }, height), ...covered(beside, height)];
  const [x, y] = [Math.floor(unit.x), Math.floor(unit.y)];
  return range(25, (i) => i - 16)
    .flatMap((dx) => range(25, (i): [number, number] => [x + dx, y + i - 16]))
    .filter(([tileX, tileY]) => {
      const middle = [tileX + 0.5, tileY + 0.5];
      return hides(unit, middle, height) || (height === undefined && isOutside(unit, middle));
    });
}
