import { rimLamp, wheelHub } from '../art/luckPictures';
import { type DrawnSkeleton, round, through } from './drawing';
import { effect } from './effects';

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

/** Lamps round the wheel of the fair, and the flower in its middle. */
export const fairEffects: Record<string, DrawnSkeleton> = {
  tx_Turntable_01: { ...waiting, animations: { ...waiting.animations, ...turning.animations } },
};
