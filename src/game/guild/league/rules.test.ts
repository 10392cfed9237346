import { expect, it } from 'vitest';
import {
  bedLasts,
  bedPoints,
  bedUsed,
  goldenCount,
  goldenPrice,
  hirePrice,
  keysFor,
  moveOf,
  taskPoints,
} from './rules';

const PACE = { bedCostNum: 2, bedTime: 30 };
const MINUTE = 60_000;
const tier = { promotion: [2, 1], flagNum: 4, flagDistance: 60 };
const helper = {
  hireCost: [
    { entityID: '2', value: 100 },
    { entityID: '8', value: 300 },
  ],
};

it.each<[what: string, is: unknown, expected: unknown]>([
  ['points with a fraction that computers see', taskPoints(100, 1.1), 110],
  ['points, rounded up', taskPoints(3, 0.5), 2],
  ['a golden task', goldenCount(10, 1.5), 15],
  ['the price of a golden task', goldenPrice(10, 2, 1.5, 3), 45],
  ['the time of a bed', bedLasts(12, PACE), 180 * MINUTE],
  ['a bed before its first period', bedUsed(29 * MINUTE, 12, PACE), 0],
  ['a bed after two of them', bedUsed(61 * MINUTE, 12, PACE), 4],
  ['a bed that is long over', bedUsed(999 * MINUTE, 12, PACE), 12],
  ['the points of a bed', bedPoints(6, 1.1), 7],
  ['places that rise, stay and fall', [0, 1, 2, 3, 4, 5].map((place) => moveOf(place, 5, tier)), [1, 1, 0, 0, -1, 0]],
  ['a tier from which nobody falls', moveOf(4, 5, { promotion: [2, 0] }), 0],
  ['keys by the points', [59, 60, 179, 9999].map((points) => keysFor(points, tier)), [0, 1, 2, 4]],
  ['hours that are offered, and others', [hirePrice(helper, 8), hirePrice(helper, 3)], [300, undefined]],
])('knows %s', (_what, is, expected) => expect(is).toEqual(expected));
