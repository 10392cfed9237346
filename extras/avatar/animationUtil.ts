import type { Sprite } from '../../src/engine/display/sprite';
import { timers } from '../../src/engine/display/timers';
import type { Place } from '../framework/motion/pointUtils';
import { Tween } from '../framework/tween/tween';

/** Goes to the first values and on to the second, or jumps there; over and over. */
function swing<Values extends object>(target: Sprite, first: Values, second: Values, ms: number, jump = false): void {
  const there = Tween.get(target, true).to(first as Record<string, number>, ms);
  if (jump) there.set(second);
  else there.to(second as Record<string, number>, ms);
}

/** Moves about a middle in waves, a step of the angle (degrees) each frame, until the angle is reached. */
function wave(
  target: Sprite,
  key: 'x' | 'y',
  middle: number,
  height: number,
  step: number,
  until = Number.POSITIVE_INFINITY,
  done?: () => void,
): void {
  let angle = 0;
  const move = () => {
    const isOver = angle >= until;
    target[key] = isOver ? middle : middle + Math.sin((angle * Math.PI) / 180) * height;
    angle += step;
    if (!isOver) return;
    timers.clear(move, target);
    done?.();
  };
  timers.frame(move, target);
}

/** Between two places, or only from the first to the second. */
function freeAnimation(target: Sprite, from: Place, to: Place, ms = 1000, jump = false): void {
  swing(target, { x: to.x, y: to.y }, { x: from.x, y: from.y }, ms, jump);
}

/** Small motions that go on until they are removed. */
export const AnimationUtil = {
  removeAnimation: (target: Sprite) => Tween.removeTweens(target),
  removeAnimationF: (target: Sprite) => Tween.removeTweens(target),
  removeFrameAnimation: (target: Sprite) => timers.clearAll(target),

  upDownAnimation: (target: Sprite, y1: number, y2: number, ms = 1000, jump = false) =>
    swing(target, { y: y1 }, { y: y2 }, ms, jump),

  leftRightAnimation: (target: Sprite, x1: number, x2: number, ms = 1000) => swing(target, { x: x1 }, { x: x2 }, ms),

  rotationAnimation: (target: Sprite, angle: number, ms = 1000) =>
    swing(target, { rotation: angle }, { rotation: -angle }, ms),

  /** Turns as far as the angle and stays; a repeated one keeps it there. */
  clockAnimation: (target: Sprite, rotation: number, ms = 1000, repeat = false) => {
    Tween.get(target, repeat).to({ rotation }, ms);
  },

  flickerAnimation: (target: Sprite, low = 0, ms = 1000) => swing(target, { alpha: low }, { alpha: 1 }, ms),

  /** Once. */
  flickerAnimation2: (target: Sprite, low: number, scale: number, ms = 1000) => {
    Tween.get(target).to({ alpha: low, scaleX: scale, scaleY: scale }, ms).set({ alpha: 1, scaleX: 1, scaleY: 1 });
  },

  /** Without end, or until it has come through the middle so many times after its start. */
  loopSinAnimationY(
    target: Sprite,
    baseY: number,
    amplitude = 20,
    step = 10,
    times = 0,
    callback?: () => void,
    owner?: unknown,
  ): void {
    wave(target, 'y', baseY, amplitude, step, times * 180 || undefined, callback && (() => callback.call(owner)));
  },

  loopSinAnimationX: (target: Sprite, baseX: number, amplitude = 20, step = 10) =>
    wave(target, 'x', baseX, amplitude, step),

  freeAnimation,
  freeAnimationF: freeAnimation,
};
