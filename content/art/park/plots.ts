import { C, HUE } from '../colours';
import { shared } from '../picture';
import { hi, lo } from '../softShapes';
import { fade, shadow } from '../surfaces';
import { at, each, line, oval, rect, type Shapes } from '../svg';
import { type Drawing, fairground, flower, gameSign, levelSign } from './scene';

const BED = { width: 352, height: 140 };
const bed = (): Shapes => [
  shadow(rect(4, 10, 344, 128, 30, C.ink), 5, 0.25),
  rect(0, 4, 352, 134, 32, lo(C.wood, 0.25)),
  rect(0, 0, 352, 128, 32, fade(hi(C.wood, 0.3), C.wood)),
  rect(10, 9, 332, 110, 24, lo(C.soil, 0.1)),
  each(3, (i) => [
    oval(62 + i * 114, 66, 50, 45, lo(C.soil, 0.32)),
    oval(62 + i * 114, 69, 48, 42, fade(lo(C.soil, 0.14), C.soil)),
    each(4, (j) => oval(34 + i * 114 + j * 19, 86 + (j % 2) * 7, 5, 3, hi(C.soil, 0.25))),
  ]),
];
/** Three hollows of soil in a wooden frame. */
export const plotBed = shared('park_plot', BED.width, BED.height, bed);

const [A, B, D] = ['晴天', '粉颊', '碧落'];
export const plotsPictures: Record<string, Drawing> = {
  'happygame/game_108.jpg': gameSign(
    '#D8EFB4',
    '#9CD07F',
    at(280, 14, [bed(), each([A, A, A], (name, i) => at(62 + i * 114, 60, flower(name, 40)))], 0.66),
    at(330, 104, [bed(), each([B, D, B], (name, i) => at(62 + i * 114, 60, flower(name, 40)))], 0.66),
  ),
  'happygame/game_108_level.png': levelSign(
    at(-73, -30, [bed(), each([A, B, D], (name, i) => at(62 + i * 114, 56, flower(name, 44)))], 0.415),
  ),
  'panelbg/hg_farm.jpg': fairground(
    { sky: ['#9FDCF8', '#F2FBE2'], grass: ['#C8E9A2', '#8CCB78'], tents: [C.leaf, C.honey, C.sky] },
    each(9, (i) => line(`M${i * 130 - 20} 1700V1640M${i * 130 - 60} 1662H${i * 130 + 100}`, HUE.cream.light, 16)),
  ),
};
