import { expect, it } from 'vitest';
import { TestSession } from '../../../../test/testSession';
import { Mgr } from '../../../core/session/locator/mgr';
import { RechargeEnum } from '../../../core/session/records/kinds';
import { recharge } from './feature';

const { pay_goods, pay_activity } = RechargeEnum;

it('counts purchases, and keeps what is offered for a while', () => {
  const { now } = new TestSession();
  const { Recharge, Spending, Gift } = Mgr.data.Main;
  Recharge.parsePayLimit(pay_goods, new Map([[301, 2]]));
  Recharge.addPayTimes(pay_goods, 301);
  Recharge.parseGiftShop({ list: new Map([[301, 7]]) });
  expect([Recharge.payTimes(pay_goods, 301), Recharge.payTimes(pay_activity, 301), Recharge.payTimes(3, 301)]).toEqual([
    3, 7, 0,
  ]);

  Spending.setActivityMoney(5, 6);
  for (const _ of [1, 2]) Spending.addActivityReward(5, 9);
  expect([Spending.activityMoney(5), Spending.activityMoney(6), Spending.activityReward(5, 9)]).toEqual([6, 0, true]);

  const gift = { id: 8, endTime: now + 1 };
  Gift.setLimitGift(1, gift);
  expect([Gift.isLimitGift(1), Gift.isLimitGift(1, now + 1), Gift.isLimitGift(2)]).toEqual([true, false, false]);
  // It was bought.
  gift.endTime = 0;
  expect([Gift.isLimitGift(1), Gift.getLimitGift(1)]).toEqual([false, gift]);
});

it.each([
  ['a Tuesday', 7, 7, [0, 1, 1]],
  ['a Monday', 6, 6, [0, 0, 1]],
  ['the first', 1, 1, [0, 1, 0]],
  ['Tuesday, when the device has slept since Sunday', 6, 7, [0, 0, 1]],
  ['the third, when it has slept since the last of the month', 1, 3, [0, 1, 0]],
])('begins to count anew on %s', (_what, since, today, left) => {
  const limits = [1, 2, 3];
  new TestSession({ PaymentGood: limits.map((limitType) => ({ goodId: limitType, limitType })) });
  const { Recharge } = Mgr.data.Main;
  for (const id of limits) Recharge.addPayTimes(pay_goods, id);
  const at = (day: number) => new Date(2025, 9, day).getTime();
  recharge.onMidnight!.others!(at(today) + 5, at(since));
  expect(limits.map((id) => Recharge.payTimes(pay_goods, id))).toEqual(left);
});
