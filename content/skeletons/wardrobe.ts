// What the people of the garden wear and hold. Each thing is drawn round the place where it sits.

import { C } from '../art/colours';
import { box, disc, poly } from '../art/items';
import { cloud, hi, lo, plump, posy } from '../art/softShapes';
import { at, bothSides, each, line, shape } from '../art/svg';

const { PI, sin, abs } = Math;

export const SKIN = '#FFD9BC';
export const MOUTH = '#B0503F';

/** How somebody looks: `looks.ts` has everybody. Only hair and top are needed. */
export interface Look {
  /** A grown-up is 1. Children have larger heads. */
  size?: number;
  /** How much wider than others. */
  stout?: number;
  skin?: string;
  hair: string;
  cut?: 'short' | 'tuft' | 'tails' | 'bun' | 'buns' | 'long' | 'pony' | 'curls' | 'bald';
  beard?: string;
  top: string;
  stripes?: string;
  /** How far the skirt stands out, and how far it reaches below the hip. */
  dress?: number;
  skirt?: number;
  collar?: string;
  apron?: string;
  /** Over the shoulder. */
  bag?: string;
  legs?: string;
  shoe?: string;
  hat?: keyof typeof hats;
  /** The hat's colour, if it comes in several. */
  felt?: string;
  /** Of a scarf or a hood round the head. */
  hood?: string;
  ears?: boolean;
  /** In the right hand; the left one waves. */
  prop?: keyof typeof props;
  /** Walks ahead on a leash. */
  dog?: string;
  mouth?: string;
  pin?: string;
  /** Drawn on the face. */
  extra?: string;
}

export const sitting = (x: number, y: number, w: number, h: number, round: number) =>
  box(x - w / 2, y - h, w, h, round);

/** `side` and `ahead` tell where the face looks, from -1 to 1. */
export const hats = {
  straw: (side: number) =>
    plump(disc(0, 0, 36, 13), '#F2CE7E', 4) +
    plump('M-20-2C-20-18-12-23 0-23S20-18 20-2C14 4-14 4-20-2Z', '#F7D88F', 4) +
    shape('M-20-7C-12-1 12-1 20-7V-1C14 5-14 5-20-1Z', C.coral) +
    at(side * -14 - 12, -2, posy(7, C.cream)),
  // Its brim hangs down.
  sun: (side: number, _ahead: number, felt: string = C.white) =>
    plump('M-38 9C-34-6-18-9 0-9S34-6 38 9C24 3 12 6 0 6S-24 3-38 9Z', felt, 4) +
    plump('M-22-3C-23-20-13-25 0-25S23-20 22-3C14 2-14 2-22-3Z', felt, 4) +
    shape('M-22.5-8C-12-3 12-3 22.5-8L22-2C14 3-14 3-22-2Z', C.lilac) +
    at(side * 15, -5, posy(6.5, C.lilac)),
  bamboo: () =>
    plump('M-38 4C-30-2-12-22 0-28C12-22 30-2 38 4C24 14-24 14-38 4Z', '#EFD08A', 5) +
    line('M-19-8Q0-2 19-8', lo('#EFD08A', 0.2), 2.5),
  cap(side: number, ahead: number, felt: string = C.sky) {
    const dome = plump('M-24 2C-25-15-13-20 0-20S25-15 24 2C14 6-14 6-24 2Z', felt, 4);
    const peak = plump(disc(side * 24, 4, 17 - 4 * abs(side), 5), lo(felt, 0.12), 2);
    return ahead < -0.1 ? peak + dome : dome + peak;
  },
  toque: () =>
    plump(cloud(0, -25, 19, 9, 7), C.white, 4, '#E6DDE8') +
    plump('M-20-20H20L21 1C14 6-14 6-21 1Z', C.white, 3, '#E6DDE8') +
    each([-8, 2, 11], (x) => line(`M${x}-17V-8`, '#E6DDE8', 2.5)),
  beret: (side: number, _ahead: number, felt: string = C.red) =>
    line('M2-18L5-25', lo(felt, 0.2), 4) +
    at(side * -5, 0, plump('M-27 2C-38-10-20-21 2-20C24-20 38-9 25 2C14 7-14 7-27 2Z', felt, 5)),
} satisfies Record<string, (side: number, ahead: number, felt?: string) => string>;

/** Leans away from the head. */
const outward = (art: string, turn = 32) => at(0, 0, art, 1, turn);
const sail = (tone: string) => plump('M0 0C-3-9 2-17 11-17C13-10 8-3 0 0Z', tone, 1.5);
const loaf = (x: number, turn: number) =>
  at(
    x,
    4,
    plump(sitting(0, 0, 8, 30, 4), '#E2A35A', 2) +
      each([-9, -16, -23], (y) => line(`M-2 ${y}L2 ${y - 3}`, C.cream, 1.8)),
    1,
    turn,
  );
const wicker = plump(
  poly(
    [
      [-14, 5],
      [14, 5],
      [10, 19],
      [-10, 19],
    ],
    5,
  ),
  C.wood,
  3,
);
const segment = (from: number, to: number, radius: number) =>
  `M0 ${-radius}Q${from * 0.6} ${-radius * 0.9} ${from} 0Q${(from + to) / 2} -7 ${to} 0Q${to * 0.6} ${-radius * 0.9} 0 ${-radius}Z`;

export const props = {
  basket: () =>
    shape(cloud(0, 3, 11, 5, 7), C.leaf) +
    at(-7, 1, posy(7, C.petal)) +
    at(6, 0, posy(7, C.cream)) +
    line('M-10 7C-10-6 10-6 10 7', lo(C.wood, 0.25), 3.5) +
    wicker,
  balloon: () => line('M0 0C4-30-2-50 2-72', C.cream, 2.5) + plump('M2-72C-18-84-16-112 2-112S22-84 2-72Z', C.coral, 4),
  flask: () =>
    plump('M-4-12H4V-4L11 9C12 13 10 15 7 15H-7C-10 15-12 13-11 9L-4-4Z', '#D5F1FF', 2.5) +
    shape('M-7 3H7L10 9C11 12 9 13 7 13H-7C-9 13-11 12-10 9Z', C.petal) +
    shape(sitting(0, -11, 12, 4, 2), C.white),
  brush: () => line('M0 10V-14', C.wood, 5) + plump('M-6-14H6L4-26C2-30-2-30-4-26Z', C.lilac, 2),
  paddle: () => line('M0 22V-40', C.wood, 5) + plump('M-7-38C-9-56-5-66 0-66S9-56 7-38Z', hi(C.wood, 0.25), 2.5),
  album: () =>
    plump(sitting(0, 14, 24, 28, 5), C.lilac, 3) +
    shape(sitting(-9, 14, 4, 28, 1), lo(C.lilac, 0.3)) +
    at(3, 0, posy(6, C.cream)),
  scroll: () =>
    plump(sitting(0, 8, 18, 24, 4), C.cream, 2) +
    each([-12, 12], (y) => plump(sitting(0, y, 24, 7, 3), C.wood, 1.5)) +
    shape(disc(0, -3, 4), C.coral),
  bread: () => loaf(-6, -14) + loaf(1, 2) + loaf(7, 18) + wicker,
  palette: () =>
    plump('M-17 0C-18-13 2-17 13-10C22-4 18 10 8 9C3 8 4 3 0 5C-6 13-16 9-17 0Z', '#EBC48C', 2.5) +
    each([C.red, C.honey, C.leaf, C.sky], (tone, i) => shape(disc(-10 + i * 7, -3 - 4 * sin((i * PI) / 3), 3.2), tone)),
  book: () =>
    plump(sitting(0, 9, 26, 21, 3), C.berry, 2.5) +
    shape(sitting(0, 7, 21, 17, 2), C.paper) +
    line('M0-9V7', lo(C.cream, 0.25), 1.6),
  windmill: () =>
    outward(
      line('M0 10V-46', C.wood, 3.5) +
        each([C.red, C.honey, C.sky, C.leaf], (tone, i) => at(0, -46, sail(tone), 1.55, i * 90)) +
        shape(disc(0, -46, 3.2), C.white),
      50,
    ),
  cane: () => line('M0 28V-6C0-15 12-15 11-6', lo(C.wood, 0.35), 4.5),
  parasol: () =>
    line('M0 8V-84', lo(C.wood, 0.2), 3.5) +
    at(
      0,
      -62,
      [
        ...[-1, 1].map((s) => shape(segment(s * 42, s * 15, 36), C.petal)),
        shape(segment(-15, 15, 36), C.cream),
        shape(disc(0, -37, 3), C.honey),
      ].join(''),
    ),
  lolly: () =>
    outward(
      line('M0 6V-12', C.wood, 3.5) +
        plump(sitting(0, -9, 18, 27, 9), C.berry, 3) +
        shape(sitting(0, -21, 18, 5, 1), C.cream),
    ),
  net: () =>
    outward(
      line('M0 16V-46', C.wood, 4) +
        shape('M-17-58C-17-40-4-28 10-26C16-38 18-48 17-58Z', C.white, 0.8) +
        line(disc(0, -58, 17, 7), C.leaf, 4),
    ),
  can: () =>
    line('M-9 6Q-15 2-18-6', lo(C.sky, 0.2), 4) +
    shape(disc(-19, -7, 5, 3.2), lo(C.sky, 0.1)) +
    line('M-6 1C-5-9 9-9 13 4', lo(C.sky, 0.25), 3) +
    plump('M-10 1C-4-1 4-1 10 1L12 16C6 19-6 19-12 16Z', C.sky, 3) +
    at(0, 9, posy(4.5, C.cream)),
  teapot: () =>
    line('M9 4C20 2 20 15 9 15', lo(C.honey, 0.15), 3.2) +
    plump('M-9 7C-14 7-15 0-20-2L-22 2C-18 5-17 14-9 15Z', C.honey, 2) +
    plump('M-12 9C-12 1-7-2 0-2S12 1 12 9C12 16 7 19 0 19S-12 16-12 9Z', C.honey, 3) +
    plump(disc(0, -3, 7, 3), C.petal, 1.5) +
    shape(disc(0, -7, 2.6), C.petal) +
    at(0, 9, posy(5.5, C.petal, C.cream)),
  suitcase: () =>
    line('M-6 6V-1H6V6', lo(C.wood, 0.3), 2.6) +
    each([-7, 7], (x) => shape(disc(x, 29, 3), '#5B4038')) +
    plump(sitting(0, 28, 25, 24, 5), C.sky, 3) +
    each([-7, 7], (x) => line(`M${x} 5V27`, C.cream, 2.6)) +
    at(0, 16, posy(5, C.petal)),
  letter: () =>
    plump(sitting(0, 8, 25, 17, 2), C.paper, 2, '#E8D9C2') +
    line('M-11-7L0 2L11-7', '#D9BE98', 2) +
    shape(disc(0, 2, 3), C.red),
} satisfies Record<string, () => string>;
/** These are held still while one walks. */
export const STEADY: readonly Look['prop'][] = [
  'balloon',
  'parasol',
  'cane',
  'windmill',
  'net',
  'book',
  'teapot',
  'suitcase',
];

export const glasses = (tone = '#C98A3C', radius = 6.5) =>
  bothSides((s) => line(disc(s * 9.5, 1, radius), tone, 2)) + line('M-3 0Q0-2 3 0', tone, 2);
export const whiskers = (tone = '#F6F1EA') =>
  plump('M0-3C5-7 11-3 12 1C7 3 3 2 0 1C-3 2-7 3-12 1C-11-3-5-7 0-3Z', tone, 1.5);
export const grin = shape('M-5-1H5C5 6-5 6-5-1Z', MOUTH) + shape(sitting(0, 1, 7, 2, 0.5), C.white);

/** Seen from the side, its nose to the left. The leash reaches back to the hand. */
export const dog = (coat: string) => ({
  body: [
    line('M-8-22Q12-20 27-32', C.red, 2.2),
    plump('M-14-20C-8-26 10-25 15-20C19-15 17-7 11-7H-9C-16-8-18-15-14-20Z', coat, 3.5),
    shape('M-13-9C-6-12 4-12 9-7H-9Z', C.cream),
  ],
  head: [
    plump('M-11-1C-12-12 6-15 10-5C12 3 6 9-1 9C-6 10-16 9-16 4C-16 1-13 0-11-1Z', coat, 3),
    shape('M-16 4C-16 0-8-1-5 3C-3 7-6 9-9 8C-13 8-16 7-16 4Z', C.cream),
    shape(disc(-15, 2, 2.6, 2.2), '#4A3328'),
    shape(disc(-5, -3, 2, 2.7), '#4A3328'),
    plump('M2-10C9-12 14-3 11 5C8 8 4 3 2-10Z', lo(coat, 0.3), 2),
  ],
  tail: plump('M-2 1C0-8 4-13 9-14C12-10 8 0 3 4Z', coat, 2),
  paw: line('M0 0V7', lo(coat, 0.12), 5.5) + shape(disc(-1, 8, 3.8, 2.8), C.cream),
});
