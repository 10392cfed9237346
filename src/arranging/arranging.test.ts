import { afterAll, beforeAll, beforeEach, expect, it } from 'vitest';
import type { Player } from '../../server/game/player';
import { differences } from '../../test/agreement';
import { Gardener } from '../../test/gardener';
import { Play } from '../../test/harness';
import { FixedItemId } from '../config/ids';
import { useClock } from '../engine/clock';
import { Point } from '../engine/geometry';
import { stage } from '../engine/stage';
import { GlobalConfig } from '../platform/globalConfig';
import { surround } from '../platform/simulator/start';
import { SceneView } from '../scene/units/sceneView';
import { Mgr } from '../session/locator/mgr';
import { BagType } from '../session/models/bagData';
import { OrderNPCInfo } from '../session/records/orderNpcInfo';
import { MessageMgr } from '../ui/prompt/messageMgr';
import { ModuleId } from '../ui/screen/moduleId';

const { FlowerMakerModule, FlowerMakerInputModule, FlowerMakerShowModule, FlowerSoldModule, OrderNPCModule } = ModuleId;
const SHOP = 4;
const SELLER = 6;
const [DAISY, SUNFLOWER, TULIP] = [40011001, 40011002, 40011003];
/** Of these three, in the vase that everybody has. */
const BUNCH = 1;
const MANY = 16;

let play: Play;
let me: Gardener;
let told: string[] = [];
const screens = () => Mgr.module.getOpenModules();
const made = () => Mgr.data.Main.Bag.GetBagDataCount(BagType.FlowerMede, BUNCH);
async function change(work: (player: Player) => void): Promise<void> {
  play.game.act(GlobalConfig.userId, work);
  await play.pass(1500);
}
const setFlowers = (...counts: number[]) =>
  change(({ bag }) => {
    for (const [i, id] of [DAISY, SUNFLOWER, TULIP].entries()) bag.add(id, (counts[i] ?? counts[0]) - bag.count(id));
  });
async function open(id: number, data?: unknown): Promise<any> {
  Mgr.module.openModule(id, data);
  await play.pass(700);
  return me.screen(id);
}
async function choose(ui: any, ...places: number[]): Promise<void> {
  for (const place of places) {
    await me.tap(ui[`flowerBtn${place}`], 100);
    await me.tap(ui.selectList.getChildAt(0), 400);
  }
}
/** The bunch is looked at when it is ready. */
async function confirm(): Promise<void> {
  const { btn_sure } = me.screen(FlowerMakerShowModule);
  await play.until('the bunch', () => btn_sure.touchable);
  await me.tap(btn_sure, 1500);
}
async function tapBed(id: number): Promise<void> {
  const bed = SceneView.me.tabelRenders[id - 1] as any;
  Mgr.scene.setMapPosition(bed.mapX, bed.mapY);
  const { x, y } = bed.localToGlobal(new Point(0, -10));
  stage.tap(x, y);
  await play.pass(700);
}

beforeAll(async () => {
  surround('wx', { service: 'http://garden/', ask: async () => 0 });
  play = await new Play().start({ platform: 'wx' });
  me = new Gardener(play);
  await play.until('the game', () => GlobalConfig.isEnterGame);
  await change(({ bag }) => bag.add(FixedItemId.Exp, play.game.tables.row('UserLevel', MANY)!.exp));
  await me.closeScreens();
  MessageMgr.me.show = ({ msg }) => void told.push(msg);
});
beforeEach(async () => {
  Mgr.module.closeModuleAll([ModuleId.MainModule]);
  await play.pass(1000);
  told = [];
});
afterAll(() => {
  useClock();
  Object.assign(globalThis, { sdkImpl: undefined, miniGameHost: undefined });
});

it('arranges flowers at the desk and sells them on a bed', async () => {
  const { mapX, mapY } = SceneView.me.getBuildingLock(SHOP) as any;
  await me.tapTile(mapX, mapY, 3000);
  await me.closeScreens();
  await play.pass(3000);
  await setFlowers(5, 9, 9);
  const desk = SceneView.me.deskRender as any;
  await me.tapTile(desk.mapX, desk.mapY);
  // Who works there introduces herself first.
  await me.closeScreens();
  await me.tapTile(desk.mapX, desk.mapY);
  const ui = me.screen(FlowerMakerModule);
  expect([ui.vaseNameLab.text, ui.sureBtn.grayed, ui.priceLab.text]).toEqual(['圆瓶', true, '售价:0']);
  await choose(ui, 1, 2, 3);
  expect([ui.sureBtn.grayed, ui.costLab1.text.includes('5'), ui.flowerImg3.y]).toEqual([false, true, 780]);
  for (const _ of [1, 2]) await me.tap(ui.btn_add, 100);
  await me.tap(ui.sureBtn);
  expect([ui.visible, screens()]).toEqual([false, [FlowerMakerModule, FlowerMakerShowModule]]);
  const result = me.screen(FlowerMakerShowModule);
  expect([result.btn_sure.touchable, result.pb.visible]).toEqual([false, true]);
  await confirm();
  expect([result.pb.visible, result.showVS.selectedIndex]).toEqual([false, 1]);
  expect([ui.visible, screens(), ui.numInput.numInput.text, made()]).toEqual([true, [FlowerMakerModule], '3', 3]);
  expect(differences(play)).toEqual([]);
  await me.tap(ui.btn_close);

  await tapBed(1);
  const sale = me.screen(FlowerSoldModule);
  expect([sale.numInput.numInput.text, sale.flowerList.numItems, sale.txt_time.text]).toEqual(['3', 1, '00:03:00']);
  await me.tap(sale.btn_add, 100);
  await me.tap(sale.btn_sub, 100);
  const price = Number(sale.txt_price.text);
  const gold = Mgr.data.GetItemCount(FixedItemId.Gold);
  await me.tap(sale.sureBtn);
  expect([screens(), made(), Mgr.data.Scene.getTabel(1)!.num]).toEqual([[], 1, 2]);
  await play.pass(125_000, 500);
  await tapBed(1);
  expect([Mgr.data.GetItemCount(FixedItemId.Gold), Mgr.data.Scene.getTabel(1)!.itemId]).toEqual([gold + price, 0]);
  expect(differences(play)).toEqual([]);
});

it('says what is missing', async () => {
  await setFlowers(0);
  const ui = await open(FlowerMakerModule);
  await me.tap(ui.btn_add);
  await choose(ui, 1, 2, 3);
  await me.tap(ui.btn_add);
  await me.tap(ui.sureBtn);
  expect([told, screens()]).toEqual([['先把三种花都选好', '鲜花不够'], [FlowerMakerModule]]);
  // The way to the flower that is short; with enough of it there is nothing to tell.
  await me.tap(ui.flower2);
  expect([ui.goView.visible, ui.goView.pathLab.text]).toEqual([true, '去花田里种一些']);
  await me.tap(ui.goRect);
  await setFlowers(3);
  await me.tap(ui.flower2);
  expect(ui.goView.visible).toBe(false);
});

it('takes a typed count', async () => {
  await setFlowers(7);
  const ui = await open(FlowerMakerModule);
  await choose(ui, 1, 2, 3);
  const counts: string[] = [];
  for (const text of ['4', '99', '0', '2.5', 'x']) {
    await me.tap(ui.numInput);
    const { input, sureBtn } = me.screen(FlowerMakerInputModule);
    input.text = text;
    input.displayObject.event('input');
    await me.tap(sureBtn);
    counts.push(ui.numInput.numInput.text);
  }
  expect(counts).toEqual(['4', '7', '1', '1', '1']);
});

it('arranges what a customer wants, and brings the player back to him', async () => {
  await setFlowers(4);
  const order = Object.assign(new OrderNPCInfo(), { Index: 0, TaskId: BUNCH, Count: 3 });
  const owned = made();
  const customer = await open(OrderNPCModule, [order, 'npc_01']);
  await me.tap(customer.btn_goto, 1500);
  expect(screens()).toEqual([FlowerMakerModule]);
  const ui = me.screen(FlowerMakerModule);
  expect([ui.numInput.numInput.text, ui.btn_left.visible, ui.sureBtn.grayed]).toEqual([`${3 - owned}`, false, false]);
  await me.tap(ui.sureBtn);
  await confirm();
  expect([screens(), made()]).toEqual([[OrderNPCModule], 3]);
  expect(me.screen(OrderNPCModule).sureBtn.grayed).toBe(false);
});

it('refuses a vase that the player does not have', async () => {
  const last = Mgr.cfg.rows('Ikebana').at(-1)!;
  const order = Object.assign(new OrderNPCInfo(), { Index: 0, TaskId: last.id, Count: 1 });
  const customer = await open(OrderNPCModule, [order, 'npc_01']);
  await me.tap(customer.btn_goto, 1500);
  expect([told, screens()]).toEqual([['还没有这只花瓶'], [OrderNPCModule]]);
});

it('finds a free bed for who asks the seller', async () => {
  const seller = SceneView.me.getNpc(SELLER) as any;
  await me.tapTile(seller.mapX, seller.mapY);
  expect(screens()).toEqual([FlowerSoldModule]);
  await me.tap(me.screen(FlowerSoldModule).sureBtn);
  expect(Mgr.data.Scene.getTabel(1)!.itemId).toBe(BUNCH);
  await me.tapTile(seller.mapX, seller.mapY);
  expect([told, screens()]).toEqual([['花架都摆满了'], []]);
});
