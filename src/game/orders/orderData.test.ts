import { expect, it } from 'vitest';
import { way } from '../../../test/testServices';
import { record, TestSession } from '../../../test/testSession';
import type { CHALLENGE_ORDER } from '../../core/net/messages';
import { OrderData } from './orderData';

const GOLD = 11000001;
const TULIP = 40011003;
const MINUTE = 60_000;

const rows = {
  OrderChallenge: [
    {
      challengingCondition: [5, 15],
      guaranteedCondition: 0,
      guaranteedRewards: [{ entityID: String(GOLD), value: 100 }],
    },
  ],
};
const start = () => new TestSession(rows, {}, { way: () => ({ ...way, checkOpen: () => true }) as any });
const challenge = (values: Partial<CHALLENGE_ORDER>) =>
  record('CHALLENGE_ORDER', { targets: { flowerId: TULIP, quantity: 4 }, completeNum: 1, orderCount: 2, ...values });

it('goes on with the challenge that ran when the player left', () => {
  const session = start();
  const order = new OrderData();
  Object.assign(order, { orderCount: 5, completeChallengeOrders: [5] });
  order.parseOrderCData(challenge({ endTime: session.now + MINUTE }));
  // Without any reward yet, it isn't settled: what the next deliveries bring has to be given.
  expect([order.target.id, order.count, order.totalCount, order.isReward]).toEqual([TULIP, 1, 2, false]);
  expect([order.superOrderNpcIds, order.zeroReward(GOLD)]).toEqual([[1], 100]);
  order.addOrderCRewardCount(GOLD, 30);
  expect([order.orderCRewardCount(GOLD, true), order.orderCRewardCount(GOLD, false)]).toEqual([30, 30]);

  order.parseOrderCData(challenge({ endTime: session.now - 1 }));
  expect([order.endTime, order.count, order.isFinish, order.superOrderNpcIds]).toEqual([0, 0, false, []]);
});

it('keeps the customer until the player has decided about a second try', () => {
  const session = start();
  const order = new OrderData();
  order.orderCount = 15;
  order.parseOrderCStart(record('S_CHALLENGE_ORDER_START_V2', { endTime: session.now + MINUTE }));
  session.now += 2 * MINUTE;
  order.isFinish = true;
  expect(order.superOrderNpcIds).toEqual([1]);
  order.endTime = 0;
  expect(order.superOrderNpcIds).toEqual([2]);
});
