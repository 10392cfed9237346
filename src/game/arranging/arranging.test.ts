import { expect, it } from 'vitest';
import { placesArea } from '../../../server/game/areas/scene/places';
import { differences } from '../../../test/agreement';
import { Building, Gardener } from '../../../test/gardener';
import { inGarden } from '../../../test/inGarden';
import { FixedItemId, ProfileType } from '../../core/config/ids';
import { MapUnit } from '../../core/config/mapIds';
import { Mgr } from '../../core/session/locator/mgr';
import { BagType } from '../../core/session/models/bagData';
import { ModuleId } from '../../core/ui/screen/moduleId';

const {
  FlowerMakerModule,
  FlowerMakerInputModule,
  FlowerMakerShowModule,
  FlowerSoldModule,
  NewRoleModule,
  OrderNPCModule,
} = ModuleId;
const [DAISY, SUNFLOWER, TULIP] = [40011001, 40011002, 40011003];
/** Of these three, in the vase that everybody has. */
const BUNCH = 1;

const { play, told, view, change, open, tap, count } = inGarden({
  level: 16,
  prepare(player) {
    placesArea.handlers!.C_BUILDDING_UNLOCK!(player, { indexId: Building.shop }, player.game);
  },
});
const me = new Gardener(play);
const screens = () => Mgr.module.getOpenModules();
const made = () => Mgr.data.Main.Bag.getBagDataCount(BagType.FlowerMede, BUNCH);
const bed = () => Mgr.data.Scene.getTabel(1)!;
async function setFlowers(...counts: number[]): Promise<void> {
  change(({ bag }) => {
    for (const [i, id] of [DAISY, SUNFLOWER, TULIP].entries()) bag.add(id, (counts[i] ?? counts[0]) - bag.count(id));
  });
  await play.pass(1500);
}
async function choose(ui: any): Promise<void> {
  for (const place of [1, 2, 3]) {
    await tap(ui[`flowerBtn${place}`], 100);
    await tap(ui.selectList.getChildAt(0), 400);
  }
}
/** The bunch is looked at when it is ready. */
async function confirm(): Promise<void> {
  const { btn_sure } = view(FlowerMakerShowModule);
  await play.until('the bunch', () => btn_sure.touchable);
  await tap(btn_sure, 1500);
}

it('arranges flowers at the desk and sells them on a bed', async () => {
  const desk = Mgr.sceneView.deskRender as any;
  Mgr.scene.setMapPosition(desk.mapX, desk.mapY);
  await setFlowers(5, 9, 9);
  await me.tapTile(desk.mapX, desk.mapY);
  // Who arranges them introduces herself first.
  await tap(view(NewRoleModule).btn_sure, 1500);
  await me.tapTile(desk.mapX, desk.mapY);
  const ui = view(FlowerMakerModule);
  expect([ui.vaseNameLab.text, ui.sureBtn.grayed, ui.priceLab.text]).toEqual(['圆瓶', true, '售价:0']);
  await choose(ui);
  expect([ui.sureBtn.grayed, ui.costLab1.text.includes('5'), ui.flowerImg3.y]).toEqual([false, true, 780]);
  for (const _ of [1, 2]) await tap(ui.btn_add, 100);
  await tap(ui.sureBtn);
  expect([ui.visible, screens()]).toEqual([false, [FlowerMakerModule, FlowerMakerShowModule]]);
  const result = view(FlowerMakerShowModule);
  expect([result.btn_sure.touchable, result.pb.visible]).toEqual([false, true]);
  await confirm();
  expect([result.pb.visible, result.showVS.selectedIndex]).toEqual([false, 1]);
  expect([ui.visible, screens(), ui.numInput.numInput.text, made()]).toEqual([true, [FlowerMakerModule], '3', 3]);
  expect(differences(play)).toEqual([]);
  await tap(ui.btn_close);

  const sale = await open(FlowerSoldModule, bed());
  expect([sale.numInput.numInput.text, sale.flowerList.numItems, sale.txt_time.text]).toEqual(['3', 1, '00:03:00']);
  await tap(sale.btn_add, 100);
  await tap(sale.btn_sub, 100);
  const price = Number(sale.txt_price.text);
  const gold = count(FixedItemId.Gold);
  await tap(sale.sureBtn);
  expect([screens(), made(), bed().num]).toEqual([[], 1, 2]);
  await play.pass(125_000, 500);
  await me.tapBed(1);
  expect([count(FixedItemId.Gold), bed().itemId]).toEqual([gold + price, 0]);
  expect(differences(play)).toEqual([]);
});

it('says what is missing', async () => {
  await setFlowers(0);
  const ui = await open(FlowerMakerModule);
  await tap(ui.btn_add);
  await choose(ui);
  await tap(ui.btn_add);
  await tap(ui.sureBtn);
  expect([told, screens()]).toEqual([['先把三种花都选好', '鲜花不够，去花田种一些吧'], [FlowerMakerModule]]);
  // The way to the flower that is short; with enough of it there is nothing to tell.
  await tap(ui.flower2);
  expect([ui.goView.visible, ui.goView.pathLab.text]).toEqual([true, '去花田里种一些']);
  await tap(ui.goRect);
  await setFlowers(3);
  await tap(ui.flower2);
  expect([ui.goView.visible, ui.sureBtn.grayed]).toEqual([false, false]);
});

it('follows the harvest and the end of the doubled income while it is open', async () => {
  await setFlowers(7);
  const { User } = Mgr.data;
  const end = User.videoRewardTime;
  User.setProfile(ProfileType.USER_INFO_TYPE_VIDEO_BUFF, String(play.now + 20_000));
  const ui = await open(FlowerMakerModule);
  await choose(ui);
  await tap(ui.flowerBtn1);
  const shown = () => [Number(ui.priceLab.text.split(':')[1]), ui.selectList.getChildAt(0).countLab.text];
  const [price, owned] = shown();
  await setFlowers(8);
  await play.pass(20_000);
  expect([owned, shown()]).toEqual(['7', [Math.floor(Number(price) / 2), '8']]);
  User.setProfile(ProfileType.USER_INFO_TYPE_VIDEO_BUFF, String(end));
});

it('takes a typed count', async () => {
  await setFlowers(7);
  const ui = await open(FlowerMakerModule);
  await choose(ui);
  const counts: string[] = [];
  for (const text of ['4', '99', '0', '2.5', 'x']) {
    await tap(ui.numInput);
    const { input, sureBtn } = view(FlowerMakerInputModule);
    input.text = text;
    input.displayObject.event('input');
    await tap(sureBtn);
    counts.push(ui.numInput.numInput.text);
  }
  expect(counts).toEqual(['4', '7', '1', '1', '1']);
});

it('arranges what a customer wants, and brings the player back to him', async () => {
  await setFlowers(4);
  const order = { indexId: 0, taskId: BUNCH, num: 3, time: 0, showTime: 0 };
  Mgr.data.Main.Order.parseNPCOrderData([order]);
  const owned = made();
  const customer = await open(OrderNPCModule, [order, 'npc_01']);
  await tap(customer.btn_goto, 1500);
  expect(screens()).toEqual([FlowerMakerModule]);
  const ui = view(FlowerMakerModule);
  expect([ui.numInput.numInput.text, ui.btn_left.visible, ui.sureBtn.grayed]).toEqual([`${3 - owned}`, false, false]);
  await tap(ui.sureBtn);
  await confirm();
  expect([screens(), made()]).toEqual([[OrderNPCModule], 3]);
  expect(view(OrderNPCModule).sureBtn.grayed).toBe(false);

  // On a slow line he may leave the table before they are made.
  await tap(view(OrderNPCModule).btn_close);
  order.num = 4;
  await tap((await open(OrderNPCModule, [order, 'npc_01'])).btn_goto, 1500);
  play.lag = 2000;
  await tap(view(FlowerMakerModule).sureBtn, 300);
  await tap(view(FlowerMakerModule).btn_close, 2500);
  play.lag = 0;
  expect([screens(), made(), view(OrderNPCModule).sureBtn.grayed]).toEqual([[OrderNPCModule], 4, false]);
});

it('refuses a vase that the player does not have', async () => {
  const last = Mgr.cfg.rows('Ikebana').at(-1)!;
  const order = { indexId: 0, taskId: last.id, num: 1, time: 0, showTime: 0 };
  const customer = await open(OrderNPCModule, [order, 'npc_01']);
  await tap(customer.btn_goto, 1500);
  expect([told, screens()]).toEqual([['还没有这只花瓶，升级就能得到'], [OrderNPCModule]]);
});

it('finds a free bed for who asks the seller', async () => {
  const seller = Mgr.sceneView.getNpc(MapUnit.Seller) as any;
  await me.tapTile(seller.mapX, seller.mapY);
  expect(screens()).toEqual([FlowerSoldModule]);
  await tap(view(FlowerSoldModule).sureBtn);
  expect(bed().itemId).toBe(BUNCH);
  await me.tapTile(seller.mapX, seller.mapY);
  expect([told, screens()]).toEqual([['花架都摆满了'], []]);
});

it('gives more for a vase once', async () => {
  let returned = 0;
  const result = async () => {
    const ui = await open(FlowerMakerShowModule, [{ ikebanaId: BUNCH, count: 1 }, () => returned++]);
    await play.until('the bunch', () => ui.btn_sure.touchable);
    return ui;
  };
  const diamonds = count(FixedItemId.Diamond);
  const ui = await result();
  expect([ui.showVS.selectedIndex, ui.list.numItems, ui.btn_share.status.selectedIndex]).toEqual([1, 1, 1]);
  await tap(ui.btn_share, 1500);
  expect([count(FixedItemId.Diamond) - diamonds, returned, screens()]).toEqual([10, 1, []]);
  expect((await result()).showVS.selectedIndex).toBe(0);
});

it('offers for the next bed and to a customer what the last bed has left, however slow the line is', async () => {
  change(({ bag }) => {
    bag.add(FixedItemId.Gold, 500);
    bag.addArrangements(BUNCH, 9);
  });
  Mgr.data.Main.Bag.addBagData(BagType.FlowerMede, BUNCH, 9);
  await play.pass(1500);
  await me.openBed(2);
  const order = { indexId: 0, taskId: BUNCH, num: made(), time: 0, showTime: 0 };
  play.lag = 2500;
  await tap((await open(FlowerSoldModule, Mgr.data.Scene.getTabel(2))).sureBtn);
  const { flowerList } = await open(FlowerSoldModule, Mgr.data.Scene.getTabel(3));
  const { sureBtn } = await open(OrderNPCModule, [order, 'npc_01']);
  const before = [flowerList.getChildAt(0).txt_num.text, sureBtn.grayed];
  await play.pass(2000);
  play.lag = 0;
  expect([before, [flowerList.getChildAt(0).txt_num.text, sureBtn.grayed]]).toEqual([
    [`${made() + 6}`, false],
    [`${made()}`, true],
  ]);
});
