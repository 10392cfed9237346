import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { useClock } from '../../../engine/display/clock';
import { enginePass } from '../../../engine/display/loop';
import { Tween } from '../../../engine/display/tween';
import { TweenUtil } from './tweenUtil';

let now = 0;
const pass = (ms: number) => {
  now += ms;
  enginePass();
};

beforeEach(() => {
  now = 1000;
  useClock(() => now);
});
afterEach(() => useClock());

describe('TweenUtil', () => {
  it('runs the steps of a target one after another, then completes', () => {
    const log: string[] = [];
    const box = { x: 0 };
    TweenUtil.get(box)
      .then(() => log.push(`from ${box.x}`))
      .call(() => log.push('done'));
    pass(100);
    expect(log).toEqual([]);
    TweenUtil.get(box).wait(100).to({ x: 10 }, 100);
    TweenUtil.get(box).from({ x: 50 }, 100);
    pass(100);
    expect([box.x, log]).toEqual([0, ['from 0']]);
    pass(50);
    expect(box.x).toBe(5);
    pass(50);
    expect(box.x).toBe(50);
    pass(100);
    expect([box.x, log]).toEqual([10, ['from 0', 'done']]);
  });

  it('clears a target with all its tweens, and leaves other chains alone', () => {
    const [a, b] = [{ x: 0, y: 0 }, { x: 0 }];
    let completed = 0;
    for (const target of [a, b])
      TweenUtil.get(target)
        .to({ x: 10 }, 100)
        .call(() => completed++);
    Tween.to(a, { y: 10 }, 100);
    pass(50);
    TweenUtil.clearTarget(a);
    pass(50);
    expect([a, b, completed]).toEqual([{ x: 5, y: 5 }, { x: 10 }, 1]);
  });

  it('starts over from its completion when the target is cleared first, and loops by itself when asked', () => {
    const arrow = { y: 0 };
    let rounds = 0;
    const bounce = () => {
      rounds++;
      TweenUtil.clearTarget(arrow);
      TweenUtil.get(arrow).to({ y: rounds }, 100).call(bounce);
    };
    bounce();
    const star = { alpha: 0 };
    TweenUtil.get(star, { loop: true }).to({ alpha: 1 }, 100).to({ alpha: 0 }, 100);
    for (let i = 0; i < 3; i++) pass(100);
    expect([rounds, arrow.y, star.alpha]).toEqual([4, 3, 1]);
    for (const target of [arrow, star]) TweenUtil.clearTarget(target);
    pass(100);
    expect([rounds, star.alpha]).toEqual([4, 1]);
  });
});
