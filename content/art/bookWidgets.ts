// What only the book of flowers and vases has: hedges at its edges, frames, and signs for kinds and colours.
import { C, HUE } from './colours';
import { FLOWERS } from './flowerKinds';
import { head } from './flowers';
import type { Picture } from './picture';
import { lo, posy } from './softShapes';
import { fade, leafMark, shadow } from './surfaces';
import { at, each, oval, rect, type Shapes, shape } from './svg';

const flower = (name: string, size: number) => head(FLOWERS.find((one) => one.name === name)!, size);

// ---- leaves that grow at the edges of the window; on a wide one they end like a bush
const WIDTH = 1010;
const EDGE = 36;
const ROUND = 190;
const GREENS = ['#4FA05A', '#66B35F', C.leaf, '#8FD07A'];
const BLOOMS = ['初雪', '秋樱', '晴天'];

/** How far the leaves draw back near the ends. */
const bend = (x: number): number => Math.max(0, 1 - (Math.min(x, WIDTH - x) - EDGE) / ROUND) ** 2 * 150;
const row = (y: number, turn: number, size: number, odd: number, side = 1): Shapes =>
  each(Math.floor((WIDTH - 2 * EDGE) / 28) + 1, (i) => {
    const x = EDGE + i * 28 + odd * 8;
    return leafMark(
      x,
      y + side * bend(x) + ((i * 13) % 9),
      turn + (((i * 67 + odd * 40) % 70) - 35),
      size + ((i * 23) % 20),
      GREENS[(i + odd * 2) % 4],
    );
  });
const own = (
  name: string,
  width: number,
  height: number,
  draw: () => Shapes,
  more: Partial<Picture> = {},
): Picture => ({
  name,
  width,
  height,
  draw,
  ...more,
});

/** The last leaves lean out so far. */
const room: Picture['room'] = [60, 0, 60, 0];
export const canopy = own('canopy', WIDTH, 110, () => each(2, (i) => row(-14, 180, 66 - i * 20, i, -0.5)), { room });
export const hedge = own(
  'hedge',
  WIDTH,
  620,
  () => [
    shape(`M${EDGE} 620${each(35, (i) => hedgeTop(EDGE + (i * (WIDTH - 2 * EDGE)) / 34))}V620Z`, C.deepLeaf),
    each(12, (i) => [
      row(88 + i * 44, 0, 78, i % 2),
      each(5, (k) => {
        const x = WIDTH * ((k + 0.25 + ((i * 0.37) % 1) / 2) / 5);
        return at(x, 50 + i * 44 + bend(x), flower(BLOOMS[(k + i) % BLOOMS.length], 18));
      }),
    ]),
  ],
  { room },
);
const hedgeTop = (x: number) => `L${Math.round(x)} ${Math.round(80 + bend(x))}`;

// ---- frames
export const levelCoin = own('level_coin', 42, 44, () => [
  oval(21, 23, 21, 21, HUE.leaf.rim),
  oval(21, 21, 21, 21, HUE.leaf.edge),
]);
/** A card with a shelf, on which the vase stands. */
export const vaseFrame = own(
  'vase_frame',
  212,
  276,
  () => {
    const { light, face, edge } = HUE.sand;
    return [
      shadow(rect(4, 8, 204, 268, 30, C.ink), 5, 0.18),
      rect(0, 6, 212, 270, 30, edge),
      rect(0, 0, 212, 270, 30, fade(light, face)),
      rect(9, 9, 194, 252, 22, C.paper),
      rect(9, 9, 194, 150, 22, fade(C.white, light)),
      rect(26, 142, 160, 14, 7, HUE.wood.edge),
      rect(26, 138, 160, 13, 6, '#EDBB80'),
    ];
  },
  { room: [10, 4, 10, 20] },
);
export const vaseShelf = own('vase_shelf', 420, 46, () => [
  rect(0, 8, 420, 34, 16, HUE.wood.edge),
  rect(0, 0, 420, 34, 16, fade('#F3CB93', '#DDA267')),
]);
/** Words stay readable on it, whatever lies behind. */
export const softPlate = own('soft_plate', 80, 56, () => rect(0, 0, 80, 56, 24, C.paper, 0.86), {
  grid: [28, 26, 28, 26],
});

/** Paper round the corners of a picture that lies in a panel. */
export const roundMat = own(
  'round_mat',
  80,
  80,
  () => shape('M0 0H80V80H0ZM28 4Q4 4 4 28V52Q4 76 28 76H52Q76 76 76 52V28Q76 4 52 4Z', C.paper),
  { grid: [32, 32, 32, 32] },
);

// ---- signs, by the numbers that the tables give to kinds and colours
const KINDS = ['秋樱', '粉黛', '粉颊', '红荷'];
const COLOURS = [
  '#F0604F',
  '#FF9B51',
  '#FFCB48',
  '#7CC36A',
  '#6FB4F0',
  '#A88BE6',
  '#FF8FB2',
  '#FFFDF6',
  '#5A4A58',
  'mixed',
];
const MIXED = ['#F0604F', '#FFCB48', '#6FB4F0', '#A88BE6', '#7CC36A'];

const sign = (draw: () => Shapes): Picture => own('', 64, 64, () => at(32, 32, draw()));
const blossom = (tone: string): Shapes =>
  tone === 'mixed'
    ? [each(5, (i) => at(0, 0, oval(0, -15, 11, 13, MIXED[i]), 1, i * 72)), oval(0, 0, 8, 8, C.honey)]
    : // The rim keeps a white one from vanishing on a white card.
      [posy(22, lo(tone, 0.35)), posy(20.5, tone, tone === '#FFCB48' ? C.coral : C.honey)];

export const kindSigns: Readonly<Record<string, Picture>> = {
  ...Object.fromEntries(KINDS.map((name, i) => [`type_${i + 1}`, sign(() => flower(name, 26))])),
  ...Object.fromEntries(COLOURS.map((tone, i) => [`color_${i + 1}`, sign(() => blossom(tone))])),
};
