import { expect, it } from 'vitest';
import { amountsFor, portionsOf } from './buying';
import { progressOf, rewardSteps, speedUpPrice } from './orders';
import { nextFlower, potYield, regrowth } from './pots';
import { BoxPage, boxPage, mostShared } from './sharing';

const MINUTE = 60_000;
const PERIOD = 480_000;
const level = { shorten: 20, store: 3 };
const BEGUN = 10_000_000;

it.each([
  // since it was planted, flowers, until the next one opens
  [-5000, 0, 5000],
  [0, 0, 0],
  [PERIOD - 1, 0, 1],
  [PERIOD, 1, 0],
  [1_000_000, 2, 440_000],
  [9 * PERIOD, 3, 0],
])('a pot holds after %i ms %i flowers', (since, count, wait) => {
  const now = BEGUN + since;
  const pot = { flowerId: 7, time: BEGUN };
  expect([potYield(pot, level, 600, now), nextFlower(BEGUN, PERIOD, now) - now]).toEqual([count, wait]);
  expect([potYield({ ...pot, flowerId: 0 }, level, 600, now), potYield({ ...pot, time: 0 }, level, 600, now)]).toEqual([
    0, 0,
  ]);
  // What has begun to grow goes on after the harvest; a full pot begins anew.
  expect(regrowth(pot, level, 600, now)).toBe(count === level.store ? now : BEGUN + count * PERIOD);
});

it.each([
  [-1, 0],
  [1, 10],
  [30 * MINUTE, 10],
  [30 * MINUTE + 1, 20],
  [45 * MINUTE, 20],
])('%i ms of waiting cost %i diamonds', (left, price) => expect(speedUpPrice(left, '30,10')).toBe(price));

it.each([
  [0, undefined, 20],
  [1999, undefined, 20],
  [2000, 20, 50],
  [5050, 50, 80],
  [9999, 80, undefined],
])('with a progress of %i the guild has reached %s and goes for %s', (progress, reached, next) => {
  const rows = [80, 20, 50].map((step) => ({ progress: step, rewardItems: [] }));
  const steps = rewardSteps(rows, progress);
  expect([steps.reached?.progress, steps.next?.progress]).toEqual([reached, next]);
});

it('counts orders in demand by the demand, others by the quality', () => {
  const [hot, quality] = [{ progress: 6 }, { progress: 2 }];
  expect([
    progressOf(true, hot, quality),
    progressOf(false, hot, quality),
    progressOf(true, undefined, quality),
  ]).toEqual([6, 2, 0]);
});

it.each([
  // unlocked, the guild is large enough, status, filled today
  [0, 0, 0, 0, 'locked'],
  [0, 1, 0, 0, 'openable'],
  [1, 1, 0, 0, 'empty'],
  [1, 1, 0, 1, 'emptiedToday'],
  [1, 1, 1, 0, 'onShelf'],
  [1, 1, 1, 1, 'onShelf'],
  [1, 1, 2, 1, 'finishedToday'],
  [1, 1, 2, 0, 'reward'],
  // The guild's level doesn't matter any more.
  [1, 0, 0, 0, 'empty'],
] as const)('a box (open %i, level %i, status %i, today %i) is %s', (isUnlocked, isReached, status, isToday, page) => {
  const state = { isUnlocked: !!isUnlocked, isReached: !!isReached, status, isToday: !!isToday };
  expect(boxPage(state)).toBe(BoxPage[page]);
});

it.each([
  [4, 0],
  [5, 5],
  [14, 10],
  [99, 15],
])('of %i flowers %i fit into a box of three portions', (owned, most) => expect(mostShared(5, 3, owned)).toBe(most));

it.each([
  // fewest, most, portion
  [5, 20, 5, [5, 10, 15, 20], [1, 2, 3, 4]],
  [10, 24, 5, [10, 15, 20, 24], [2, 3, 4, 5]],
  [5, 5, 5, [5], [1]],
])(
  'a guild asks for %i to %i flowers by %i, never for more',
  (acquiringCellMinNum, acquiringCellMaxNum, by, amounts, portions) => {
    const limits = { acquiringCellMinNum, acquiringCellMaxNum, acquiringCommitNum: by };
    expect([amountsFor(limits), amounts.map((amount) => portionsOf(amount, limits))]).toEqual([amounts, portions]);
  },
);
