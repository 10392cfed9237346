// The hand of the garden and its people: plump shapes without outlines, lit from the top left.
import { C, mix } from './colours';
import { disc, star as starOutline } from './items';
import { at, clip, define, each, line, r, type Shapes, shape } from './svg';

export type Spot = number[];

/** Deep tone and morning light of a colour's family, so that no tone goes towards grey. */
function family(c: string): [string, string] {
  const [red, green, blue] = [1, 3, 5].map((i) => Number.parseInt(c.slice(i, i + 2), 16));
  if (green > red && green >= blue) return [C.moss, '#F2FAB4'];
  return blue > red ? ['#4A5FB4', '#F4FBFF'] : ['#8C4436', '#FFF6DC'];
}
export const lo = (c: string, k = 0.3) => mix(c, family(c)[0], k);
export const hi = (c: string, k = 0.4) => mix(c, family(c)[1], k);

export const range = <T>(n: number, make: (i: number) => T) => Array.from({ length: n }, (_, i) => make(i));
/** The same numbers for the same seed, from 0 to 1. */
export const random = (seed: number) => () => (seed = (seed * 16807) % 2147483647) / 2147483647;

// ---- outlines
const xy = (point: Spot) => point.map(r).join(' ');
export const path = (...points: Spot[]) => `M${points.map(xy).join('L')}`;
export const closed = (points: Spot[]) => `${path(...points)}Z`;
/** A box with round corners that stands on y, its middle at x. */
export const upright = (x: number, y: number, w: number, h: number, round: number) => {
  const q = Math.min(round, w / 2, h / 2);
  const [side, rise] = [r(w - 2 * q), r(h - 2 * q)];
  return `M${r(x - w / 2 + q)} ${r(y - h)}h${side}q${r(q)} 0 ${r(q)} ${r(q)}v${rise}q0 ${r(q)} ${r(-q)} ${r(q)}h${-side}q${r(-q)} 0 ${r(-q)} ${r(-q)}v${-rise}q0 ${r(-q)} ${r(q)} ${r(-q)}Z`;
};
/** An open curve that runs smoothly through points. */
export function curve(points: Spot[]): string {
  const p = (i: number) => points[Math.max(0, Math.min(points.length - 1, i))];
  const pull = (a: Spot, from: Spot, to: Spot) => xy([0, 1].map((j) => a[j] + (to[j] - from[j]) / 6));
  return (
    path(points[0]) +
    each(
      points.length - 1,
      (i) => `C${pull(p(i), p(i - 1), p(i + 1))} ${pull(p(i + 1), p(i + 2), p(i))} ${xy(p(i + 1))}`,
    )
  );
}
/** Round lobes on an ellipse: crowns, bushes, bunches of leaves. */
export function cloud(x: number, y: number, rx: number, ry: number, lobes = 9): string {
  const points = range(lobes, (i) => {
    const angle = ((i + 0.2 + 0.16 * Math.sin(i * 2.4)) / lobes) * 2 * Math.PI;
    return [x + rx * Math.cos(angle), y + ry * Math.sin(angle)];
  });
  const lobe = (from: Spot, to: Spot) => {
    const radius = r(Math.hypot(to[0] - from[0], to[1] - from[1]) * 0.58);
    return `A${radius} ${radius} 0 0 1 ${xy(to)}`;
  };
  return `${path(points[0])}${each(points, (point, i) => lobe(point, points[(i + 1) % lobes]))}Z`;
}

// ---- surfaces
/** Draws only where the outline is. */
export const inside = (d: string, ...body: Shapes[]) => clip(`<path d="${d}" clip-rule="evenodd"/>`, ...body);
/** A plump surface: base tone, a darker crescent at the lower right, a lighter one at the upper left. */
export function plump(d: string, c: string, edge = 4, dark = lo(c, 0.28), light = hi(c)): string {
  const moved = (by: number) => `transform="translate(${r(by)} ${r(by)})"`;
  // Each layer is no larger than the shape: drawing is quick only as long as nothing reaches far out.
  const core = clip(
    `<path d="${d}" ${moved(edge * 0.55)}/>`,
    shape(d, dark, moved(edge * 0.55)),
    shape(d, c, moved(-edge)),
  );
  return inside(d, shape(d, light), core);
}
/** A round bar: dark tone, then a narrower base tone moved towards the light. */
export const bar = (d: string, w: number, c: string) =>
  line(d, lo(c, 0.2), w) + line(d, c, w * 0.62, `transform="translate(${r(-w * 0.14)} ${r(-w * 0.12)})"`);
export const post = (x: number, y: number, h: number, w: number, c: string) => bar(`M${r(x)} ${r(y)}v${-h}`, w, c);
/** Fades from the middle to the edge, beginning at a share of the way. */
export const fading = (tone: string, opacity: number, from = 0) =>
  define(
    `<radialGradient id="@"><stop offset="${from}" stop-color="${tone}" stop-opacity="${opacity}"/>` +
      `<stop offset="1" stop-color="${tone}" stop-opacity="0"/></radialGradient>`,
  );
export const SHADE = '#2B2118';
/** Where a thing touches the ground. */
export const contact = (x: number, y: number, rx: number, ry = rx * 0.45) =>
  shape(disc(x, y, rx, ry), fading(SHADE, 0.18, 0.5));

// ---- small things that many pieces carry
export const leaf = (x: number, y: number, turn: number, length: number, c: string = C.leaf, w = length * 0.36) => {
  const [a, b, u, v] = [w, w * 0.8, -length * 0.3, -length * 0.8].map(r);
  return at(x, y, plump(`M0 0C${-a} ${u} ${-b} ${v} 0 ${-length}C${b} ${v} ${a} ${u} 0 0Z`, c, 2), 1, turn);
};
/** A little flower of five petals, for bushes, boxes and ribbons. */
export const posy = (radius: number, c: string, heart: string = C.honey) =>
  each(5, (i) => {
    const angle = (i / 5) * 2 * Math.PI;
    const tone = i === 2 || i === 3 ? lo(c, 0.1) : c;
    return shape(disc(radius * 0.8 * Math.sin(angle), -radius * 0.8 * Math.cos(angle), radius * 0.62), tone);
  }) + shape(disc(0, 0, radius * 0.5), heart);
export const bunch = (x: number, y: number, w: number, c: string) =>
  shape(cloud(x, y, w, w * 0.6, 7), C.deepLeaf) +
  each(
    [
      [-0.6, -0.3],
      [0.6, -0.4],
      [0, -0.9],
      [0, 0],
    ],
    ([u, v], i) => at(x + u * w, y + v * w, posy(w * 0.62, i % 2 ? hi(c, 0.3) : c, C.cream)),
  );
export const star = (x: number, y: number, radius: number, c: string = C.honey) =>
  plump(starOutline(x, y, radius), c, radius * 0.2);
