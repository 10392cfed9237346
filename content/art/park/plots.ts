import { C, HUE } from '../colours';
import { shared } from '../picture';
import { bunch, hi, lo } from '../softShapes';
import { fade, shadow } from '../surfaces';
import { at, each, oval, rect, type Shapes, shape } from '../svg';
import { acrossPage, type Drawing, fairground, flower, gameSign, hedge, levelSign } from './scene';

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

/** A garden of sand behind a white fence, where the plots lie. The screen begins at (130, 200). */
const [FENCE, FOOT] = [590, 1440];
const garden = (): Shapes => [
  rect(-20, FENCE, 1050, FOOT - FENCE, 0, fade('#F6EACB', '#EBDAB0')),
  each(60, (i) => oval(30 + ((i * 397) % 950), FENCE + 24 + ((i * 211) % 810), 10 - (i % 3) * 2, 5, '#DCCB9C', 0.8)),
  [FENCE - 52, FENCE - 22].map((y) => [
    rect(-20, y + 4, 1050, 12, 0, HUE.cream.edge),
    rect(-20, y, 1050, 12, 0, C.white),
  ]),
  acrossPage((x, width) =>
    [0.25, 0.75].map((part) => {
      const post = `M${x + part * width - 14} ${FENCE + 6}V${FENCE - 70}l14 -16l14 16V${FENCE + 6}Z`;
      return [shape(post, HUE.cream.edge, 'transform="translate(3 3)"'), shape(post, fade(C.white, HUE.cream.face))];
    }),
  ),
  acrossPage((x, width, i) =>
    at(x + width / 2, FENCE + 12, bunch(0, 0, 24, [C.petal, C.honey, C.lilac, C.sky][i % 4])),
  ),
];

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
    garden(),
    hedge(1476),
  ),
};
