import { C } from '../art/colours';
import { disc, star } from '../art/items';
import { fading, plump } from '../art/softShapes';
import { each, oval, shape } from '../art/svg';
import { type DrawnSkeleton, round, through } from './drawing';
import { effect, sparks } from './effects';

/** Where candles stand on the Christmas tree, seen from its middle. */
const CANDLES = [
  [-34, 196, 16],
  [46, 150, 18],
  [-78, 86, 18],
  [92, 40, 20],
  [-20, 18, 16],
  [-128, -44, 20],
  [60, -70, 18],
  [150, -112, 20],
  [-62, -130, 18],
] as const;
const hand = plump(
  'M-30 60V-20Q-30 -34 -18 -34Q-8 -34 -8 -20V-46Q-8 -60 4 -60Q16 -60 16 -46V-12Q20 -22 30 -18Q40 -14 40 0V26Q40 60 16 60Z',
  '#FFD9BC',
  5,
);
const gift = (i: number) => shape(star(0, 0, 22), [C.berry, C.honey, C.sky, C.lilac, C.leaf][i]);

export const winterEffects: Record<string, DrawnSkeleton> = {
  tx_Xmas_01: effect(2400, (duration) => sparks(duration, CANDLES, '#FFF3B0'), 'idle'),
  // Five gifts fly together, and light comes from where they meet.
  tx_Xmas_03: effect(1400, (duration) =>
    [0, 1, 2, 3, 4].map((i) => {
      const angle = ((i * 72 - 90) * Math.PI) / 180;
      const [x, y] = [216 * Math.cos(angle), -216 * Math.sin(angle)];
      return {
        art: gift(i),
        x,
        y,
        move: through(duration, [0, 0, 0], [0.7, -x, -y], [1, -x, -y]),
        scale: through(duration, [0, 0, 0], [0.2, 1, 1], [0.7, 1, 1], [0.8, 0, 0]),
      };
    }),
  ),
  tx_Xmas_04: effect(1400, (duration) => [
    {
      art: oval(0, 0, 170, 170, fading('#FFF3B0', 0.95)),
      scale: through(duration, [0, 0, 0], [0.6, 0.3, 0.3], [0.8, 1.2, 1.2], [1, 0, 0]),
    },
    {
      art: each(8, (i) => shape(disc(120 * Math.cos(i), 120 * Math.sin(i), 9), C.honey)),
      scale: through(duration, [0, 0, 0], [0.65, 0, 0], [0.85, 1.3, 1.3], [1, 0, 0]),
    },
  ]),
  chris_hand: effect(900, (duration) => [
    {
      art: hand,
      move: through(duration, [0, 0, -60], [0.5, 0, 60], [1, 0, -60]),
      scale: round(duration, [
        [1, 1],
        [0.92, 0.92],
      ]),
    },
  ]),
};
