import { christmasTree, XMAS_THINGS } from '../christmasPictures';
import { C } from '../colours';
import { gift, snowy } from '../seasons';
import { contact, hi, plump, range, star } from '../softShapes';
import { fade, glow } from '../surfaces';
import { at, bothSides, each, line, oval, rect, type Shapes, shape } from '../svg';
import { STRIP, theme } from '../theme';

const snowman = (): Shapes => [
  contact(0, 2, 46, 9),
  oval(0, -22, 34, 30, fade('#FFFFFF', '#D9E8F7')),
  oval(0, -64, 24, 23, fade('#FFFFFF', '#E3EEF9')),
  line('M-20 -46Q0 -36 20 -46', C.berry, 10),
  line('M14 -44L20 -20', C.berry, 9),
  bothSides((s) => [
    oval(s * 8, -68, 3, 3.6, C.ink),
    oval(s * 14, -60, 4.5, 3, '#FFC0CF', 0.9),
    line(`M${s * 32} -30L${s * 54} -48`, C.bark, 4),
  ]),
  shape('M0 -62L19 -58L0 -55Z', C.coral),
  rect(-19, -92, 38, 8, 4, '#4A6FB0'),
  rect(-13, -112, 26, 24, 6, '#5B84C8'),
  rect(-13, -97, 26, 6, 0, C.honey),
];
/** A cottage with light in its windows, standing on (0, 0). */
const cottage = (): Shapes => [
  contact(0, 2, 70, 10),
  rect(-48, -56, 96, 58, 8, fade('#E9B07E', '#C98558')),
  rect(-12, -36, 24, 38, 10, '#8A4F35'),
  each([-32, 30], (x) => [
    oval(x, -32, 26, 26, glow('#FFE58F', 0.9)),
    rect(x - 9, -42, 18, 20, 5, '#FFF0A8'),
    line(`M${x} -42v20M${x - 9} -32h18`, '#B8743F', 2.5),
  ]),
  rect(22, -104, 16, 34, 4, '#B8674C'),
  plump('M-62 -54L0 -100L62 -54Z', '#FFFFFF', 12),
  each([-50, -25, 0, 25, 50], (x, i) => oval(x, -50 + (i % 2) * 3, 15, 9, '#F2F8FE')),
];

export const christmas = theme('christmas', {
  stripes: ['#E5525E', '#FFF8F2'],
  charm: (i) => [
    oval(0, 0, 11, 11, fade(hi([C.honey, C.leaf, C.sky][i % 3], 0.4), [C.honey, '#5CAA80', C.sky][i % 3])),
    rect(-4, -15, 8, 6, 2, '#C9A24E'),
    oval(-4, -4, 3.4, 2.6, C.white, 0.9),
  ],
  beam: (i) => [
    oval(0, 6, 46, 15, C.white),
    i % 2
      ? star(0, -8, 24, C.honey)
      : [
          oval(0, -6, 21, 21, fade(hi([C.berry, C.sky][(i / 2) % 2], 0.4), [C.berry, C.sky][(i / 2) % 2])),
          oval(-7, -13, 6, 4.5, C.white, 0.9),
        ],
  ],
  tint: ['#EDF5FD', '#CFE3F6'],
  mark: (i) =>
    each(6, (k) => at(0, 0, line('M0 0V-20M0 -12L-6 -17M0 -12L6 -17', C.white, 4, i % 2 ? 0.6 : 0.8), 1, k * 60)),
  view: {
    sky: ['#6B93D6', '#FBE4EE'],
    scene: () => [
      each(
        [
          [90, 176, 190],
          [380, 184, 240],
          [640, 176, 190],
        ],
        ([x, y, w], i) => oval(x, y, w, 52, ['#DCE9F7', '#E8F1FB', '#DCE9F7'][i]),
      ),
      each([20, 74, 250, 300, 412, 640, 686], (x, i) => at(x, 160 + (i % 2) * 6, snowy(1), 0.74 + (i % 3) * 0.1)),
      at(158, 168, cottage(), 1.02),
      oval(536, 110, 110, 90, glow('#FFF0B8', 0.85)),
      at(536, 106, christmasTree(), 0.215),
      range(34, (i) =>
        oval((i * 137) % STRIP.width, 50 + ((i * 61) % 112), 2.4 + (i % 3), 2.4 + (i % 3), C.white, 0.9),
      ),
    ],
    ground: {
      tones: ['#FFFFFF', '#DDEBF8'],
      waves: 6,
      depth: 20,
      edge: (i) => [
        i === 2 && at(0, 2, snowman(), 0.86),
        i === 4 && each(3, (k) => at(-50 + k * 40, -6 + (k % 2) * 6, gift(k), 0.42 - (k % 2) * 0.06)),
      ],
    },
  },
  foot: () => [
    oval(120, 150, 230, 56, '#F4F9FE'),
    oval(560, 156, 270, 76, C.white),
    each([40, 96, 640], (x, i) => at(x, 132 - (i % 2) * 12, snowy(1), 0.9 - (i % 2) * 0.16)),
    each(5, (i) =>
      at([420, 478, 540, 590, 506][i], [118, 112, 106, 120, 72][i], gift(i), [0.66, 0.62, 0.74, 0.5, 0.44][i]),
    ),
    each([0, 1, 2], (i) => at(206 + i * 44, [98, 88, 100][i], XMAS_THINGS.xmasCane(), 0.86, [-12, 0, 14][i])),
    oval(349, 170, 420, 42, '#FFFFFF'),
  ],
});
