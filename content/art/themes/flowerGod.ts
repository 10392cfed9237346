import { tree } from '../../garden/scenery';
import { C } from '../colours';
import { flowerGod as figure, OFFERINGS } from '../flowerGod';
import { contact, range } from '../softShapes';
import { fade, glow, veil } from '../surfaces';
import { at, each, oval, type Shapes, shape } from '../svg';
import { grown, STRIP, theme } from '../theme';

/** Petals from which the flower god rises. */
const blossom = (): Shapes =>
  each([-3, 3, -2, 2, -1, 1, 0], (k) => {
    const d = 'M0 0C-26 -12 -24 -44 0 -56C24 -44 26 -12 0 0Z';
    return at(k * 8, 19, [shape(d, '#F277A0'), at(0, -1, shape(d, fade('#FFE3EC', '#FF9DBB')), 0.93)], 0.76, k * 27);
  });

export const flowerGod = theme('flowerGod', {
  stripes: ['#F58BB0', '#FFF3DC'],
  charm: () => [
    shape('M-9 8Q-7 4 -7 -3Q-6 -12 0 -12Q6 -12 7 -3Q7 4 9 8Z', fade('#FFE58F', '#F0B23C')),
    oval(0, 10, 3.5, 3.5, '#C98A2E'),
  ],
  beam: ['绯霞', '粉云', '粉颊', '初雪'],
  tint: ['#FFF3F1', '#FFD9E0'],
  mark: (i) =>
    each(i % 2 ? 1 : 2, (k) =>
      at(
        k * 22,
        k * 12,
        shape('M0 -16C13 -12 13 8 0 16C-13 8 -13 -12 0 -16Z', i % 2 ? C.white : '#FFC3D2', i % 2 ? 0.9 : 0.7),
        1,
        i * 50 + k * 70,
      ),
    ),
  view: {
    sky: ['#FFB4C8', '#FFF1D8'],
    scene: () => [
      each(14, (i) => at(349, 150, shape('M0 0L-22 -380H22Z', veil(0, 0.55, '#FFFBEA')), 1, (i * 360) / 14)),
      oval(349, 120, 170, 130, glow('#FFF6CF')),
      each([22, 640, 690], (x, i) => at(x, 168, tree('round', ['#FFB9CF', '#FFC6A8', '#FFD3DF'][i]), 1)),
      range(26, (i) =>
        at(
          (i * 137) % STRIP.width,
          54 + ((i * 47) % 100),
          shape('M0 -7C6 -5 6 4 0 7C-6 4 -6 -5 0 -7Z', i % 3 ? '#FF9DB8' : C.white, 0.85),
          1,
          i * 47,
        ),
      ),
      at(349, 113, figure(), 0.365),
    ],
    ground: {
      tones: ['#FFB3CB', '#FF93B4'],
      waves: 11,
      depth: 17,
      edge: (i) => {
        const thing = { 1: OFFERINGS.fgNectar, 3: OFFERINGS.fgWreath, 7: OFFERINGS.fgCake, 9: OFFERINGS.fgWine }[i];
        return thing
          ? [
              contact(0, -4, 36, 8),
              oval(0, -7, 33, 8, '#E8A53C'),
              oval(0, -10, 33, 8, '#FFE9B8'),
              at(0, -42, thing(), 0.62),
            ]
          : i === 5 && blossom();
      },
    },
  },
  foot: () => [
    oval(349, 178, 470, 62, '#FFB3CB'),
    grown(
      ['粉颊', '绯霞', '初雪', '粉云', '秋樱'],
      range(11, (i) => 30 + i * 64),
      30,
      58,
      148,
    ),
  ],
});
