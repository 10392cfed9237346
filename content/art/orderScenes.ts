// Behind those who order something: a meadow, and the counter before it.
import { C, HUE } from './colours';
import type { Picture } from './picture';
import { fade, glow, veil } from './surfaces';
import { at, clip, each, oval, rect, type Shapes, shape } from './svg';

const ROUND = 32;
const COUNTER = 104;

/** Sky, and two hills that the picture's foot cuts off. */
export const meadow = (width: number, height: number): Picture => ({
  name: `meadow_${width}_${height}`,
  width,
  height,
  draw: () =>
    clip(rect(0, 0, width, height, ROUND, C.white), [
      rect(0, 0, width, height, 0, fade('#CDEBFA', '#EEF7D2')),
      oval(width * 0.87, height - 46, width / 2, height / 3, C.meadow),
      oval(width * 0.21, height - 26, width * 0.43, height * 0.3, '#A5D67C'),
    ]),
});

/** Closes the lower end of a meadow. */
export const counter = (width: number): Picture => ({
  name: `counter_${width}`,
  width,
  height: COUNTER,
  draw: () =>
    clip(rect(0, -ROUND, width, COUNTER + ROUND, ROUND, C.white), [
      rect(0, 4, width, 100, 0, fade('#E6B377', '#CD8F51')),
      rect(0, 16, width, 14, 0, HUE.wood.edge, 0.35),
      rect(0, 0, width, 22, 0, '#F8D9AC'),
    ]),
});

/** Light round what is wanted. */
export const lighting = {
  width: 400,
  height: 400,
  draw: (): Shapes =>
    at(200, 200, [
      oval(0, 0, 200, 200, glow('#FFF9D0', 0.95)),
      each(12, (i) => at(0, 0, shape('M0 0L-26 -198H26Z', veil(0, 0.5, '#FFF6BE')), 1, i * 30)),
    ]),
};
