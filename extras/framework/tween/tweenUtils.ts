/*
 * Turns tables of keyframes into animations of a target's plain properties. Each entry of the
 * motion table becomes a function that first puts the target into its start state and then hands
 * the keyframes to the shared start function. That function turns shares of the duration into
 * consecutive steps of one timeline, which is destroyed when it completes. The two shakes build
 * their keyframes at call time instead, because they move about the values that the target has
 * then.
 */
import { Timeline, type Values } from '../../../src/engine/display/tween';

/** The share of the duration at which the values are reached. */
type Keyframe = [at: number, values: Values];

/**
 * The start values are set at once, without a transition. The duration counts when the caller
 * gives none, and the keyframes stand in ascending order, ending at 1.
 */
interface Motion {
  start: Values;
  ms: number;
  frames: Keyframe[];
}

type Play = (target: any, ms?: number, name?: string, loop?: boolean) => void;

const scale = (value: number, more: Values = {}): Values => ({ scaleX: value, scaleY: value, ...more });
const stretch = (scaleX: number, scaleY: number): Values => ({ scaleX, scaleY });

/** A property that takes one value after another, evenly spread. */
const evenly = (key: string, ...values: number[]): Keyframe[] =>
  values.map((value, i) => [(i + 1) / values.length, { [key]: value }]);

/**
 * Four values fall at shares 0.25, 0.5, 0.75 and 1, so with 1000 ms scaleY is 0.8 at 250 ms and
 * 1.2 at 500 ms.
 */
const skip: Motion = { start: { scaleY: 1 }, ms: 1000, frames: evenly('scaleY', 0.8, 1.2, 0.8, 1) };

/**
 * The keys become the method names of TweenUtils, so renaming one changes what callers use. Two
 * neighbouring keyframes with equal values make a pause, as at 0.1 and 0.2 in scaleOutRock.
 * bounceIn ends in another state than it starts in: it grows from 0.3 and alpha 0 to full size and
 * alpha 1.
 */
const motions = {
  rubberBand: {
    start: scale(1),
    ms: 1000,
    frames: [
      [0.3, stretch(1.25, 0.75)],
      [0.4, stretch(0.75, 1.25)],
      [0.5, stretch(1.15, 0.85)],
      [0.65, stretch(0.95, 1.05)],
      [0.75, stretch(1.05, 0.95)],
      [1, scale(1)],
    ],
  },
  breath: {
    start: scale(1, { alpha: 1 }),
    ms: 5000,
    frames: [
      [0.25, scale(0.92, { alpha: 0.7 })],
      [0.5, scale(1, { alpha: 1 })],
      [0.75, scale(0.92, { alpha: 0.7 })],
      [1, scale(1, { alpha: 1 })],
    ],
  },
  pluse: {
    start: scale(1),
    ms: 1000,
    frames: [
      [0.5, scale(1.1)],
      [1, scale(1)],
    ],
  },
  rotationFlash: {
    start: { rotation: 0 },
    ms: 1000,
    frames: [
      [0.25, { rotation: 5 }],
      [0.75, { rotation: -5 }],
      [1, { rotation: 0 }],
    ],
  },
  swing: { start: { rotation: 0 }, ms: 1000, frames: evenly('rotation', 15, -10, 5, -5, 0) },
  bounceIn: {
    start: scale(0.3, { alpha: 0 }),
    ms: 500,
    frames: [
      [0.2, scale(1.1)],
      [0.4, scale(0.9)],
      [0.6, scale(1.03, { alpha: 1 })],
      [0.8, scale(0.97)],
      [1, scale(1, { alpha: 1 })],
    ],
  },
  scaleOutRock: {
    start: scale(1),
    ms: 1000,
    frames: [
      [0.1, scale(0.9, { rotation: -3 })],
      [0.2, scale(0.9, { rotation: -3 })],
      [0.3, scale(1.1, { rotation: 3 })],
      [0.4, scale(1.1, { rotation: -3 })],
      [0.5, scale(1.1, { rotation: 3 })],
      [0.6, scale(1.1, { rotation: -3 })],
      [0.7, scale(1.1, { rotation: 3 })],
      [0.8, scale(1.1, { rotation: 3 })],
      [1, scale(1, { rotation: 0 })],
    ],
  },
  skip,
  skip2: skip,
  skip3: { start: { scaleX: 1 }, ms: 1000, frames: evenly('scaleX', 0.8, 1.2, 0.8, 1) },
  skip4: { start: { scaleX: 1 }, ms: 1000, frames: evenly('scaleX', 1.2, 0.8, 1.2, 1) },
  collision: {
    start: { scaleX: 1 },
    ms: 1000,
    frames: [
      [0.25, stretch(1.1, 0.9)],
      [0.5, stretch(0.9, 1.1)],
      [0.75, stretch(1.1, 0.9)],
      [1, scale(1)],
    ],
  },
  flash: { start: { alpha: 1 }, ms: 2000, frames: evenly('alpha', 0.4, 0.9, 0.2, 1) },
  flashIn: { start: { alpha: 1 }, ms: 1000, frames: evenly('alpha', 0, 1, 0, 1) },
  flashOut: { start: { alpha: 0 }, ms: 1000, frames: evenly('alpha', 1, 0, 1, 0) },
} satisfies Record<string, Motion>;

/**
 * Object.fromEntries forgets the single keys; the cast brings them back, so that a misspelt
 * animation name fails to compile.
 */
const named = Object.fromEntries(
  Object.entries(motions as Record<string, Motion>).map(([key, motion]): [string, Play] => [
    key,
    (target, ms = 0, name = '', loop = false) => {
      // This happens during the call, before the timeline plays, so a target of bounceIn is small
      // and transparent from that moment on.
      Object.assign(target, motion.start);
      // Zero and negative durations also select the motion's own one.
      start(target, motion.frames, ms > 0 ? ms : motion.ms, name, loop);
    },
  ]),
) as Record<keyof typeof motions, Play>;

/** Plays keyframes once or over and over; the callback runs when it has an owner. */
function start(
  target: any,
  frames: Keyframe[],
  ms = 0,
  _name = '',
  loop = false,
  callback?: Function,
  owner?: unknown,
  argument?: unknown,
): void {
  const timeline = new Timeline();
  // Keyframes hold points in time, but the timeline takes lengths, so each step lasts from the
  // previous keyframe to its own. With 1000 ms, rubberBand gets steps of 300, 100, 100, 150, 100
  // and 250 ms. Keyframes out of order would give negative lengths.
  let before = 0;
  for (const [at, values] of frames) {
    timeline.to(target, values, ms * (at - before));
    before = at;
  }
  // The timeline is destroyed before the callback runs, and also when there is no callback or
  // owner.
  timeline.onComplete = () => {
    timeline.destroy();
    if (callback && owner) callback.call(owner, argument);
  };
  timeline.play(loop);
}

/** Ready-made animations: a pulse, a breath, a shake and others. */
export const TweenUtils = {
  ...named,
  start,

  // Moves the anchor by 0.1 to either side rather than the position. With the 450 ms that stand in
  // for 0, four steps take 99 ms each and the way back takes 54 ms.
  shake(target: any, ms = 0, name = '', loop = false): void {
    // Read once at the call: this is the middle of the shake and the value it ends on, so the
    // target should be at rest.
    const x: number = target.anchorX;
    const ways: Array<[number, number]> = [
      [0.22, x + 0.1],
      [0.44, x - 0.1],
      [0.66, x + 0.1],
      [0.88, x - 0.1],
      [1, x],
    ];
    const frames = ways.map(([at, anchorX]): Keyframe => [at, { anchorX }]);
    start(target, frames, ms || 450, name, loop);
  },

  /** Shakes the target about its place, once every 50 ms. */
  shake2(target: any, ms = 200, name = ''): void {
    const { x, y } = target;
    // 200 ms give 4 moves. They share the time with the way back, so they fall at 0.2, 0.4, 0.6
    // and 0.8, which is every 40 ms. Below 50 ms there are no moves, only the last keyframe.
    const count = Math.floor(ms / 50);
    const frames = Array.from({ length: count }, (_, i): Keyframe => {
      const way = i % 2 === 0 ? -3 : 3;
      return [Math.round((100 * (i + 1)) / (count + 1)) / 100, { x: x + way, y: y + way }];
    });
    // The last keyframe puts the target back exactly where it was at the call.
    start(target, [...frames, [1, { x, y }]], ms, name);
  },
};
