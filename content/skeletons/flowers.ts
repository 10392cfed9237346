// The best flowers move: on their pages and cards, in the bag, and ripe on the plots.
import { plants } from '../art/flowerForms';
import { FLOWERS, type Flower } from '../art/flowerKinds';
import { head, stemmed } from '../art/flowers';
import { star } from '../art/items';
import { at, type Shapes, shape } from '../art/svg';
import { flowerOfKind, isMoving, isShown } from '../tables/flowers';
import { type DrawnSkeleton, round, through } from './drawing';

const SWAY = 3200;
const DANCE = 1600;

const spark = (size: number): Shapes => shape(star(0, 0, size, 4, 0.34, 2), '#FFFEF2');
/** Lights that wake and go, one after the other, over the flower. */
const LIGHTS = [
  [-96, 250, 15],
  [84, 300, 19],
  [104, 190, 13],
  [-64, 330, 17],
] as const;
const twinkle = (duration: number, i: number) => {
  const start = i / (LIGHTS.length + 1);
  return through(duration, [0, 0, 0], [start + 0.01, 0, 0], [start + 0.14, 1, 1], [start + 0.3, 0, 0], [1, 0, 0]);
};
const lights = (duration: number) =>
  Object.fromEntries(LIGHTS.map((_, i) => [`light${i}`, { scale: twinkle(duration, i) }]));

/** The foot of a flower stands this far above the point by which it is placed. */
const FOOT = 200;
/** The joint of the picture lies in its middle, as it reaches far. */
const MIDDLE = 150;

const standing = (flower: Flower): DrawnSkeleton => ({
  bones: [
    { name: 'foot', y: FOOT },
    { name: 'flower', parent: 'foot', y: MIDDLE },
    ...LIGHTS.map(([x, y], i) => ({ name: `light${i}`, parent: 'foot', x, y })),
  ],
  slots: [
    {
      name: 'flower',
      bone: 'flower',
      pictures: { flower: at(0, MIDDLE, stemmed(flower, { size: 60, length: 118, thick: 6 }), 1.9) },
    },
    ...LIGHTS.map(([, , size], i) => ({ name: `light${i}`, bone: `light${i}`, pictures: { spark: spark(size) } })),
  ],
  animations: {
    animation: {
      duration: SWAY,
      bones: { foot: { rotate: round(SWAY, [0, 3.5, 0, -3.5]) }, ...lights(SWAY) },
    },
    dance: {
      duration: DANCE,
      bones: {
        foot: {
          rotate: round(DANCE, [0, 7, 0, -7]),
          scale: round(DANCE, [
            [1, 1],
            [1.04, 0.94],
            [1, 1],
            [1.04, 0.94],
          ]),
        },
        ...lights(DANCE),
      },
    },
  },
});

/** One picture that sways round its foot. */
const swaying = (art: Shapes, x: number, y: number, degrees: number): DrawnSkeleton => ({
  bones: [{ name: 'foot', x, y }],
  slots: [{ name: 'flower', bone: 'foot', pictures: { flower: art } }],
  animations: {
    animation: { duration: SWAY, bones: { foot: { rotate: round(SWAY, [0, degrees, 0, -degrees]) } } },
  },
});

const shown = FLOWERS.map((flower, kind) => ({ flower, id: flowerOfKind(kind) })).filter(({ id }) => isShown(id));
const moving = shown.filter(({ id }) => isMoving(id));
const named = (draw: (flower: Flower) => DrawnSkeleton, ending = '', list = moving) =>
  Object.fromEntries(list.map(({ flower, id }) => [id + ending, draw(flower)]));

export const flowers = {
  ...named(standing, '', shown),
  ...named((flower) => swaying(plants(flower, 'ripe'), 3, 10, 1.5), '_2'),
};
/** In the cells of the bag. */
export const flowerHeads = named((flower) => swaying(head(flower, 42), 13, 68, 6));
