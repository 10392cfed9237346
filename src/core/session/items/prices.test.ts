import { expect, it } from 'vitest';
import { arrangementPrice } from './prices';

it('counts what arrangements sell for', () => {
  const recipe = {
    flowerCombinationId: [1, 2, 3].map((entityID) => ({ entityID, value: entityID })),
    goldAdditionRatio: 120,
  };
  const price = (count: number, factor: number, gold: number, addMoneyPercent = 0) =>
    arrangementPrice(recipe, count, factor, () => ({
      gold,
      star: { addMoneyPercent, addExpPercent: 0 },
    }));
  // Each kind of flower is rounded up by itself, the sum down, and the bonuses on the whole not at all.
  expect(price(1, 1, 1.1)).toBe(Math.floor((2 + 3 + 4) * 1.2));
  expect(price(2, 2.15, 1)).toBe(30.1);
  // 100 with 10 percent are 110, though the machine makes a hair more of it.
  expect(price(1, 1, 100, 10)).toBe((110 + 220 + 330) * 1.2);
});
