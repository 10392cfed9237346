import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { useClock, wallClock } from './clock';
import { Ease } from './ease';
import { enginePass } from './loop';
import { Sprite } from './sprite';
import { timers } from './timers';
import { Timeline, Tween } from './tween';

let now = 1000;
const heard: string[] = [];
const say = (text: string) => () => void heard.push(text);
const told = () => heard.splice(0).join(' ');

function pass(ms = 0): void {
  now += ms;
  enginePass();
}

beforeEach(() => {
  now = 1000;
  useClock(() => now);
});

afterEach(() => {
  useClock();
  heard.length = 0;
});

test('timers call in a later pass, when their time has come, and make up for no pause', () => {
  const owner = {};
  const later = say('later');
  timers.next(() => {
    heard.push('next');
    timers.next(say('again'));
    timers.later(later);
    timers.later(later);
  });
  timers.once(100, say('once'), owner);
  timers.loop(50, say('loop'), owner);
  expect(told()).toBe('');
  pass();
  expect(told()).toBe('next later');
  pass();
  expect(told()).toBe('again');
  pass(49);
  expect(told()).toBe('');
  pass(51);
  expect(told()).toBe('once loop');
  // A long pause is not caught up call by call.
  pass(1000);
  pass(1);
  expect(told()).toBe('loop loop');
  pass(49);
  pass(10);
  expect(told()).toBe('loop');
  timers.clearAll(owner);
  pass(1000);
  expect(told()).toBe('');
});

test('time goes on when the clock of the device is set back', () => {
  useClock();
  const device = vi.spyOn(Date, 'now');
  const start = wallClock();
  const read = (ms: number) => {
    device.mockReturnValue(start + ms);
    return wallClock() - start;
  };
  expect([1000, -5000, -4000, -9000, 8000].map(read)).toEqual([1000, 1000, 2000, 2000, 19_000]);
  device.mockRestore();
});

test('tweens move through setters, finish exactly, and may start others of the same target', () => {
  const node = new Sprite();
  Tween.to(node, { x: 100, rotation: 90 }, 100, Ease.linear, () => {
    heard.push(`done at ${node.x}`);
    Tween.to(node, { x: 0 }, 100, Ease.circOut);
  });
  Tween.to(node, { alpha: 0 }, 50, undefined, say('faded'), 100);
  pass(50);
  expect([node.x, node.rotation, node.alpha]).toEqual([50, 45, 1]);
  pass(60);
  expect(told()).toBe('done at 100');
  expect(node.alpha).toBeCloseTo(0.8);
  pass(50);
  expect(node.x).toBeLessThan(50);
  expect(told()).toBe('faded');
  Tween.clearAll(node);
  const { x } = node;
  pass(50);
  expect(node.x).toBe(x);

  Tween.from(node, { y: 40 }, 100, undefined, say('never'));
  expect(node.y).toBe(40);
  node.destroy();
  pass(200);
  expect(told()).toBe('');
});

test('the end of a tween can stop another that ends in the same frame', () => {
  const [first, second] = [new Sprite(), new Sprite()];
  Tween.to(first, { x: 10 }, 100, undefined, () => Tween.clearAll(second));
  Tween.to(second, { x: 10 }, 100, undefined, say('never'));
  pass(100);
  expect([first.x, second.x, told()]).toEqual([10, 0, '']);
});

test('every ease runs from 0 to 1', () => {
  for (const ease of Object.values(Ease)) {
    expect(ease(0)).toBeCloseTo(0);
    expect(ease(1)).toBeCloseTo(1);
  }
});

test('a timeline plays its steps one after another, once or over and over', () => {
  const node = new Sprite();
  const timeline = new Timeline().to(node, { x: 100 }, 100).to(node, { x: 0, y: 50 }, 100);
  timeline.onComplete = say('complete');
  timeline.play();
  pass(150);
  expect([node.x, node.y]).toEqual([50, 25]);
  pass(60);
  expect([node.x, node.y, told()]).toEqual([0, 50, 'complete']);
  node.y = 0;
  timeline.play(true);
  pass(190);
  pass(60);
  expect([node.x, node.y, told()]).toEqual([50, 0, '']);
  const running = Tween.count;
  node.destroy();
  pass(10);
  expect(Tween.count).toBeLessThan(running);
});
