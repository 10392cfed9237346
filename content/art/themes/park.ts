import { tree } from '../../garden/scenery';
import { C } from '../colours';
import { contact, plump, posy, range } from '../softShapes';
import { at, each, line, oval, type Shapes, shape } from '../svg';
import { clouds, grown, theme } from '../theme';

/** The big wheel of the park, round its hub. */
const wheel = (): Shapes => [
  line('M0 0L-30 56M0 0L30 56', '#C9866B', 7),
  `<circle r="50" fill="none" stroke="#FFFAEA" stroke-width="7"/>`,
  each(4, (i) => at(0, 0, line('M-50 0H50', '#FFFAEA', 3.5), 1, i * 45)),
  each(8, (i) => {
    const angle = (i * Math.PI) / 4;
    return at(50 * Math.cos(angle), 50 * Math.sin(angle), [
      plump('M-8 0H8L6 11H-6Z', [C.petal, C.honey, C.sky, C.lilac][i % 4], 5),
      line('M-10 -3H10', C.white, 4),
    ]);
  }),
  oval(0, 0, 9, 9, C.honey),
];
const tent = (): Shapes => [
  contact(0, 2, 76, 10),
  each(6, (i) => shape(`M${-60 + i * 20} 0V-46H${-40 + i * 20}V0Z`, i % 2 ? '#FFF6E6' : '#FF8FAE')),
  shape('M-14 0V-26Q0 -44 14 -26V0Z', '#8A4F5E'),
  each(6, (i) =>
    shape(`M0 -96L${-72 + i * 24} -44Q${-60 + i * 24} -34 ${-48 + i * 24} -44Z`, i % 2 ? '#FFFAEE' : '#F2668A'),
  ),
  shape('M0 -112L22 -104L0 -96Z', C.honey),
  line('M0 -112V-94', '#B98A5E', 3),
];

export const park = theme('park', {
  stripes: ['#FF8A66', '#FFFAEA'],
  charm: (i) => [
    line('M0 4V16', '#B98A5E', 2),
    oval(0, -3, 9, 10.5, [C.sky, C.honey, C.lilac][i % 3]),
    oval(-3, -7, 2.6, 3, C.white, 0.8),
  ],
  beam: ['焰心', '晴天', '粉颊', '天青'],
  tint: ['#FFF7EA', '#FFDCC2'],
  mark: (i) => [
    line('M0 14Q5 24 0 32', '#F5BD98', 2.5, 0.8),
    oval(0, 0, 12, 14, ['#FFC7B0', '#FFE3A8', '#FFD0DC', '#FFE3A8'][i], 0.8),
    oval(-4, -5, 3, 4, C.white, 0.8),
  ],
  view: {
    sky: ['#86D2F7', '#FFF1D6'],
    scene: () => [
      clouds([250, 108, 56], [450, 92, 46]),
      oval(160, 190, 280, 56, '#CDE9AE'),
      oval(560, 190, 290, 62, '#BFE39C'),
      each([20, 250, 456, 684], (x, i) => at(x, 160, tree('round', ['#A8D98A', '#FFC3D2'][i % 2]), 0.86)),
      at(588, 114, wheel()),
      at(122, 164, tent()),
    ],
    ground: {
      tones: ['#B4E08A', '#8CCB6C'],
      waves: 9,
      depth: 16,
      edge: (i) => [
        i === 4 &&
          each([-40, 0, 38], (x, k) =>
            at(x, -40 - (k % 2) * 16, [
              line(`M0 16Q${-x / 3} 34 ${-x} ${44 + (k % 2) * 16}`, '#B98A5E', 2),
              oval(0, 0, 16, 19, [C.petal, C.honey, C.sky][k]),
              oval(-5, -7, 4, 5, C.white, 0.75),
            ]),
          ),
        each(3, (k) => at(-26 + k * 26, -4 + ((k + i) % 2) * 8, posy(6, [C.white, '#FF9DB8', '#FFE08A'][(i + k) % 3]))),
      ],
    },
  },
  foot: () => [
    oval(349, 178, 470, 62, '#B4E08A'),
    grown(
      ['焰心', '晴天', '粉颊', '天青', '初雪'],
      range(11, (i) => 30 + i * 64),
      29,
      58,
      148,
    ),
  ],
});
