import { beforeEach, expect, it, vi } from 'vitest';
import { TestSession } from '../../../../test/testSession';
import type { ItemInfo } from '../../../core/config/itemInfo';
import { isRed } from '../../../core/session/dots';
import { Mgr } from '../../../core/session/locator/mgr';
import { RedPointType } from '../../../core/session/models/redPointData';
import { RechargeEnum, RechargePage } from '../../../core/session/records/kinds';
import { Edispatch } from '../../../core/ui/notify/edispatch';
import { FlowerGodData } from '../../events/flowerGod/flowerGodData';
import { showPayResult } from './grant';

const { pay_goods, pay_level, pay_fixed, pay_choose, pay_limit } = RechargeEnum;
const P = RechargePage;
const THING = 20030001;
const things = (value: number) => [{ entityID: THING, value }];
const rows = {
  Item: [{ itemId: THING, type: 2001 }],
  PaymentPrice: [{ id: 7, name: 'six', priceRMB: 6, accumulate: 60 }],
  PaymentGood: [{ goodId: 1, type: 1, rewardItems: things(5) }],
  PaymentCumulative: [{ id: 1, num: 180 }],
  PaymentLevel: [{ goodId: 2, rewardItems: things(6) }],
  PaymentFixed: [10001, 10008, 10011].map((goodId) => ({ goodId, rewardItems: things(7), extraItems: things(2) })),
  TimeLimitedTriggerGift: [{ goodId: 4, type: 1, rewardItems: things(8) }],
  OptionalGiftPackage: [{ packageId: 5 }],
  OptionalGiftPackageItem: [1, 2, 3].map((indexId) => ({ indexId, rewardItems: things(10 * indexId) })),
};

let session: TestSession;
const shown: string[] = [];
const told: string[] = [];
const amounts = (items: ItemInfo[]) => items.map(({ count }) => count).join();

beforeEach(() => {
  session = new TestSession(rows);
  Object.assign(Mgr.data.Activity, { FlowerGod: new FlowerGodData() });
  shown.length = told.length = 0;
  Mgr.ani.showItemsGet = (items) => void shown.push(`fly ${amounts(items as ItemInfo[])}`);
  Mgr.ani.showAlert = (items) => void shown.push(`dialog ${amounts(items as ItemInfo[])}`);
  vi.spyOn(Edispatch.me, 'dispatch').mockImplementation((name) => void told.push(String(name)));
});

const state = () => Mgr.data.CommonActivity;
it.each<
  [page: number, kind: number, id: number, count: number, shown: string[], tells: string[], done?: () => unknown]
>([
  [P.RECHARGE, pay_goods, 1, 10, ['fly 10'], []],
  [P.GIFTBAG, pay_level, 2, 6, ['dialog 6'], ['GIFT_BAG_UPDATE'], () => Mgr.data.Main.Gift.isGiftBuy(2)],
  [P.FLOWER_GOD_REWARD, pay_level, 2, 6, ['dialog 6'], [], () => Mgr.data.Activity.FlowerGod.isPay(3)],
  // Paid in the last game, and the code of this page is still to come.
  [P.TRAIN_GIFT, pay_goods, 1, 10, ['dialog 10'], []],
  [P.FUND, pay_fixed, 10001, 0, [], ['PLANTING_MONEY_UPDATE'], () => !state().PlantingMoney.isBuy(1)],
  // Only what comes on top is shown.
  [
    P.FIRST_RECHARGE,
    pay_fixed,
    10008,
    9,
    ['fly 2'],
    ['FIRST_RECHARGE_UPDATE'],
    () => state().FirstOffers.boughtAt(10008),
  ],
  [
    P.RIGHT_CARD,
    pay_fixed,
    10011,
    9,
    ['fly 7', 'fly 2'],
    ['RIGHT_CARD_CLOSE'],
    () => Mgr.data.Activity.isSpecialGet(10011),
  ],
  [P.LIMIT, pay_limit, 4, 8, ['fly 8'], ['LIMIT_GIFT_UPDATE'], () => !Mgr.data.Main.Gift.isLimitGift(1)],
  [P.CHOOSE_GIFT, pay_choose, 5, 40, ['fly 10,30'], []],
  [99, pay_goods, 1, 0, [], []],
])('grants on page %i', (pageType, goodType, goodId, count, show, tells, done = () => true) => {
  showPayResult({ pageType, goodType, goodId, priceId: 7, ids: [1, 3] }, {});
  expect([Mgr.data.getItemCount(THING), shown, Boolean(done())]).toEqual([count, show, true]);
  expect(told).toEqual(expect.arrayContaining([...tells, 'RECHARGE_UPDATE', 'ACTIVITY_RECHARGE_UPDATE']));
  expect(Mgr.data.Main.Recharge.payTimes(goodType, goodId)).toBe(1);
});

it('marks the tiers of the fund that were delivered, doubles once, and reports the first payment once', () => {
  const fund = { pageType: P.FUND, goodType: pay_fixed, goodId: 10001, priceId: 7 };
  showPayResult(fund, { 60010009: 1 });
  expect([1, 2, 3].map((tier) => state().PlantingMoney.isBuy(tier))).toEqual([false, true, false]);
  const pack = { pageType: P.RECHARGE, goodType: pay_goods, goodId: 1, priceId: 7 };
  const isRewardDue = [1, 2].map(() => {
    showPayResult(pack, {});
    return isRed(RedPointType.FLOWERACT);
  });
  expect(isRewardDue).toEqual([false, true]);
  expect([shown, Mgr.data.User.money]).toEqual([['fly 10', 'fly 5'], 180]);
  expect(session.reports.map(({ event }) => event)).toEqual(['purchase', 'First_payment', 'purchase', 'purchase']);
});
