import { expect, it } from 'vitest';
import { hasEnded, isInHand, isRunning } from '../rules/levelUp';
import { isLevelUpShown, isNamedRise, levelUpRoad } from './entry';

const ME = 5;
const window = { startTime: 100, endTime: 200, collectedIds: [] as number[] };

it.each([
  // now, joined the guild, has collected: runs, has ended, is in hand
  // The device's clock is a moment behind.
  [99, 50, false, true, false, true],
  [199, 150, false, true, false, true],
  [200, 50, false, false, true, true],
  [200, 50, true, false, true, false],
  [200, 100, false, false, true, false],
])('at %i a member since %i who has collected: %s', (now, joined, hasCollected, ...expected) => {
  const one = { ...window, collectedIds: hasCollected ? [ME] : [] };
  expect([isRunning(one, now), hasEnded(one, now), isInHand(one, now, ME, joined)]).toEqual(expected);
});

it.each([
  // in hand, ended, collected, member before, next level: shown, named as running, leads to
  [0, 0, 0, 1, 1, true, false, 'next'],
  [0, 0, 0, 1, 0, false, false, 'none'],
  [1, 0, 0, 1, 0, true, true, 'rise'],
  [1, 0, 0, 0, 1, true, true, 'rise'],
  [1, 1, 0, 1, 0, true, true, 'rise'],
  [1, 1, 0, 0, 1, true, false, 'next'],
  [1, 1, 1, 1, 0, false, false, 'none'],
  [1, 1, 1, 1, 1, true, false, 'next'],
])('settings lead to the level up: %i %i %i %i %i', (up, ended, got, before, next, ...expected) => {
  const [isRising, hasEnded, hasCollected, takesPart] = [up, ended, got, before].map(Boolean);
  const state = { isRising, hasEnded, hasCollected, takesPart, haveNext: () => next === 1 };
  expect([isLevelUpShown(state), isNamedRise(state), levelUpRoad(state)]).toEqual(expected);
});
