import { beforeEach, expect, test } from 'vitest';
import { ScrollAxis } from './scrollAxis';

let axis: ScrollAxis;
beforeEach(() => {
  axis = new ScrollAxis();
  axis.view = 500;
  axis.max = 2000;
});

function rest() {
  let ms = 0;
  let furthest = axis.position;
  for (; axis.moving && ms < 10000; ms += 16) {
    axis.advance(16);
    furthest = Math.max(furthest, axis.position);
  }
  return { ms, furthest };
}

test('glides on after a swipe, and springs back from the end', () => {
  axis.grab();
  axis.drag(200);
  axis.release(2);
  const glide = rest();
  expect(axis.position).toBeGreaterThan(700);
  expect(axis.position).toBeLessThan(900);
  expect(glide.ms).toBeLessThan(2000);

  axis.moveTo(1900);
  axis.release(3);
  const end = rest();
  expect(axis.position).toBe(2000);
  expect(end.furthest).toBeGreaterThan(2020);
  expect(end.furthest).toBeLessThan(2200);

  axis.bounce = false;
  axis.moveTo(1900);
  axis.release(3);
  expect(rest().furthest).toBe(2000);
});

test('a drag beyond the end is stiff, comes back, and grabs where it stands', () => {
  axis.moveTo(2000);
  axis.grab();
  axis.drag(300);
  expect(axis.position).toBeGreaterThan(2080);
  expect(axis.position).toBeLessThan(2200);
  const there = axis.position;
  axis.grab();
  axis.drag(0);
  expect(axis.position).toBeCloseTo(there);
  axis.release(0);
  rest();
  expect(axis.position).toBe(2000);
  axis.foot = 100;
  expect(axis.hold()).toBe(true);
  rest();
  expect(axis.position).toBe(2100);
  axis.foot = 0;
  axis.settle(200);
  rest();
  expect(axis.position).toBe(2000);
});

test.each([
  { drag: 100, speed: 0, page: 0 },
  { drag: 200, speed: 0, page: 1 },
  { drag: 40, speed: 0.8, page: 1 },
  { drag: 40, speed: 9, page: 1 },
  { drag: 200, speed: -1, page: 0 },
])('pages: $drag px at speed $speed end on page $page', ({ drag, speed, page }) => {
  axis.page = 500;
  axis.grab();
  axis.drag(drag);
  axis.release(speed);
  rest();
  expect(axis.position).toBe(page * 500);
});
