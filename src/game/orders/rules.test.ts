import { expect, it } from 'vitest';
import { FixedItemId } from '../../core/config/ids';
import {
  arrangementReward,
  boosted,
  boostOf,
  challengeMultiplier,
  customerBoost,
  dueChallenge,
  guaranteed,
} from './rules';

const { Gold, Exp, Diamond } = FixedItemId;

it.each([
  ['experience of a VIP', Exp, 15, 1.2, 18],
  ['rounded down', Exp, 15, 1.1, 16],
  ['no part is lost', Exp, 100, 1.15, 115],
  ['gold is not his', Gold, 100, 1.2, 100],
  ['nor anything else', Diamond, 3, 1.2, 3],
])('raises rewards: %s', (_name, id, amount, vip, result) => {
  expect(boosted(amount, boostOf(id, { vip, video: 1 }))).toBe(result);
});

it('adds up the bonuses of a customer', () => {
  expect([customerBoost(1, 0), customerBoost(1.2, 10), customerBoost(2, 5)]).toEqual([1, 1.3, 2.05]);
});

it('rounds each flower of a bunch up, and the whole down once', () => {
  const recipe = { flowerCombinationId: [1, 2, 3].map((entityID) => ({ entityID, value: entityID })) };
  const worth = (id: number) => 1.1 * id;
  // 1.1 and 4.4 and 9.9 make 2 + 5 + 10.
  expect([1, 3].map((count) => arrangementReward(recipe, worth, 50, count))).toEqual([8, 25]);
});

it.each([
  [4, [], 0],
  [5, [], 1],
  [14, [5], 0],
  [15, [5], 2],
  [30, [5, 15], 0],
  [30, [7], 0],
])('after %i orders, with %j begun, challenge %i may begin', (count, used, due) => {
  expect(dueChallenge({ count, conditions: [5, 15], used })).toBe(due);
});

it('pays a challenge by its deliveries', () => {
  const row = { multipleSection: [5, 10], rewardMultiple: [1, 2] };
  expect([0, 5, 6, 10, 11].map((deliveries) => challengeMultiplier(row, deliveries))).toEqual([1, 1, 2, 2, 0]);
  const few = { guaranteedCondition: 2, guaranteedRewards: [{ entityID: String(Gold), value: 100 }] };
  expect([guaranteed(few, 2, Gold), guaranteed(few, 3, Gold), guaranteed(few, 0, Exp)]).toEqual([100, 0, 0]);
});
