import { C, HUE } from '../colours';
import { shared } from '../picture';
import { fade, shadow } from '../surfaces';
import { at, each, rect } from '../svg';
import { type Drawing, fairground, flower, gameSign } from './scene';

const TILE = { width: 88, height: 100 };
const block = (face: string, edge: string) => [
  shadow(rect(2, 8, 84, 90, 18, C.ink), 4, 0.22),
  rect(0, 4, 88, 96, 19, edge),
  rect(0, 0, 88, 90, 19, C.white),
  rect(5, 5, 78, 80, 15, face),
];
/** A block of wood with a flower on it, and its shade while others lie over it. */
export const tileFace = shared('park_tile', TILE.width, TILE.height, () =>
  block(fade('#FFFFFF', '#FFF3D8'), '#D9B583'),
);
export const tileShade = shared('park_tile_shade', TILE.width, TILE.height, () =>
  rect(0, 0, 88, 100, 19, '#5468B8', 0.45),
);

const names = ['粉颊', '天青', '晴天', '初雪', '绯霞', '紫雾'];
export const clearPictures: Record<string, Drawing> = {
  'happygame/game_102.jpg': gameSign(
    '#D9CCF8',
    '#AE95E6',
    each(7, (i) =>
      at(286 + (i % 4) * 74 + (i > 3 ? 37 : 0), i > 3 ? 22 : 84, [
        block(fade('#FFFFFF', '#FFF3D8'), HUE.wood.face),
        at(44, 44, flower(names[i % names.length], 27)),
      ]),
    ),
  ),
  'panelbg/surprisefindbg.jpg': fairground({
    sky: ['#B8B5F2', '#FFE9DC'],
    grass: ['#BFE3A8', '#8CCB86'],
    tents: [C.honey, C.lilac, C.petal],
  }),
};
