import { expect, it } from 'vitest';
import { FixedItemId } from '../../core/config/ids';
import { FlowerStarInfo } from './flowerStarInfo';
import { starRefreshCosts, starred } from './starRules';
import { stepsOf } from './vaseData';

it('names the levels at which a value changes', () => {
  expect([stepsOf([10, 10, 8, 8, 6]), stepsOf([2, 2, 2]), stepsOf([])]).toEqual([[3, 5], [], []]);
});

const record = (stars: Partial<Record<'first' | 'second' | 'third', object>>) => {
  const texts = Object.entries(stars).map(([name, star]) => [name, JSON.stringify(star)]);
  return { itemId: 7, first: '', second: '', third: '', ...Object.fromEntries(texts) };
};
const star = (additionType: number, value: number, state = 1) => ({ state, additionType, value });

it.each([
  ['the first of two', { first: star(1, 5), third: star(1, 10) }, [2, 5, 0]],
  ['none that is closed', { first: star(1, 5, 0), third: star(1, 10) }, [2, 10, 0]],
  ['each for its own', { first: star(3, 6), second: star(2, 20) }, [2, 0, 20]],
])('counts of the stars of a flower %s', (_name, stars, expected) => {
  const info = new FlowerStarInfo();
  info.setPB(record(stars));
  expect([info.starCount, info.addMoneyPercent, info.addExpPercent]).toEqual(expected);
});

it('keeps a star that a record leaves out', () => {
  const info = new FlowerStarInfo();
  info.setPB(record({ first: star(1, 5), second: star(2, 5) }));
  info.setPB(record({ first: star(1, 15) }));
  expect([info.starCount, info.getInfo(0)?.value, info.getInfo(1)?.value]).toEqual([2, 15, 5]);
});

it('rounds bonuses and costs up', () => {
  expect([starred(15, 10), starred(15), starred(20, 15)]).toEqual([17, 15, 23]);
  const flower = { costItems: [1, 2, 3].map((entityID) => ({ entityID, value: 5 })) };
  const row = { refreshStar: 3, flowerLevel: 2, consumePercent: 1, currencyType: 2, propPercent: 50 };
  const costs = (more: object) => starRefreshCosts(flower, { coin: [100, 250] }, { ...row, ...more });
  expect(costs({})).toEqual([
    { entityID: FixedItemId.Diamond, value: 3 },
    { entityID: 3, value: 3 },
  ]);
  expect(costs({ refreshStar: 1, currencyType: 1, consumePercent: 0 })).toEqual([
    { entityID: FixedItemId.Gold, value: 0 },
    { entityID: 1, value: 3 },
  ]);
});
