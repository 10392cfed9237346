import { C, HUE } from '../colours';
import { shared } from '../picture';
import { hi, leaf } from '../softShapes';
import { awning, fade, shadow } from '../surfaces';
import { at, each, line, oval, rect } from '../svg';
import { type Drawing, fairground, flower, gameSign } from './scene';

const CARD = { width: 156, height: 212 };
const sheet = (edge: string, face: string) => [
  shadow(rect(2, 8, 152, 202, 24, C.ink), 5, 0.2),
  rect(0, 0, 156, 210, 24, edge),
  rect(0, 0, 156, 203, 24, C.white),
  rect(7, 7, 142, 189, 19, face),
];
const back = () => [
  sheet(HUE.petal.edge, fade('#FFB9CC', '#FF8DAC')),
  each(15, (i) => oval(24 + (i % 3) * 54, 26 + Math.floor(i / 3) * 38, 5, 5, C.white, 0.45)),
  oval(78, 101, 50, 50, '#FFFFFF', 0.9),
  each(4, (i) => leaf(78, 101, 45 + i * 90, 50)),
  at(78, 101, flower('秋樱', 30)),
];
const face = () => [
  sheet('#DDBC86', fade('#FFFEF8', '#FFF1D3')),
  rect(14, 14, 128, 175, 15, 'none', `stroke="#F0DDB4" stroke-width="3"`),
];
/** Both sides of a card. */
export const cardBack = shared('park_card_back', CARD.width, CARD.height, back);
export const cardFace = shared('park_card_face', CARD.width, CARD.height, face);

export const pairsPictures: Record<string, Drawing> = {
  'happygame/game_103.jpg': gameSign(
    '#FFD3DF',
    '#F79AB6',
    each(3, (i) =>
      at(
        300 + i * 92,
        8 + Math.abs(i - 1) * 14,
        i === 1 ? [face(), at(78, 104, flower('天青', 46))] : back(),
        0.86,
        (i - 1) * 9,
      ),
    ),
  ),
  'panelbg/hg_f1.png': fairground({
    sky: ['#FFC9D8', '#FFF1DC'],
    grass: ['#D3E8AE', '#A5D68C'],
    tents: [C.lilac, C.petal, C.sky],
  }),
  /** Hangs from the upper edge of the window. */
  'panelbg/hg_f2.png': {
    width: 1010,
    height: 190,
    draw: () => [
      rect(0, 0, 1010, 22, 0, hi(C.wood, 0.2)),
      at(505, 16, awning(1010, 110, 13, HUE.petal.face, C.cream)),
      line('M0 18H1010', HUE.wood.edge, 5),
    ],
  },
};
