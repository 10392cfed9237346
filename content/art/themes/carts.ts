import { tree } from '../../garden/scenery';
import { C } from '../colours';
import { cart, LOADS } from '../farmFightPictures';
import { cloud, lo, plump, posy } from '../softShapes';
import { fade } from '../surfaces';
import { at, each, line, oval, rect, type Shapes, shape } from '../svg';
import { clouds, grown, STRIP, theme } from '../theme';

const wheel = (rim: string, hub: string, radius: number, thick: number): Shapes => [
  each(4, (i) => at(0, 0, line(`M${-radius} 0H${radius}`, rim, thick * 0.7), 1, i * 45)),
  `<circle r="${radius}" fill="none" stroke="${rim}" stroke-width="${thick}"/>`,
  oval(0, 0, radius * 0.32, radius * 0.32, hub),
];
const FENCE = '#FFFDF6';

export const carts = theme('carts', {
  stripes: ['#5E9DE6', '#FFF3E8'],
  charm: (i) => wheel(i % 2 ? '#C98A52' : '#E0A468', C.honey, 11, 4),
  beam: ['焰心', '晴天', '红荷', '初雪'],
  tint: ['#FFF4F3', '#FBD8DC'],
  mark: (i) => wheel(i % 2 ? '#FFFFFF' : '#F8BFC9', i % 2 ? '#FBD3DA' : '#FFF6F6', i % 2 ? 17 : 22, 5),
  view: {
    sky: ['#A9D8FA', '#FFF0EA'],
    scene: () => [
      clouds([120, 86, 54], [590, 92, 60], [360, 70, 40]),
      oval(110, 170, 250, 56, '#C6E8A8'),
      oval(590, 168, 280, 62, '#B4DF92'),
      each([18, 668], (x, i) => at(x, 152, tree('round', i ? '#FFC3D2' : '#A8DD8A'), 0.86)),
      each(27, (i) => plump(`M${i * 27 - 6} 142V114L${i * 27} 106L${i * 27 + 6} 114V142Z`, FENCE, 2)),
      each([118, 132], (y) => rect(0, y, STRIP.width, 6, 3, lo(FENCE, 0.05))),
      // The lane, with the tracks of many wheels.
      shape(`M0 146Q175 134 349 146T${STRIP.width} 142V206H0Z`, fade('#F3D7A6', '#E4BC84')),
      each([158, 170], (y) => line(`M0 ${y}Q175 ${y - 10} 349 ${y}T${STRIP.width} ${y - 4}`, '#D2A56C', 3.5, 0.6)),
      each([1, 5, 3], (kind, i) =>
        at([168, 349, 530][i], [164, 170, 164][i], cart(LOADS[kind]), [0.78, 0.98, 0.78][i]),
      ),
    ],
    ground: {
      tones: ['#F0CF9B', '#DDB077'],
      waves: 12,
      depth: 14,
      edge: (i) =>
        each(2, (k) =>
          at(-14 + k * 28, -4 + ((k + i) % 2) * 7, [
            shape(cloud(0, 4, 12, 7, 6), i % 2 ? C.leaf : '#8FD07A'),
            posy(6, [C.white, C.petal, C.honey][(i + k) % 3]),
          ]),
        ),
    },
  },
  foot: () => [
    oval(349, 178, 470, 62, '#B4E08A'),
    grown(['粉颊', '晴天', '焰心', '初雪'], [24, 72, 122, 330, 386, 574, 626, 676], 29, 54, 148),
    at(226, 142, cart(LOADS[2]), 0.94),
    at(480, 142, cart(LOADS[4]), 0.94),
  ],
});
