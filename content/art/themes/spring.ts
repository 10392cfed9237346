import { tree } from '../../garden/scenery';
import { C } from '../colours';
import { ITEMS } from '../items';
import { posy, range } from '../softShapes';
import { kite } from '../springPictures';
import { fade } from '../surfaces';
import { at, each, line, oval, shape } from '../svg';
import { clouds, grown, theme } from '../theme';

export const spring = theme('spring', {
  stripes: ['#6FC3F0', '#FFFDF4'],
  charm: (i) => posy(9, i % 2 ? '#FF9DB8' : '#FFC0D2', '#FFE58F'),
  beam: ['粉颊', '初雪', '焰心', '秋樱'],
  tint: ['#F3FBE8', '#D6EFC3'],
  mark: (i) => posy(i % 2 ? 13 : 17, i % 2 ? '#FFFFFF' : '#FFE3EA', i % 2 ? '#FFF3C4' : '#FFF8E0'),
  view: {
    sky: ['#93D8F8', '#FFF4E6'],
    scene: () => [
      clouds([70, 84, 62], [640, 118, 58], [250, 112, 44]),
      each(
        [
          [110, 184, 230],
          [420, 190, 260],
          [650, 182, 200],
        ],
        ([x, y, w], i) => oval(x, y, w, 56, ['#CDEBAA', '#BCE392', '#CDEBAA'][i]),
      ),
      each([24, 84, 236, 452, 618, 680], (x, i) =>
        at(x, 156 + (i % 2) * 8, tree('round', ['#FFB9CF', '#FFD3DF', '#B9E08A'][i % 3]), 0.86 + (i % 3) * 0.12),
      ),
      each(
        [
          [132, 88, 352, 158],
          [566, 92, 352, 158],
        ],
        ([x, y, tx, ty]) => line(`M${x} ${y + 16}Q${(x + tx) / 2} ${y + 76} ${tx} ${ty}`, C.white, 2.4, 0.9),
      ),
      at(132, 88, kite('#FF8FAE', '#FFD978', 2), 0.62, 16),
      at(566, 92, kite('#B79CED', '#FFC0D2', 2), 0.66, -14),
    ],
    ground: {
      tones: ['#B4E08A', '#8CCB6C'],
      waves: 9,
      depth: 15,
      edge: (i) => [
        i === 4 && [
          at(0, 0, shape('M-70 -34H70L92 4H-92Z', fade('#FFF6F0', '#FFE1E6'))),
          each(5, (k) => line(`M${-48 + k * 24} -33L${-64 + k * 32} 3`, '#FF9DB4', 4, 0.6)),
          at(0, -34, ITEMS.basket(), 0.62),
        ],
        i !== 4 &&
          each(3, (k) =>
            at(
              -26 + k * 26,
              -4 + ((k + i) % 2) * 8,
              posy(6 + ((i + k) % 3) * 2, [C.white, '#FF9DB8', '#FFE08A'][(i + k) % 3]),
            ),
          ),
      ],
    },
  },
  foot: () => [
    oval(349, 176, 470, 62, '#B4E08A'),
    grown(
      ['粉颊', '初雪', '焰心', '秋樱', '蓝铃'],
      range(12, (i) => 26 + i * 59),
      27,
      62,
      148,
    ),
  ],
});
