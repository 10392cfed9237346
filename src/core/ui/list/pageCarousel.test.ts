import { afterEach, beforeEach, expect, it } from 'vitest';
import { clearStage, component, make, pass, startStage } from '../../../../test/testStage';
import { stage } from '../../../engine/display/stage';
import { GComponent } from '../../../engine/toolkit/component';
import { PageCarousel } from './pageCarousel';

const REST = [-700, 20, 740] as const;
const START = 400;

let page: number;
let told: unknown[];
let carousel: PageCarousel<GComponent>;

beforeEach(() => {
  startStage();
  page = 1;
  told = [];
  const area: GComponent = make([component('main', [], { width: 700, height: 800 })]);
  area.setXY(30, 100);
  carousel = new PageCarousel([new GComponent(), new GComponent(), new GComponent()], area, {
    rest: REST,
    canTurn: (by) => page + by >= 0 && page + by < 3,
    turned: (by) => told.push((page += by)),
    tapped: (x, y) => told.push([x, y]),
  });
});
afterEach(() => {
  carousel.dispose();
  clearStage();
});

/** The first movement only tells where the push begins. */
function push(by: number, ms = 400, drift = 0): void {
  stage.touch('down', START, 300);
  stage.touch('move', START + drift, 300);
  pass(ms);
  stage.touch('move', START + drift + by, 300);
  stage.touch('up', START + drift + by, 300);
}
const places = () => carousel.pages.map(({ x, visible }) => [x, visible]);
const atRest = REST.map((x, i) => [x, i === 1]);

it.each([
  [
    'a short touch is a tap',
    49,
    299,
    [
      [START + 49 - 30, 200],
      [START - 30, 200],
    ],
  ],
  ['a longer way is none', 50, 299, [0]],
  ['nor is a longer touch', 20, 300, []],
  ['a small push springs back', -35, 400, []],
  ['a larger one turns the page', -36, 400, [2]],
  ['and back', 36, 400, [0]],
])('%s', (_name, by, ms, expected) => {
  const [, middle] = carousel.pages;
  push(by, ms);
  // Until the pages rest, another touch does nothing.
  stage.tap(START, 300);
  pass(301);
  expect([told, places()]).toEqual([expected, atRest]);
  if (typeof expected[0] === 'number') expect(carousel.pages[1]).not.toBe(middle);
});

it('ends at the first and the last page, and counts from the first movement', () => {
  page = 2;
  push(-300);
  expect(carousel.pages.map(({ visible }) => visible)).toEqual([true, true, false]);
  pass(301);
  push(30, 400, 30);
  pass(301);
  expect([told, places()]).toEqual([[], atRest]);
});

it('lets go when the finger leaves the area', () => {
  stage.touch('down', START, 300);
  stage.touch('move', START, 300);
  pass(400);
  stage.touch('move', START - 100, 300);
  stage.touch('move', START - 100, 950);
  pass(301);
  expect(told).toEqual([2]);
});

it('stays at its page when the device takes the finger away', () => {
  stage.touch('down', START, 300);
  stage.touch('move', START, 300);
  stage.touch('move', START + 100, 300);
  pass(400);
  stage.touch('up', -1, -1);
  pass(301);
  expect([told, places()]).toEqual([[], atRest]);
});
