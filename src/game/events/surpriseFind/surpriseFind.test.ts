import { expect, it } from 'vitest';
import { gainedIn } from '../../../../server/game/events';
import { Code } from '../../../../server/game/refusal';
import { BareClient } from '../../../../test/bareClient';
import { inGarden } from '../../../../test/inGarden';
import { FixedItemId } from '../../../core/config/ids';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { BOXES, Find, KEYS } from './plan';
import { priceOf } from './rules';

const { open, tap, count, player, change, play, loseAnswer, view } = inGarden({
  level: 12,
  scenario: 'one:Surprise_Find',
  hasTown: true,
});
const hunt = () => Mgr.data.Activity.SurpriseFind;
const ACTIVITY = 1590001;
/** What lies in the first cells of the first floor. */
const bury = (...things: [number, number][]) =>
  change((player) => {
    const { floors } = player.part('surpriseFind', () => ({ floors: {} as any }));
    for (const [i, thing] of things.entries()) floors[1].cells[30 - i] = thing;
  });

it('digs, finds the way down, and counts what it finds as the server does', async () => {
  let ui = await open(ModuleId.SurpriseFindModule);
  const cell = (i: number) => ui.list.getChildAt(i);
  expect([hunt().stamina, ui.restLab.text]).toEqual([5, '29/30']);
  bury([Find.down, 1], [Find.stamina, 2], [Find.shell, 30], [Find.gift, 1], [Find.order, 1]);
  await tap(cell(0));
  expect([hunt().stamina, hunt().isOpen(2), ui.restLab.text]).toEqual([4, true, '28/30']);
  await loseAnswer('C_TREASURE_OPEN', () => tap(cell(1)));
  await tap(ui.btn_close);
  ui = await open(ModuleId.SurpriseFindModule);
  expect(hunt().stamina).toBe(5);
  for (const i of [2, 3, 4]) await tap(cell(i));
  expect([hunt().stamina, player().bag.count(Find.stamina)]).toEqual([2, 2]);
  expect([Mgr.data.Activity.pointAll(ACTIVITY), hunt().giftCount, hunt().orderCount]).toEqual([30, 1, 1]);
  // It lies in its cell for a while, or until it is touched.
  await tap(cell(4));
  expect([ui.btn_order.countLab.text, ui.btn_shop.status.selectedIndex]).toEqual(['1', 1]);

  await tap(cell(0));
  expect([ui.levelLab.text, ui.restLab.text]).toEqual(['第2层', '34/35']);
  // The way up lies where one came in, at the foot of the bed.
  await tap(ui.list.getChildAt(ui.list.numChildren - 3));
  expect(hunt().floor).toBe(1);

  change(({ bag }) => bag.take(Find.stamina, 2));
  const again = await open(ModuleId.SurpriseFindModule);
  await play.pass(500);
  await tap(again.list.getChildAt(9));
  expect(view(ModuleId.AlertModule)).toBeDefined();
});

it('delivers an order that was dug up', async () => {
  const ui = await open(ModuleId.SurpriseFindOrderModule);
  const [order] = hunt().orders.getValues();
  const [{ id, count: amount }] = order.target;
  change(({ bag }) => bag.give(Object.fromEntries(order.target.map(({ id, count: amount }) => [id, amount + 1]))));
  await play.pass(500);
  const [had, stamina, points] = [count(id), hunt().stamina, Mgr.data.Activity.pointAll(ACTIVITY)];
  await tap(ui.btn_get);
  expect([count(id), player().bag.count(id)]).toEqual([had - amount, had - amount]);
  expect([hunt().stamina, Mgr.data.Activity.pointAll(ACTIVITY)]).toEqual([stamina + 2, points + 3]);
  expect([ui.noBox.visible, hunt().orderCount]).toEqual([true, 0]);
});

it('sells shovels at a price that rises, and empties a box once', async () => {
  change((player) => {
    player.bag.add(FixedItemId.Diamond, 500);
    player.part('surpriseFind', () => ({ found: [] as number[] })).found.push(BOXES[0], KEYS[0]);
  });
  await open(ModuleId.SurpriseFindModule);
  const ui = await open(ModuleId.SurpriseFindShopModule, ACTIVITY);
  const [diamonds, shovels] = [count(FixedItemId.Diamond), hunt().stamina];
  for (const _ of [1, 2]) {
    await tap(ui.buyList.getChildAt(0).btn_cost);
    await tap(view(ModuleId.AlertModule).btn_sure);
  }
  expect([count(FixedItemId.Diamond), hunt().stamina]).toEqual([diamonds - 15, shovels + 10]);
  expect(player().bag.count(FixedItemId.Diamond)).toBe(diamonds - 15);

  expect(ui.btn_box.showImg.visible).toBe(true);
  await tap(ui.btn_box);
  const speedUp = count(FixedItemId.SpeedUp);
  for (const _ of [1, 2]) await tap(view(ModuleId.SurpriseFindBoxModule).list.getChildAt(0).btn_get);
  expect([count(FixedItemId.SpeedUp), player().bag.count(FixedItemId.SpeedUp)]).toEqual([speedUp + 5, speedUp + 5]);
  expect(ui.btn_box.showImg.visible).toBe(false);
});

it('gives a friend something once, takes what came, and answers it', async () => {
  const [friend, other, newcomer] = play.game.playerIds.filter((id) => id !== player().id);
  play.game.act(newcomer, ({ bag }) => (bag.state.level = 0));
  change((player) => {
    player.part('friends', () => ({ ids: [] as number[] })).ids.push(friend, newcomer);
    player.bag.give({ [Find.gift]: 2 - player.bag.count(Find.gift), [Find.giftBox]: 1 });
    const gift = { userId: other, hasBox: true, isTaken: false, isAnswered: false };
    const { gifts } = player.part('surpriseFind', () => ({ gifts: [] as object[] }));
    // Its giver has left the game: nobody sees it any more.
    gifts.push({ ...gift, id: 'gone', userId: 1, time: player.game.now, isTaken: true });
    for (const hours of [1, 25, 49, 50, 51])
      gifts.push({ ...gift, id: `${hours}`, time: player.game.now - hours * 3_600_000 });
  });
  await open(ModuleId.SurpriseFindModule);
  const send = await open(ModuleId.SurpriseFindSendGiftModule);
  // The newcomer can't open the hunt yet.
  expect(hunt().friendIds).toEqual([friend]);
  await tap(send.list.getChildAt(0).btn_do);
  expect([hunt().giftCount, hunt().giftBoxCount, hunt().hasGiven(friend)]).toEqual([1, 0, true]);
  await tap(send.list.getChildAt(0).btn_do);
  expect(player().bag.count(Find.gift)).toBe(1);

  await tap(send.btn_go);
  const ui = view(ModuleId.SurpriseFindGetGiftModule);
  // As many as a page holds.
  expect([ui.pageLab.visible, ui.list.scrollPane!.contentWidth]).toEqual([true, ui.list.width]);
  const gold = count(FixedItemId.Gold);
  for (const i of [0, 1, 2]) {
    await tap(ui.list.getChildAt(i).btn_get);
    Mgr.module.closeModuleAll([ModuleId.MainModule, ModuleId.SurpriseFindGetGiftModule]);
    await play.pass(700);
  }
  expect([count(FixedItemId.Gold) - gold, hunt().giftGetTimes]).toEqual([10_000, 2]);
  // Neither can be answered any more.
  for (const i of [1, 2]) await tap(ui.list.getChildAt(i).btn_send);
  expect(hunt().giftCount).toBe(1);
  await tap(ui.checkBox);
  await tap(ui.checkBox);
  await tap(ui.list.getChildAt(0).btn_send);
  await tap(view(ModuleId.AlertModule).btn_sure);
  expect([hunt().giftCount, hunt().hasGiven(other), player().bag.count(Find.gift)]).toEqual([0, true, 0]);
});

it('calls nobody to gifts that he sees already', async () => {
  change((player) => (player.part('surpriseFind', () => ({ news: 0 })).news = 3));
  play.lag = 2000;
  const ui = await open(ModuleId.SurpriseFindModule);
  await open(ModuleId.SurpriseFindGetGiftModule);
  play.lag = 0;
  await play.pass(3000);
  expect(ui.btn_gift.countLab.text).toBe('0');
});

it('has enough in the ground for the last reward, and sells no shovels after it', () => {
  const digger = new BareClient({ server: play.game }, 7001);
  digger.ask('C_GAME_INFO');
  digger.change(({ bag, game }) => bag.add(FixedItemId.Exp, game.tables.row('UserLevel', 12)!.exp));
  digger.change(({ bag }) => bag.add(Find.stamina, 200));
  const activityId = ACTIVITY;
  for (const { floor, cellNum } of Mgr.cfg.rowsBy('TreasureCell', 'activityId', activityId)) {
    for (let cell = 1; cell <= cellNum; cell++) digger.refusal('C_TREASURE_OPEN', { activityId, floor, cell });
  }
  for (const { orderId, target } of digger.ask('C_TREASURE_ORDER', { activityId }).list) {
    digger.change(({ bag }) => bag.give(target));
    digger.ask('C_TREASURE_COMMIT', { activityId, orderId });
  }
  expect(digger.refusal('C_TREASURE_EXCHANGE', { activityId, indexId: 15_901, num: 1 })).toBe(Code.spent);
  const last = Mgr.cfg.rowsBy('ActivityProgressReward', 'activityId', activityId).at(-1)!;
  expect(gainedIn(digger.player, activityId, Find.shell)).toBeGreaterThanOrEqual(last.num);
});

it('shows shovels as sold out once everything is dug up', async () => {
  change(({ bag }) => bag.add(Find.stamina, 200));
  await open(ModuleId.SurpriseFindModule);
  for (const { floor, cellNum } of Mgr.cfg.rowsBy('TreasureCell', 'activityId', ACTIVITY))
    for (let cell = 1; cell <= cellNum; cell++) controllers.events.surpriseFindOpen(ACTIVITY, floor, cell);
  const ui = await open(ModuleId.SurpriseFindShopModule);
  expect([0, 1, 2, 3].map((i) => ui.buyList.getChildAt(i).btn_cost.visible)).toEqual([false, false, true, true]);
});

it('asks a price that rises up to the last step, or the same each time', () => {
  const row = { ...Mgr.cfg.row('TreasureExchange', 15_901)!, costItems: [{ entityID: 1, value: 10 }], maxTimes: 3 };
  const steps = [0, 1, 2, 3].map((used) => priceOf(row, used, 1));
  expect([steps, priceOf(row, 0, 4), priceOf({ ...row, type: 0 }, 2, 3)]).toEqual([[10, 20, 30, 30], 90, 30]);
});
