import { expect, it } from 'vitest';
import { inGarden } from '../../../../test/inGarden';
import { FixedItemId } from '../../../core/config/ids';
import { Rpc } from '../../../core/net/rpc';
import { Mgr } from '../../../core/session/locator/mgr';
import { Edispatch } from '../../../core/ui/notify/edispatch';
import { MainCmd } from '../../../core/ui/notify/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { CANDIES, Sweet } from './plan';

const STREET = 1820001;
const { open, tap, count, player, change, play, loseAnswer, view, told } = inGarden({
  level: 12,
  scenario: 'one:Halloween',
});
const data = () => Mgr.data.Activity.Halloween;
const owned = (...ids: number[]) => ids.map((id) => [count(id), player().bag.count(id)]);
const both = (...counts: number[]) => counts.map((one) => [one, one]);
const sure = () => tap(view(ModuleId.AlertModule).btn_sure);
const cells = (list: any) => Array.from({ length: list.numChildren }, (_, i) => list.getChildAt(i));

/** Opens the street on the page of a tab. */
async function street(tab = 0): Promise<any> {
  const ui = await open(ModuleId.HalloweenModule);
  await play.pass(500);
  if (tab) await tap(ui.tabList.getChildAt(tab));
  return ui;
}
/** What stands at the first door. */
const order = (indexId: number, quality: number) =>
  change((one) => {
    const { orders } = one.part('halloween', () => ({ orders: {} as Record<number, object> }));
    orders[1] = { indexId, quality, endTime: 0 };
  });

it('cooks candy of a flower, at once for diamonds, and in another pot', async () => {
  const ui = await street(3);
  const [candy] = [Mgr.cfg.row('HalloweenCandy', 1)!];
  const [{ entityID, value }] = candy.flowerIds;
  const flower = Number(entityID);
  change(({ bag }) => bag.add(flower, Number(value)));
  await play.pass(500);
  expect(owned(Sweet.sugar, Sweet.paper)).toEqual(both(12, 12));
  await tap(ui.makeList.getChildAt(0).btn_do);
  await tap(view(ModuleId.HalloweenMakeModule).item12);
  expect(told).toHaveLength(1);
  await tap(view(ModuleId.HalloweenMakeModule).item11);
  expect(owned(Sweet.sugar, Sweet.paper, flower)).toEqual(both(10, 10, 0));
  const pot = ui.makeList.getChildAt(0);
  expect([pot.status.selectedIndex, pot.btn_do.costLab.text]).toEqual([2, '1']);

  const diamonds = count(FixedItemId.Diamond);
  await tap(pot.btn_do);
  await sure();
  await tap(ui.makeList.getChildAt(2).btn_do);
  await sure();
  expect([count(FixedItemId.Diamond), pot.status.selectedIndex, data().getCandy(3)?.index]).toEqual([
    diamonds - 31,
    3,
    0,
  ]);
  // It stays in its pot until it has arrived.
  await tap(pot.btn_do);
  expect([...owned(CANDIES[0]), pot.status.selectedIndex]).toEqual([...both(2), 3]);
  await play.pass(3000);
  expect([pot.status.selectedIndex, ui.makeItem0.countLab.text]).toEqual([1, '2']);
});

it('keeps the player in the kitchen when the line was cut', async () => {
  const ui = await street(3);
  const page = ui.status.selectedIndex;
  play.cut();
  await play.until('the line', () => Rpc.me.isConnected);
  await play.pass(3000);
  expect([page, ui.status.selectedIndex]).toEqual([3, 3]);
});

it('delivers what stood at the door, once, and has the next child wait', async () => {
  order(1, 1);
  change(({ bag }) => bag.add(CANDIES[0], 12 - bag.count(CANDIES[0])));
  const ui = await street();
  const [cell] = cells(ui.orderList);
  expect([cell.level.selectedIndex, cell.status.selectedIndex, ui.btn_order.grayed]).toEqual([1, 1, false]);
  const { rankReward, goldenNum } = Mgr.cfg.row('HalloweenCandy', 1)!;
  const points = Number(rankReward[0].value) * goldenNum;
  await tap(ui.btn_order);
  expect([owned(CANDIES[0], Sweet.score), ui.countLab.text]).toEqual([both(6, points), String(points)]);
  expect([cell.status.selectedIndex, ui.btn_order.visible]).toEqual([2, false]);
  await tap(cell.btn_cost);
  await sure();
  expect([cell.status.selectedIndex === 2, ui.btn_order.visible]).toEqual([false, true]);

  // The answer is lost: the street tells how it stands when the line is there again.
  order(1, 1);
  await street();
  await loseAnswer('C_HALLOWEEN_ORDER_COMMIT', () => tap(ui.btn_order));
  expect([owned(CANDIES[0], Sweet.score), ui.btn_order.visible]).toEqual([both(0, 2 * points), false]);
  // The child comes back by himself.
  await play.pass(301_000, 1000);
  expect(ui.btn_order.visible).toBe(true);

  // Nobody waits for what his neighbour gets on a slow line.
  change(({ bag }) => bag.give(Object.fromEntries(CANDIES.map((id) => [id, 20]))));
  await play.pass(500);
  play.lag = 1500;
  for (const i of [0, 1]) {
    await tap(cells(ui.orderList)[i].btn_rect, 300);
    await tap(ui.btn_order, 300);
  }
  play.lag = 0;
  await play.pass(2000);
  expect([0, 1].map((i) => cells(ui.orderList)[i].status.selectedIndex)).toEqual([2, 2]);
});

it('gives for points what the ladder tells, once', async () => {
  const ui = await street(2);
  const [first, , , , , , , , last] = cells(ui.pointList);
  const gold = count(FixedItemId.Gold);
  for (const rung of [first, first, last]) {
    await tap(rung.btn_do);
    Mgr.module.closeModuleAll([ModuleId.MainModule, ModuleId.HalloweenModule]);
    await play.pass(700);
  }
  expect([count(FixedItemId.Gold) - gold, Mgr.data.Activity.isTaken(STREET, 18_201), told]).toEqual([
    5000,
    true,
    ['攒到1400积分才能领取'],
  ]);
  await tap(ui.tabList.getChildAt(1));
  expect(ui.rankLab.text).toMatch(/^\d+$/);
});

it('gives something for nothing now and then, and sells what the kitchen needs', async () => {
  const ui = await street(4);
  const [free] = cells(ui.giftList);
  const sugar = count(Sweet.sugar);
  for (const _ of [1, 2]) await tap(free.btn_buy);
  expect([owned(Sweet.sugar), free.btn_buy.grayed]).toEqual([both(sugar + 6), true]);
  await tap(ui.tabList.getChildAt(3));
  change(({ bag }) => bag.add(FixedItemId.Gold, 1000));
  await play.pass(500);
  await tap(ui.btn_buy);
  await sure();
  expect([owned(Sweet.sugar), ui.status.selectedIndex]).toEqual([both(sugar + 10), 3]);
  // What is bought elsewhere leads nobody away.
  Edispatch.me.dispatch(MainCmd.ACTIVITY_RECHARGE_UPDATE);
  await play.pass(100);
  expect(ui.status.selectedIndex).toBe(3);
});

it('frees the tabs when an answer stays away', async () => {
  const ui = await street();
  await loseAnswer('C_RANK_ACTIVITY', () => tap(ui.tabList.getChildAt(1)));
  await tap(ui.tabList.getChildAt(2));
  expect(ui.status.selectedIndex).toBe(6);
});
