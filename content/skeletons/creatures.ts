// What moves in the garden besides people: rabbits in their holes, and the market train.
import { C } from '../art/colours';
import { disc } from '../art/items';
import { cloud, lo, plump } from '../art/softShapes';
import { at, clip, each, shape } from '../art/svg';
import { train } from '../garden/train';
import { type DrawnSkeleton, round, through } from './drawing';

const HOLE = '#C99A6B';
const EYE = '#4A3328';

const ears =
  plump('M4-36C1-54 8-62 11-58C15-52 13-40 12-34Z', lo(C.cream, 0.06), 2) +
  plump('M-12-34C-20-50-16-60-12-58C-7-55-5-42-5-36Z', C.cream, 2) +
  shape('M-11-38C-15-48-14-54-12-53C-9-50-8-42-8-38Z', '#FFC2CC');
const face =
  each([-8, 6], (x) => shape(disc(x, -28, 2.4, 3.3), EYE)) +
  shape(disc(-1, -23, 2.2, 1.6), C.petal) +
  each([-11, 10], (x) => shape(disc(x, -22, 3.4, 2.3), C.petal, 0.45));
const body = plump('M-16 8C-20-8-14-16 0-16S20-8 16 8Z', C.cream, 3.5) + plump(disc(0, -26, 17, 14.5), C.cream, 3.5);
/** What lies below the edge of the hole isn't seen. */
const above = (art: string, down: number) =>
  clip(`<path d="M-40-80H40V${-down}C20 ${10 - down}-20 ${10 - down}-40 ${-down}Z"/>`, art);
const DEEP = 60;
const steps = [0, 15, 30, 45, DEEP];

/** It comes out (1), goes in (2), and looks about in two ways (3 and 4). */
export const rabbit: DrawnSkeleton = {
  bones: [{ name: 'hole' }, { name: 'rabbit', parent: 'hole' }],
  slots: [
    {
      name: 'hole',
      bone: 'hole',
      pictures: { hole: shape(disc(0, 0, 34, 15), HOLE) + shape(disc(0, -1, 27, 11), C.bark) },
    },
    {
      name: 'rabbit',
      bone: 'rabbit',
      pictures: Object.fromEntries(steps.map((down) => [`out${down}`, above(at(0, down, ears + body + face), 0)])),
    },
    {
      name: 'rim',
      bone: 'hole',
      pictures: {
        rim:
          shape('M-34 2C-20 18 20 18 34 2C28 22-28 22-34 2Z', '#B9845A') +
          each([-26, 22, 30], (x, i) => shape(disc(x, [12, 14, 6][i], 6, 3.5), HOLE)) +
          shape(cloud(-30, 8, 5, 3, 5), C.leaf),
      },
    },
  ],
  animations: {
    1: {
      duration: 400,
      slots: { rabbit: { attachment: steps.toReversed().map((down, i) => [i * 80, `out${down}`]) } },
    },
    2: { duration: 400, slots: { rabbit: { attachment: steps.map((down, i) => [i * 80, `out${down}`]) } } },
    3: {
      duration: 1600,
      bones: {
        rabbit: {
          scale: round(1600, [
            [1, 1],
            [1.03, 0.96],
          ]),
        },
      },
    },
    4: {
      duration: 2000,
      bones: { rabbit: { rotate: through(2000, [0, 0], [0.2, 6], [0.4, 6], [0.6, -6], [0.8, -6], [1, 0]) } },
    },
  },
};

/** Stands at the station (idle), or runs. */
export const marketTrain: DrawnSkeleton = {
  bones: [{ name: 'train' }],
  slots: [{ name: 'train', bone: 'train', pictures: { train: train() } }],
  animations: {
    idle: {
      duration: 1200,
      bones: {
        train: {
          scale: round(1200, [
            [1, 1],
            [1, 1.01],
          ]),
        },
      },
    },
    run: {
      duration: 300,
      bones: {
        train: {
          move: round(300, [
            [0, 0],
            [0, 2],
          ]),
        },
      },
    },
  },
};
