// Christmas: the tree on which gifts grow, what hangs on it, and what is told about it.
import { C } from './colours';
import { itemsOf, type Picture, shared } from './picture';
import { seasonPictures } from './seasons';
import { cloud, hi, plump, star } from './softShapes';
import { fade, glow, shadow } from './surfaces';
import { at, bothSides, each, line, oval, rect, type Shapes, shape } from './svg';
import { wordPicture } from './widgets';

type Drawing = Pick<Picture, 'width' | 'height' | 'room' | 'draw'>;

// ---- the tree
const GREENS = ['#4E9A72', '#5CAA80', '#6BBA8E', '#7FCB9E'];
/** A skirt of branches with snow on its edge. */
const skirt = (y: number, width: number, height: number, tone: string): Shapes => {
  const half = width / 2;
  const wave = each(5, (i) => `Q${half - (i + 0.5) * (width / 5)} ${y + 34} ${half - (i + 1) * (width / 5)} ${y}`);
  return [
    shape(
      `M0 ${y - height}Q${half * 0.62} ${y - height * 0.3} ${half} ${y}${wave}Q${-half * 0.62} ${y - height * 0.3} 0 ${y - height}Z`,
      fade(hi(tone, 0.25), tone),
    ),
    each(5, (i) => oval(half - (i + 0.5) * (width / 5), y + 10, width * 0.085, 11, C.white, 0.92)),
  ];
};
const bauble = (x: number, y: number, tone: string, size = 15): Shapes => [
  oval(x, y, size, size, fade(hi(tone, 0.4), tone)),
  oval(x - size * 0.35, y - size * 0.35, size * 0.3, size * 0.22, C.white, 0.85),
];
export const christmasTree = (): Shapes => [
  shadow(oval(0, 316, 210, 34, C.ink), 10, 0.18),
  oval(0, 318, 230, 40, '#EAF3FB'),
  rect(-34, 232, 68, 84, 16, fade('#B98A5E', '#96693F')),
  skirt(250, 470, 250, GREENS[0]),
  skirt(120, 390, 220, GREENS[1]),
  skirt(0, 300, 190, GREENS[2]),
  skirt(-110, 210, 170, GREENS[3]),
  each(4, (i) =>
    line(`M${-60 - i * 42} ${-120 + i * 118}Q0 ${-70 + i * 118} ${60 + i * 42} ${-130 + i * 118}`, '#FFE7A0', 5),
  ),
  each(12, (i) =>
    bauble(
      [-40, 44, -84, 0, 82, -120, -40, 60, 126, -160, 8, 168][i],
      [-120, -104, 6, 30, -8, 126, 150, 140, 110, 236, 262, 228][i],
      [C.berry, C.honey, C.sky, C.lilac][i % 4],
    ),
  ),
  oval(0, -290, 74, 74, glow('#FFF3B0', 0.95)),
  star(0, -288, 40, C.honey),
];
export const xmasTree = shared('xmas_tree', 520, 768, () => at(260, 364, christmasTree()));

// ---- what hangs on it
/** White wool, which keeps its edge on paper. */
const wool = (x: number, y: number, width: number): Shapes => [
  rect(x - 3, y - 3, width + 6, 29, 14, '#DDC394'),
  rect(x, y, width, 22, 11, C.white),
];
export const XMAS_THINGS = {
  xmasSnow: () => [
    oval(0, 0, 50, 50, glow('#BFE6FA', 0.9)),
    each(6, (i) => at(0, 0, [line('M0 0V-44M0 -28L-12 -38M0 -28L12 -38', '#7CC4EC', 9)], 1, i * 60)),
    oval(0, 0, 10, 10, C.white),
  ],
  xmasStar: () => [oval(0, 0, 52, 52, glow('#FFF3B0', 1)), star(0, 2, 46, '#E89B2E'), star(0, -3, 44, C.honey)],
  xmasStick: () => [
    line('M-32 42L22 -22', '#B98A5E', 11),
    oval(26, -28, 34, 34, glow('#FFF3B0', 1)),
    star(26, -28, 24, C.honey),
  ],
  xmasMitten: () => [
    plump('M-26 34V-14Q-26 -46 4 -46Q32 -46 32 -14V6Q46 -10 52 4Q54 18 32 34Z', C.berry, 5),
    wool(-34, 28, 74),
  ],
  xmasBell: () => [
    plump('M-40 26Q-28 16 -28 -8Q-26 -40 0 -42Q26 -40 28 -8Q28 16 40 26Z', C.honey, 5),
    oval(0, 34, 11, 11, '#C98A2E'),
    bothSides((s) => shape(`M0 -42Q${s * 16} -62 ${s * 34} -48Q${s * 24} -30 0 -42Z`, C.berry)),
  ],
  xmasCane: () => [
    line('M-8 46V-14Q-8 -42 16 -42Q38 -42 38 -18', '#DDC394', 22),
    line('M-8 46V-14Q-8 -42 16 -42Q38 -42 38 -18', C.berry, 17),
    each(5, (i) => line(`M${-18} ${40 - i * 17}L2 ${30 - i * 17}`, C.white, 7)),
  ],
  xmasSock: () => [
    plump('M-22 -40H24V10Q26 18 44 20Q56 26 48 42Q40 50 8 46Q-22 42 -22 14Z', '#5CAA80', 5),
    wool(-30, -48, 62),
    oval(38, 32, 12, 10, C.berry),
  ],
  xmasBall: () => [rect(-8, -48, 16, 14, 4, '#C9A24E'), bauble(0, 4, C.sky, 40), line('M-36 4Q0 22 36 4', C.white, 6)],
  xmasCookie: () => [
    oval(0, 0, 44, 44, '#C98F5C'),
    oval(0, -3, 42, 42, fade('#EBBF8C', '#D9A066')),
    each(6, (i) => at(0, 0, oval(0, -22, 6, 6, [C.berry, C.leaf, C.sky][i % 3]), 1, i * 60)),
    star(0, -2, 13, C.white),
  ],
} satisfies Record<string, () => Shapes>;
const ROUND = 32;
/** The tree before a winter's evening. Paper of the dialog lies round the corners. */
const invitation = (): Shapes => [
  at(-262, -560, seasonPictures['panelbg/season_winter.jpg'].draw(), 1),
  at(283, 300, christmasTree(), 0.56),
  each([0, 1, 2, 3], (i) =>
    at(
      i % 2 ? 566 : 0,
      i < 2 ? 0 : 500,
      shape(`M-1 -1V${ROUND}Q0 0 ${ROUND} 0V-1Z`, '#FFF7E6'),
      1,
      [0, 90, 270, 180][i],
    ),
  ),
];
const empty = (): Shapes => [
  line('M50 0V26', '#C9B08A', 4),
  oval(50, 56, 28, 28, '#FFFFFF', 0.55),
  shape(cloud(50, 60, 15, 8, 5), '#DCEAF8'),
];

export const christmasPictures: Record<string, Drawing> = {
  'panelbg/chris_empty.png': { width: 100, height: 100, draw: empty },
  'panelbg/bg_chri_show.png': { width: 566, height: 500, draw: invitation },
  'panelbg/chris_bg_compose.png': {
    width: 640,
    height: 640,
    draw: () =>
      at(320, 320, [
        oval(0, 0, 318, 318, glow('#FFE9C9', 0.9)),
        each(5, (i) => at(0, 0, line('M0 -90V-146', '#F3C77A', 9), 1, i * 72)),
        oval(0, 0, 120, 120, '#FFF6DF'),
        oval(0, 0, 108, 108, fade('#FFFFFF', '#FFEFD0')),
      ]),
  },
  'wordImg/cn/chris_show.png': wordPicture('圣诞树下的礼物', 'petal', 48),
  ...itemsOf(XMAS_THINGS),
};
