import { expect, it } from 'vitest';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { type Crew, positionOf, refreshPrice, travelTime } from './rules';

const kind = { weight: 2, growerMax: 3 };
const speeds = { goodSpeed: 4, badSpeed: 2, assistParam: 1.2 };
const crew = (masterCount: number, otherCount: number, power: 'owner' | 'robber' | '' = ''): Crew => ({
  masterCount,
  otherCount,
  masterPower: power === 'owner',
  otherPower: power === 'robber',
});

it.each<[string, Crew, from: number, string]>([
  ['one worker with power', crew(1, 0, 'owner'), 0, '01:23:20'],
  ['two', crew(2, 0, 'owner'), 0, '01:06:57'],
  ['three', crew(3, 0, 'owner'), 0, '00:53:48'],
  ['more than have room', crew(9, 0, 'owner'), 0, '00:53:48'],
  ['without power', crew(1, 0), 0, '02:46:40'],
  ['only the difference counts', crew(3, 4, 'robber'), 0, '01:23:20'],
  ['equal sides move towards the owner', crew(3, 3, 'owner'), -10_000 + 4000, '00:41:29'],
  ['the power of the slower side does nothing', crew(5, 1, 'robber'), 0, '01:47:36'],
])('%s: %o from %i', (_words, pull, from, words) => {
  expect(TimeUtil.secondsToHMS(travelTime(from, pull, kind, speeds) / 1000)).toBe(words);
});

it('is at its end when it arrives, and covers the way evenly', () => {
  for (const [pull, end] of [[crew(2, 1), -10_000] as const, [crew(0, 5), 10_000] as const]) {
    const time = travelTime(2000, pull, kind, speeds);
    const at = (share: number) => positionOf({ ...pull, Pos: 0, EndTime: time }, kind, speeds, time * share);
    expect([0, 0.5, 1].map((share) => Math.round(at(share)))).toEqual([2000, (2000 + end) / 2, end]);
  }
  expect(positionOf({ ...crew(0, 0), Pos: 5000, EndTime: 0 }, kind, speeds, 99)).toBe(5000);
});

it('takes the last price for all later refreshes', () => {
  const refreshDiamond = '[{"1":5},{"1":10},{"1":20}]';
  expect([0, 2, 3, 9].map((times) => refreshPrice({ refreshDiamond }, times)[1])).toEqual([5, 20, 20, 20]);
});
