// Events whose points come from daily work: the pictures on top of their pages, and their points.
import { C } from './colours';
import { flower } from './flowerKinds';
import { head } from './flowers';
import { disc } from './items';
import { itemsOf, type Picture } from './picture';
import { BLOOMS, bee, bell, boxBadge, chest, drop, STALK } from './pointEvents';
import { cloud, hi, leaf, plump, posy, star } from './softShapes';
import { fade, glow } from './surfaces';
import { at, bothSides, each, line, oval, rect, type Shapes, shape, plump as solid } from './svg';
import { wordPicture } from './widgets';

type Drawing = Pick<Picture, 'width' | 'height' | 'draw'>;

const banner = (back: Shapes, draw: () => Shapes): Drawing => ({
  width: 662,
  height: 230,
  draw: () => [back, draw()],
});
/** A strip of garden above a page's list. */
const strip = (sky: [string, string], hills: string[], flowers: string[], ...things: Shapes[]): Drawing => ({
  width: 662,
  height: 230,
  draw: () => [
    rect(0, 0, 662, 230, 0, fade(...sky)),
    oval(560, 50, 90, 90, glow('#FFF3B0', 0.9)),
    oval(560, 50, 34, 34, '#FFF3CF'),
    each(3, (i) =>
      shape(cloud([110, 300, 470][i], [52, 34, 78][i], [54, 40, 46][i], [18, 13, 15][i], 7), C.white, 0.8),
    ),
    each(hills, (tone, i) =>
      shape(
        `M0 ${130 + i * 26}Q${170 + i * 60} ${88 + i * 30} ${340 + i * 30} ${134 + i * 24}T662 ${118 + i * 30}V230H0Z`,
        fade(hi(tone, 0.25), tone),
      ),
    ),
    each(16, (i) => at(20 + i * 42, 206 - ((i * 29) % 34), posy(12 + ((i * 7) % 8), flowers[i % flowers.length]))),
    things,
  ],
});

const points: Record<string, () => Shapes> = {
  flowerInvitation: () => [
    // Its edge holds it together on paper.
    rect(-49, -33, 98, 71, 12, '#DDC394'),
    plump('M-44 -28H44V32H-44Z', C.paper, 8),
    line('M-44 -28L0 8L44 -28', '#E3CDA2', 5),
    at(0, 8, posy(20, C.petal)),
  ],
  boxBadge,
};

/** Bells on bent stalks, left and right of the middle. */
const bellGarden = (): Shapes =>
  bothSides((s) =>
    at(
      331 + s * 200,
      0,
      [
        each(3, (i) => at(120 - i * 46, 236, leaf(0, 0, 24 - i * 26, 190 - i * 16, i % 2 ? '#8FD07A' : C.leaf, 44))),
        line('M110 240Q96 40 -76 46', STALK, 9),
        each(4, (i) => at([-72, -22, 28, 70][i], [48, 42, 58, 94][i], bell(), [0.98, 1.16, 1.04, 0.86][i])),
      ],
      1,
      0,
      s,
    ),
  );
/** Combs, a hive, and bees on their way to it. */
const honeyGarden = (): Shapes => {
  const cell = 'M0 -30L26 -15V15L0 30L-26 15V-15Z';
  return [
    each(39, (i) =>
      at((i % 13) * 56 + (Math.floor(i / 13) % 2) * 28 - 8, 20 + Math.floor(i / 13) * 49, [
        solid(cell, i % 4 === 1 ? '#FFC24D' : '#FFE08E', 4),
        i % 4 === 1 && oval(-7, -9, 8, 5, C.white, 0.6),
      ]),
    ),
    shape(
      'M0 0H662V22Q640 24 634 60Q628 76 622 52Q616 26 590 26Q560 26 556 40Q550 56 544 38Q538 22 500 22H150Q120 22 116 66Q110 84 104 62Q98 30 70 28Q44 28 40 46Q34 58 28 42Q22 24 0 24Z',
      '#F5A623',
    ),
    each(4, (i) => at(560, 170 - i * 32, plump(disc(0, 0, [82, 80, 64, 40][i], 30), ['#E9B25E', '#F2C273'][i % 2], 5))),
    oval(560, 150, 18, 20, C.bark),
    line('M150 130Q230 50 300 110T430 90', C.white, 5, 'stroke-dasharray="1 15" opacity="0.95"'),
    at(110, 112, bee(), 1.16),
    at(448, 78, bee(), 0.6, 0, -1),
    at(232, 132, bee(), 0.56),
  ];
};
/** The first light over the hills, and drops on the leaves in front. */
const dewGarden = (): Shapes => [
  oval(331, 120, 260, 200, glow('#FFE9A6', 1)),
  each(13, (i) => at(331, 128, shape('M-9 -70L-40 -560H40L9 -70Z', '#FFF2C4', 0.5), 1, (i - 6) * 15)),
  oval(331, 128, 62, 62, fade('#FFF3C0', '#FF9F6B')),
  shape('M0 150Q170 96 340 140T662 124V230H0Z', fade('#A9D7A8', '#5FAE7E')),
  bothSides((s) =>
    at(
      331 + s * 210,
      0,
      [
        at(100, 226, leaf(0, 0, -64, 250, '#58A96A', 70)),
        at(130, 232, leaf(0, 0, -30, 200, C.leaf, 60)),
        at(-28, 120, drop('#8FD6F8'), 0.86),
        at(40, 80, drop('#8FD6F8'), 1.15),
        at(84, 130, drop('#8FD6F8'), 0.7),
        star(58, 50, 14, C.white),
      ],
      1,
      0,
      s,
    ),
  ),
];
/** A wall of the garden's own flowers. */
const flowerWall = (): Shapes => [
  rect(0, 0, 662, 230, 0, fade('#5DA868', '#3F8F5A')),
  each(60, (i) => at((i * 97) % 670, (i * 53) % 200, leaf(0, 0, i * 47, 46, i % 2 ? C.leaf : '#8FD07A'))),
  each(30, (i) => {
    const row = Math.floor(i / 10);
    return at(
      (i % 10) * 72 + (row % 2) * 34 - 8,
      34 + row * 62,
      head(flower(BLOOMS[(i * 3 + row) % BLOOMS.length]), [40, 34, 38][i % 3]),
    );
  }),
];

export const pointEventPictures: Record<string, Drawing> = {
  'panelbg/bg_goal.png': strip(['#BDE6FA', '#F3FBE9'], ['#A9D98B', '#8CCB74', '#6FB95F'], [C.white], bellGarden()),
  'panelbg/bg_goal_2.png': banner(rect(0, 0, 662, 230, 0, fade('#FFD66B', '#FFB74A')), honeyGarden),
  'panelbg/bg_goal_3.png': banner(rect(0, 0, 662, 230, 0, fade('#B9A5EA', '#FFC9A8')), dewGarden),
  'panelbg/bg_hundred.png': banner('', flowerWall),
  'panelbg/bg_ab.png': strip(
    ['#CDBEF5', '#FDEBF3'],
    ['#B9CF9A', '#96C084', '#77AF70'],
    [C.lilac, C.petal, C.white],
    each(5, (i) =>
      at(
        [70, 200, 331, 462, 592][i],
        [112, 96, 88, 96, 112][i],
        chest((['leaf', 'sky', 'honey', 'lilac', 'petal'] as const)[i], i === 2),
        [1, 1.08, 1.3, 1.08, 1][i],
      ),
    ),
  ),
  ...Object.fromEntries([2, 3].map((times) => [`wordImg/cn/txt${times}.png`, wordPicture(`${times}倍`, 'petal', 56)])),
  ...itemsOf(points),
};
