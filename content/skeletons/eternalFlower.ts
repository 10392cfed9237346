// A flower is painted with one stroke: how it goes, and how the flower opens.
import { C } from '../art/colours';
import { flower } from '../art/flowerKinds';
import { head } from '../art/flowers';
import { ITEMS } from '../art/items';
import { fading } from '../art/softShapes';
import { at, oval } from '../art/svg';
import { type DrawnSkeleton, through } from './drawing';
import { effect, petal, shockwave, sparks } from './effects';

/** A loop like a blossom, by its share; upward. */
const loop = (share: number): [x: number, y: number] => {
  const angle = 2 * Math.PI * share - Math.PI / 2;
  const far = 130 + 40 * Math.cos(5 * angle);
  return [far * Math.cos(angle), far * Math.sin(angle)];
};
const STEPS = 60;
const path = (from: number, to: number) =>
  Array.from({ length: 31 }, (_, i): [number, number, number] => {
    const share = i / 30;
    return [from + (to - from) * share, ...loop(share)];
  });

/** Leaves its trail behind, until all of it goes. */
const trail = (duration: number, from: number, to: number, end: number) =>
  Array.from({ length: STEPS }, (_, i) => {
    const [x, y] = loop(i / STEPS);
    const start = from + ((to - from) * i) / STEPS;
    return {
      art: oval(0, 0, 11, 11, '#FFD94A'),
      x,
      y,
      scale: through(duration, [0, 0, 0], [start, 0, 0], [start + 0.01, 1, 1], [end - 0.06, 1, 1], [end, 0, 0]),
    };
  });
/** Its tip is where the trail grows. */
const brush = at(34, -40, ITEMS.brush(), 0.95);

const showing = effect(3000, (ms) => [
  ...trail(ms, 0.08, 0.7, 0.95),
  {
    art: brush,
    move: through(ms, [0, ...loop(0)], ...path(0.08, 0.7), [1, ...loop(0)]),
    scale: through(ms, [0, 0, 0], [0.06, 1, 1], [0.76, 1, 1], [0.84, 0, 0], [1, 0, 0]),
  },
]);

/** A flower opens where the stroke was. */
const opening = effect(1700, (ms) => [
  {
    art: oval(0, 0, 330, 330, fading('#FFF3C4', 0.9)),
    scale: through(ms, [0, 0, 0], [0.4, 0.7, 0.7], [0.85, 1.3, 1.3], [1, 0, 0]),
  },
  {
    art: at(0, 0, head(flower('紫雾'), 190)),
    scale: through(ms, [0, 0, 0], [0.08, 0, 0], [0.5, 1.15, 1.15], [0.6, 1, 1], [0.9, 1.06, 1.06], [1, 0, 0]),
    rotate: through(ms, [0, -160], [0.08, -160], [0.54, 0], [1, 20]),
  },
  shockwave(ms, 330, C.white),
  ...Array.from({ length: 16 }, (_, i) => {
    const angle = (i * Math.PI) / 8;
    const far = 300 + (i % 3) * 50;
    return {
      art: at(0, 0, petal(i), 1.7),
      move: through(ms, [0, 0, 0], [0.5, 0, 0], [1, far * Math.cos(angle), far * Math.sin(angle)]),
      scale: through(ms, [0, 0, 0], [0.5, 0, 0], [0.56, 1, 1], [0.9, 0.8, 0.8], [1, 0, 0]),
      rotate: through(ms, [0, 0], [1, i % 2 ? 240 : -240]),
    };
  }),
  ...sparks(ms, [
    [-190, 170, 30],
    [190, 110, 26],
    [-170, -130, 24],
    [180, -180, 30],
    [0, 260, 26],
  ]),
]);

export const eternalFlowerEffects: Record<string, DrawnSkeleton> = {
  tx_draw_01: opening,
  tx_draw_01b: showing,
};
