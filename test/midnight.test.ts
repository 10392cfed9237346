import { expect, it, vi } from 'vitest';
import { ActAndFunType, FixedItemId } from '../src/core/config/ids';
import { controllers } from '../src/core/session/controller/controllers';
import { eventDay } from '../src/core/session/events/eventDay';
import { boxesOf } from '../src/core/session/events/taskLists';
import { Mgr } from '../src/core/session/locator/mgr';
import { ExchangeLimitType } from '../src/core/session/records/kinds';
import { ModuleId as M } from '../src/core/ui/screen/moduleId';
import { useClock } from '../src/engine/display/clock';
import { purchaseGood } from '../src/game/commerce/purchases';
import { isSoldOut } from '../src/game/commerce/recharge/soldOut';
import { dragonBoatPlan } from '../src/game/events/dragonBoat/plan';
import { inGarden } from './inGarden';
import { saidWords } from './shown';
import { record } from './testSession';

const { play, open, tap, view, count, change, enter } = inGarden({
  level: 40,
  scenario: 'all',
  prepare: ({ bag }) => bag.add(FixedItemId.Diamond, 1000),
});

const untilMidnight = () => new Date(play.now).setHours(24, 0, 0, 0) - play.now;
/** The line is slow: answers take three seconds. */
async function midnight(after = 10_000): Promise<void> {
  await play.pass(untilMidnight(), 600_000);
  play.lag = 3000;
  await play.pass(after);
  play.lag = 0;
}

it('asks before it takes diamonds for a day that has just gone by', async () => {
  const { startTime } = Mgr.way.firstActivity(dragonBoatPlan.functionId)!;
  const today = eventDay(1000 * startTime, play.now);
  await open(M.DragonBoatModule);
  const ui = await open(M.DragonBoatLoginModule);
  const before = count(FixedItemId.Diamond);
  await midnight(100);
  await tap(ui[`item${today}`]);
  expect([Mgr.module.isOpen(M.AlertModule), count(FixedItemId.Diamond)]).toEqual([true, before]);
  await tap(view(M.AlertModule).btn_canel);

  // What was signed in time comes in time, however slow the line is.
  await play.pass(untilMidnight() - 1000, 600_000);
  play.lag = 3000;
  await tap(ui[`item${today + 1}`], 5000);
  play.lag = 0;
  const { activityId } = Mgr.way.firstActivity(dragonBoatPlan.functionId)!;
  expect([Mgr.data.Activity.loginCount(activityId), count(FixedItemId.Diamond)]).toEqual([1, before]);
});

it('has all of a new day, also when yesterday’s answers come only then', async () => {
  const { LoginReward, Order } = Mgr.data.Main;
  const [box] = boxesOf(Mgr.way.firstActivity(ActAndFunType.Daily_Task)!.activityId);
  await play.pass(untilMidnight() - 5000, 600_000);
  change(({ bag }) => {
    for (const { id, count } of [...Order.orderShop!.target, ...Order.orderInfos[0].target]) bag.add(id, count);
    bag.add(box.itemId, box.target);
  });
  await play.pass(4000);
  play.lag = 1500;
  controllers.main.login();
  controllers.main.orderShopComplete();
  controllers.main.completeOrder();
  controllers.main.getTaskPReward(box.indexId, 1);
  const before = count(FixedItemId.Diamond);
  await play.pass(3000);
  play.lag = 0;
  expect([count(FixedItemId.Diamond) > before, Mgr.task.isGetPReward(box.indexId)]).toEqual([true, false]);
  expect([LoginReward.times, LoginReward.isLogin]).toEqual([1, false]);
  expect([Order.orderShop!.status, Order.orderShop!.times, Order.orderCount]).toEqual([1, 0, 0]);
});

it('begins the day between the last answer of yesterday and the first of today', async () => {
  await play.pass(untilMidnight() - 60_000, 600_000);
  await enter();
  const { LoginReward, Order } = Mgr.data.Main;
  // The last of the seven days, which begin anew at midnight.
  LoginReward.parseLoginData(record('SIGN', { day: 6, isFirst: 1 }));
  change(({ bag }) => {
    for (const { id, count } of Order.orderInfos[0].target) bag.add(id, count);
  });
  const shown = vi.spyOn(Mgr.ani, 'showItemsGet');
  await play.pass(untilMidnight() - 100, 50);
  play.lag = 800;
  controllers.main.login();
  await play.pass(300, 50);
  const isNewDay = untilMidnight() > 60_000;
  controllers.main.completeOrder();
  await play.pass(600, 50);
  const { length } = shown.mock.calls;
  await play.pass(3000, 50);
  play.lag = 0;
  shown.mockRestore();
  expect([isNewDay, length, Order.orderCount]).toEqual([true, 1, 1]);
});

it('sells what can be bought once a day, also when that of yesterday comes only now', async () => {
  const bag = Mgr.cfg.rows('PaymentGood').find(({ limitType }) => limitType === ExchangeLimitType.DAY)!;
  const before = count(FixedItemId.SpeedUp);
  await play.pass(untilMidnight() - 6000, 600_000);
  play.lag = 2500;
  purchaseGood(bag);
  await play.pass(15_000);
  play.lag = 0;
  expect([count(FixedItemId.SpeedUp) - before, isSoldOut(bag)]).toEqual([2, false]);
  await enter();
  expect(isSoldOut(bag)).toBe(false);
});

it('begins a new day when the server does, also when the clock of the device is set', async () => {
  const { Order } = Mgr.data.Main;
  Order.orderCount = 7;
  useClock(() => play.now + 86_400_000);
  await play.pass(5000);
  const before = Order.orderCount;
  await midnight();
  expect([before, Order.orderCount]).toEqual([7, 0]);
});

/** All words of a page that is open, or opens now. */
async function words(page: number, data?: unknown) {
  if (!Mgr.module.isOpen(page)) await open(page, data);
  return [...saidWords()].filter(([path]) => path.startsWith(`${page}.`));
}

const offer = () => Mgr.cfg.rows('TreasureExchange')[0];
const game = () => Mgr.cfg.rows('ActivityGame').find(({ spendMax }) => spendMax > 0)!;
it.each<[what: string, hub: number, page: number, data: () => unknown, buy: () => void]>([
  [
    'a price that rises in the course of a day',
    M.SurpriseFindModule,
    M.SurpriseFindShopModule,
    () => undefined,
    () => controllers.events.surpriseFindExchange(offer().activityId, offer().indexId, 1),
  ],
  [
    'what is left of a limit',
    M.ActGameModule2,
    M.ActGameBuyModule,
    () => game().activityId,
    () => controllers.events.actGameBuy(game().gameId, game().spendMax),
  ],
])('begins anew with the day while it is shown: %s', async (_, hub, page, data, buy) => {
  await open(hub);
  buy();
  await play.pass(1000);
  const before = await words(page, data());
  await midnight();
  const after = await words(page);
  Mgr.module.closeModule(page);
  await play.pass(1000);
  expect(after).toEqual(await words(page, data()));
  expect(after).not.toEqual(before);
});

it('begins anew also when it was opened before a device that has slept knows of the day', async () => {
  const { gameId, activityId, spendMax } = game();
  await open(M.ActGameModule2);
  controllers.events.actGameBuy(gameId, spendMax);
  await play.pass(1000);
  play.now += untilMidnight();
  play.lag = 3000;
  await play.pass(2000);
  await open(M.ActGameBuyModule, activityId);
  await play.pass(10_000);
  play.lag = 0;
  const early = await words(M.ActGameBuyModule);
  Mgr.module.closeModule(M.ActGameBuyModule);
  await play.pass(1000);
  expect(early).toEqual(await words(M.ActGameBuyModule, activityId));
});
