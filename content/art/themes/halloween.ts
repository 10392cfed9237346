import { tree } from '../../garden/scenery';
import { C } from '../colours';
import { bat, ghost, LIGHTS, pumpkin, stars } from '../halloween';
import { house } from '../halloweenPictures';
import { plump } from '../softShapes';
import { glow } from '../surfaces';
import { at, bothSides, each, line, oval, type Shapes, shape } from '../svg';
import { STRIP, theme } from '../theme';

const SHEET =
  'M-17 16C-21 2 -20 -24 0 -24C20 -24 21 2 17 16C16 22 11 22 9 17C6 23 2 23 0 18C-2 23 -6 23 -9 17C-11 22 -16 22 -17 16Z';
/** A street lamp, standing on (0, 0). */
const lamp = (tone: string): Shapes => [
  oval(0, -78, 50, 50, glow(tone, 0.7)),
  line('M0 0V-62', '#4A3C80', 6),
  plump('M-11 -64L-15 -90H15L11 -64Z', '#FFF3B0', 3),
  line('M-16 -91H16M-11 -63H11', '#4A3C80', 5),
  shape('M-14 -92L0 -106L14 -92Z', '#4A3C80'),
];
const hedge = (x: number, y: number, size: number) =>
  each([-1, 0, 1], (k) =>
    oval(x + k * size * 0.8, y - (k ? 0 : size * 0.3), size, size * 0.8, k ? '#8E75C6' : '#A08AD6'),
  );

export const halloween = theme('halloween', {
  stripes: ['#FF9A4D', '#FFF4DC'],
  charm: (i) =>
    at(
      0,
      3,
      i % 2 ? [shape(SHEET, C.white), bothSides((s) => oval(s * 6, -6, 3, 4, '#5A4790'))] : pumpkin(),
      i % 2 ? 0.62 : 0.22,
    ),
  beam: (i) => at(0, -6, i % 2 ? ghost(LIGHTS[(i * 2) % LIGHTS.length]) : pumpkin(), i % 2 ? 0.5 : 0.6),
  tint: ['#F3ECFF', '#CDB8F0'],
  mark: (i) => [
    shape(SHEET, C.white, i % 2 ? 0.55 : 0.8),
    bothSides((s) => oval(s * 7, -6, 3, 4.4, '#C0A8EA')),
    oval(0, 4, 2.6, 3.4, '#C0A8EA'),
  ],
  view: {
    sky: ['#4B4192', '#F7AE93'],
    scene: () => [
      at(0, 40, stars(24, STRIP.width, 70), 1),
      oval(470, 92, 90, 90, glow('#FFE3A0', 0.8)),
      plump('M436 92A34 34 0 1 1 504 92A34 34 0 1 1 436 92Z', '#FFF0BE', 5, '#FFD98A'),
      each([0, 1, 2], (i) => at([408, 540, 262][i], [72, 66, 84][i], bat('#4A3C80'), [0.55, 0.42, 0.5][i])),
      each([16, 250, 392, 556, 690], (x, i) => at(x, 162, tree('tall', i % 2 ? '#8069BC' : '#6F5AA8'), 0.74)),
      at(92, 166, house('#B48AD9', '#6A4E9E', 130), 0.44),
      at(200, 166, house('#F2A27C', '#9C4F6E', 110), 0.42),
      at(330, 166, house('#8FB3E8', '#4F5FA8', 140), 0.42),
      at(622, 166, house('#F4C27A', '#8A5AA6', 130), 0.46),
      each([146, 268, 430, 548], (x, i) => at(x, 168, lamp(LIGHTS[[1, 3, 1, 0][i]]), 0.74)),
    ],
    ground: {
      tones: ['#A98FDB', '#7E66BC'],
      waves: 8,
      depth: 18,
      edge: (i) => [
        [0, 3, 4, 7].includes(i) && at(i % 2 ? -14 : 10, -22, pumpkin(), [0.66, 0.5, 0.72, 0.56][i >> 1]),
        [1, 6].includes(i) && at(0, -26, ghost(i > 3 ? '#FFD3E2' : '#CFE6FB'), 0.44),
        i === 4 && at(50, -12, pumpkin('#FFB45E'), 0.42),
      ],
    },
  },
  foot: () => [
    oval(349, 178, 470, 62, '#9B82D2'),
    each([30, 170, 520, 676], (x, i) => hedge(x, 140, 30 + (i % 2) * 8)),
    each([96, 232, 452, 604], (x, i) => at(x, 106, pumpkin(i % 2 ? '#FFB45E' : undefined), [1, 0.72, 0.78, 1.06][i])),
    at(344, 84, ghost('#FFFFFF'), 0.84),
  ],
});
