import { C } from '../art/colours';
import { dragonBoat } from '../art/dragonBoat';
import { icon } from '../art/icons';
import { disc } from '../art/items';
import { fading, plump } from '../art/softShapes';
import { at, each, line, oval } from '../art/svg';
import { type DrawnSkeleton, round, through } from './drawing';
import { burst, effect, sparks, sun } from './effects';

// The player's boat, and what moves round it.

/** The bow goes down when it comes towards us, and up when it swims away. */
const TILT = 8;
const looks = {
  leftDown: [-TILT, 1],
  rightUp: [-TILT, -1],
  rightDown: [TILT, -1],
  leftUp: [TILT, 1],
} as const;
const swims = (look: keyof typeof looks, duration: number, lift: number, sway: number) => ({
  duration,
  slots: { boat: { attachment: [[0, look]] as [number, string][] } },
  bones: {
    boat: {
      move: round(duration, [
        [0, 0],
        [0, lift],
      ]),
      rotate: round(duration, [0, sway, 0, -sway]),
    },
  },
});
/** The game mirrors it: at rest and while it rows it looks the other way. */
export const festivalBoat: DrawnSkeleton = {
  bones: [{ name: 'boat' }],
  slots: [
    {
      name: 'boat',
      bone: 'boat',
      pictures: Object.fromEntries(
        Object.entries(looks).map(([name, [turn, flip]]) => [name, at(0, 0, dragonBoat(), 0.43, turn, flip)]),
      ),
    },
  ],
  animations: {
    idle: swims('leftDown', 2400, 3, 1),
    idle2: swims('rightUp', 2400, 3, 1),
    walk3: swims('rightDown', 666, 5, 3),
    walk4: swims('leftUp', 666, 5, 3),
  },
};

const carp =
  plump('M26 0C46-22 62-18 58-12L48 0L58 12C62 18 46 22 26 0Z', '#FFB07F', 4) +
  plump(disc(0, 0, 34, 19), C.coral, 5) +
  oval(-20, -4, 5, 6, C.white) +
  oval(-21, -3, 3, 4, '#4A3328');
const ring = (size: number) => line(disc(0, 0, size, size * 0.42), '#E4F8FF', 5);
const note = line('M0 0V-34L20-40V-8', C.white, 6) + oval(-6, 2, 9, 7, C.white) + oval(14, -6, 9, 7, C.white);
const petal = (tone: string) => plump('M0 14C-12 6-12-10 0-14C12-10 12 6 0 14Z', tone, 3);

const drifting = (duration: number, count: number, art: (i: number) => string, wide: number, rise: number) =>
  Array.from({ length: count }, (_, i) => {
    const from = (0.55 * i) / count;
    const x = (((i * 5) % count) / (count - 1) - 0.5) * wide;
    return {
      art: art(i),
      x,
      scale: through(
        duration,
        [0, 0, 0],
        [from + 0.01, 0, 0],
        [from + 0.15, 1, 1],
        [from + 0.35, 1, 1],
        [from + 0.44, 0, 0],
        [1, 0, 0],
      ),
      move: through(duration, [0, 0, 0], [from + 0.01, 0, 0], [from + 0.44, i % 2 ? 40 : -40, rise], [1, 0, rise]),
      rotate: round(duration, [0, 16, 0, -16]),
    };
  });

/** A game on the river is won: the boat shoots in, and the cup comes down to it. */
const finish = effect(2400, (duration) => [
  {
    art: oval(0, 0, 200, 200, fading('#14507A', 0.9)),
    scale: through(duration, [0, 0.6, 0.6], [0.1, 2.3, 2], [0.88, 2.3, 2], [1, 0, 0]),
  },
  {
    art: sun(16, 320, '#FFF3B0'),
    y: 170,
    scale: through(duration, [0, 0, 0], [0.2, 0.2, 0.2], [0.34, 1, 1], [0.88, 1, 1], [1, 0, 0]),
    rotate: through(duration, [0, 0], [1, 70]),
  },
  ...burst(duration, 18, 320, (i) => petal([C.petal, C.honey, C.cream, C.sky][i % 4]), 60),
  {
    art: at(0, 0, dragonBoat(), 1.7),
    y: -70,
    move: through(
      duration,
      [0, 760, 0],
      [0.22, -24, 0],
      [0.3, 0, 0],
      [0.5, 0, 12],
      [0.7, 0, 0],
      [0.88, 0, 8],
      [1, -760, 0],
    ),
    rotate: through(duration, [0, 5], [0.22, 5], [0.3, -3], [0.4, 0], [0.88, 0], [1, 5]),
  },
  {
    art: at(0, 0, icon('cup'), 1.9),
    y: 190,
    move: through(duration, [0, 0, 330], [0.2, 0, 330], [0.34, 0, -14], [0.4, 0, 0], [1, 0, 0]),
    scale: through(duration, [0, 0, 0], [0.2, 0, 0], [0.24, 1, 1], [0.88, 1, 1], [1, 0, 0]),
  },
]);

export const festivalEffects: Record<string, DrawnSkeleton> = {
  boat_won: finish,
  // Lights on the flags over the river.
  tx_event_001: effect(3000, (duration) =>
    sparks(duration, [
      [-60, 40, 16],
      [40, 10, 20],
      [140, -10, 15],
      [230, 14, 18],
    ]),
  ),
  // A carp leaps in the middle of the pond.
  tx_event_002: effect(4200, (duration) => [
    ...[0.02, 0.34].map((from, i) => ({
      art: ring(54),
      x: i ? -74 : 74,
      scale: through(duration, [0, 0, 0], [from, 0, 0], [from + 0.2, 1.4, 1.4], [1, 1.4, 1.4]),
      alpha: through(duration, [0, 1, 1, 1, 0], [from, 1, 1, 1, 1], [from + 0.2, 1, 1, 1, 0], [1, 1, 1, 1, 0]),
    })),
    {
      art: carp,
      move: through(duration, [0, 74, -10], [0.04, 74, -10], [0.2, 0, 116], [0.36, -74, -10], [1, -74, -10]),
      rotate: through(duration, [0, -50], [0.04, -50], [0.2, 0], [0.36, 50], [1, 50]),
      scale: through(duration, [0, 0, 0], [0.03, 0, 0], [0.06, 1, 1], [0.33, 1, 1], [0.37, 0, 0], [1, 0, 0]),
    },
  ]),
  // Petals in the air: over the page of the festival, and behind the dice.
  tx_event_003: effect(5200, (duration) =>
    drifting(duration, 11, (i) => petal([C.petal, C.cream, '#FFC0D2'][i % 3]), 680, -300),
  ),
  // What is sung rises.
  tx_event_004: effect(4800, (duration) => drifting(duration, 9, () => note, 620, 260)),
  // The water splashes.
  tx_event_005: effect(2600, (duration) => [
    {
      art: oval(0, 0, 190, 60, fading('#E4F8FF', 0.7)),
      scale: round(duration, [
        [1, 1],
        [1.12, 1.12],
      ]),
    },
    ...drifting(duration, 8, (i) => each(1, () => oval(0, 0, 8 + (i % 3) * 3, 10 + (i % 3) * 3, '#DFF6FF')), 420, 120),
  ]),
};
