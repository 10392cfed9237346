import { C, HUE, type Hue } from '../colours';
import { type Picture, shared } from '../picture';
import { hi, leaf, plump } from '../softShapes';
import { fade, shadow } from '../surfaces';
import { at, line, oval, rect, type Shapes } from '../svg';
import { flower } from './scene';

const SIZE = 140;
const seed = () => [plump('M0-30Q28-6 18 18Q0 34-18 18Q-28-6 0-30Z', C.soil, 5), oval(-7, -4, 5, 9, hi(C.soil, 0.5))];
const sprout = () => [
  line('M0 38Q-2 8 0-4', C.deepLeaf, 9),
  leaf(0, 0, -52, 46),
  leaf(0, 0, 52, 46),
  oval(0, 40, 34, 9, C.soil),
];
/** From the seed to the rarest bloom: what two equal tiles grow into. */
const STEPS: readonly (readonly [hue: Hue, thing: () => Shapes])[] = [
  ['sand', seed],
  ['cream', sprout],
  ['leaf', () => flower('初雪', 42)],
  ['sky', () => flower('碧落', 42)],
  ['honey', () => flower('晴天', 42)],
  ['petal', () => flower('粉颊', 42)],
  ['lilac', () => flower('紫雾', 42)],
  ['sky', () => flower('天青', 44)],
  ['petal', () => flower('粉黛', 44)],
  ['honey', () => flower('红荷', 46)],
];

/** A tile of flowers that grow when two of them meet; the first step is 0. */
export const stepTiles: readonly Picture[] = STEPS.map(([hue, thing], step) =>
  shared(`park_step_${step + 1}`, SIZE, SIZE, () => [
    shadow(rect(4, 10, SIZE - 8, SIZE - 12, 28, C.ink), 4, 0.2),
    rect(0, 4, SIZE, SIZE - 4, 30, HUE[hue].edge),
    rect(0, 0, SIZE, SIZE - 10, 30, fade(HUE[hue].light, HUE[hue].face)),
    oval(SIZE / 2, 65, 52, 52, C.white, 0.72),
    at(SIZE / 2, 65, thing()),
  ]),
);
