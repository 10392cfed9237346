// Solid things on the tile grid. One tile is a diamond of 64 x 32; x runs down-right, y down-left, z up in pixels.
// A piece is drawn round the middle of its footprint, (0, 0).
import { linear } from '../art/light';
import { closed, hi, inside, lo, range, SHADE, type Spot } from '../art/softShapes';
import { r, type Shapes, shape } from '../art/svg';

export const GLASS = '#A6DCF4';
export const PLINTH = '#D9CDBB';

export const iso = (x: number, y: number, z = 0): [number, number] => [(x - y) * 32, (x + y) * 16 - z];
/** The point of the tile grid at a place in pixels. */
export const tileAt = (x: number, y: number): [number, number] => [y / 32 + x / 64, y / 32 - x / 64];

// ---- footprints, in tiles
export const block = (w: number, d: number, round = 0.2, x = 0, y = 0): Spot[] =>
  [
    [1, 1],
    [-1, 1],
    [-1, -1],
    [1, -1],
  ].flatMap(([sx, sy], quarter) =>
    range(7, (i) => {
      const angle = ((quarter + i / 6) * Math.PI) / 2;
      return [x + sx * (w / 2 - round) + round * Math.cos(angle), y + sy * (d / 2 - round) + round * Math.sin(angle)];
    }),
  );
export const circle = (radius: number): Spot[] =>
  range(28, (i) => [radius * Math.cos((i / 14) * Math.PI), radius * Math.sin((i / 14) * Math.PI)]);

export const flat = (foot: Spot[], z: number, c: string) => shape(closed(foot.map(([x, y]) => iso(x, y, z))), c);
export const footShadow = (w: number, d: number, round = 0.6) =>
  shape(closed(block(w, d, round).map(([x, y]) => iso(x, y))), SHADE, 'opacity=".13" transform="translate(8 5)"');

function hull(points: Spot[]): Spot[] {
  const turn = (o: Spot, a: Spot, b: Spot) => (a[0] - o[0]) * (b[1] - o[1]) - (a[1] - o[1]) * (b[0] - o[0]);
  const half = (list: Spot[]) => {
    const found: Spot[] = [];
    for (const point of list) {
      while (found.length > 1 && turn(found.at(-2)!, found.at(-1)!, point) <= 0) found.pop();
      found.push(point);
    }
    return found.slice(0, -1);
  };
  const sorted = [...points].sort((a, b) => a[0] - b[0] || a[1] - b[1]);
  return [...half(sorted), ...half(sorted.reverse())];
}

/** A footprint raised from z by h: lit left wall, darker right wall, a soft turn between them, a light rim on the top. */
export function slab(foot: Spot[], z: number, h: number, c: string, top: string | null = hi(c, 0.25), dark = 0.26) {
  const [up, low] = [z + h, z].map((height) => foot.map(([x, y]) => iso(x, y, height)));
  const xs = low.map(([x]) => x);
  const [left, right] = [Math.min(...xs), Math.max(...xs)];
  const corner = low.reduce((front, point) => (point[1] > front[1] ? point : front))[0];
  const turn = (corner - left) / (right - left);
  const soft = Math.min(0.12, 9 / (right - left));
  const walls = linear([left, 0], [right, 0], [+(turn - soft).toFixed(3), c], [+(turn + soft).toFixed(3), lo(c, dark)]);
  const face = closed(up);
  return (
    shape(closed(hull([...low, ...up])), walls) +
    (top ? inside(face, shape(face, hi(top, 0.45)), shape(face, top, 'transform="translate(.8 1.8)"')) : '')
  );
}

/** Walls look down-left ('L', in the light) or down-right ('R'). */
export type Side = 'L' | 'R';
/** Draws on an upright wall: x runs right at 32 a tile, up is negative. */
export const wall = (side: Side, x: number, y: number, z: number, ...body: Shapes[]) =>
  `<g transform="matrix(1 ${side === 'L' ? 0.5 : -0.5} 0 1 ${iso(x, y, z).map(r).join(' ')})">${body.join('')}</g>`;
