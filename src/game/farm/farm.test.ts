import { beforeEach, expect, it } from 'vitest';
import { plots } from '../../../server/game/areas/farm/plots';
import { diaryDays } from '../../../server/game/diary';
import { privileges } from '../../../server/game/privileges';
import { inGarden } from '../../../test/inGarden';
import { FixedItemId, ProfileType, VideoEnum } from '../../core/config/ids';
import { Rpc } from '../../core/net/rpc';
import { controllers } from '../../core/session/controller/controllers';
import { Mgr } from '../../core/session/locator/mgr';
import { BagType } from '../../core/session/models/bagData';
import { FlowerStatus } from '../../core/session/records/flowerInfo';
import { ModuleId } from '../../core/ui/screen/moduleId';
import { ViewMgr } from '../../core/ui/screen/viewMgr';
import { Point } from '../../engine/display/geometry';
import { stage } from '../../engine/display/stage';
import { DragMgr } from '../scene/drag/dragMgr';
import { Ripening } from './plots/ripening';

const ANIMATION = 400;
const REPLY = 100;
const DAISY = 40011001;

const { play, told, count, player, change, tap: tapFor } = inGarden();
const plot = (id: number) => Mgr.data.Scene.getFarm(id)!;
const unit = (id: number) => Mgr.sceneView.farms.getValue(id) as any;
const popup = (name: 'plantView' | 'reapView' | 'handlerView' | 'soldView') => Mgr.sceneView.popups[name] as any;

const requests = () => controllers.garden;

const planted = () => Object.entries(plots(player()).byId).flatMap(([id, { itemId }]) => (itemId ? [Number(id)] : []));

const tap = (target: any, ms = REPLY) => tapFor(target, ms);

/** The middle of a plot's ground, which a flower covers too. */
const placeOf = (id: number): Point => unit(id).localToGlobal(new Point(0, 0));

async function tapPlot(id: number, ms = ANIMATION): Promise<void> {
  const { x, y } = placeOf(id);
  stage.tap(x, y);
  await play.pass(ms);
}

/** Where a flower lies in the ring of seeds. */
function slotOf(flowerId: number): any {
  const place = Mgr.data.Main.Bag.getHarvestedFlowers(false).findIndex(({ id }) => id === flowerId);
  return popup('plantView').view[`flowe_${place}`];
}

beforeEach(async () => {
  await play.pass(4800);
  const { mapX, mapY } = unit(1).toft;
  Mgr.scene.setMapPosition(mapX, mapY);
  told.length = 0;
  Object.assign(Mgr.data.User, { level: 1, isVip: false });
  Mgr.data.Scene.isPlantAll = false;
  change((player) => {
    for (const bed of Object.values(plots(player).byId)) Object.assign(bed, { itemId: 0, status: 0, harvestTime: 0 });
  });
  for (const record of Mgr.data.Scene.farms) {
    record.clear();
    unit(record.farmId)?.setData(record);
  }
});
it('grows flowers', async () => {
  // At this level a flower blooms three times, the next time after ten seconds.
  change(({ bag }) => (bag.flower(DAISY)!.level = 5));
  Mgr.data.Main.Bag.getFlower(DAISY)!.level = 5;
  const water = count(FixedItemId.Water);
  await tapPlot(1);
  play.tap(slotOf(DAISY));
  // It shows at once.
  expect([plot(1).itemId, unit(1).plotStyle, planted()]).toEqual([DAISY, 0, []]);
  await play.pass(ANIMATION);
  expect(planted()).toEqual([1]);
  await tapPlot(1, REPLY);
  expect([count(FixedItemId.Water), unit(1).plotStyle]).toEqual([water - 1, 0]);
  await play.pass(500);
  expect(unit(1).plotStyle).toBe(1);
  await play.pass(800);
  expect(unit(1).plotStyle).toBe(2);
  await tapPlot(1);
  await tap(popup('reapView').view.btn_harvest);
  const gained = count(DAISY);
  expect([gained, unit(1).plotStyle, popup('reapView').isShown]).toEqual([player().bag.count(DAISY), 1, false]);
  expect(gained).toBeGreaterThan(0);
  // Nobody tells that the next ones are ripe.
  await play.pass(12_000);
  expect([unit(1).plotStyle, plot(1).leftHarvestCount]).toEqual([2, 2]);
});

it('shows each flower that ripens, also when another one did just before', async () => {
  for (const [i, ms] of [4100, 4500, 9000].entries()) {
    const crop = { itemId: DAISY, status: 1, level: 1, harvestTime: play.now + ms };
    unit(i + 1).setData(Object.assign(plot(i + 1), crop));
  }
  Ripening.me.checkGrowing();
  await play.pass(6000);
  expect([1, 2, 3].map((id) => unit(id).plotStyle)).toEqual([2, 2, 1]);
});

it('goes on growing a flower whose level is higher now', async () => {
  const LOTUS = 40013025;
  const { Bag } = Mgr.data.Main;
  Bag.addFlowerCard(LOTUS);
  const sow = async (plotId: number, count: number) => {
    const flower = { level: 1, count, status: FlowerStatus.Cultivated };
    change(({ bag }) => (bag.state.flowers[LOTUS] = { ...flower, seeds: 1 }));
    Object.assign(Bag.getFlower(LOTUS)!, flower);
    await tapPlot(plotId);
    const slot = slotOf(LOTUS);
    const isLocked = slot.lock_icon.visible;
    await tap(slot, ANIMATION);
    return [isLocked, planted()];
  };
  expect(await sow(1, 0)).toEqual([true, []]);
  expect(await sow(2, 3)).toEqual([false, [2]]);
});

/** Opens the menu of a flower that needs as long to ripen. */
async function grow(ms: number): Promise<any> {
  const crop = { itemId: DAISY, harvestTime: play.now + ms, level: 1 };
  unit(1).setData(Object.assign(plot(1), crop, { status: 1 }));
  change((player) => Object.assign(plots(player).byId[1], crop, { status: 1 }));
  await tapPlot(1);
  return popup('handlerView').view;
}

it('speeds flowers up, and clears them away', async () => {
  const speedUps = count(FixedItemId.SpeedUp);
  const paid = await grow(70_000);
  expect([paid.btn_free_addSpeed.visible, paid.btn_video.visible, paid.com_timeDown.time.text]).toEqual([
    false,
    true,
    '00:01:10',
  ]);
  await tap(paid.bt_js, ANIMATION);
  expect([unit(1).plotStyle, count(FixedItemId.SpeedUp)]).toEqual([2, speedUps - 1]);
  await tap((await grow(50_000)).btn_free_addSpeed, ANIMATION);
  expect([unit(1).plotStyle, count(FixedItemId.SpeedUp), player().bag.count(FixedItemId.SpeedUp)]).toEqual([
    2,
    speedUps - 1,
    speedUps - 1,
  ]);
  await tap((await grow(50_000)).bt_cc, ANIMATION);
  expect([unit(1).plotStyle, plot(1).canSow, planted()]).toEqual([-1, true, []]);
});

it('plants where a seed is dragged', async () => {
  await tapPlot(1);
  const slot = slotOf(DAISY);
  const from = slot.localToGlobal(slot.width / 2, slot.height / 2);
  stage.touch('down', from.x, from.y);
  await play.pass(200);
  for (const id of [2, 3, 2, 2]) {
    const { x, y } = placeOf(id);
    stage.touch('move', x, y);
    await play.pass(33);
  }
  expect([unit(2).plotStyle, unit(3).plotStyle, planted()]).toEqual([0, 0, []]);
  const { x, y } = placeOf(3);
  stage.touch('up', x, y);
  await play.pass(REPLY);
  // The map stays where it is, however fast the finger was.
  expect([planted(), placeOf(3)]).toEqual([[2, 3], { x, y }]);

  // When the device takes the finger away, nothing is sown.
  await tapPlot(1);
  stage.touch('down', from.x, from.y);
  await play.pass(80);
  stage.touch('up', -1, -1);
  await play.pass(ANIMATION);
  expect([planted(), DragMgr.me.dragData]).toEqual([[2, 3], null]);

  // A quick finger that slips off the seed has tapped it.
  stage.touch('down', from.x, from.y);
  await play.pass(80);
  stage.touch('move', from.x, from.y - 150);
  stage.touch('up', from.x, from.y - 150);
  await play.pass(ANIMATION);
  expect([planted(), DragMgr.me.dragData]).toEqual([[1, 2, 3], null]);

  // At the window's edge it follows a seed, and stops with it.
  await tapPlot(4);
  stage.touch('down', from.x, from.y);
  await play.pass(200);
  stage.touch('move', 20, 600);
  await play.pass(100);
  stage.touch('up', 20, 600);
  const there = placeOf(3);
  await play.pass(500);
  expect([there.x > x, placeOf(3)]).toEqual([true, there]);
});

it('does everything at once for a VIP', async () => {
  Object.assign(Mgr.data.User, { level: 4, isVip: true, vipTime: play.now + 60_000 });
  const speedUps = count(FixedItemId.SpeedUp);
  const looks = () => [1, 2, 3, 4, 5, 6].map((id) => unit(id).plotStyle);
  await tapPlot(1);
  await tap(popup('plantView').view.btn_plantAll);
  await tap(slotOf(DAISY), ANIMATION);
  expect(planted()).toEqual(Object.keys(plots(player()).byId).map(Number));
  const harvestTime = play.now + 70_000;
  for (const id of [1, 2, 3]) {
    unit(id).setData(Object.assign(plot(id), { status: 1, harvestTime }));
    change((player) => Object.assign(plots(player).byId[id], { status: 1, harvestTime }));
  }
  const answer = async (button: string) => {
    await tapPlot(1);
    await tap(popup('handlerView').view[button], 1000);
    await tap((ViewMgr.me.getView(ModuleId.AlertModule)!.view as any).btn_sure, 5000);
  };
  await answer('bt_js_all');
  expect([looks(), count(FixedItemId.SpeedUp)]).toEqual([[2, 2, 2, 0, 0, 0], speedUps - 3]);

  // Who is none any more sows one plot again.
  await play.until('the end of the VIP', () => !Mgr.data.User.isVip);
  for (const id of [1, 2]) {
    unit(id).setData(Object.assign(plot(id), { itemId: 0, status: 0 }));
    change((player) => Object.assign(plots(player).byId[id], { itemId: 0, status: 0 }));
  }
  await tapPlot(1);
  await tap(slotOf(DAISY), ANIMATION);
  expect([plot(1).itemId, plot(2).itemId]).toEqual([DAISY, 0]);
});

it('takes seeds back that are not planted', async () => {
  const { sowing } = Mgr.data.Scene;
  const looks = () => [1, 2, 3].map((id) => unit(id).plotStyle);
  const ask = (id: number, flowerId = DAISY) => {
    sowing.show(plot(id), flowerId);
    requests().plantFarm(flowerId, [id]);
  };
  // The server refuses what the player hasn't bred.
  ask(1, DAISY + 5);
  expect(looks()).toEqual([0, -1, -1]);
  await play.pass(3100);
  expect(looks()).toEqual([-1, -1, -1]);
  // The second comes too soon; the first is not its business.
  ask(1);
  ask(2);
  expect(looks()).toEqual([0, -1, -1]);
  await play.pass(REPLY);
  expect([looks(), planted()]).toEqual([[0, -1, -1], [1]]);
  play.isOnline = false;
  play.cut();
  await play.pass(REPLY);
  ask(3);
  expect([looks(), told.at(-1)]).toEqual([[0, -1, -1], '检测到网络异常']);
  play.isOnline = true;
  await play.until('the connection', () => Rpc.me.isConnected);
  await play.pass(1000);
  requests().waterFarm([plot(1)]);
  await play.pass(2000);
  expect(looks()).toEqual([2, -1, -1]);
});

it('waters as many plots as there is water for', async () => {
  requests().plantFarm(DAISY, [2, 3, 4]);
  await play.pass(REPLY);
  change(({ bag }) => {
    bag.take(FixedItemId.Water, bag.count(FixedItemId.Water) - 2);
    bag.water.time = play.now;
  });
  // None of it comes back meanwhile.
  Mgr.data.User.waterTime = play.now + 60_000;
  await play.pass(1000);
  requests().waterFarm(Mgr.data.Scene.getAllWaterFarms());
  await play.pass(2000);
  expect([[2, 3, 4].map((id) => unit(id).plotStyle), Mgr.data.Scene.waitingWater]).toEqual([[2, 2, 0], [plot(4)]]);
  expect(Mgr.module.getOpenModules()).toEqual([ModuleId.ItemSourceModule]);
});

it('opens a plot for gold', async () => {
  const [{ indexId: id, costItems }] = Mgr.cfg.rows('FarmUnlock').filter(({ unlockLv }) => unlockLv === 2);
  const price = costItems[0].value;
  change(({ bag }) => {
    bag.state.level = 2;
    bag.add(FixedItemId.Gold, price);
  });
  await play.pass(1000);
  Mgr.data.User.level = 2;
  const gold = count(FixedItemId.Gold);
  const { mapX, mapY } = unit(id);
  Mgr.scene.setMapPosition(mapX, mapY);
  await tapPlot(id, 1000);
  const { btn_ok, txt_count } = ViewMgr.me.getView(ModuleId.FarmUnlockModule)!.view as any;
  expect(txt_count.text).toContain(`/${price}`);
  await tap(btn_ok, 1000);
  expect([plot(id).locked, count(FixedItemId.Gold), id in plots(player()).byId]).toEqual([false, gold - price, true]);
});

it('sells arrangements on a bed', async () => {
  const core = controllers.main;
  const { id, sellTime } = Mgr.cfg.rows('Ikebana').find((recipe) => recipe.sellTime === 300)!;
  change(({ bag }) => bag.addArrangements(id, 3));
  const { Bag } = Mgr.data.Main;
  Bag.addBagData(BagType.FlowerMede, id, 3);
  const left = () => [Bag.getBagDataCount(BagType.FlowerMede, id), player().bag.state.arrangements[id] ?? 0];
  const bed = Mgr.data.Scene.getTabel(1)!;

  core.flowerBedSell(1, id, 3);
  await play.pass(REPLY);
  expect([bed.num, ...left()]).toEqual([3, 0, 0]);
  // As long as not even one can have been sold, all of them stay.
  for (const [ms, isTakenBack] of [
    [REPLY, false],
    [sellTime * 1000, true],
  ] as const) {
    await play.pass(ms);
    popup('soldView').showView(bed);
    await tap(popup('soldView').view.btn_time, 1000);
    expect([bed.num === 0, popup('soldView').isShown]).toEqual([isTakenBack, false]);
  }
  expect(left()).toEqual([2, 2]);

  core.flowerBedSell(1, id, 2);
  await play.pass(2 * sellTime * 1000 + 3000);
  const bubble = () => Number((Mgr.sceneView.tabelRenders[0] as any).gold.txt_count.text);
  const [gold, price] = [count(FixedItemId.Gold), bubble()];
  // A video still doubles what waits there, and the bed says so.
  const end = play.now + 60_000;
  change((player) => void (privileges(player).videoBonus = end));
  Mgr.data.User.setProfile(ProfileType.USER_INFO_TYPE_VIDEO_BUFF, String(end));
  await play.pass(1500);
  const doubled = bubble();
  core.flowerBedReward(1);
  await play.pass(1000);
  expect([bed.itemId, ...left()]).toEqual([0, 0, 0]);
  expect(count(FixedItemId.Gold)).toBe(player().bag.count(FixedItemId.Gold));
  expect([doubled > price, count(FixedItemId.Gold) - gold]).toEqual([true, doubled]);
  // One was sold before the others were taken back.
  expect(diaryDays(player()).at(-1)!.sale).toBe(3);
});

it('ripens everything for a video, a few times a day', async () => {
  const { limit } = Mgr.cfg.row('Video', VideoEnum.ripeNow)!;
  const watch = async () => {
    const { btn_video } = await grow(70_000);
    const offer = btn_video.lb_count.text;
    await tap(btn_video, ANIMATION);
    return [offer, btn_video.grayed, unit(1).plotStyle, plots(player()).byId[1].harvestTime === 0];
  };
  for (let left = limit; left > 0; left--) expect(await watch()).toEqual([`${left}/${limit}`, false, 2, true]);
  expect(await watch()).toEqual([`0/${limit}`, true, 1, false]);
  expect(told).toEqual(['今天的视频次数用完了']);
  // No other way leads to a video either.
  controllers.main.getRewardRequest(VideoEnum.ripeNow, [1]);
  await play.pass(REPLY);
  expect([told.length, unit(1).plotStyle]).toEqual([2, 1]);
  await play.pass(13 * 3_600_000, 60_000);
  await play.pass(1000);
  expect(await watch()).toEqual([`${limit}/${limit}`, false, 2, true]);
});
