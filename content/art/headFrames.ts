// What players wear round their heads. A frame is drawn round the middle of a box of 124; the head's own frame of wood
// begins 8 within it.
import { C, HUE, type Hue } from './colours';
import { bloom } from './icons';
import { star } from './items';
import { leafMark } from './surfaces';
import { at, join, line, type Shapes, shape } from './svg';

const OUTLINE = 'M-18-50H18Q50-50 50-18V14Q50 46 18 46H-18Q-50 46-50 14V-18Q-50-50-18-50Z';
const band = (hue: Hue) =>
  join(
    at(0, 4, line(OUTLINE, HUE[hue].edge, 13)),
    line(OUTLINE, HUE[hue].face, 13),
    at(0, -2, line(OUTLINE, HUE[hue].light, 4)),
  );
/** A bunch at the lower left, and a smaller one across from it. */
const bunches = (large: Shapes, small: Shapes) =>
  join(
    [-60, 10, 70].map((turn) => at(-38, 36, leafMark(0, 0, turn - 30, 26))),
    at(-38, 36, large),
    [110, 180].map((turn) => at(42, -42, leafMark(0, 0, turn - 30, 20))),
    at(42, -42, small),
  );
const flowers = (kind: Parameters<typeof bloom>[0]) =>
  bunches(
    [at(16, 8, bloom(kind), 0.28), at(-2, -18, bloom(kind), 0.28), at(0, 0, bloom(kind), 0.42)],
    at(0, 0, bloom(kind), 0.32),
  );
export const spark = (size: number, tone: string = C.cream): Shapes => shape(star(0, 0, size, 4, 0.36, 2), tone);

export const HEAD_FRAMES = {
  wood: band('wood'),
  leaf: [band('leaf'), bunches(leafMark(0, 0, 0, 30), leafMark(0, 0, 40, 24))],
  cosmos: [band('petal'), flowers('cosmos')],
  sun: [band('honey'), flowers('sun')],
  night: [
    band('lilac'),
    bunches(at(0, 0, bloom('violet'), 0.46), at(0, 0, bloom('violet'), 0.34)),
    at(-44, -34, spark(13)),
    at(44, 30, spark(10)),
  ],
  // Of the week's best gardeners
  harvest: [band('leaf'), flowers('daisy'), at(-44, -34, spark(13)), at(44, 30, spark(10))],
  breeder: [band('lilac'), flowers('cosmos'), at(-44, -34, spark(13)), at(44, 30, spark(10))],
  drop: [band('sky'), flowers('violet'), at(-44, -34, spark(13)), at(44, 30, spark(10))],
  glory: [band('honey'), flowers('cosmos'), at(-44, -34, spark(13)), at(44, 30, spark(10))],
  // Of the guild league's tiers
  bronze: [band('wood'), flowers('daisy')],
  silver: [band('sky'), flowers('daisy'), at(-44, -34, spark(11))],
  gold: [band('honey'), flowers('sun'), at(-44, -34, spark(13))],
  diamond: [band('lilac'), flowers('sun'), at(-44, -34, spark(13)), at(44, 30, spark(10)), at(0, -50, spark(11))],
} satisfies Record<string, Shapes>;
export type HeadFrameName = keyof typeof HEAD_FRAMES;
