import { expect, it, vi } from 'vitest';
import { Gardener } from '../../../test/gardener';
import { inGarden } from '../../../test/inGarden';
import type { MapSprite } from '../../core/avatar/mapSprite';
import { FixedItemId } from '../../core/config/ids';
import { ItemInfo } from '../../core/config/itemInfo';
import { SDKMgr } from '../../core/platform/sdkMgr';
import { controllers } from '../../core/session/controller/controllers';
import { Mgr } from '../../core/session/locator/mgr';
import { Edispatch } from '../../core/ui/notify/edispatch';
import { MainCmd } from '../../core/ui/notify/names';
import { ModuleId } from '../../core/ui/screen/moduleId';
import { VideoShare } from '../commerce/videos/videoShareData';
import type { FarmReapView } from '../farm/popups/farmReapView';

const { CultivateModule, HarvestModle, FlowerAlertModule, CultivateShopModule, TechnologModule } = ModuleId;
const TULIP = 40011003;
const TULIP_SEED = 42011003;
const TULIP_CARD = 41011003;
const DEW = 20020001;
const OPENED = 700;
const FEW = 16;

const { play, view, count, player, change, open, tap } = inGarden({ level: FEW });

it('breeds the second flower of a new player', async () => {
  const ui = await open(CultivateModule);
  const flowers = ui.seedList.numItems;
  expect([ui.status.selectedIndex, ui.btn_sure.visible, flowers > 1]).toEqual([1, false, true]);
  play.tap(ui.seedList.getChildAt(0));
  play.tap(ui.seedList.getChildAt(1));
  await play.pass(300);
  // News that come while the seed falls don't take the choice back.
  Edispatch.me.dispatch(MainCmd.VIDEO_UPDATE);
  await play.pass(600);
  expect([ui.status.selectedIndex, ui.txt_fname.text, ui.btn_sure.btn.enabled]).toEqual([2, '粉颊', false]);
  for (const i of [0, 1, 2]) await tap(ui.fertList.getChildAt(i).btn_icon, 100);
  const before = count(DEW);
  expect([ui.btn_sure.btn.enabled, ui.img_a0.visible]).toEqual([true, false]);
  await tap(ui.btn_sure.btn, 200);
  expect([ui.status.selectedIndex, ui.txt_time.text, count(DEW) < before]).toEqual([3, '00:00:29', true]);
  expect([ui.btn_share.visible, ui.share_bg.height, ui.btn_sure.btn.enabled]).toEqual([true, 350, false]);

  await play.pass(31_000);
  expect([ui.status.selectedIndex, ui.btn_sure.btn.enabled]).toEqual([4, true]);
  await tap(ui.btn_sure.btn, 100);
  expect([count(TULIP_SEED), Mgr.data.Main.Bag.isCultivated(TULIP)]).toEqual([1, true]);
  expect([player().bag.count(TULIP_SEED), player().bag.flower(TULIP)!.status]).toEqual([1, 2]);
  // The card pops in and offers a present, which can be had for a video.
  const { card, showVS } = view(HarvestModle);
  expect(card.visible).toBe(false);
  await play.pass(1500);
  expect([card.visible, card.scaleX, card.txt_name.text, showVS.selectedIndex]).toEqual([true, 1, '粉颊', 1]);
  expect([ui.seedList.numItems, ui.status.selectedIndex]).toEqual([flowers - 1, 1]);
});

it('gives the present of a new flower when the player is back from sharing it', async () => {
  vi.spyOn(Mgr.data.Main.VideoShare, 'isVS').mockReturnValue(VideoShare.Share);
  const { card } = await open(HarvestModle, TULIP);
  await play.pass(1500);
  const [{ entityID, value }] = Mgr.cfg.row('Flower', TULIP)!.rewardItems;
  const id = Number(entityID);
  const before = count(id);
  await tap(card.btn_vs.btn);
  expect([count(id), player().bag.count(id)]).toEqual([before + value, before + value]);
  expect(view(HarvestModle)).toBeUndefined();
});

it('gives it also when card and line have gone before he is back', async () => {
  vi.spyOn(Mgr.data.Main.VideoShare, 'isVS').mockReturnValue(VideoShare.Share);
  vi.spyOn(SDKMgr.me, 'sdkShare').mockReturnValue();
  const flower = Mgr.cfg.rows('Flower').find(({ flowerId, rewardItems }) => flowerId !== TULIP && rewardItems.length)!;
  const [{ entityID, value }] = flower.rewardItems;
  const before = count(Number(entityID));
  const { card } = await open(HarvestModle, flower.flowerId);
  await play.pass(1500);
  await tap(card.btn_vs.btn, 100);
  await tap(card.btn_close);
  play.cut();
  SDKMgr.me.onAppResumeHandler();
  await play.pass(2000);
  expect(count(Number(entityID)) - before).toBe(value);
});

it('buys what is missing of a material', async () => {
  change(({ bag }) => bag.take(DEW, bag.count(DEW)));
  const ui = await open(CultivateModule);
  await tap(ui.seedList.getChildAt(0), 900);
  const [dew] = [ui.fertList.getChildAt(0)];
  expect([dew.btn_buy.visible, ui.img_a0.visible]).toEqual([true, false]);
  const needed = Number(dew.btn_buy.costLab.text);
  await tap(dew.btn_buy, 200);
  expect([count(DEW), player().bag.count(DEW), dew.btn_buy.visible, ui.img_a0.visible]).toEqual([
    needed,
    needed,
    false,
    true,
  ]);
});

it.each([
  ['its button', (ui: any) => tap(ui.btn_go)],
  ['the cross', (ui: any) => tap(ui.btn_close)],
  ['a new level', async () => Mgr.module.closeModuleAll()],
])('goes on after a new flower when it is closed by %s', async (_name, close) => {
  let done = 0;
  const ui = await open(FlowerAlertModule, [TULIP, 2, () => done++]);
  expect([ui.nameLab.text, ui.btn_go.title.text, done]).toEqual(['粉颊', '确定', 0]);
  await close(ui);
  await play.pass(OPENED);
  expect(done).toBe(1);
});

it('shows the new flowers of a reward one after the other', async () => {
  Mgr.ani.showAlert([41011001, TULIP_CARD].map((id) => ItemInfo.create(id, 1)));
  for (const name of ['粉颊', '初雪']) {
    await play.pass(OPENED);
    const ui = view(FlowerAlertModule);
    expect(ui?.nameLab.text).toBe(name);
    await tap(ui.btn_go);
  }
  expect(view(FlowerAlertModule)).toBeUndefined();
});

it('sells each offer of the shop once', async () => {
  const ui = await open(CultivateShopModule);
  const cell = ui.list.getChildAt(0);
  expect([ui.list.numItems, ui.btn_fresh1.title.text, cell.img_mask.visible]).toEqual([9, '刷新(2/2)', false]);
  const gold = count(FixedItemId.Gold);
  const price = Number(cell.btn_bug.title.text);
  for (const _ of [1, 2]) await tap(cell.btn_bug, 300);
  expect([count(FixedItemId.Gold), cell.img_mask.visible]).toEqual([gold - price, true]);
  // A double tap asks once, and until the new offers are there nothing is sold in their place.
  const left = count(FixedItemId.Gold);
  play.lag = 1000;
  play.tap(ui.btn_fresh1);
  await tap(ui.btn_fresh1, 300);
  await tap(ui.list.getChildAt(0).btn_bug, 2000);
  play.lag = 0;
  expect([ui.btn_fresh1.title.text, ui.list.getChildAt(0).img_mask.visible]).toEqual(['刷新(1/2)', false]);
  expect(count(FixedItemId.Gold)).toBe(left);

  // What he looks at stays, also when its time is over.
  await tap(ui.list.getChildAt(0).btn_bug, 300);
  const { time } = Mgr.data.Main.PlantingShop;
  await play.pass(time - play.now, 60_000);
  await play.pass(2000);
  expect([ui.list.getChildAt(0).img_mask.visible, ui.txt__time.text]).toEqual([true, '']);
});

it('sends flowers to the laboratory, and grows others there', async () => {
  const { Technology } = Mgr.data.Main;
  const gardener = new Gardener(play);
  const { mapX, mapY } = Mgr.sceneView.technologyFarms.getValue(62) as unknown as MapSprite;
  Mgr.actor.known.addUnlock('npc_08');
  await gardener.tapTile(mapX, mapY);
  let ui = view(TechnologModule);
  const old = Technology.targetId;
  change(({ bag }) => bag.give({ [old]: 50, [FixedItemId.Diamond]: 100 }));
  await play.pass(1500);
  ui = await open(TechnologModule);
  // Diamonds bring another target; what was laid down for the first one is taken back.
  await tap(ui.btn_add0, 400);
  const [diamonds, price] = [count(FixedItemId.Diamond), Number(ui.btn_start.txt_diomand.text.slice(1))];
  play.tap(ui.btn_start);
  await tap(ui.btn_start, 1500);
  const target = Technology.targetId;
  expect([target !== old, ui.btn_add0.visible, ui.sureBtn.enabled]).toEqual([true, true, false]);
  expect(count(FixedItemId.Diamond)).toBe(diamonds - price);
  change(({ bag }) => bag.add(target, 50));
  await play.pass(1500);
  expect([ui.sureBtn.enabled, ui.txt_rcount.text, ui.txt_count.text]).toEqual([false, '0', '50']);
  await tap(ui.btn_add0, 200);
  await tap(ui.btn_add1, 150);
  // What is taken back on its way can be laid down again.
  await tap(ui.btn_remove1, 400);
  await tap(ui.btn_add1, 400);
  await tap(ui.btn_remove0, 400);
  const least = Number(ui.txt_rcount.text.split('-')[0]);
  expect([ui.sureBtn.enabled, least > 0]).toEqual([true, true]);
  // Another target may be on its way.
  play.lag = 500;
  controllers.main.technologyGetInfo();
  await tap(ui.sureBtn, 1500);
  play.lag = 0;
  expect([Mgr.module.isOpen(TechnologModule), ui.btn_remove1.visible]).toEqual([true, true]);
  const owned = count(target);
  await tap(ui.sureBtn);
  expect([count(target), Mgr.module.isOpen(TechnologModule)]).toEqual([player().bag.count(target), false]);
  expect(count(target)).toBeLessThan(owned);
  ui = await open(TechnologModule);
  // Diamonds end the wait; the flowers stand on the plots and the screen has nothing more to say.
  change(({ bag }) => bag.add(FixedItemId.Diamond, 100));
  await play.pass(1500);
  await tap(ui.btn_start);
  expect([Technology.status, Mgr.module.isOpen(TechnologModule)]).toEqual([true, false]);
  const { flowerId, flowerCount } = Technology;
  expect(Mgr.data.Scene.getFarm(61)?.itemId).toBe(flowerId);
  change(({ bag }) => bag.add(flowerId, 1));
  await play.pass(1500);
  const before = count(flowerId);
  // Harvested from the plots, they are the player's at once, whatever becomes of the dialog.
  await gardener.tapTile(mapX, mapY);
  await tap((Mgr.sceneView.popups.reapView as FarmReapView).view.btn_harvest, 1000 + OPENED);
  expect([count(flowerId), view(ModuleId.FlowerRewardModule).list.numItems]).toEqual([before + flowerCount, 1]);
  play.cut();
  await play.pass(3000);
  await tap(view(ModuleId.FlowerRewardModule).btn_ok);
  expect([count(flowerId), player().bag.count(flowerId)]).toEqual([before + flowerCount, before + flowerCount]);
});
