import { beforeEach, expect, it } from 'vitest';
import { plots } from '../../../../server/game/areas/farm/plots';
import { Gardener, middleOf } from '../../../../test/gardener';
import { inGarden } from '../../../../test/inGarden';
import { FixedItemId } from '../../../core/config/ids';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { LayerManager } from '../../../core/ui/layers/layerManager';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { Point } from '../../../engine/display/geometry';
import { resizeStage, stage } from '../../../engine/display/stage';

const LEVEL = 4;
const tile = { type: 2, targetType: 1, mapX: 57, mapY: 72 };
const says = { type: 1, npcName: 'name_npc_05', npcRes: 'npc_05', dialog: 'guide_1' };
const far = { type: 3, mapX: 72, mapY: 82 };
const opens = { type: 4, moduleId: ModuleId.BagModule };
const place = (more: object) => ({ ...tile, ...more });

/** Guides by id, with what their steps do. */
const guides: Record<number, object[]> = {
  900: [{ type: 2, targetType: 2, moduleId: ModuleId.BagModule, targetName: '["btn_close"]', isWeak: 1 }],
  901: [opens, says],
  902: [place({}), place({ isForce: 1 }), says],
  903: [place({}), far, says],
  904: [{ ...says, level: LEVEL }],
  905: [{ ...says, isPassComplete: 1 }, says],
  906: [{ ...says, isPassComplete: 1, isWeak: 1 }, says],
  907: [place({ mapX: 57, mapY: 54, isForce: 1 })],
};
const { play, player, tap, view } = inGarden({
  hasGuide: true,
  rows: [
    {
      Guide: Object.entries(guides).flatMap(([id, steps]) =>
        steps.map((step, i) => ({ idx: 10 * Number(id) + i, guideId: Number(id), step: i + 1, ...step })),
      ),
    },
  ],
});

const newbie = () => LayerManager.instance.get2dLayerByType('newbie')!.children.filter(({ visible }) => visible).length;
const at = () => (Mgr.guide.isRunning ? Mgr.data.guide.stepId : 0);
function begin(guideId: number): void {
  Mgr.data.guide.startTaskGuide(guideId);
  Mgr.guide.start();
}

async function cut(): Promise<void> {
  play.isOnline = false;
  play.cut();
  await play.pass(100);
}

beforeEach(() => Mgr.guide.skip());

it('leaves the player free while a screen is refused, and opens it as soon as it can', async () => {
  await cut();
  begin(901);
  await play.pass(500);
  expect([at(), Mgr.guide.mask.isShown]).toEqual([1, false]);
  play.isOnline = true;
  await play.pass(8000);
  expect([at(), Mgr.module.isOpen(ModuleId.BagModule)]).toEqual([2, true]);
});

it('goes on with a tap anywhere unless a place is forced, and each tap counts once', async () => {
  begin(902);
  await play.pass(500);
  stage.tap(20, 900);
  await play.pass(500);
  expect(at()).toBe(2);
  stage.tap(20, 900);
  await play.pass(500);
  expect(at()).toBe(2);
  // Something else has ended the step: no tap is waited for any more.
  begin(902);
  Mgr.guide.next();
  await play.pass(500);
  stage.tap(20, 900);
  await play.pass(500);
  expect(at()).toBe(2);
});

it('waits until the player is back from a friend', async () => {
  const { Home } = Mgr.data.Main;
  Home.isHome = false;
  begin(906);
  await play.pass(500);
  const there = at();
  controllers.main.goHome();
  await play.pass(1500);
  // The list of friends, which opens there, has moved it on.
  expect([there, at()]).toEqual([0, 2]);
  Mgr.module.closeModule(ModuleId.FriendModule);
  await play.pass(1000);
  // The friend's garden may come when it has begun.
  begin(907);
  await play.pass(500);
  Home.isHome = false;
  await play.pass(500);
  const isFree = !Mgr.guide.isRunning;
  Home.isHome = true;
  await play.pass(500);
  expect([isFree, Mgr.guide.isRunning]).toEqual([true, true]);
});

it('covers the window also when it is turned while somebody speaks', async () => {
  begin(906);
  await play.pass(500);
  resizeStage(1334, 750);
  stage.tap(1300, 700);
  await play.pass(100);
  resizeStage(750, 1334);
  expect(at()).toBe(2);
});

it('lets an event show itself on its page, and no longer than that is open', async () => {
  Mgr.module.openModule(ModuleId.BagModule);
  await play.pass(1000);
  begin(900);
  await play.pass(1000);
  expect(at()).toBe(1);
  Mgr.module.closeModule(ModuleId.BagModule);
  await play.pass(1000);
  expect(at()).toBe(0);
});

it('covers a move of the map, although the step before has uncovered it', async () => {
  begin(903);
  await play.pass(100);
  Mgr.guide.next();
  await play.pass(100);
  expect([at(), Mgr.guide.mask.isShown]).toEqual([2, true]);
  await play.pass(2000);
  expect([at(), Mgr.guide.mask.isShown]).toEqual([3, false]);
});

it('takes the arrow to the flower book along when it is skipped', async () => {
  const before = newbie();
  Mgr.data.guide.startTaskGuide(19);
  for (let i = 1; i < 4; i++) Mgr.data.guide.nextStep();
  Mgr.guide.start();
  await play.pass(500);
  expect(newbie()).toBe(before + 4);
  Mgr.guide.skip();
  await play.pass(500);
  expect([newbie(), Mgr.guide.mask.isShown]).toEqual([before, false]);
});

it('waits until a new level has been celebrated', async () => {
  Mgr.data.setItem(FixedItemId.Exp, Mgr.cfg.row('UserLevel', LEVEL)!.exp);
  await play.pass(3000);
  expect([Mgr.data.guide.guideId, Mgr.guide.isRunning, Mgr.guide.isVisible]).toEqual([904, true, false]);
  await play.until('the end of it', () => {
    const [id] = Mgr.module.getOpenModules();
    const ui = id ? (Mgr.module.viewOf(id)?.view as any) : null;
    const exit = ui?.btn_ok ?? ui?.btn_close;
    if (exit && ui.touchable) void tap(exit, 100);
    return !id;
  });
  await play.pass(500);
  expect([at(), Mgr.guide.isVisible]).toEqual([1, true]);
});

it('takes a tap beside the fingertip for one on the padlock', async () => {
  Mgr.scene.setMapPosition(57, 54);
  begin(907);
  await play.pass(500);
  const beside = Mgr.guide.pointer.view.ctrl.localToGlobal(5, 75);
  stage.tap(beside.x, beside.y);
  await play.pass(500);
  expect(Mgr.module.getOpenModules()).toEqual([ModuleId.NewFunModule]);
});

it('brings a place beyond the window into it', async () => {
  Mgr.scene.setMapPosition(72, 82);
  begin(907);
  await play.pass(2500);
  expect(Mgr.guide.pointer.isPointing).toBe(true);
});

it('tells the server what is done, as soon as there is a line', async () => {
  const steps = () => JSON.stringify(play.game.snapshot(player()).profileInfoList).match(/90[56]_\d/g);
  await cut();
  for (const id of [905, 906]) {
    begin(id);
    await play.pass(300);
    Mgr.guide.next();
  }
  expect(steps()).toBeNull();
  play.isOnline = true;
  await play.pass(5000);
  expect(steps()).toEqual(['905_1']);
});

it('lets the seeds be sown that are on the finger when it begins', async () => {
  const { farmId } = Mgr.data.Scene.farms.find(({ canSow, isTechnology }) => canSow && !isTechnology)!;
  await new Gardener(play).tapPlot(farmId);
  const seed = middleOf((Mgr.sceneView.popups.plantView as any).view.flowe_0.displayObject);
  stage.touch('down', seed.x, seed.y);
  await play.pass(300);
  const { x, y } = (Mgr.sceneView.farms.getValue(farmId) as any).localToGlobal(new Point());
  stage.touch('move', x, y);
  begin(906);
  await play.pass(500);
  stage.touch('up', x, y);
  await play.pass(1500);
  expect([plots(player()).byId[farmId].itemId > 0, view(ModuleId.MainModule).top.y]).toEqual([true, 0]);
});
