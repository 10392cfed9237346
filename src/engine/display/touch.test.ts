import { afterEach, expect, test } from 'vitest';
import { useClock } from './clock';
import { Picture } from './picture';
import { Sprite } from './sprite';
import { stage } from './stage';
import { createTexture } from './texture';
import { Touch, type TouchEvent } from './touch';

const heard: string[] = [];

function listen(node: Sprite, name: string, ...types: string[]): Sprite {
  node.name = name;
  for (const type of types) node.on(type, () => heard.push(`${name} ${type.replace('pointer', '')}`));
  return node;
}

function area(x: number, y: number, width: number, height: number): Sprite {
  const node = new Sprite().pos(x, y).size(width, height);
  node.touchThrough = false;
  return node;
}

const picture = () => new Picture(createTexture({ width: 50, height: 50 }));
const told = () => heard.splice(0).join(', ');

afterEach(() => {
  stage.removeChildren();
  stage.offAll();
  heard.length = 0;
});

test('a press and its tap bubble up and are stopped separately', () => {
  const panel = listen(area(0, 0, 200, 200), 'panel', Touch.DOWN, Touch.CLICK);
  const button = listen(area(10, 10, 50, 50), 'button', Touch.DOWN, Touch.CLICK);
  panel.addChild(button);
  stage.addChild(panel);
  button.on(Touch.DOWN, (event: TouchEvent) => event.stopPropagation());
  stage.tap(20, 20);
  expect(told()).toBe('button down, button tap, panel tap');
  stage.touch('down', 20, 20);
  stage.touch('move', 300, 300);
  stage.touch('up', 300, 300);
  expect(told()).toBe('button down');
});

test('layers let touches through where nothing on them takes any', () => {
  const ground = listen(area(0, 0, 500, 500), 'ground', Touch.CLICK);
  const layer = new Sprite().size(500, 500);
  layer.touchEnabled = true;
  const group = new Sprite().pos(100, 0);
  group.scaleTo(2);
  group.addChild(picture());
  layer.addChild(picture(), group);
  stage.addChild(ground, layer);
  stage.tap(20, 20);
  expect(told()).toBe('ground tap');
  listen(stage, 'stage', Touch.CLICK);
  stage.tap(20, 20);
  stage.offAll();
  expect(told()).toBe('ground tap, stage tap');
  // A picture belongs to the sprite above it that listens.
  listen(group, 'group', Touch.CLICK);
  stage.tap(190, 90);
  stage.tap(210, 90);
  expect(told()).toBe('group tap, ground tap');
  layer.touchChildren = false;
  stage.tap(190, 90);
  expect(told()).toBe('ground tap');
});

test('what is scrolled out of sight is not touched', () => {
  const list = new Sprite().pos(100, 100);
  list.scrollRect = { x: 0, y: 50, width: 100, height: 50 };
  list.addChild(listen(area(0, 0, 100, 50), 'first', Touch.CLICK), listen(area(0, 50, 100, 50), 'second', Touch.CLICK));
  list.addChild(listen(area(0, 100, 100, 50), 'third', Touch.CLICK));
  stage.addChild(list);
  for (const y of [90, 110, 160]) stage.tap(150, y);
  expect(told()).toBe('second tap');
});

test.each([
  // The first tap turns the page after so long (ms), and the second comes then, so far from it: which of them count.
  [0, 120, 0, 1],
  [0, 299, 30, 1],
  [0, 300, 0, 2],
  [0, 120, 80, 2],
  [null, 120, 0, 2],
  // The line is slow: something new comes right before the second.
  [600, 650, 0, 1],
  // The device is so busy that the second was there before the first was answered.
  [600, 400, 0, 1],
  [5000, 5050, 0, 2],
  // The clock was set back.
  [0, -60_000, 0, 2],
])('a second tap means what the player has seen: %s, %i, %i', (turned, pause, way, count) => {
  const start = 1_000_000;
  let now = start;
  useClock(() => now);
  stage.tap(-1, -1);
  stage.addChild(listen(area(0, 0, 500, 500), 'page', Touch.CLICK));
  const tap = (x: number, time: number) => {
    stage.touch('down', x, 100, time);
    stage.touch('up', x, 100, time + 10);
  };
  tap(100, now);
  now += turned ?? 0;
  if (turned !== null) stage.turnPage();
  tap(100 + way, start + pause);
  useClock();
  expect(told().split(', ')).toHaveLength(count);
});

test.each([
  // Whoever taps on and on is heard again when a whole page has grown into place; the same button once more sooner.
  [true, 150, 7, [0, 750, 900]],
  [false, 150, 5, [0, 300, 450, 600]],
  [true, 350, 3, [0, 350, 700]],
])('who taps on and on: %s, %i', (isWhole, pause, taps, counted) => {
  let now = 2_000_000;
  const start = now;
  const times: number[] = [];
  useClock(() => now);
  stage.tap(-1, -1);
  stage.on(Touch.CLICK, () => times.push(now - start));
  for (let i = 0; i < taps; i++) {
    stage.tap(100, 100);
    if (i === 0) stage.turnPage(isWhole);
    now += pause;
  }
  useClock();
  expect(times).toEqual(counted);
});

test('a press that is let go elsewhere is a tap for neither place', () => {
  stage.addChild(listen(area(0, 0, 50, 50), 'left', Touch.UP_OUTSIDE, Touch.UP, Touch.OUT, Touch.CLICK));
  stage.addChild(listen(area(50, 0, 50, 50), 'right', Touch.UP, Touch.OVER, Touch.CLICK));
  stage.touch('down', 10, 10);
  stage.touch('move', 10, 10);
  stage.touch('move', 60, 10);
  stage.touch('up', 60, 10);
  expect(told()).toBe('left out, right over, right up, left upoutside');
  // The device takes the finger away from what reaches beyond the window.
  stage.addChild(listen(area(-200, -200, 500, 500), 'cover', Touch.UP_OUTSIDE, Touch.CLICK));
  stage.touch('down', 10, 10);
  stage.touch('up', -1, -1);
  expect(told()).toBe('cover upoutside');
});
