import { C, type Hue } from '../art/colours';
import { disc, star } from '../art/items';
import { chest } from '../art/pointEvents';
import { fading, lo } from '../art/softShapes';
import { at, oval, shape } from '../art/svg';
import { type DrawnSkeleton, through } from './drawing';
import { after, burst, effect, shockwave, sparks, springing, sun } from './effects';

const clod = (i: number) => shape(disc(0, 0, 6 + (i % 3) * 3), i % 2 ? C.soil : lo(C.soil, 0.25));
const [SHAKES, OPENS, ENDS] = [0.05, 0.22, 0.86];

/** A chest shakes and springs open, and what shines in it flies out. The soft night round it lets its light be seen. */
const chestOf = (hue: Hue): DrawnSkeleton =>
  effect(2000, (duration) => [
    {
      art: oval(0, 0, 200, 200, fading('#4A2E12', 0.9)),
      scale: through(duration, [0, 0.6, 0.6], [0.1, 2.2, 2.2], [ENDS, 2.2, 2.2], [1, 0, 0]),
    },
    {
      art: sun(14, 320),
      scale: through(duration, [0, 0, 0], [OPENS, 0, 0], [0.36, 1, 1], [ENDS, 1, 1], [1, 0, 0]),
      rotate: through(duration, [0, 0], [1, 70]),
    },
    ...after(duration, OPENS, (rest) =>
      burst(rest, 14, 290, (i) => shape(star(0, 0, i % 2 ? 26 : 18), [C.honey, C.cream, C.sky][i % 3]), 30),
    ),
    {
      art: at(0, 0, chest(hue), 2.3),
      rotate: through(duration, [0, 0], [SHAKES, 8], [0.1, -8], [0.15, 8], [OPENS, 0]),
      scale: through(duration, [0, 0.6, 0.6], [SHAKES, 1, 1], [OPENS, 1, 1], [OPENS + 0.01, 0, 0]),
    },
    {
      art: at(0, 0, chest(hue, true), 2.3),
      scale: springing(duration, OPENS, ENDS),
    },
  ]);

export const treasureHuntEffects: Record<string, DrawnSkeleton> = {
  /** Earth flies up where the player digs. */
  hunt_dig: effect(520, (duration) => burst(duration, 9, 74, clod)),
  /** A box or a key comes to light. */
  hunt_find: effect(1300, (duration) => [
    shockwave(duration, 84, C.honey),
    ...burst(duration, 9, 96, (i) => shape(star(0, 0, 15), i % 2 ? C.honey : C.cream)),
    ...sparks(duration, [
      [-58, 44, 20],
      [60, 30, 24],
      [-40, -52, 22],
      [52, -46, 18],
    ]),
  ]),
  ...Object.fromEntries((['leaf', 'sky', 'lilac'] as const).map((hue, i) => [`hunt_chest${i + 1}`, chestOf(hue)])),
};
