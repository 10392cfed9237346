import { expect, it } from 'vitest';
import { TestSession } from '../../../../test/testSession';
import { FruitStage, fruitState, grownExp } from './rules';
import { VishTreeData } from './treeData';

it.each([
  [{ harvestTime: 0, time: 0, exp: 5 }, 90_000, 0],
  [{ harvestTime: 300_000, time: 0, exp: 5 }, 59_999, 0],
  [{ harvestTime: 300_000, time: 0, exp: 5 }, 125_000, 10],
  [{ harvestTime: 300_000, time: 0, exp: 5 }, 999_999, 25],
  // The device's clock may lag behind the server's.
  [{ harvestTime: 300_000, time: 1000, exp: 5 }, 0, 0],
])('%o has brought at %i: %i', (planting, now, exp) => {
  expect(grownExp(planting, now)).toBe(exp);
});

it.each([
  [0, FruitStage.first, 0],
  [15_000, FruitStage.first, 0.5],
  [29_999, FruitStage.first, 1],
  [30_000, FruitStage.second, 0],
  [35_000, FruitStage.second, 0.5],
  [40_000, FruitStage.ripe, 1],
])('a fruit of 30 and 10 s is at %i ms in stage %i, %f of it', (now, stage, share) => {
  const state = fruitState(40_000, now, { cdMature1: 30, cdMature2: 10 });
  expect([state.stage, state.share]).toEqual([stage, expect.closeTo(share, 3)]);
});

it('reads the fruits of a message, and none from a broken one', () => {
  new TestSession();
  const tree = new VishTreeData();
  const info = (fruitId: string) => ({ level: 2, exp: 5, itemId: 7, status: 200, fruitId });
  tree.parseUpdate(info('[{"indexId":2,"fruitId":4,"harvestTime":90},{"indexId":2,"fruitId":5,"harvestTime":95}]'));
  expect([tree.fruitIds.count, tree.fruitIds.getValue(2), tree.harvestTimes.get(2)]).toEqual([1, 5, 95]);
  for (const text of ['', '{}', '[{']) {
    tree.parseUpdate(info(text));
    expect([tree.fruitIds.count, tree.treeLevel]).toEqual([0, 2]);
  }
});
