import { C, HUE } from '../colours';
import { type Picture, shared } from '../picture';
import { hi, lo } from '../softShapes';
import { awning, fade, glow, shadow, veil } from '../surfaces';
import { at, each, oval, rect, type Shapes, shape } from '../svg';
import { acrossPage, type Drawing, fairground, flower, gameSign, hedge, levelSign } from './scene';

/** A tall glass for seven flowers, and what lies before them. */
export const CUP = { width: 112, height: 356 };
const outline = 'M10 14Q10 6 18 6H94Q102 6 102 14L96 322Q95 342 76 342H36Q17 342 16 322Z';
const back = (): Shapes => [
  shadow(oval(56, 344, 46, 9, C.ink), 4, 0.25),
  shape(outline, '#FFFFFF', 0.62),
  shape(outline, fade('#EAF7FF', '#BFE3F5'), 0.7),
];
const front = (): Shapes => [
  shape('M22 18L28 318Q29 326 36 328L30 18Z', C.white, 0.8),
  rect(6, 0, 100, 16, 8, '#FFFFFF', 0.95),
  rect(6, 8, 100, 8, 4, '#BFDDEC', 0.9),
  rect(26, 336, 60, 14, 7, '#A9D3E8'),
];
const cup = (name: string, draw: () => Shapes): Picture => shared(`park_cup_${name}`, CUP.width, CUP.height, draw);
export const cupBack = cup('back', back);
export const cupFront = cup('front', front);
/** Round the cup from which is poured. */
export const cupLight = shared('park_cup_light', 190, 430, () => oval(95, 215, 95, 215, glow('#FFF0A0', 0.95)));
/** The cup of a bouquet. */
export const cupVase = cup('vase', () => [
  shadow(oval(56, 344, 46, 9, C.ink), 4, 0.25),
  shape(
    'M22 210H90Q106 268 88 334Q86 344 76 344H36Q26 344 24 334Q6 268 22 210Z',
    fade(HUE.petal.light, HUE.petal.face),
  ),
  shape('M26 214Q16 268 30 330Q24 268 36 214Z', veil(0.7, 0.3)),
  rect(14, 200, 84, 18, 9, HUE.petal.edge),
  rect(14, 196, 84, 16, 8, HUE.petal.light),
  each(3, (i) => oval(36 + i * 20, 272, 7, 7, C.white, 0.6)),
]);

/** The stall whose shelves carry the cups, below an awning. The screen begins at (130, 200). */
const [AWNING, SHELVES] = [376, [792, 1310]];
const stall = (): Shapes => [
  rect(-20, AWNING, 1050, SHELVES[1] - AWNING, 0, fade('#F3D9AE', '#FBEBCB')),
  acrossPage((x, width) => rect(x + width / 2 - 2, AWNING, 4, SHELVES[1] - AWNING, 0, '#E2C08E', 0.8)),
  SHELVES.map((y) => [
    rect(-20, y + 30, 1050, 26, 0, C.ink, 0.1),
    rect(-20, y, 1050, 34, 0, lo(C.wood, 0.22)),
    rect(-20, y - 18, 1050, 38, 0, fade(hi(C.wood, 0.45), hi(C.wood, 0.1))),
  ]),
  rect(-20, AWNING, 1050, 44, 0, C.ink, 0.08),
  at(505, AWNING - 12, awning(1060.5, 44, 21, HUE.petal.light, C.cream)),
  rect(-20, AWNING - 20, 1050, 14, 0, HUE.petal.face),
];

const filled = (names: readonly string[]) => [
  back(),
  each(names, (name, i) => at(56, 300 - i * 42, flower(name, 24))),
  front(),
];
const [A, B, D] = ['晴天', '碧落', '粉颊'];
export const sortingPictures: Record<string, Drawing> = {
  'happygame/game_104.jpg': gameSign(
    '#BFE7F7',
    '#7CC3E6',
    each(
      [
        [A, A, B, D],
        [B, B, B, A, D],
        [D, D],
      ] as const,
      (names, i) => at(290 + i * 78, 12, filled(names), 0.54),
    ),
  ),
  'happygame/game_106.jpg': gameSign(
    '#FFE6B0',
    '#FFC163',
    each(
      [
        [A, A, A, A, A, A],
        [B, B, B, B],
        [D, D, D, D, D],
      ] as const,
      (names, i) => at(290 + i * 78, 12, filled(names), 0.54),
    ),
  ),
  'happygame/game_106_level.png': levelSign(
    each([3, 4, 2], (count, i) =>
      at(
        -70 + i * 49,
        -51,
        [back(), each(count, (k) => at(56, 296 - k * 70, flower([A, B, D][i], 38))), front()],
        0.29,
        0,
      ),
    ),
  ),
  'panelbg/hg_c1.jpg': fairground(
    { sky: ['#A9E0F5', '#F6FBE4'], grass: ['#CDE9B0', '#97D08A'], tents: [] },
    stall(),
    hedge(1500),
  ),
};
