import { expect, it } from 'vitest';
import { gold, item } from '../../content/tables/rows';
import { FixedItemId } from '../../src/core/config/ids';
import { TestGame } from '../../test/bareClient';
import { dayStart } from './days';
import { Code, type Refusal } from './refusal';
import { type Sales, sell, soldRows } from './sales';

const { Gold, SpeedUp } = FixedItemId;
/** Nobody has it at the start. */
const CARD = 41013021;
const [DAILY, EVER, RARE, OVER] = [1, 2, 3, 4];
const goods = { costItems: [gold(10)], rewardItems: [item(SpeedUp, 2)], limit: 3 };
const rows = {
  ExchangeShop: [
    { id: DAILY, ...goods, limitType: 1 },
    { id: EVER, ...goods, limitType: -1 },
    { id: RARE, ...goods, limit: -1, rewardItems: [item(CARD, 1)] },
    { id: OVER, ...goods, endTime: 5 },
  ],
};
const DAY = 86_400_000;

it('counts on from what was saved, and never sells a rare thing twice', () => {
  const game = new TestGame({ ...rows });
  const client = game.play(1001);
  const sales: Sales = { [DAILY]: { count: 2, since: dayStart(game.now) }, [EVER]: 2 };
  const buy = (id: number, times?: number): number => {
    const before = { ...sales };
    try {
      client.change((player) => sell(player, sales, 'ExchangeShop', id, times));
      return 0;
    } catch (refusal) {
      expect(sales).toEqual(before);
      return (refusal as Refusal).code;
    }
  };
  expect([buy(DAILY, 2), buy(DAILY), buy(DAILY), buy(EVER), buy(EVER)]).toEqual([
    Code.spent,
    0,
    Code.spent,
    0,
    Code.spent,
  ]);
  // Two would be paid for, and only one be had.
  expect([buy(RARE, 2), buy(RARE), buy(RARE), buy(OVER)]).toEqual([Code.spent, 0, Code.taken, Code.over]);
  const { bag } = client.player;
  expect([bag.count(SpeedUp), bag.count(CARD), bag.count(Gold)]).toEqual([9, 1, 470]);
  game.pass(DAY);
  expect(Object.fromEntries(soldRows(client.player, sales, 'ExchangeShop'))).toEqual({ [EVER]: 3, [RARE]: 1 });
  expect(buy(DAILY, 3)).toBe(0);
});
