import { expect, it } from 'vitest';
import type { Cfg } from '../../core/config/tables';
import {
  canClear,
  canFreeSpeed,
  canReap,
  canSow,
  canSpeed,
  canSteal,
  canTakeBack,
  canWater,
  leftHarvests,
  vipExp,
} from './rules';

const NOW = 1_000_000;

it('tells what can be done with a plot', () => {
  const actions = { canSow, canWater, canReap, canClear, canSpeed, canFreeSpeed };
  const cases: [plot: object, actions: string][] = [
    [{ locked: true }, ''],
    [{}, 'canSow'],
    [{ itemId: 1, harvestTime: NOW - 1 }, 'canWater'],
    [{ itemId: 1, status: 1, harvestTime: NOW - 1 }, 'canReap canFreeSpeed'],
    [{ itemId: 1, status: 1, harvestTime: NOW }, 'canFreeSpeed'],
    [{ itemId: 1, status: 1, harvestTime: NOW + 59_999 }, 'canClear canSpeed canFreeSpeed'],
    [{ itemId: 1, status: 2, harvestTime: NOW + 60_000 }, 'canClear canSpeed'],
    [{ itemId: 1, status: 1, harvestTime: NOW + 60_000, isWaiting: true }, 'canClear'],
  ];
  for (const [plot, expected] of cases) {
    const full = { itemId: 0, status: 0, harvestTime: 0, ...plot };
    const possible = Object.entries(actions).flatMap(([name, can]) => (can(full, NOW) ? [name] : []));
    expect(possible.join(' '), JSON.stringify(plot)).toBe(expected);
  }
  expect([0, 1, 3].map((status) => leftHarvests({ itemId: 1, status, harvestTime: 0 }, 3))).toEqual([0, 3, 1]);
});

it('leaves the owner a part of the crop', () => {
  const quality = { stealing: [1, 2], baodi: [2, 3] } as unknown as Cfg<'FlowerQuality'>;
  const crop = { itemId: 1, status: 1, harvestTime: 0, harvestCount: 3, level: 1 };
  const cases = [
    crop,
    { ...crop, harvestCount: 2 },
    { ...crop, level: 2 },
    { ...crop, level: 0 },
    { ...crop, status: 0 },
  ];
  expect(cases.map((each) => canSteal(each, quality, NOW))).toEqual([true, false, false, false, false]);
});

it('counts bonuses and the time of a sale', () => {
  expect(vipExp(14, 20)).toBe(16);
  const left = [900_000, 900_001, 0];
  expect(left.map((time) => canTakeBack({ num: 4, harvestTime: NOW + time }, NOW))).toEqual([true, false, true]);
});
