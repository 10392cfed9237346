/** The colours of the game. Everything is painted with them and their own tones. */
export const C = {
  leaf: '#7CC36A',
  deepLeaf: '#3F8F5A',
  moss: '#2F6B4A',
  meadow: '#B9E08A',
  soil: '#A9744F',
  bark: '#7A5138',
  cream: '#FFF8E7',
  sand: '#F3E3C3',
  wood: '#D9A066',
  petal: '#FF7FA5',
  coral: '#FF9B71',
  honey: '#FFC857',
  red: '#F0604F',
  berry: '#F2557F',
  lilac: '#B79CED',
  sky: '#7CC8F2',
  diamond: '#5AD1E6',
  steel: '#C3D3E6',
  paper: '#FFFDF6',
  white: '#FFFFFF',
  ink: '#5B4636',
  soft: '#9A8570',
  dull: '#8B7355',
  off: '#8F8069',
};

/** Four tones make a surface: light (top of the face), face (its foot), edge (the lower rim), rim (round white text on it). */
export const HUE = {
  leaf: { light: '#A3DB84', face: '#6FBB5F', edge: '#46955A', rim: '#2F7A4B' },
  honey: { light: '#FFDD82', face: '#FFBE45', edge: '#E0922F', rim: '#A9641B' },
  sky: { light: '#A6DDF9', face: '#69BCEC', edge: '#4292C6', rim: '#2B6C9E' },
  petal: { light: '#FFA8C0', face: '#FF7699', edge: '#D9527C', rim: '#AB3560' },
  lilac: { light: '#CFBBF6', face: '#AE90E8', edge: '#8468C4', rim: '#5E4499' },
  cream: { light: '#FFFFFF', face: '#FFF1D3', edge: '#E3C795', rim: '' },
  sand: { light: '#FBEFD6', face: '#E6D3AC', edge: '#C7AC7B', rim: '' },
  wood: { light: '#F3CB93', face: '#D9A066', edge: '#A56A35', rim: '#8A5527' },
  grey: { light: '#E4DBCB', face: '#D3C8B5', edge: '#B5A78F', rim: '' },
};
export type Hue = keyof typeof HUE;

/** Of things without quality, then of quality 1 to 5. */
export const QUALITY: Hue[] = ['sand', 'leaf', 'sky', 'lilac', 'petal', 'honey'];

const rgb = (c: string) => [1, 3, 5].map((i) => Number.parseInt(c.slice(i, i + 2), 16));
const hex = (v: number[]) =>
  `#${v
    .map((x) =>
      Math.max(0, Math.min(255, Math.round(x)))
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`;
export function mix(a: string, b: string, k: number): string {
  const B = rgb(b);
  return hex(rgb(a).map((x, i) => x + (B[i] - x) * k));
}
/** The shade of a colour is the colour multiplied by itself, its light the colour screened with itself: both stay clean. */
export const deep = (c: string, k = 1) => mix(c, hex(rgb(c).map((x, i) => (x * x * [0.94, 0.9, 0.97][i]) / 255)), k);
export const pale = (c: string, k = 1) => mix(c, hex(rgb(c).map((x) => 255 - (255 - x) ** 2 / 255)), k);
