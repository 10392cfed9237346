import { C } from '../colours';
import { icon } from '../icons';
import { star as outline } from '../items';
import { podiumStep } from '../rewards';
import { range, star } from '../softShapes';
import { glow, veil } from '../surfaces';
import { at, bothSides, each, line, oval, type Shapes, shape } from '../svg';
import { grown, STRIP, theme } from '../theme';

const TONES = [C.petal, C.honey, C.sky, C.leaf, C.lilac];
/** Three steps with a cup on the highest, standing on (0, 0). */
const podium = (): Shapes => [
  each([2, 3, 1] as const, (place, i) => {
    const [width, height] = [86, [54, 40, 76][i]];
    return at([-132, 46, -43][i], -height, podiumStep(place, width, height).draw());
  }),
  at(0, -104, icon('trophy'), 0.7),
  star(-89, -72, 17, '#C3D3E6'),
  star(89, -58, 17, '#E9A676'),
];
const bunting = (): Shapes => [
  line(`M0 54Q${STRIP.width / 2} 92 ${STRIP.width} 54`, '#E0936A', 2.5),
  each(17, (i) => {
    const x = 20 + i * 41;
    const t = x / STRIP.width;
    return shape(`M${x - 10} ${54 + 76 * t * (1 - t)}h20l-10 20z`, TONES[i % TONES.length]);
  }),
];

export const points = theme('points', {
  stripes: ['#FFBE4D', '#FF93AE'],
  charm: (i) => star(0, 1, 12, i % 2 ? C.white : '#FFF0B0'),
  beam: ['晴天', '粉颊', '晚霞', '粉云'],
  tint: ['#FFF6EA', '#FFE0C4'],
  mark: (i) => shape(outline(0, 0, i % 2 ? 12 : 18), i % 2 ? '#FFFFFF' : '#FFD39A', 0.9),
  view: {
    sky: ['#FFC089', '#FFF3DC'],
    scene: () => [
      bothSides((s) =>
        shape(
          `M${349 + s * 240} 206L${349 + s * 60} 20H${349 + s * 130}L${349 + s * 340} 206Z`,
          veil(0.65, 0, '#FFFDEB'),
        ),
      ),
      oval(349, 104, 230, 110, glow('#FFFBE2')),
      bunting(),
      range(30, (i) =>
        at(
          (i * 137) % STRIP.width,
          66 + ((i * 61) % 84),
          shape('M-4 -2.5H4V2.5H-4Z', TONES[i % TONES.length], 0.85),
          1,
          i * 37,
        ),
      ),
      grown(['晴天', '粉颊', '晚霞'], [22, 64, 108, 588, 634, 678], 27, 34, 164),
      at(349, 166, podium(), 0.66),
    ],
    ground: {
      tones: ['#FFCF8A', '#F8AE63'],
      waves: 10,
      depth: 16,
      edge: (i) => [star(0, -2, i % 2 ? 8 : 11, i % 2 ? C.white : '#FFF0B0')],
    },
  },
  foot: () => [
    oval(349, 178, 470, 62, '#FFCB92'),
    grown(['晴天', '粉颊', '晚霞', '粉云'], [28, 84, 140, 560, 614, 668], 29, 56, 148),
    at(349, 146, podium(), 0.86),
  ],
});
