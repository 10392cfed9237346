import { expect, it } from 'vitest';
import { type Buyer, mostOf, type Offer, stateOf } from './offer';

const [COIN, SEED, VASE, CARD] = [1, 2, 3, 4];
const owned: Record<number, number> = { [COIN]: 100, [VASE]: 1 };
const buyer: Buyer = {
  isUnique: (id) => id === VASE || id === CARD,
  count: (id) => owned[id] ?? 0,
  meets: (conditions) => conditions.every(({ entityID }) => buyer.count(Number(entityID)) > 0),
};
const cell = (entityID: number, value = 1) => ({ entityID, value });
const NOW = 10_000;

it.each<[offer: Partial<Offer>, sold: number, state: string]>([
  [{}, 99, 'open'],
  [{ limit: -1, startTime: 10, endTime: 11 }, 99, 'open'],
  [{ startTime: 0, endTime: 0 }, 0, 'open'],
  [{ startTime: 11, endTime: 0 }, 0, 'ahead'],
  [{ startTime: 0, endTime: 10 }, 0, 'over'],
  [{ limit: 3 }, 2, 'open'],
  [{ limit: 3 }, 3, 'soldOut'],
  [{ rewardItems: [cell(SEED), cell(VASE)] }, 0, 'owned'],
  [{ unlock: [cell(VASE)] }, 0, 'open'],
  [{ unlock: [cell(VASE), cell(CARD)] }, 0, 'locked'],
])('an offer with %o that was bought %i times is %s', (offer, sold, state) => {
  expect(stateOf({ rewardItems: [cell(SEED)], ...offer }, sold, buyer, NOW)).toBe(state);
});

it.each<[price: number, limit: number, sold: number, most: number, reward?: number]>([
  [30, -1, 9, 3],
  [30, 5, 3, 2],
  [30, 5, 6, 0],
  [101, -1, 0, 0],
  [1, -1, 0, 1, CARD],
])('for %i each, %i allowed and %i bought: %i at once', (price, limit, sold, most, reward = SEED) => {
  const offer = { costItems: [cell(COIN, price), cell(SEED)], rewardItems: [cell(reward)], limit };
  expect(mostOf(offer, sold, buyer)).toBe(most);
});
