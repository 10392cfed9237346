import { C } from '../art/colours';
import { icon } from '../art/icons';
import { star } from '../art/items';
import { rimLamp, wheelHub } from '../art/luckPictures';
import { posy } from '../art/softShapes';
import { at, shape } from '../art/svg';
import { type DrawnSkeleton, round, through } from './drawing';
import { after, burst, effect, shockwave, sun } from './effects';

const LAMPS = 16;
const RADIUS = 300;
/** As long as the wheel turns. */
const TURN = 3340;

const places = Array.from({ length: LAMPS }, (_, i) => {
  const angle = ((i + 0.5) * 2 * Math.PI) / LAMPS;
  return { x: RADIUS * Math.sin(angle), y: RADIUS * Math.cos(angle) };
});
const light = (alpha: number): [number, number, number, number] => [1, 1, 1, alpha];
const hub = { art: wheelHub() };

/** Every second lamp is on, then the others. */
const waiting = effect(
  1600,
  (duration) => [
    ...places.map((place, i) => ({
      art: rimLamp(true),
      ...place,
      alpha: round(duration, i % 2 ? [light(1), light(0)] : [light(0), light(1)]),
    })),
    {
      ...hub,
      scale: round(duration, [
        [1, 1],
        [1.05, 1.05],
      ]),
    },
  ],
  'idle2',
);
/** When the light begins each of its rounds, in shares of the time. */
const ROUNDS = [0, 0.1, 0.2, 0.34, 0.52, 0.78];
/** When a lamp shines while the light runs round: a moment in each round. In the end all of them blink. */
const running = (i: number): [number, ...number[]][] => [
  ...ROUNDS.slice(0, -1).flatMap((begin, lap): [number, ...number[]][] => {
    const length = ROUNDS[lap + 1] - begin;
    const lit = begin + (length * (i + 1)) / (LAMPS + 2);
    return [
      [lit - length / 20, ...light(0)],
      [lit, ...light(1)],
      [lit + length / 20, ...light(0)],
    ];
  }),
  ...[0.8, 0.84, 0.88, 0.92, 0.96, 1].map((share, k): [number, ...number[]] => [share, ...light(k % 2)]),
];
const turning = effect(
  TURN,
  (duration) => [
    ...places.map((place, i) => ({ art: rimLamp(true), ...place, alpha: through(duration, ...running(i)) })),
    {
      ...hub,
      scale: through(duration, [0, 1, 1], [0.05, 0.92, 0.92], [0.12, 1, 1], [0.8, 1, 1], [0.9, 1.14, 1.14], [1, 1, 1]),
    },
  ],
  'idle1',
);

const TONES = [C.honey, C.petal, C.sky, C.lilac];
const confetti = (i: number) => (i % 2 ? posy(20, TONES[i % 4]) : shape(star(0, 0, 20), TONES[(i / 2 + 1) % 4]));
/** Where the wheel's pointer stands over its hub. */
const POINTER = 185;
/** The wheel has stopped: its prize shines under the pointer. */
const stopped = effect(1000, (duration) => [
  { ...shockwave(duration, 130, '#FFE58A'), y: POINTER },
  ...burst(duration, 14, 240, confetti, POINTER),
]);

/** The present in the middle of the draw shakes, and bursts open. */
const BURSTS = 0.34;
const unpacked = effect(1700, (duration) => [
  {
    art: sun(16, 300, '#FFD86B'),
    scale: through(duration, [0, 0, 0], [BURSTS, 0, 0], [0.48, 1, 1], [0.85, 1, 1], [1, 0, 0]),
    rotate: through(duration, [0, 0], [1, 80]),
  },
  ...after(duration, BURSTS, (rest) => burst(rest, 16, 290, (i) => at(0, 0, confetti(i), 1.2))),
  {
    art: at(0, 0, icon('gift4'), 1.9),
    rotate: through(duration, [0, 0], [0.06, 8], [0.12, -8], [0.18, 8], [0.24, -8], [0.28, 0]),
    scale: through(duration, [0, 0.8, 0.8], [0.1, 1, 1], [0.27, 0.8, 0.8], [BURSTS, 1.5, 1.5], [BURSTS + 0.06, 0, 0]),
  },
]);

/** Lamps round the wheel of the fair, and the flower in its middle. */
export const fairEffects: Record<string, DrawnSkeleton> = {
  wheel_won: stopped,
  draw_opens: unpacked,
  tx_Turntable_01: { ...waiting, animations: { ...waiting.animations, ...turning.animations } },
};
