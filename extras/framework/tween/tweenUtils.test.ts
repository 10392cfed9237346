/*
 * Drives animations from a hand-moved clock, so that each value can be checked at an exact moment.
 * The clock is set before each test and given back afterwards.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { useClock } from '../../../src/engine/display/clock';
import { enginePass } from '../../../src/engine/display/loop';
import { TweenUtils } from './tweenUtils';

let now = 0;
const pass = (ms: number) => {
  now += ms;
  enginePass();
};

beforeEach(() => useClock(() => now));
afterEach(() => useClock());

// At 75 of 150 ms the pulse reaches its 0.5 keyframe. The scale of 3 shows that the start values
// replace what the target had.
it('plays keyframes at their share of the duration', () => {
  const icon = { x: 100, y: 100, scaleX: 3, scaleY: 3 };
  TweenUtils.pluse(icon, 150);
  pass(75);
  expect(icon.scaleX).toBeCloseTo(1.1);
  pass(75);
  expect(icon.scaleY).toBe(1);
  const places: number[] = [];
  TweenUtils.shake2(icon, 200);
  for (let i = 0; i < 5; i++) {
    pass(40);
    places.push(Math.round(icon.x));
  }
  expect(places).toEqual([97, 103, 97, 103, 100]);
});
