import { expect, it, vi } from 'vitest';
import { inGarden } from '../../../test/inGarden';
import { FixedItemId } from '../../core/config/ids';
import { ToftType } from '../../core/config/mapIds';
import { controllers } from '../../core/session/controller/controllers';
import { Mgr } from '../../core/session/locator/mgr';
import { ModuleId } from '../../core/ui/screen/moduleId';
import { resizeStage, stage } from '../../engine/display/stage';
import { gardenRecords } from '../scene/garden';

const { DressModule, ToftBuyModule, ToftSuitModule, SuitPreviewModule, DressUpgradeModule, ItemSourceModule } =
  ModuleId;
const SOFA = 4;
const MOON_BED = 30010110;
const MOON_SOFA = 30010104;
const MOON = 2;

const { play, told, view, change, count, player, open, tap } = inGarden();
const worn = (slot: number) => [gardenRecords().getDress(slot)!.showId, gardenRecords().getDress(slot)!.useId];
const suit = (groupId: number) => Mgr.cfg.row('ToftGroup', groupId)!;

it('tries on, buys and wears a piece, and shows what is worn when the player leaves', async () => {
  const first = worn(SOFA)[1];
  const { uicontainer, pointsui } = await open(DressModule, gardenRecords().getDress(SOFA));
  const pieces = uicontainer.itemList;
  const moon = () => pieces.getChildAt(1);
  expect([moon().txt_name.text, moon().tileState.status.selectedIndex]).toEqual(['云朵沙发', 0]);
  await tap(moon().rect, 100);
  expect(worn(SOFA)).toEqual([MOON_SOFA, first]);

  // Too dear: the player learns where gold comes from.
  await tap(moon().tileState);
  expect([Mgr.module.isOpen(ItemSourceModule), Mgr.module.isOpen(ToftBuyModule)]).toEqual([true, false]);
  Mgr.module.closeModule(ItemSourceModule);
  change(({ bag }) => bag.add(FixedItemId.Gold, 20_000));
  await play.pass(1500);
  await tap(moon().tileState);
  await tap(view(ToftBuyModule).btn_buy);
  expect([Mgr.data.getItemCount(MOON_SOFA), pointsui.txt_value.text]).toEqual([1, '40/79']);
  expect(view(DressUpgradeModule).levelLab2.text).toBe('2');
  await tap(view(DressUpgradeModule).btn_sure);

  // Bought is not worn yet, and wearing it costs nothing more.
  expect(worn(SOFA)).toEqual([MOON_SOFA, first]);
  const gold = () => [count(FixedItemId.Gold), player().bag.count(FixedItemId.Gold)];
  const before = gold();
  await tap(moon().tileState, 200);
  expect(gold()).toEqual(before);
  expect([worn(SOFA), moon().tileState.status.selectedIndex]).toEqual([[MOON_SOFA, MOON_SOFA], 2]);
  await tap(pieces.getChildAt(0).rect, 100);
  await tap(uicontainer.btn_exit);
  expect([worn(SOFA), Mgr.module.isOpen(DressModule)]).toEqual([[MOON_SOFA, MOON_SOFA], false]);
});

it('says once from which level on the pack of a piece is sold', async () => {
  const piece = Mgr.cfg.row('Toft', MOON_BED)!;
  const packs = Mgr.cfg.rows('PaymentLevel');
  const { goodId } = packs.findLast(({ rewardItems }) => rewardItems.some(({ entityID }) => +entityID === MOON_BED))!;
  const onSale = vi.spyOn(Mgr.way, 'getActivityData').mockReturnValue([{ param: `${goodId}` }] as any);
  const { uicontainer } = await open(DressModule, gardenRecords().getDress(piece.type));
  await tap(uicontainer.itemList.getChildAt(1).tileState);
  onSale.mockRestore();
  expect(told).toEqual(['装饰礼包在27级开放']);
  // Its slot has come into sight.
  expect(uicontainer.typeList.scrollPane.posX).toBeGreaterThan(0);
});

it('wears what is owned of a suit, and says so when that is nothing new', async () => {
  const { uicontainer } = await open(DressModule);
  await tap(uicontainer.tab_1, 200);
  const [first, moon] = [0, 1].map((i) => uicontainer.suitList.getChildAt(i));
  expect([first.txt_count.text, moon.txt_count.text, uicontainer.button.selectedIndex]).toEqual(['12/12', '1/12', 1]);
  await tap(moon.btn_change, 200);
  await tap(first.btn_change, 200);
  expect(told).toEqual(['换上了1件装饰', '换上了1件装饰']);
  expect(worn(SOFA)[1]).toBe(30010004);
});

it('shows a whole suit on the map, and takes it off again', async () => {
  const ui = await open(ToftSuitModule, suit(MOON));
  expect([ui.toftList.numItems, ui.progressTip.txt_pro_tip.text, ui.rew_0.status.selectedIndex]).toEqual([
    12,
    '1/12',
    0,
  ]);
  const before = worn(SOFA);
  await tap(ui.btn_show, 1500);
  const preview = view(SuitPreviewModule);
  expect([preview.txt_name.text, worn(SOFA), worn(1)[0]]).toEqual(['月光茶会(1/12)', [MOON_SOFA, before[1]], 30010101]);
  await tap(preview.btn_exit);
  expect([worn(SOFA), Mgr.module.isOpen(ToftSuitModule)]).toEqual([before, false]);
});

it('brings the buttons back when a new level closes the screen', async () => {
  const menu = () => view(ModuleId.MainModule).top.btn_menu.visible;
  await open(DressModule, gardenRecords().getDress(SOFA));
  await tap(view(DressModule).uicontainer.itemList.getChildAt(1).rect, 100);
  expect([menu(), worn(SOFA)[0] === worn(SOFA)[1]]).toEqual([false, false]);
  Mgr.module.closeModuleAll([ModuleId.MainModule]);
  await play.pass(700);
  expect([menu(), worn(SOFA)[0] === worn(SOFA)[1]]).toEqual([true, true]);
});

it('leaves in sight what pieces are paid with, also on a long phone', async () => {
  resizeStage(750, 1624);
  const { pointsui } = await open(DressModule);
  const { diamond } = view(ModuleId.MainModule).top;
  expect(pointsui.localToGlobal(0, 0).y).toBeGreaterThan(diamond.localToGlobal(0, diamond.height).y);
  resizeStage(750, 1334);
});

it('closes the seeds over a plot before the player decorates: they would bring all buttons back later', async () => {
  const isOpen = vi.spyOn(Mgr.way, 'checkOpen').mockReturnValue(true);
  Mgr.data.Main.addBuildingUnlock(ToftType.BUILDING_SHOP);
  Mgr.sceneView.popups.plantView.showView();
  const { posX, posY } = Mgr.cfg.rowsBy('Toft', 'type', SOFA)[0];
  Mgr.scene.setMapPosition(posX, posY);
  const { x, y } = Mgr.scene.mapToStage(posX, posY);
  stage.touch('down', x, y);
  await play.pass(3000);
  stage.touch('up', x, y);
  isOpen.mockRestore();
  await play.pass(5000);
  expect([Mgr.module.isOpen(DressModule), view(ModuleId.MainModule).top.btn_menu.visible]).toEqual([true, false]);
});

it('rewards each step of a suit once', async () => {
  const { pointsui } = await open(DressModule);
  change(({ bag }) => bag.give({ 30010101: 1, 30010102: 1, 30010103: 1 }));
  await play.pass(1500);
  // They count at once, and are celebrated when the player next decorates.
  expect([pointsui.txt_level.text, Mgr.module.isOpen(DressUpgradeModule)]).toEqual(['4', false]);
  controllers.main.dressReplace([30010101]);
  await play.pass(1500);
  await tap(view(DressUpgradeModule).btn_sure);
  const { rew_0, rew_3 } = await open(ToftSuitModule, suit(MOON));
  const diamonds = Mgr.data.getItemCount(FixedItemId.Diamond);
  expect([rew_0.status.selectedIndex, rew_3.visible]).toEqual([1, false]);
  for (const _ of [1, 2]) await tap(rew_0, 200);
  expect([rew_0.status.selectedIndex, Mgr.data.getItemCount(FixedItemId.Diamond)]).toEqual([2, diamonds + 20]);
});
