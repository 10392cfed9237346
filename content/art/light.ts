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

const BOX = 'x="-30%" y="-30%" width="160%" height="160%" color-interpolation-filters="sRGB"';
export const blur = (d: number, body: string) =>
  `<g filter="${define(`<filter id="@" ${BOX}><feGaussianBlur stdDeviation="${d}"/></filter>`)}">${body}</g>`;
/** Three tones of one colour across a box of half size s, from the light to the shade. */
export const sheen = (c: string, s = 56) =>
  linear(rotate([-s * 0.6, -s], -spin), rotate([s * 0.6, s], -spin), [0, pale(c, 0.4)], [0.5, c], [1, deep(c, 0.3)]);
/**
 * The light of the whole game as one filter. Away from the light a shape is multiplied by itself, towards it screened
 * with itself; `d` is how far that reaches in, `cast` how far its soft shadow falls on what lies below.
 */
const light = (d: number, cast: number) => {
  const moved = (from: string, x: number, y: number, soft: number) => {
    const [dx, dy] = rotate([x, y], -spin).map(r);
    return `<feOffset in="${from}" dx="${dx}" dy="${dy}"/><feGaussianBlur stdDeviation="${r(soft)}"/>`;
  };
  return define(`<filter id="@" ${BOX}>
${moved('SourceAlpha', -d * 0.7, -d, d * 0.8)}<feComposite in="SourceAlpha" operator="out" result="away"/>
${moved('SourceAlpha', d * 0.6, d * 0.8, d * 0.8)}<feComposite in="SourceAlpha" operator="out" result="near"/>
<feBlend in="SourceGraphic" in2="SourceGraphic" mode="multiply"/><feColorMatrix values=".89 0 0 0 0 0 .82 0 0 0 0 0 .93 0 0 0 0 0 1 0" result="dark"/>
<feComposite in2="away" operator="in"/><feComposite in2="SourceGraphic" operator="atop" result="shaded"/>
<feBlend in="SourceGraphic" in2="SourceGraphic" mode="screen"/><feComposite in2="near" operator="in"/><feComposite in2="shaded" operator="atop" result="body"/>
${moved('dark', cast * 0.5, cast, cast * 0.7)}<feColorMatrix values=".7 0 0 0 0 0 .62 0 0 0 0 0 .7 0 0 0 0 0 ${cast ? 0.4 : 0} 0" result="cast"/>
<feMerge><feMergeNode in="cast"/><feMergeNode in="body"/></feMerge></filter>`);
};
export const lit = (d: number, ...parts: Shapes[]) => `<g filter="${light(r(d), 0)}">${join(parts)}</g>`;
/** The same for what lies on something else: with a shadow. */
export const over = (d: number, ...parts: Shapes[]) => `<g filter="${light(r(d), r(d * 0.7))}">${join(parts)}</g>`;
