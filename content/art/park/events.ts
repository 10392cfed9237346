import { tree } from '../../garden/scenery';
import { C } from '../colours';
import { cloud } from '../softShapes';
import { fade, glow } from '../surfaces';
import { at, bothSides, clip, each, oval, rect, type Shapes, shape } from '../svg';
import { tileFace } from './clear';
import { type Drawing, fairground, flower } from './scene';
import { stepTiles } from './steps';

const SIGN = { width: 622, height: 400 };
/** The panel round it, where its corners are round. */
const PAPER = '#FFF6E4';
/** What is played, on a meadow, behind a hub's scores. */
const scene = (sky: string, ...things: Shapes[]): Drawing => ({
  ...SIGN,
  draw: () => [
    rect(0, 0, SIGN.width, SIGN.height, 0, PAPER),
    clip(
      rect(0, 0, SIGN.width, SIGN.height, 28, C.white),
      rect(0, 0, SIGN.width, SIGN.height, 0, fade(sky, '#FFF7E0')),
      oval(311, 170, 250, 190, glow('#FFFBE2', 0.95)),
      each(3, (i) => shape(cloud([90, 330, 560][i], [70, 46, 90][i], 62, 20, 8), C.white, 0.8)),
      bothSides((s) => at(311 + s * 262, 300, tree('round', s > 0 ? '#A8D98A' : '#FFC3D2'), 1.5)),
      oval(120, 400, 330, 112, '#BCE39A'),
      oval(520, 404, 330, 118, '#A5D684'),
      ...things,
    ),
  ],
});

const names = ['粉颊', '晴天', '碧落', '紫雾', '绯霞', '初雪'];
/** Each row lies half a tile over the one below it. */
const ROWS = [5, 4, 3, 2];
const hill = ROWS.flatMap((count, row) =>
  Array.from({ length: count }, (_, i) => ({ x: 311 + 92 * (i - count / 2), y: 270 - row * 54, kind: i + 2 * row })),
);

export const eventGamePictures: Record<string, Drawing> = {
  'happygame/bg_2.jpg': scene(
    '#C3B5F2',
    each(hill, ({ x, y, kind }) => at(x, y, [tileFace.draw(), at(44, 44, flower(names[kind % names.length], 28))])),
  ),
  'happygame/act_grow.jpg': scene(
    '#A9DDF7',
    each([0, 1, 4, 6, 9], (step, i) =>
      at([20, 126, 240, 362, 478][i], [262, 240, 208, 166, 112][i], stepTiles[step].draw(), 0.7 + i * 0.07),
    ),
  ),
  'panelbg/bg_worker2.jpg': fairground({
    sky: ['#A9DDF7', '#FFF1CF'],
    grass: ['#CBE8A6', '#93CF7F'],
    tents: [C.leaf, C.honey, C.petal, C.sky],
  }),
};
