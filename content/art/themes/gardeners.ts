import { C } from '../colours';
import { ITEMS } from '../items';
import { cloud, contact, leaf, plump, posy, range } from '../softShapes';
import { fade } from '../surfaces';
import { at, each, line, oval, rect, type Shapes, shape } from '../svg';
import { clouds, grown, STRIP, theme } from '../theme';

/** A barrow full of flowers. */
const barrow = (): Shapes => [
  contact(0, 2, 84, 12),
  line('M52 -42L104 -58M26 -20L40 2', '#8A5A3C', 7),
  grown(['晚霞', '晴天', '粉颊', '晴天', '秋樱'], [-54, -28, -2, 24, 50], 21, 34, -42),
  shape(cloud(-4, -50, 66, 11, 13), C.leaf),
  shape('M-76 -46H72L48 -8H-46Z', fade('#7CC8F2', '#4292C6')),
  rect(-82, -52, 160, 12, 6, '#A6DDF9'),
  oval(-44, -6, 17, 17, '#6B4A38'),
  oval(-44, -6, 10, 10, C.honey),
];

export const gardeners = theme('gardeners', {
  stripes: ['#FFB63B', '#FFFBEC'],
  charm: (i) => each([-38, 38], (turn) => leaf(0, -8, 180 + turn, 24, i % 2 ? C.leaf : '#8FD07A', 9)),
  beam: ['晴天', '红绒', '晴天', '泰迪'],
  tint: ['#FFF8DD', '#FBE7AE'],
  mark: (i) =>
    i % 2
      ? each([-34, 34], (turn) => leaf(0, 14, turn, 32, '#E9DD9A', 11))
      : each(10, (k) => at(0, 0, oval(0, -15, 4.4, 8, '#F3D27A', 0.75), 1, k * 36)) +
        oval(0, 0, 8.5, 8.5, '#E3B968', 0.75),
  view: {
    sky: ['#8FD8F6', '#FFF6DC'],
    scene: () => [
      clouds([60, 96, 56], [300, 104, 46], [630, 108, 50]),
      oval(140, 186, 280, 54, '#CDE9AE'),
      oval(560, 186, 290, 60, '#BFE39C'),
      grown(['晴天', '晴天', '红绒'], [24, 70, 116, 590, 636, 680], 26, 60, 166),
      each(26, (i) => plump(`M${i * 28 - 7} 170V124L${i * 28} 114L${i * 28 + 7} 124V170Z`, '#FFFDF3', 3)),
      each([132, 154], (y) => rect(0, y, STRIP.width, 8, 3, '#F3E6CC')),
    ],
    ground: {
      tones: ['#A9DA84', '#79BD63'],
      waves: 13,
      depth: 15,
      edge: (i) => {
        const thing = { 3: ITEMS.can, 9: ITEMS.pot, 10: ITEMS.pot }[i];
        return [
          thing && at(0, -32 + (i % 2) * 4, thing(), i > 9 ? 0.58 : 0.76),
          i === 6 && barrow(),
          [1, 4, 8, 11].includes(i) &&
            each(3, (k) => at(-14 + k * 14, -4 + (k % 2) * 7, posy(6, [C.white, C.honey, '#FF9DB8'][(i + k) % 3]))),
        ];
      },
    },
  },
  foot: () => [
    oval(349, 178, 470, 62, '#A9DA84'),
    grown(
      ['晴天', '晚霞', '红绒', '晴天', '泰迪'],
      range(11, (i) => 30 + i * 64),
      31,
      60,
      148,
    ),
  ],
});
