import { C } from '../colours';
import { flower } from '../flowerKinds';
import { stemmed } from '../flowers';
import { ITEMS } from '../items';
import { cloud, plump, range, star } from '../softShapes';
import { glow } from '../surfaces';
import { at, each, line, oval, shape } from '../svg';
import { grown, STRIP, theme } from '../theme';

export const starCards = theme('starCards', {
  stripes: ['#6C69CF', '#FFF6E6'],
  charm: (i) => star(0, 1, 11, i % 2 ? '#FFF1B8' : C.honey),
  beam: ['星语', '星河', '素月', '紫雾'],
  tint: ['#F3F0FF', '#CFC9F4'],
  mark: (i) => star(0, 0, i % 2 ? 11 : 16, i % 2 ? '#FFFFFF' : '#FFF3C4'),
  view: {
    sky: ['#4A4798', '#C7A5E6'],
    scene: () => [
      range(40, (i) =>
        oval((i * 137) % STRIP.width, 50 + ((i * 61) % 100), 1.4 + (i % 3) * 0.8, 1.4 + (i % 3) * 0.8, '#FFF6D0', 0.9),
      ),
      each([30, 480], (x, k) => {
        const stars = [
          [0, 60],
          [44, 96],
          [92, 78],
          [128, 122],
          [176, 92],
        ].map(([u, v]) => [x + u, k ? v : 170 - v]);
        return [
          line(`M${stars.map((one) => one.join(' ')).join('L')}`, '#DCD3FF', 2, 0.7),
          each(stars, ([u, v], i) => [oval(u, v, 14, 14, glow('#FFF1B8', 0.8)), star(u, v, i % 2 ? 5 : 7, '#FFF1B8')]),
        ];
      }),
      oval(349, 118, 130, 84, glow('#FFE9F6', 0.75)),
      each(
        [
          [90, 168, 80],
          [250, 176, 60],
          [450, 176, 66],
          [620, 166, 84],
        ],
        ([x, y, size]) => shape(cloud(x, y, size, size * 0.3, 8), '#E6DAFB', 0.8),
      ),
      at(349, 140, stemmed(flower('星语'), { size: 34, length: 40, thick: 6 })),
      at(349, 144, plump('M-78 -20C-46 12 46 12 78 -20C60 40 -60 40 -78 -20Z', C.honey, 4)),
    ],
    ground: {
      tones: ['#FFFFFF', '#DCD3F8'],
      waves: 8,
      depth: 20,
      edge: (i) => [
        [1, 6].includes(i) && at(0, -22, ITEMS.cards(), 0.62),
        [2, 5].includes(i) && star(0, -10, 10, C.honey),
      ],
    },
  },
  foot: () => [
    each(
      [
        [60, 150, 110],
        [240, 160, 120],
        [440, 158, 130],
        [640, 150, 120],
      ],
      ([x, y, size]) => shape(cloud(x, y, size, size * 0.32, 9), C.white, 0.85),
    ),
    grown(
      ['星语', '紫雾', '素月', '星河', '蓝铃'],
      range(9, (i) => 50 + i * 75),
      30,
      52,
      146,
    ),
    each(
      [
        [130, 160, 110],
        [350, 164, 130],
        [560, 162, 120],
      ],
      ([x, y, size]) => shape(cloud(x, y, size, size * 0.24, 9), '#F4EFFF'),
    ),
  ],
});
