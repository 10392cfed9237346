// Signs over the things of the map, for the package of the main screen. The game tells where their left upper corner is.
import { C } from '../art/colours';
import { icon } from '../art/icons';
import { disc } from '../art/items';
import type { Picture } from '../art/picture';
import { plump, upright } from '../art/softShapes';
import { at, each, line, type Shapes, shape } from '../art/svg';
import { bed, LAND, padlock, signpost, turf, waterHint } from './plots';

const sign = (
  width: number,
  height: number,
  draw: () => Shapes,
  room: Picture['room'] = [12, 12, 12, 12],
): Picture => ({
  name: '',
  width,
  height,
  room,
  draw,
});

/** A plot that can be opened has a tall sign, so its picture begins higher. */
const land = (draw: () => string, above = 0) =>
  sign(LAND.width, LAND.height + above, () => at(LAND.x, LAND.y + above, draw()));
export const openLand = land(() => bed());
export const readyLand = land(() => turf(true), 30);
export const closedLand = land(() => turf(false));

/**
 * Grows round its middle, so it has no width of its own. It lies on the back corner of the plot: higher up taps belong to the
 * plots behind, and further down the flowers of those before it hide it.
 */
export const thirst = sign(1, 1, () => at(4, 37, waterHint()), [20, 12, 28, 62]);
/** In the question whether to open a plot or a bed. */
export const forSale = sign(90, 114, () => at(45, 73, padlock(true), 3.9));
/** On the part of a closed bed that takes taps, which lies lower than the game hangs it. */
export const bedLock = sign(62, 66, () => at(18, 67, padlock(true), 2.7), [12, 12, 12, 36]);
/** Hangs before a building that is not open yet. */
export const buildingSign = sign(146, 146, () => at(73, 119, signpost(at(0, 2, padlock(), 2.4), 100)));

/** A bubble over somebody's head; three small clouds lead to it. */
const bubble = (body: Shapes = '') =>
  sign(84, 140, () => [
    plump(upright(42, 84, 84, 84, 18), C.cream, 4, '#E8D9BE', C.white),
    each(
      [
        [40, 102, 9, 7],
        [42, 120, 6, 5],
        [43, 136, 4, 3.5],
      ],
      ([x, y, rx, ry]) => plump(disc(x, y, rx, ry), C.cream, 2, '#E8D9BE', C.white),
    ),
    at(42, 42, body),
  ]);
const face = (mouth: string) => [
  plump(disc(0, 0, 29), C.honey, 5),
  each([-10, 10], (x) => shape(disc(x, -5, 3.6, 5), C.ink)),
  each([-18, 18], (x) => shape(disc(x, 5, 5, 3.4), C.petal, 0.5)),
  line(mouth, C.ink, 4),
];
export const wishBubble = bubble();
export const happyBubble = bubble(face('M-8 8Q0 17 8 8'));
export const sadBubble = bubble(face('M-8 14Q0 6 8 14'));
export const waiting = sign(79, 74, () => at(39, 37, [face('M-5 11H5'), line('M16 -28q8 2 6 10', C.sky, 5)]));

/** These lie in the bubble; the game shows the larger ones small. */
const LARGE: Picture['room'] = [24, 36, 24, 36];
export const lockMark = sign(30, 54, () => at(15, 33, padlock(true), 1.6));
export const orderMark = sign(140, 113, () => at(70, 56, icon('order'), 1.5), LARGE);
export const doneMark = sign(140, 113, () => at(70, 56, icon('check'), 1.5), LARGE);
const treeMark = (done: boolean) => sign(40, 60, () => at(20, 30, icon(done ? 'check' : 'task'), 0.6));
export const treeDone = treeMark(true);
export const treeWaits = treeMark(false);
