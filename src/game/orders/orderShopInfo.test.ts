import { expect, it } from 'vitest';
import { record, TestSession } from '../../../test/testSession';
import { OrderShopInfo } from './orderShopInfo';

const MINUTE = 60_000;

it('serves the next train after its pause, and none after the last of the day', () => {
  const session = new TestSession({}, { Trains: 2, TrainPause: 600 });
  const shop = new OrderShopInfo();
  shop.setData(record('FlowerMarket', { target: '', reward: '{"7":2}', commitCount: 1, commitTime: session.now }));
  expect([shop.target.length, shop.reward[0].id, shop.canDo]).toEqual([0, 7, false]);
  session.now += 10 * MINUTE;
  expect(shop.canDo).toBe(true);
  shop.times = 2;
  expect([shop.canDo, shop.nextTime]).toEqual([false, new Date(session.now).setHours(24, 0, 0, 0)]);
});
