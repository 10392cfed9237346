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
  data.AddPayTimes(pay_goods, 301);
  data.parseGiftShop({ list: new Map([[301, 7]]) });
  expect([data.PayTimes(pay_goods, 301), data.PayTimes(pay_activity, 301), data.PayTimes(3, 301)]).toEqual([3, 7, 0]);

  data.addActivityMoney(30);
  data.setActivityMoney(5, 6);
  data.addActivityMoney(30);
  for (const _ of [1, 2]) data.addActivityReward(5, 9);
  expect([data.ActivityMoney(5), data.ActivityMoney(6), data.ActivityReward(5, 9)]).toEqual([36, 0, true]);

  const gift = Object.assign(new MemberInfo(), { Id: 8, Time: now + 1 });
  data.SetLimitGift(1, gift);
  expect([data.IsLimitGift(1), data.IsLimitGift(1, now + 1), data.IsLimitGift(2)]).toEqual([true, false, false]);
  // It was bought.
  gift.Time = 0;
  expect([data.IsLimitGift(1), data.GetLimitGift(1)]).toEqual([false, gift]);
});

it('makes the record of an order from the purchase that begins', () => {
  const data = new RechargeData();
  Object.assign(data, { isPaying: true, goodId: 7, androidPayType: 'wx', ids: [1] });
  data.AddPayTimes(pay_goods, 7);
  const order = data.deepCopy();
  data.clear();
  expect(order).toMatchObject({ isPaying: true, goodId: 7, androidPayType: 'wx', ids: [1] });
  expect(order.PayTimes(pay_goods, 7)).toBe(0);
  expect(data).toMatchObject({ isPaying: false, goodId: 0, androidPayType: 'wx', ids: null });
});
