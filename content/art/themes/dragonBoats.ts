import { lily, reeds, tree } from '../../garden/scenery';
import { C } from '../colours';
import { dragonBoat } from '../dragonBoat';
import { fade } from '../surfaces';
import { at, each, line, oval, rect, shape } from '../svg';
import { clouds, STRIP, theme } from '../theme';

export const dragonBoats = theme('dragonBoats', {
  stripes: ['#35AFAE', '#FFF8E4'],
  charm: (i) => [
    oval(0, 0, 9, 8, [C.coral, C.honey][i % 2]),
    each([-4, 0, 4], (x) => line(`M${x} 8v10`, '#E0523F', 2.4)),
  ],
  beam: ['红荷', '素月', '红荷', '星河'],
  tint: ['#EAF8F8', '#C2E8EC'],
  mark: (i) =>
    each(3, (k) =>
      line(`M${-7 - k * 7} 0A${7 + k * 7} ${7 + k * 7} 0 0 1 ${7 + k * 7} 0`, C.white, 4, i % 2 ? 0.7 : 0.95),
    ),
  view: {
    sky: ['#8FD6F8', '#FFF3D8'],
    scene: () => [
      clouds([110, 92, 60], [600, 96, 66]),
      oval(150, 142, 240, 34, '#B9E3A4'),
      oval(590, 142, 250, 42, '#A5D895'),
      rect(0, 138, STRIP.width, 80, 0, fade('#A9E2F6', '#6CC0E8')),
      each([20, 74, 628, 684], (x, i) => at(x, 142, tree('round', ['#8FD07A', '#A8DD8A'][i % 2]), 0.7)),
      line(`M0 56Q349 96 ${STRIP.width} 56`, '#7A6A86', 2.5),
      each(15, (i) =>
        at(
          24 + i * 46.5,
          58 + 0.000158 * (24 + i * 46.5) * (STRIP.width - 24 - i * 46.5),
          shape('M-8 0H8L0 17Z', [C.coral, C.honey, C.leaf, C.sky, C.lilac][i % 5]),
        ),
      ),
      at(344, 136, dragonBoat(), 0.54),
    ],
    ground: {
      tones: ['#8AD3EE', '#4FB0DC'],
      waves: 10,
      depth: 16,
      edge: (i) => [
        line('M-26 4q13 -8 26 0t26 0', C.white, 3.5, 0.7),
        (i === 1 || i === 8) && at(0, -6, lily(0, 0, i > 4 ? '#FFF1F4' : C.petal), 1.6),
      ],
    },
  },
  foot: () => [
    shape(`M0 118Q175 96 349 114T${STRIP.width} 108V150H0Z`, fade('#A9E2F6', '#6CC0E8')),
    each([30, 660], (x, i) => at(x, 130, reeds(), 2, 0, i ? -1 : 1)),
    each([130, 230, 470, 580], (x, i) => at(x, 126 + (i % 2) * 10, lily(0, 0, i % 2 ? '#FFF1F4' : C.petal), 2)),
  ],
});
