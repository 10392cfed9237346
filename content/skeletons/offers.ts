import { flower } from '../art/flowerKinds';
import { head, stemmed } from '../art/flowers';
import { ITEMS } from '../art/items';
import { monthCard } from '../art/offerPictures';
import { fading } from '../art/softShapes';
import { at, oval } from '../art/svg';
import { CARD_FLOWERS } from '../tables/cards';
import { SHOWN_FLOWERS } from '../tables/offers';
import { type DrawnSkeleton, round } from './drawing';
import { effect, sparks } from './effects';

const LIGHTS = [
  [-130, 60, 22],
  [96, 118, 18],
  [138, 10, 20],
  [-70, 140, 16],
  [-124, -50, 15],
] as const;

/** What the offers show: a present from which flowers look out, and the month card. */
export const offerEffects: Record<string, DrawnSkeleton> = {
  ...Object.fromEntries(
    [...SHOWN_FLOWERS, ...CARD_FLOWERS].map(({ name, show }) => [
      show,
      effect(3200, (duration) => [
        {
          art: at(0, 0, stemmed(flower(name), { size: 60, length: 118, thick: 6 }), 1.9),
          rotate: round(duration, [0, 4, 0, -4]),
        },
        ...sparks(
          duration,
          LIGHTS.map(([x, y, size]): [number, number, number] => [x * 0.8, y + 220, size]),
        ),
      ]),
    ]),
  ),
  firstGift: effect(
    2600,
    (duration) => [
      { art: oval(0, 0, 190, 170, fading('#FFF6C8', 0.95)) },
      ...(
        [
          ['晚霞', -62, 74, 46],
          ['冰川', 66, 70, 42],
          ['星语', 2, 104, 54],
        ] as const
      ).map(([name, x, y, size], i) => ({
        art: head(flower(name), size),
        x,
        y,
        rotate: round(duration, i % 2 ? [0, 8, 0, -8] : [0, -8, 0, 8]),
      })),
      {
        art: at(0, 0, ITEMS.gift4(), 1.9),
        y: -22,
        scale: round(duration, [
          [1, 1],
          [1.04, 0.96],
          [1, 1],
          [0.98, 1.03],
        ]),
      },
      ...sparks(duration, LIGHTS),
    ],
    'idle',
  ),
  xianhuaheyue: effect(3000, (duration) => [
    {
      art: monthCard(),
      rotate: round(duration, [-6, -2, -6, -10]),
      move: round(duration, [
        [0, 0],
        [0, 6],
        [0, 0],
        [0, -6],
      ]),
    },
    ...sparks(duration, LIGHTS.slice(0, 4)),
  ]),
};
