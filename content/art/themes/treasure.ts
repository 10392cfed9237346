import { C } from '../colours';
import { icon } from '../icons';
import { chest } from '../pointEvents';
import { contact, hi, lo, plump, posy } from '../softShapes';
import { fade, glow } from '../surfaces';
import { at, bothSides, each, line, oval, rect, type Shapes, shape } from '../svg';
import { clouds, STRIP, theme } from '../theme';

/** Stands on (0, 0) and leans to the right. */
const palm = (): Shapes => [
  contact(4, 0, 34, 8),
  line('M0 0C4 -34 10 -60 26 -88', '#A97548', 13),
  each(5, (i) => line(`M${-4 + i * 4} ${-10 - i * 17}l12 -3`, '#8A5B3A', 3)),
  each([-104, -62, -18, 26, 70, 112], (turn, i) =>
    at(26, -88, plump('M0 0C-14 -18 -13 -46 0 -66C13 -46 14 -18 0 0Z', i % 2 ? '#6FBF74' : '#4FA36B', 4), 1, turn),
  ),
  each([20, 33], (x, i) => oval(x, -82 + i * 4, 7, 7.5, '#8A5B3A')),
];
/** A map that lies open, round (0, 0). */
const map = (): Shapes => [
  plump('M-76 -24Q-38 -34 0 -24T76 -26L84 22Q42 32 0 22T-84 24Z', '#FFF0C8', 5, '#D9B274', '#FFFBEA'),
  line('M-54 8q14 -18 30 -8t28 -6t22 -4', '#E0866A', 4, 'stroke-dasharray="1 9"'),
  line('M42 -12l14 14m0 -14l-14 14', '#E2574C', 6),
  shape('M-66 -12q8 -10 16 0zM-20 14q10 -12 20 0z', '#9CCB8E'),
];
const step = (tone: string, alpha: number): Shapes =>
  bothSides((s) => [oval(s * 10, -10 * s - 4, 6.5, 10, tone, alpha), oval(s * 10, -10 * s + 12, 4.6, 5, tone, alpha)]);
const shell = () => [
  plump('M0 10C-12 8 -15 -8 -8 -13Q0 -19 8 -13C15 -8 12 8 0 10Z', '#FFB9C6', 3),
  each([-5, 0, 5], (x) => line(`M0 8L${x} -10`, '#EE8FA6', 2)),
];

export const treasure = theme('treasure', {
  stripes: ['#F2CC82', '#2F9E9A'],
  charm: (i) => (i % 2 ? at(0, 2, shell(), 0.9) : plump('M-9 0A9 9 0 1 1 9 0A9 9 0 1 1 -9 0Z', C.honey, 3)),
  beam: (i) =>
    at(
      0,
      -6,
      i % 2
        ? icon('chest')
        : [plump('M-26 0A26 26 0 1 1 26 0A26 26 0 1 1 -26 0Z', C.honey, 6), posy(13, '#FFF6D8', '#E8A53C')],
      i % 2 ? 0.56 : 0.8,
    ),
  tint: ['#FDF4DC', '#EFD7A4'],
  mark: (i) => step(i % 2 ? '#FFFBEC' : '#D9B678', i % 2 ? 0.85 : 0.45),
  view: {
    sky: ['#8EDDEB', '#FFF3D2'],
    scene: () => [
      oval(349, 96, 230, 90, glow('#FFFBE0', 0.9)),
      clouds([230, 80, 50], [500, 92, 56]),
      rect(0, 120, STRIP.width, 60, 0, fade('#7FD6DA', '#45B4BC')),
      each([40, 210, 420, 610], (x, i) => line(`M${x} ${130 + (i % 2) * 8}q14 -7 28 0t28 0`, C.white, 3, 0.8)),
      oval(120, 172, 210, 38, '#F7E0AE'),
      oval(580, 172, 230, 42, '#F4D89F'),
      at(70, 164, palm(), 1.02),
      at(640, 162, palm(), 0.96, 0, -1),
      at(590, 150, line('M-30 20q8 -10 16 0', lo(C.honey), 3)),
    ],
    ground: {
      tones: ['#F8E2B2', '#E6C283'],
      waves: 7,
      depth: 20,
      edge: (i) => [
        i === 1 && at(20, -30, chest('honey', true), 0.66),
        i === 3 && at(0, -8, map(), 0.96),
        i === 5 && [oval(-14, 2, 40, 11, '#D3A868'), at(-8, -40, icon('shovel'), 0.98)],
        [0, 2, 4, 6].includes(i) && at([-12, 10, 0, -14][i / 2], -4, shell(), [0.9, 0.7, 0.8, 1][i / 2]),
      ],
    },
  },
  foot: () => [
    oval(349, 180, 470, 66, '#F3D9A2'),
    oval(180, 172, 220, 44, hi('#F3D9A2', 0.3)),
    at(92, 144, palm(), 0.9),
    at(620, 146, palm(), 0.86, 0, -1),
    at(206, 112, chest('petal'), 0.72),
    at(398, 116, map(), 0.9, -4),
    each([290, 508, 548], (x, i) => at(x, 134 - (i % 2) * 12, shell(), 1 + i * 0.12)),
  ],
});
