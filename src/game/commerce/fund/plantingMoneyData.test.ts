import { expect, it } from 'vitest';
import { TestSession } from '../../../../test/testSession';
import { Mgr } from '../../../core/session/locator/mgr';
import { PlantingMoneyData } from './plantingMoneyData';

const LEVELS = [
  [5, 8, 11],
  [10, 14, 18],
  [20, 24, 28],
];

it('opens where the player has something to take, then where something is for sale', () => {
  new TestSession({
    Fund: LEVELS.flatMap((levels, i) => levels.map((level, j) => ({ id: 10 * (i + 1) + j, type: i + 1, level }))),
  });
  const cases: [level: number, bought: number[], taken: number[], tier: number, place: number][] = [
    [1, [], [], 1, 0],
    [12, [1], [10], 1, 1],
    // All of the first tier was taken.
    [15, [1, 2], [10, 11, 12], 2, 0],
    [15, [1, 2], [10, 11, 12, 20], 2, 1],
    // Nothing is due there, and the first tier is still for sale.
    [9, [2], [], 2, 0],
    [30, [1, 2, 3], [10, 11, 12, 20, 21, 22, 30, 31, 32], 1, 0],
  ];
  for (const [level, bought, taken, tier, place] of cases) {
    Mgr.data.User.level = level;
    const fund = new PlantingMoneyData();
    for (const one of bought) fund.setBuy(one);
    for (const id of taken) fund.setTaken(id);
    expect([level, fund.start()]).toEqual([level, { tier, place }]);
  }
});
