// Behind the rewards of the hosts of mini-games, and the question for a rating.
import { C } from './colours';
import { flower } from './flowerKinds';
import { head } from './flowers';
import { inScene, PACK } from './giftPictures';

import { ITEMS } from './items';
import type { Picture } from './picture';
import { star } from './softShapes';
import { fade, shadow } from './surfaces';
import { at, each, rect, type Shapes, shape } from './svg';
import { wordPicture } from './widgets';

/**
 * Wide scenes, the rating picture and its line of words all fit this one form, whichever helper
 * made them.
 */
type Drawing = Pick<Picture, 'width' | 'height' | 'room' | 'draw'>;
/**
 * Things are placed to the left and right of this, so they stay centred if the width of the pack
 * changes.
 */
const MIDDLE = PACK.width / 2;

/** Somebody says it with a flower. */
const saying = (x: number, y: number, name: string, tone: string, isLeft: boolean): Shapes => [
  shadow(rect(x - 76, y - 56, 152, 104, 30, C.ink), 5, 0.14),
  rect(x - 76, y - 56, 152, 104, 30, fade(C.white, tone)),
  shape(isLeft ? `M${x - 40} ${y + 44}l-14 30l44 -30z` : `M${x + 40} ${y + 44}l14 30l-44 -30z`, tone),
  at(x, y - 4, head(flower(name), 34)),
];
/** A phone with the game's icon on it. */
const phone: Shapes = [
  shadow(rect(-62, -108, 124, 216, 24, C.ink), 6, 0.2),
  rect(-62, -110, 124, 216, 24, '#6B5B8C'),
  rect(-53, -98, 106, 192, 16, fade('#DFF3FF', '#FFF3DB')),
  each(4, (i) => rect(i % 2 ? 8 : -42, i < 2 ? -82 : -34, 34, 34, 10, ['#FFC0D2', '#BFE6FA', '#FFE3A1', '#C9E8B4'][i])),
  rect(-40, 14, 80, 70, 20, fade('#9BD88A', '#6ABF69')),
  at(0, 49, head(flower('初雪'), 26)),
];

/**
 * The last argument of saying turns the bubble's tail: true sends it down to the left, false to
 * the right. In the first scene the bubbles at 170 and 150 are painted before the one at 272,
 * which would cover them if they met. The phone is a finished constant, drawn once on loading,
 * while the bubbles are made anew with each draw.
 */
export const hostPictures: Record<string, Drawing> = {
  'panelbg/gameclubbg_2.png': inScene('gift_morning', () => [
    saying(MIDDLE - 130, 170, '秋樱', '#FFE3EC', true),
    saying(MIDDLE + 130, 150, '晴天', '#FFF1C4', false),
    saying(MIDDLE, 272, '碧落', '#DDEBFF', true),
  ]),
  'panelbg/gameclubbg_1.png': inScene('gift_petals', () => [
    at(MIDDLE - 90, 230, ITEMS.heart(), 1.6, -10),
    at(MIDDLE + 80, 220, ITEMS.gift2(), 1.5, 8),
  ]),
  'panelbg/tt_sbarbg.png': inScene(
    'gift_lake',
    () => [at(MIDDLE - 90, 142, phone, 1, -5), at(MIDDLE + 100, 156, ITEMS.gift3(), 1.3, 6)],
    277,
  ),
  'main/ratImg.png': {
    width: 300,
    height: 190,
    room: [6, 6, 6, 6],
    // The five stars form a low arch: their heights are 158, 155, 152, 155 and 158. They stand 50
    // apart from 50 to 250, so the row is centred in the width of 300.
    draw: () => [
      at(150, 78, head(flower('粉黛'), 62)),
      each(5, (i) => star(50 + i * 50, 158 - (i === 2 ? 6 : i % 2 ? 3 : 0), 24, C.honey)),
    ],
  },
  'wordImg/cn/img_rating.png': wordPicture('给花园五颗星吧！', 'petal', 32),
};
