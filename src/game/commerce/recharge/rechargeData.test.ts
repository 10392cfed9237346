import { expect, it } from 'vitest';
import { TestSession } from '../../../../test/testSession';
import { RechargeEnum } from '../../../core/session/records/kinds';
import { MemberInfo } from '../../../core/session/records/memberInfo';
import { RechargeData } from './rechargeData';

const { pay_goods, pay_activity } = RechargeEnum;

it('counts purchases, and keeps what is offered for a while', () => {
  const { now } = new TestSession();
  const data = new RechargeData();
  data.parsePayLimit(pay_goods, new Map([[301, 2]]));
  data.addPayTimes(pay_goods, 301);
  data.parseGiftShop({ list: new Map([[301, 7]]) });
  expect([data.payTimes(pay_goods, 301), data.payTimes(pay_activity, 301), data.payTimes(3, 301)]).toEqual([3, 7, 0]);

  data.addActivityMoney(30);
  data.setActivityMoney(5, 6);
  data.addActivityMoney(30);
  for (const _ of [1, 2]) data.addActivityReward(5, 9);
  expect([data.activityMoney(5), data.activityMoney(6), data.activityReward(5, 9)]).toEqual([36, 0, true]);

  const gift = Object.assign(new MemberInfo(), { id: 8, time: now + 1 });
  data.setLimitGift(1, gift);
  expect([data.isLimitGift(1), data.isLimitGift(1, now + 1), data.isLimitGift(2)]).toEqual([true, false, false]);
  // It was bought.
  gift.time = 0;
  expect([data.isLimitGift(1), data.getLimitGift(1)]).toEqual([false, gift]);
});

it('makes the record of an order from the purchase that begins', () => {
  const data = new RechargeData();
  Object.assign(data, { isPaying: true, goodId: 7, androidPayType: 'wx', ids: [1] });
  data.addPayTimes(pay_goods, 7);
  const order = data.deepCopy();
  data.clear();
  expect(order).toMatchObject({ isPaying: true, goodId: 7, androidPayType: 'wx', ids: [1] });
  expect(order.payTimes(pay_goods, 7)).toBe(0);
  expect(data).toMatchObject({ isPaying: false, goodId: 0, androidPayType: 'wx', ids: null });
});
