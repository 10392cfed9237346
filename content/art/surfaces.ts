// What everything of the interface is made of: cushions are pressed, cards and panels carry, wells hold.
import { C, HUE, type Hue } from './colours';
import { at, define, join, oval, rect, type Shapes, shape } from './svg';

const stop = (tone: string, at = 0, opacity = 1) =>
  `<stop offset="${at}" stop-color="${tone}" stop-opacity="${opacity}"/>`;
export const fade = (top: string, foot: string) =>
  define(`<linearGradient id="@" x2="0" y2="1">${stop(top)}${stop(foot, 1)}</linearGradient>`);
export const veil = (from: number, to: number, tone: string = C.white) =>
  define(`<linearGradient id="@" x2="0" y2="1">${stop(tone, 0, from)}${stop(tone, 1, to)}</linearGradient>`);
export const glow = (tone: string, opacity = 1) =>
  define(`<radialGradient id="@">${stop(tone, 0, opacity)}${stop(tone, 1, 0)}</radialGradient>`);
/** Fades out at the left and the right end. */
export function softSides(width: number, height: number, ...body: Shapes[]): string {
  const sides = [stop(C.white, 0, 0), stop(C.white, 0.12), stop(C.white, 0.88), stop(C.white, 1, 0)].join('');
  const fill = define(`<linearGradient id="@">${sides}</linearGradient>`);
  const mask = define(`<mask id="@"><rect width="${width}" height="${height}" fill="${fill}"/></mask>`);
  return `<g mask="${mask}">${join(body)}</g>`;
}
export function shadow(body: string, soft = 6, opacity = 0.16): string {
  const box = 'x="-100%" y="-100%" width="300%" height="300%"';
  const filter = define(`<filter id="@" ${box}><feGaussianBlur stdDeviation="${soft}"/></filter>`);
  return `<g filter="${filter}" opacity="${opacity}">${body}</g>`;
}

export type State = 'normal' | 'pressed' | 'disabled';
interface CushionLook {
  state?: State;
  /** Height of the lower edge. */
  edge?: number;
  glint?: boolean;
}

/** Light or dark over the upper part of a face. */
const band = (x: number, y: number, w: number, h: number, r: number, fill: string) =>
  shape(
    `M${x} ${y + r}a${r} ${r} 0 0 1 ${r} ${-r}h${w - 2 * r}a${r} ${r} 0 0 1 ${r} ${r}` +
      `a${r} ${h - r} 0 0 1 ${-r} ${h - r}h${2 * r - w}a${r} ${h - r} 0 0 1 ${-r} ${r - h}Z`,
    fill,
  );

/** Under everything that can be pressed: contact shadow, lower edge, face, light band, one glint. */
export function cushion(
  x: number,
  y: number,
  w: number,
  h: number,
  r: number,
  hue: Hue,
  look: CushionLook = {},
): string {
  const { state = 'normal', edge = 8, glint = h > 56 } = look;
  const t = HUE[state === 'disabled' ? 'grey' : hue];
  const shiny = state === 'normal' && t.rim;
  const pressed = state === 'pressed';
  const down = pressed ? edge - 3 : 0;
  const face = h - edge;
  const round = Math.min(r, face / 2, w / 2);
  const cast = rect(x + 2, y + 8 + down, w - 4, h - 2 - down, r, C.ink);
  return join(
    shadow(cast, pressed ? 3 : 5, state === 'disabled' ? 0.1 : 0.18),
    rect(x, y + edge, w, face, r, t.edge),
    rect(x, y + down, w, face, r, pressed ? t.face : fade(t.light, t.face)),
    pressed && band(x, y + down, w, face * 0.6, round, veil(0.22, 0, t.rim || C.soil)),
    shiny && band(x + 5, y + 4, w - 10, face * 0.52, round - 4, veil(0.5, 0.1)),
    shiny && glint && rect(x + round * 0.62, y + 10, face * 0.2, 7, 4, C.white, 0.85),
  );
}

export const panel = (x: number, y: number, w: number, h: number, r = 36, face = fade('#FFFAEE', '#FFF3DB')) =>
  join(
    shadow(rect(x + 4, y + 14, w - 8, h - 4, r, C.ink), 12, 0.18),
    rect(x, y, w, h, r, '#DDBC86'),
    rect(x, y, w, h - 10, r, C.white),
    rect(x + 6, y + 6, w - 12, h - 22, r - 6, face),
  );
export const card = (x: number, y: number, w: number, h: number, r = 28, tone = C.paper, edge = '#E3CDA2') =>
  join(
    shadow(rect(x + 2, y + 6, w - 4, h - 2, r, C.ink), 4, 0.12),
    rect(x, y + 6, w, h - 6, r, edge),
    rect(x, y, w, h - 6, r, tone),
  );
export const well = (x: number, y: number, w: number, h: number, r = 32, tone = C.sand, lip = '#E2CDA4') =>
  rect(x, y, w, h, r, lip) + rect(x, y + 5, w, h - 5, r, tone);

/** A frame on its quality colour, with the middle at (cx, cy); a thing of 0.66 of its size goes in. */
export function cell(cx: number, cy: number, size: number, hue: Hue): string {
  const t = HUE[hue];
  const [x, y, r, m] = [cx - size / 2, cy - size / 2, size * 0.24, size * 0.065];
  const inner = (fill: string) => rect(x + m, y + m, size - 2 * m, size - 2 * m, r - m, fill);
  return join(
    shadow(rect(x + 3, y + 8, size - 6, size, r, C.ink), 5, 0.18),
    rect(x, y + 6, size, size, r, t.edge),
    rect(x, y, size, size, r, fade(t.light, t.face)),
    inner(t.light),
    inner(veil(0.75, 0)),
  );
}

/** The contact shadow of a thing that stands. */
export const ground = (cx: number, cy: number, r: number, opacity = 0.18) =>
  shadow(oval(cx, cy, r, r * 0.2, C.ink), 3, opacity);

/** Stripes that end in half circles, hanging from (0, 0). */
export function awning(w: number, h: number, n: number, a: string, b: string): string {
  const s = w / n;
  return join(
    Array.from({ length: n }, (_, i) => {
      const x = -w / 2 + i * s;
      return shape(`M${x} 0H${x + s}V${h - s / 2}A${s / 2} ${s / 2} 0 0 1 ${x} ${h - s / 2}Z`, i % 2 ? b : a);
    }),
  );
}

export const leafMark = (x: number, y: number, turn: number, size = 42, tone: string = C.leaf): Shapes =>
  at(
    x,
    y,
    [
      shape('M0 0C-18 -8 -18 -30 0 -42C18 -30 18 -8 0 0Z', C.deepLeaf),
      shape('M0 0C-18 -8 -18 -30 0 -42C-3 -28 -3 -12 0 0Z', tone),
    ],
    size / 42,
    turn,
  );
