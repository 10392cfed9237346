import { expect, it, vi } from 'vitest';
import { countWork } from '../../../../server/game/areas/progression/tasks';
import { treeOf, wishesOf } from '../../../../server/game/areas/progression/trees';
import { Gardener } from '../../../../test/gardener';
import { inGarden } from '../../../../test/inGarden';
import { FixedItemId, TaskType } from '../../../core/config/ids';
import { MapUnit, ToftType } from '../../../core/config/mapIds';
import { clientText } from '../../../core/framework/text/clientTexts';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { GROWN } from './rules';

const { AlertModule, ItemSourceModule, VishTreeTaskModule, VishTreeModule, VishTreeBagModule } = ModuleId;
const { TreeModule, TreeGetModule, TreeSelectModule, TreeReplaceModule, TreeGiveModule, TreeUpModule } = ModuleId;
const OPENED = 700;
const { Exp, Gold, Diamond } = FixedItemId;
const [LEAF_SEED, SUN_SEED, MOON_SEED] = [20010101, 20010103, 20010104];
const MINUTE = 60_000;
/** A wish: each order brings 100 gold more. */
const LETTERS = 5;

const { play, told, enter, view, player, count, change, tap } = inGarden({
  level: 15,
  prepare: ({ bag }) => bag.give({ [Gold]: 50_000, [Diamond]: 100, [LEAF_SEED]: 3 }),
});
const tree = () => Mgr.data.Main.Tree;

const me = new Gardener(play);

async function tapTree(): Promise<void> {
  const { mapX, mapY } = Mgr.sceneView.getNpc(MapUnit.Tree)!;
  await me.tapTile(mapX, mapY);
}
/** What the client does is counted on both ends. */
function work(counter: number, amount: number, itemId = 0): void {
  Mgr.task.addTaskValue(counter, amount, itemId);
  change((player) => countWork(player, counter, amount, itemId));
}
function doGroup(group: number): void {
  for (const { taskType, need, groupId } of Mgr.cfg.rows('TreeTask')) if (groupId === group) work(taskType, need);
}

it('grows up with its task groups, each claimed once', async () => {
  await me.openBuilding(ToftType.BUILDING_TREE);
  await play.pass(OPENED);
  const ui = view(VishTreeTaskModule);
  expect([ui.btn_ok.enabled, ui.box1.choose.selectedIndex, ui.list.numItems]).toEqual([false, 1, 3]);
  const gold = count(Gold);
  doGroup(1);
  await play.pass(OPENED);
  expect([ui.btn_ok.enabled, ui.list.getChildAt(0).img_ywc.visible, tree().getTreeNpcId()]).toEqual([true, true, 3008]);

  // The line is cut before the answer comes.
  play.onSend = (name) => {
    if (name === 'C_TREE_COMPLETE') queueMicrotask(() => play.cut());
  };
  await tap(ui.btn_ok);
  play.onSend = null;
  await play.pass(10_000);
  await tapTree();
  expect([tree().status, view(VishTreeTaskModule).box2.choose.selectedIndex]).toEqual([1, 1]);
  expect([count(Gold) - gold, count(LEAF_SEED)]).toEqual([1260, 5]);
  // Asked again, the server gives the answer that was lost, and then none.
  for (let i = 0; i < 2; i++) {
    controllers.main.treeTaskComplete(1, Mgr.way.getActivityData(145)[0].activityId);
    await play.pass(1500);
  }
  expect([told.at(-1), count(LEAF_SEED), tree().status]).toEqual(['已经领取过了', 5, 1]);

  for (const group of [2, 3, 4]) {
    doGroup(group);
    await play.pass(OPENED);
    await tapTree();
    await tap(view(VishTreeTaskModule).btn_ok);
  }
  expect([tree().status, tree().getTreeNpcId(), treeOf(player()).status]).toEqual([GROWN, 3017, GROWN]);
  expect([Mgr.module.isOpen(VishTreeTaskModule), Mgr.module.isOpen(VishTreeModule)]).toEqual([false, true]);
});

it('bears what is planted, and gives its experience once', async () => {
  await tapTree();
  const ui = view(VishTreeModule);
  await tap(ui.btn_add);
  let bag = view(VishTreeBagModule);
  await tap(bag.btn_sure);
  await tap(bag.list.getChildAt(4));
  expect([told, Mgr.module.isOpen(ItemSourceModule)]).toEqual([['选一颗愿种，种到树上吧'], true]);
  Mgr.module.closeModule(ItemSourceModule);
  await play.pass(OPENED);

  bag = view(VishTreeBagModule);
  await tap(bag.list.getChildAt(0));
  expect([bag.txt_time.text, bag.list.getChildAt(0).status.selectedIndex]).toEqual(['00:02:00', 1]);
  const [seeds, exp] = [count(LEAF_SEED), count(Exp)];
  await tap(bag.btn_sure, 3000);
  expect([count(LEAF_SEED), tree().num, ui.isPlant.selectedIndex, ui.canGet.selectedIndex]).toEqual([
    seeds - 1,
    1,
    1,
    0,
  ]);
  told.length = 0;
  await tap(ui.btn_get);
  expect([told, count(Exp)]).toEqual([[clientText('CN_111')], exp]);

  await play.pass(2 * MINUTE, 500);
  expect([ui.canGet.selectedIndex, ui.txt_exp.text]).toEqual([1, '10']);
  play.tap(ui.btn_get);
  await tap(ui.btn_get);
  await play.pass(3000);
  expect([count(Exp) - exp, player().bag.exp - exp, ui.isPlant.selectedIndex]).toEqual([10, 10, 0]);
});

it('bears one seed at a time, though that is told late', async () => {
  const [seeds, { num }] = [count(LEAF_SEED), treeOf(player())];
  play.lag = 2500;
  await tapTree();
  const { btn_add } = view(VishTreeModule);
  await tap(btn_add);
  await tap(view(VishTreeBagModule).list.getChildAt(0), 100);
  await tap(view(VishTreeBagModule).btn_sure);
  await tap(btn_add, 500);
  const isOffered = [Mgr.module.isOpen(VishTreeBagModule)];
  await play.pass(2500);
  play.lag = 0;
  expect([...isOffered, Mgr.module.isOpen(VishTreeBagModule)]).toEqual([true, false]);
  // On a very slow line another one was chosen before that.
  controllers.main.treePlant(LEAF_SEED);
  await play.pass(1000);
  expect([count(LEAF_SEED), player().bag.count(LEAF_SEED), treeOf(player()).num]).toEqual([
    seeds - 1,
    seeds - 1,
    num + 1,
  ]);
});

it('grants wishes and bears fruits in test builds', async () => {
  await enter({ isOpenGM: true });
  await me.closeScreens();
  change(({ bag }) => bag.give({ [MOON_SEED]: 4 }));
  await play.pass(1500);
  await tapTree();
  const ui = view(TreeModule);
  expect([ui.btn_do.text, ui.buffLoader.visible, tree().treeLevel]).toEqual(['免费祈愿', false, 1]);
  await tap(ui.btn_do);
  const first = Mgr.buff.activeTreeBuffId;
  expect([first > 0, Mgr.module.isOpen(TreeGetModule)]).toEqual([true, true]);
  await tap(view(TreeGetModule).btn_ok);
  expect([ui.btn_do.text, ui.buffLoader.visible]).toEqual(['祈愿', true]);

  // Four more wishes take something; another one asks whether it may take the place of the first.
  let offered = 0;
  for (let i = 1; i < 5; i++) {
    await tap(ui.btn_do);
    await tap(view(TreeSelectModule).list.getChildAt(0));
    await tap(view(AlertModule).btn_sure);
    const replace = view(TreeReplaceModule);
    if (replace) {
      offered++;
      await tap(replace.btn_change);
    } else await tap(view(TreeGetModule).btn_ok);
  }
  expect([offered > 0, tree().times, ui.btn_do.grayed, count(MOON_SEED)]).toEqual([true, 5, true, 0]);
  await tap(ui.btn_do);
  expect(view(TreeSelectModule)).toBeUndefined();

  await tap(ui.tab2);
  await tap(ui.btn_do);
  const give = view(TreeGiveModule);
  await tap(give.btn_add);
  await tap(view(TreeSelectModule).list.getChildAt(0));
  expect([give.isSelect.selectedIndex, give.countLab1.text]).toEqual([1, 'x2']);
  await tap(give.btn_do);
  await tap(view(AlertModule).btn_sure);
  expect([count(SUN_SEED), ui.item1.visible, ui.item2.visible, ui.btn_do.grayed]).toEqual([2, true, false, true]);

  // Each stage has its price.
  const diamonds = count(Diamond);
  for (const price of [20, 30]) {
    await tap(ui.item0);
    await tap(ui.oView.btn_up);
    await tap(view(AlertModule).btn_sure);
    await play.pass(1500);
    expect([diamonds - count(Diamond), diamonds - player().bag.count(Diamond)]).toEqual([price, price]);
  }
  await tap(ui.item0);
  expect(ui.oView.btn_up.nameLab.text).toBe('收获');
  await tap(ui.oView.btn_up, 3000);
  expect([ui.item0.visible, tree().fruitIds.count]).toEqual([false, 1]);
  await tap(ui.item1);
  await tap(ui.oView.btn_left);
  expect([tree().fruitIds.count, treeOf(player()).fruits]).toEqual([0, []]);

  change((player) => {
    treeOf(player).exp = 60;
  });
  controllers.main.getTreeTaskInfo(0);
  await play.pass(OPENED);
  const gold = count(Gold);
  await tap(ui.btn_up);
  await tap(view(TreeUpModule).btn_do, 1500);
  expect([tree().treeLevel, gold - count(Gold)]).toEqual([2, 1000]);

  change((player) => {
    wishesOf(player).buffId = LETTERS;
    countWork(player, TaskType.ordered, 2);
  });
  await play.pass(1500);
  expect(gold - count(Gold)).toBe(800);

  // A new day brings new wishes, also on an open screen.
  await tap(ui.tab1);
  play.now += 13 * 60 * MINUTE;
  await play.pass(5000);
  expect([tree().times, Mgr.buff.activeTreeBuffId, ui.btn_do.text, ui.btn_do.grayed]).toEqual([
    0,
    0,
    '免费祈愿',
    false,
  ]);
});

it('asks for its tasks in test builds as well, and closes where there is nothing to ask', async () => {
  change((player) => {
    treeOf(player).status = 3;
  });
  controllers.main.getTreeTaskInfo(0);
  await play.pass(OPENED);
  await tapTree();
  const ui = view(VishTreeTaskModule);
  expect([ui.box4.choose.selectedIndex, ui.list.numItems, ui.btn_ok.enabled]).toEqual([1, 3, true]);
  await tap(ui.btn_ok);
  expect([Mgr.module.isOpen(VishTreeTaskModule), Mgr.module.isOpen(TreeModule)]).toEqual([false, true]);

  await enter();
  await me.closeScreens();
  const isOpen = async () => {
    await tapTree();
    return Mgr.module.isOpen(VishTreeModule);
  };
  expect(await isOpen()).toBe(true);
  await me.closeScreens();
  const activities = vi.spyOn(Mgr.way, 'getActivityData').mockReturnValue([]);
  expect(await isOpen()).toBe(false);
  activities.mockRestore();
});
