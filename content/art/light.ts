// The one light of the game. It comes from the top left.
import { deep, pale } from './colours';
import { define, each, join, r, type Shapes } from './svg';

export const RAD = Math.PI / 180;
export type Point = [number, number];
export const rotate = ([x, y]: number[], angle: number): Point => [
  x * Math.cos(angle * RAD) - y * Math.sin(angle * RAD),
  x * Math.sin(angle * RAD) + y * Math.cos(angle * RAD),
];

let spin = 0;
type Stop = [offset: number, colour: string, opacity?: number];
const gradient = (kind: string, place: string, stops: Stop[]) =>
  define(
    `<${kind}Gradient id="@" gradientUnits="userSpaceOnUse" ${place}>` +
      each(stops, ([o, c, a = 1]) => `<stop offset="${o}" stop-color="${c}" stop-opacity="${a}"/>`) +
      `</${kind}Gradient>`,
  );
export const linear = ([x1, y1]: number[], [x2, y2]: number[], ...stops: Stop[]) =>
  gradient('linear', `x1="${r(x1)}" y1="${r(y1)}" x2="${r(x2)}" y2="${r(y2)}"`, stops);
export const radial = (x: number, y: number, rad: number, ...stops: Stop[]) =>
  gradient('radial', `cx="${r(x)}" cy="${r(y)}" r="${r(rad)}"`, stops);
/** Draws something moved, scaled and turned. What `draw` makes knows the turn, so its light still comes from the top left. */
export const put = (x: number, y: number, scale: number, angle: number, draw: () => string) => {
  spin += angle;
  const body = draw();
  spin -= angle;
  return `<g transform="translate(${r(x)} ${r(y)}) rotate(${r(angle)}) scale(${scale})">${body}</g>`;
};

const known = new Map<string, unknown>();
/** Works something out that many pictures show: once for everything that it depends on, and for each turn of the light. */
export function once<T>(on: unknown, work: () => T): T {
  const key = JSON.stringify([spin, on]);
  if (!known.has(key)) known.set(key, work());
  return known.get(key) as T;
}

const BOX = 'x="-30%" y="-30%" width="160%" height="160%" color-interpolation-filters="sRGB"';
export const blur = (d: number, body: string) =>
  `<g filter="${define(`<filter id="@" ${BOX}><feGaussianBlur stdDeviation="${d}"/></filter>`)}">${body}</g>`;
/** Three tones of one colour across a box of half size s, from the light to the shade. */
export const sheen = (c: string, s = 56) =>
  linear(rotate([-s * 0.6, -s], -spin), rotate([s * 0.6, s], -spin), [0, pale(c, 0.4)], [0.5, c], [1, deep(c, 0.3)]);
/**
 * The light of the whole game as one filter. Away from the light a shape is multiplied by itself, towards it screened
 * with itself; `d` is how far that reaches in, `cast` how far its soft shadow falls on what lies below. To blur takes
 * longer than all the rest, so it is done once: the shadow has a sharper edge of the same.
 */
const light = (d: number, cast: number) => {
  const moved = (x: number, y: number) => {
    const [dx, dy] = rotate([x, y], -spin).map(r);
    return `<feOffset in="soft" dx="${dx}" dy="${dy}"/>`;
  };
  const shadow = `${moved(cast * 0.5, cast)}<feColorMatrix values=".7 0 0 0 0 0 .62 0 0 0 0 0 .7 0 0 0 0 0 .55 -.08"/>
<feComposite in="body" operator="over"/>`;
  return define(`<filter id="@" ${BOX}>
<feBlend in="SourceGraphic" in2="SourceGraphic" mode="screen" result="bright"/>
<feBlend in="SourceGraphic" in2="SourceGraphic" mode="multiply"/><feColorMatrix values=".89 0 0 0 0 0 .82 0 0 0 0 0 .93 0 0 0 0 0 1 0" result="dark"/>
<feGaussianBlur stdDeviation="${r(d * 0.8)}" result="soft"/>
${moved(-d * 0.7, -d)}<feComposite in="dark" operator="out"/><feComposite in2="SourceGraphic" operator="atop" result="shaded"/>
${moved(d * 0.6, d * 0.8)}<feComposite in="bright" operator="out"/><feComposite in2="shaded" operator="atop" result="body"/>
${cast ? shadow : ''}</filter>`);
};
export const lit = (d: number, ...parts: Shapes[]) => `<g filter="${light(r(d), 0)}">${join(parts)}</g>`;
/** The same for what lies on something else: with a shadow. */
export const over = (d: number, ...parts: Shapes[]) => `<g filter="${light(r(d), r(d * 0.7))}">${join(parts)}</g>`;
