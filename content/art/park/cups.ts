import { C, HUE } from '../colours';
import { shared } from '../picture';
import { hi, lo } from '../softShapes';
import { fade, shadow } from '../surfaces';
import { at, each, line, oval, rect, type Shapes, shape } from '../svg';
import { acrossPage, type Drawing, fairground, flower, gameSign, hedge, levelSign } from './scene';

const BASKET = { width: 212, height: 116 };
const outline = 'M8 10H204L188 96Q186 108 172 108H40Q26 108 24 96Z';
const basket = (): Shapes => [
  shadow(oval(106, 108, 86, 9, C.ink), 4, 0.28),
  shape(outline, lo(C.wood, 0.25), 'transform="translate(0 4)"'),
  shape(outline, fade(hi(C.wood, 0.3), C.wood)),
  each(3, (row) =>
    each(8, (i) =>
      rect(24 + i * 21 + (row % 2) * 10, 28 + row * 24, 15, 14, 6, row % 2 ? lo(C.wood, 0.1) : hi(C.wood, 0.35), 0.8),
    ),
  ),
  rect(0, 0, 212, 22, 11, lo(C.wood, 0.2)),
  rect(0, 0, 212, 17, 9, hi(C.wood, 0.35)),
];
/** The front of a basket, over the feet of its flowers. */
export const basketFront = shared('park_basket', BASKET.width, BASKET.height, basket);
/** Its back with the handle. */
export const basketBack = shared('park_basket_back', 212, 130, () => [
  line('M20 122Q20 12 106 12Q192 12 192 122', lo(C.wood, 0.2), 13),
  line('M20 122Q20 12 106 12Q192 12 192 122', hi(C.wood, 0.25), 7),
]);

/** A long table with a checked cloth, on which the baskets stand. The screen begins at (130, 200). */
const TABLE = { top: 600, foot: 1360, row: 76 };
const cloth = (): Shapes => {
  const { top, foot, row } = TABLE;
  const [height, red] = [foot - top, HUE.petal.face];
  return [
    shadow(rect(-20, foot, 1050, 56, 0, C.ink), 10, 0.25),
    acrossPage((x, width) => [
      shape(`M${x} ${foot - 1}h${width}a${width / 2} 44 0 0 1 ${-width} 0Z`, HUE.petal.light),
      shape(`M${x} ${foot - 1}h${width}a${width / 2} 34 0 0 1 ${-width} 0Z`, '#FFF3EE'),
    ]),
    rect(-20, top, 1050, height, 0, '#FFF8F1'),
    acrossPage((x, width) => rect(x + width / 4, top, width / 2, height, 0, red, 0.2)),
    each(height / row / 2, (i) => rect(-20, top + row * (2 * i + 0.5), 1050, row, 0, red, 0.2)),
    rect(-20, top, 1050, 8, 0, C.white),
    rect(-20, foot - 10, 1050, 10, 0, HUE.petal.light),
  ];
};

const names = ['粉颊', '晴天', '碧落'];
export const cupsPictures: Record<string, Drawing> = {
  'happygame/game_107.jpg': gameSign(
    '#FFD0DA',
    '#F5A0B6',
    at(330, 26, [
      each(names, (name, i) => at(50 + i * 56, 40 - (i % 2) * 10, flower(name, 34))),
      each([names[1], names[1], names[1]], (name, i) => at(50 + i * 56, 74, flower(name, 34))),
      at(0, 84, basket()),
    ]),
  ),
  'happygame/game_107_level.png': levelSign(
    at(
      -59,
      -42,
      [each(names, (name, i) => at(50 + i * 56, 40 - (i % 2) * 14, flower(name, 36))), at(0, 56, basket())],
      0.56,
    ),
  ),
  'panelbg/hg_three.jpg': fairground(
    { sky: ['#FFC6D3', '#FFF5E3'], grass: ['#CFE8AE', '#98D08A'], tents: [HUE.petal.face, C.honey, C.lilac] },
    cloth(),
    hedge(1530),
  ),
};
