// What lies behind the sign-in, and behind the visitor who is in a hurry.
import { tree } from '../garden/scenery';
import { C } from './colours';
import { flower } from './flowerKinds';
import { stemmed } from './flowers';
import { meadow } from './orderScenes';
import type { Picture } from './picture';
import { rolePictures } from './rolePictures';
import { bunch, cloud } from './softShapes';
import { glow } from './surfaces';
import { at, clip, each, oval, rect, type Shapes, shape } from './svg';

/**
 * Builds two wide backgrounds, stored as drawing functions under their picture paths. A shared
 * builder lays down a meadow, then a sun glow, three clouds and the caller's own things, all
 * clipped to one rounded rectangle so that nothing sticks out at the corners. One list of things
 * holds trees and flower bunches, the other a half-size figure from the role pictures with a row
 * of flowers. The things are passed as functions, so they are made only when a picture is drawn.
 */
type Drawing = Pick<Picture, 'width' | 'height' | 'room' | 'draw'>;

/** A meadow with more on it, in the same round corners. */
const scene = (width: number, height: number, things: () => Shapes): Drawing => ({
  width,
  height,
  draw: () => [
    meadow(width, height).draw(),
    clip(rect(0, 0, width, height, 32, C.white), [
      oval(width * 0.8, 40, 150, 150, glow('#FFF6C8', 0.9)),
      each(3, (i) => shape(cloud([90, 330, 560][i], [56, 40, 70][i], [70, 54, 60][i], 22, 7), C.white, 0.8)),
      things(),
    ]),
  ],
});

const garden = () => [
  each(5, (i) =>
    at(
      [40, 112, 470, 560, 636][i],
      [176, 164, 176, 160, 180][i],
      tree(i % 2 ? 'twin' : 'round', ['#8FD07A', '#FFC0D2', '#A8DD8A'][i % 3]),
      1.1,
    ),
  ),
  each(4, (i) => bunch([18, 62, 602, 646][i], 246, 24, [C.petal, C.honey, C.lilac][i % 3])),
];
/**
 * The flowers begin at x 206, to the right of the figure, and step by 72, so the sixth stands at
 * 566 and stays within the width of 608.
 */
const visitor = () => [
  at(4, 96, rolePictures['role/npc_02.png'].draw(), 0.5),
  each(6, (i) =>
    at(
      206 + i * 72,
      256 + (i % 2) * 8,
      stemmed(flower(['初雪', '粉颊', '晴天'][i % 3]), { size: 30 + (i % 3) * 5, length: 66, thick: 4 }),
    ),
  ),
];

export const dailyPictures: Record<string, Drawing> = {
  'panelbg/bg_login.png': scene(662, 250, garden),
  'panelbg/lt_bg.png': scene(608, 250, visitor),
};
