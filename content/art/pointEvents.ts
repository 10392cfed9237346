// What the events of daily work are known by: lily bells, the bee with its honey, dew at dawn, and chests.
import { C, HUE, type Hue } from './colours';
import { flower } from './flowerKinds';
import { head } from './flowers';
import { disc } from './items';
import { shared } from './picture';
import { hi, inside, lo, plump, star } from './softShapes';
import { fade, glow } from './surfaces';
import { at, bothSides, each, line, oval, rect, type Shapes, shape, plump as solid } from './svg';

export const STALK = '#5E9A4A';
const BELL = 'M0 -26Q28 -24 25 8Q34 20 24 25Q13 20 0 28Q-13 20 -24 25Q-34 20 -25 8Q-28 -24 0 -26Z';

/** One bell with its clapper; it hangs from (0, 0). */
export const bell = (tone = '#E4EFFE'): Shapes => [
  line('M0 0V12', STALK, 5),
  oval(0, 64, 6, 8, C.honey),
  at(0, 36, plump(BELL, tone, 6)),
  at(-10, 28, oval(0, 0, 4, 10, C.white, 0.9), 1, 14),
];
/** Two bells over a leaf. */
export const lilyBells = (): Shapes =>
  at(
    -4,
    -2,
    [
      plump('M-34 52Q-66 8 -42 -40Q-12 -4 -20 52Z', C.leaf, 5),
      line('M-24 52Q-34 -50 38 -46', STALK, 7),
      at(-4, -36, bell('#CFE2FB')),
      at(36, -46, bell('#CFE2FB'), 0.84),
    ],
    0.86,
  );

const BODY = disc(4, 10, 42, 31);
/** It flies to the left, with a drop of honey in its arms. */
export const bee = (): Shapes => [
  each(
    [
      [2, -20, -26],
      [26, -18, 20],
    ],
    ([x, y, turn]) => at(x, y, [oval(0, -14, 15, 25, '#CFEBFA'), oval(-3, -18, 8, 17, C.white, 0.8)], 1, turn),
  ),
  plump('M44 4L62 12L44 20Z', C.bark, 2),
  plump(BODY, C.honey, 5),
  inside(BODY, line('M6 -30V50M28 -30V50', C.bark, 12)),
  oval(-22, 4, 5, 6.5, C.ink),
  oval(-23.5, 2, 1.8, 2.2, C.white),
  oval(-14, 15, 6, 4, C.petal, 0.7),
  line('M-32 13Q-28 18 -24 15', C.ink, 3),
  line('M-22 -16Q-28 -32 -38 -32M-12 -20Q-14 -36 -24 -40', C.ink, 4),
  oval(-39, -32, 5, 5, C.bark),
  oval(-25, -41, 5, 5, C.bark),
];

export const drop = (tone: string): Shapes => [
  plump('M0 -36Q32 4 26 22Q16 40 0 40Q-16 40 -26 22Q-32 4 0 -36Z', tone, 5),
  oval(-11, 14, 5, 10, C.white, 0.85),
];
/** The sun comes up behind a leaf that carries a drop. */
export const dawn = (): Shapes => [
  oval(0, -6, 50, 50, glow('#FFD98A', 0.9)),
  each(7, (i) => at(0, -2, line('M0 -38V-48', C.coral, 7), 1, (i - 3) * 30)),
  plump('M-30 2A30 30 0 0 1 30 2Z', '#FFB25E', 4),
  plump('M-50 10Q-20 -6 0 12Q20 -6 50 10Q36 46 0 46Q-36 46 -50 10Z', C.leaf, 5),
  line('M0 14V42', HUE.leaf.edge, 3),
  at(0, 6, drop(C.sky), 0.62),
];

/** Flowers of the garden, as many as there is room for. */
export const BLOOMS = ['初雪', '粉颊', '星语', '天青', '晴天', '紫雾', '秋樱', '碧落'];
export const bouquet = (): Shapes => [
  each(7, (i) => {
    const angle = (i * 2 * Math.PI) / 7;
    return at(33 * Math.sin(angle), -33 * Math.cos(angle), head(flower(BLOOMS[i]), 21));
  }),
  at(0, 0, head(flower('晴天'), 24)),
];

/** What surprise boxes bring. */
export const boxBadge = (): Shapes => [
  each(2, (i) => line(`M${i ? 14 : -14} 10L${i ? 24 : -24} 46`, C.lilac, 18)),
  oval(0, -8, 38, 38, fade(HUE.honey.light, HUE.honey.face)),
  star(0, -8, 22, C.white),
];

const iron = (hue: Hue) => (hue === 'honey' ? HUE.wood : HUE.honey);
const body = (hue: Hue): Shapes => {
  const { light, face, edge } = HUE[hue];
  const band = iron(hue);
  return [
    rect(-46, 2, 92, 44, 12, edge),
    rect(-46, -2, 92, 42, 12, fade(light, face)),
    bothSides((s) => rect(s * 32 - 7, -2, 14, 42, 3, fade(band.light, band.face))),
    rect(-46, -4, 92, 9, 4, band.edge),
  ];
};
const LID = 'M-50 0Q-50 -40 -26 -42H26Q50 -40 50 0Z';
const lid = (hue: Hue): Shapes => {
  const { light, face } = HUE[hue];
  const band = iron(hue);
  return [
    plump(LID, face, 5, lo(face, 0.25), hi(light, 0.4)),
    inside(
      LID,
      bothSides((s) => rect(s * 32 - 7, -44, 14, 46, 3, fade(band.light, band.face))),
    ),
    oval(-14, -32, 16, 4, C.white, 0.6),
  ];
};

/** A chest in the colour of its quality, closed or open with light in it. The lock is its middle. */
export const chest = (hue: Hue, isOpen = false): Shapes =>
  isOpen
    ? [
        oval(0, -20, 62, 62, glow('#FFF1A8', 0.95)),
        at(0, -22, lid(hue), 1, -8),
        shape('M-42 0L-36 -24H36L42 0Z', '#FFF6C9'),
        each(3, (i) => star([-22, 2, 24][i], [-16, -30, -14][i], [10, 14, 9][i], C.honey)),
        body(hue),
      ]
    : [body(hue), at(0, 0, lid(hue)), solid('M-9 -8H9V6Q0 14 -9 6Z', iron(hue).edge, 6), oval(0, -2, 4, 4, C.cream)];
export const chestPicture = (hue: Hue, isOpen = false, size = 150) =>
  shared(
    `chest_${hue}_${isOpen ? 'open' : 'closed'}_${size}`,
    size,
    size,
    () => at(size / 2, size / 2 + size * (isOpen ? 0.14 : 0), chest(hue, isOpen), size / 126),
    { room: [10, 16, 10, 10] },
  );
