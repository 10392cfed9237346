// Events whose points come from daily work: the pictures on top of their pages, and their points.
import { C, HUE } from './colours';
import { itemsOf, type Picture } from './picture';
import { cloud, hi, plump, posy, star } from './softShapes';
import { fade, glow } from './surfaces';
import { at, each, line, oval, rect, type Shapes, shape } from './svg';
import { wordPicture } from './widgets';

type Drawing = Pick<Picture, 'width' | 'height' | 'draw'>;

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
const chest = (hue: keyof typeof HUE): Shapes => [
  rect(-40, -6, 80, 46, 10, fade(HUE[hue].light, HUE[hue].face)),
  shape('M-46 -6Q-44 -40 0 -42Q44 -40 46 -6Z', fade(hi(HUE[hue].face, 0.4), HUE[hue].face)),
  rect(-10, -14, 20, 24, 6, C.honey),
];

const points: Record<string, () => Shapes> = {
  lilyBells: () =>
    at(
      -4,
      -2,
      [
        plump('M-34 52Q-66 8 -42 -40Q-12 -4 -20 52Z', C.leaf, 5),
        line('M-24 52Q-34 -50 38 -46', '#5E9A4A', 7),
        each(2, (i) => [
          line(`M${[-4, 36][i]} ${[-34, -46][i]}v16`, '#5E9A4A', 5),
          oval([-2, 36][i], [40, 12][i], 6, 7, C.honey),
          at(
            [-2, 36][i],
            [10, -14][i],
            plump('M0 -26Q28 -24 25 8Q34 20 24 25Q13 20 0 28Q-13 20 -24 25Q-34 20 -25 8Q-28 -24 0 -26Z', '#CFE2FB', 6),
            [1, 0.84][i],
          ),
        ]),
      ],
      0.86,
    ),
  honeyDrop: () => [
    plump('M0 -42Q36 4 28 24Q18 44 0 44Q-18 44 -28 24Q-36 4 0 -42Z', C.honey, 5),
    oval(-10, 14, 6, 12, C.white, 0.8),
  ],
  brightDew: () => [
    oval(0, 6, 52, 52, glow('#BFE6FA', 0.9)),
    plump('M0 -36Q32 4 26 22Q16 40 0 40Q-16 40 -26 22Q-32 4 0 -36Z', C.sky, 5),
    star(18, -20, 14, C.white),
  ],
  flowerInvitation: () => [
    plump('M-44 -28H44V32H-44Z', C.paper, 8),
    line('M-44 -28L0 8L44 -28', '#E3CDA2', 5),
    at(0, 8, posy(20, C.petal)),
  ],
  boxBadge: () => [
    each(2, (i) => line(`M${i ? 14 : -14} 10L${i ? 24 : -24} 46`, C.lilac, 18)),
    oval(0, -8, 38, 38, fade(HUE.honey.light, HUE.honey.face)),
    star(0, -8, 22, C.white),
  ],
};

export const pointEventPictures: Record<string, Drawing> = {
  'panelbg/bg_goal.png': strip(['#BDE6FA', '#F3FBE9'], ['#A9D98B', '#8CCB74', '#6FB95F'], [C.petal, C.honey, C.white]),
  'panelbg/bg_ab.png': strip(
    ['#CDBEF5', '#FDEBF3'],
    ['#B9CF9A', '#96C084', '#77AF70'],
    [C.lilac, C.petal, C.white],
    each(5, (i) =>
      at(
        [50, 130, 532, 612, 580][i],
        [110, 66, 70, 120, 176][i],
        chest((['leaf', 'lilac', 'petal', 'sky', 'honey'] as const)[i]),
        0.8,
      ),
    ),
  ),
  ...Object.fromEntries([2, 3].map((times) => [`wordImg/cn/txt${times}.png`, wordPicture(`${times}倍`, 'petal', 56)])),
  ...itemsOf(points),
};
