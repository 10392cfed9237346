// One flower in every form that the game needs.
import { C, deep, mix } from './colours';
import type { Flower } from './flowerKinds';
import { bud, head, leaf, stemmed } from './flowers';
import { box, disc, poly, rod, star } from './items';
import { blur, linear, lit, over, sheen } from './light';
import { at, each, lettering, oval, shape } from './svg';

export type Stage = 'seedling' | 'growing' | 'ripe';
// One flower in every form that the game needs, and the effects around it.

export const shadow = (x: number, y: number, rx: number, ry: number, a = 0.16) =>
  blur(4, oval(x, y, rx, ry, C.ink, `opacity="${a}"`));
/** The colours of quality 1 to 4, for frames, gifts and sacks. */
const QUALITY = [C.leaf, C.sky, C.lilac, C.honey];

// ---- on the plot: four plants in a diamond, back to front, on the garden's own bed
const PLACES: number[][] = [
  [0, -16],
  [-32, 0],
  [32, 0],
  [0, 16],
];
const STAGES: Record<Stage, (f: Flower, i: number) => string> = {
  seedling: () => rod('M0 0V-6', C.leaf, 4, 1) + leaf('oval', 0, -5, -1, 27) + leaf('oval', 0, -5, 1, 27),
  growing: (f, i) =>
    stemmed(bud(f), { size: f.cluster ? 18 : 15, length: 31 + (i % 3) * 3, leaves: 4, thick: 5, low: 0.1, green: 23 }),
  ripe: (f, i) =>
    stemmed(f, {
      size: 27,
      length: 30 + (i % 3) * 3,
      lean: PLACES[i][0] * 0.2,
      leaves: 4,
      thick: 5,
      low: 0.06,
      green: 26,
    }),
};
/** The plants alone: the picture that the game lays over the bed. The ridges are 11 pixels high. */
export const plants = (f: Flower, stage: Stage) =>
  each(PLACES, ([x, y], i) => at(x, y - 11, shadow(2, 1, 9, 4, 0.3) + STAGES[stage](f, i)));

// ---- in the hand
export const packet = (f: Flower) =>
  shadow(4, 82, 52, 8) +
  over(
    5,
    shape(
      poly([...Array.from({ length: 13 }, (_, i) => [i * 9 - 54, i % 2 ? -78 : -84]), [54, 82], [-54, 82]], 3),
      sheen(f.c[1], 80),
    ),
  ) +
  lit(2, shape(box(-54, -68, 108, 9, 1), deep(f.c[1], 0.4))) +
  lit(2, shape(disc(0, -6, 44), C.paper)) +
  at(0, -6, head(f, 35)) +
  lit(2, shape(box(-42, 46, 84, 27, 13), C.paper)) +
  lettering(0, 66, 18, f.name, C.ink);
export const cell = (f: Flower, count: number) =>
  shadow(2, 60, 54, 8) +
  lit(4, shape(box(-62, -62, 124, 124, 28), C.sand)) +
  shape(box(-53, -53, 106, 106, 21), C.paper) +
  at(0, -4, head(f, 41)) +
  lettering(
    31,
    43,
    24,
    `${count}`,
    C.ink,
    `stroke="${C.paper}" stroke-width="6" stroke-linejoin="round" paint-order="stroke"`,
  );
export const card = (f: Flower, quality: number, number: string) =>
  shadow(4, 136, 90, 9) +
  over(6, shape(box(-98, -136, 196, 272, 30), sheen(QUALITY[quality - 1], 130))) +
  lit(3, shape(box(-84, -122, 168, 244, 20), C.paper)) +
  shape(
    box(-76, -114, 152, 170, 16),
    linear([0, -114], [0, 56], [0, mix(f.c[1], C.paper, 0.5)], [1, mix(f.c[2], C.paper, 0.75)]),
  ) +
  shape(disc(0, -36, 60), '#fff', 'opacity=".5"') +
  at(0, 48, stemmed(f, { size: 56, length: 86, thick: 5 })) +
  over(
    4,
    shape(
      poly(
        [
          [-92, 46],
          [92, 46],
          [84, 64],
          [92, 82],
          [-92, 82],
          [-84, 64],
        ],
        5,
      ),
      deep(f.c[1], 0.35),
    ),
  ) +
  lettering(0, 73, 24, f.name, C.paper) +
  each(4, (i) => over(1.5, shape(star(i * 28 - 42, 101, 13), i < quality ? C.honey : C.sand))) +
  lettering(-46, -92, 16, number, deep(f.c[1], 0.7));
export const cut = (f: Flower) => stemmed(f, { size: 54, length: 200, lean: 12, leaves: 3, low: 0.28 });
