import { expect, it } from 'vitest';
import { inGarden } from '../../../test/inGarden';
import { FixedItemId } from '../../core/config/ids';
import { Mgr } from '../../core/session/locator/mgr';
import { ModuleId } from '../../core/ui/screen/moduleId';
import { ViewMgr } from '../../core/ui/screen/viewMgr';

const { MainModule, VaseBookModule, VFlowerShowModule, VaseShowModule, VaseStarInfoModule, AlertModule } = ModuleId;
const { FlowerMakerModule, FlowerTypeHelpModule } = ModuleId;
/** Enough for the stars; half of the vases are still to come. */
const LEVEL = 18;
const [DAISY, TULIP, RARE] = [40011001, 40011003, 40015036];
const VASE = 40020001;

const { play, view, count, player, change, enter, open, tap } = inGarden({
  level: LEVEL,
  prepare({ bag }) {
    bag.state.flowers[TULIP] = { level: 2, count: 0, seeds: 30, status: 2 };
    bag.state.flowers[DAISY].seeds = 3;
  },
});
const isOpen = (...ids: number[]) => ids.map((id) => Mgr.module.isOpen(id));

const isShown = () => ViewMgr.me.getView(VaseBookModule)?.disObj.visible;
const flowerPage = (id: number) => {
  const flowers = Mgr.cfg.rows('Flower');
  return open(VFlowerShowModule, [flowers.find(({ flowerId }) => flowerId === id), flowers]);
};
/** The names on the cards that are seen. */
const cards = (ui: any): string[] => {
  const page = [0, 1, 2].map((i) => ui.flowerPages[`flowerPage_${i}`]).find(({ visible }) => visible);
  const all = Array.from({ length: page.numChildren }, (_, i) => page.getChildAt(i));
  return all.filter(({ visible }) => visible).map((card) => card.txt_name.text);
};

it('opens from the main screen, and shows what is asked for', async () => {
  await tap(view(MainModule).buttom.btn_vase, 1500);
  const ui = view(VaseBookModule);
  const grown = Mgr.data.Main.Bag.getHarvestedFlowers(true).length;
  // First the flower that can grow, then the grown ones, then those that can be bred.
  expect([cards(ui).length, cards(ui)[0], ui.txt_flower.text]).toEqual([9, '粉颊', String(grown + 1)]);
  expect([ui.btn_left.visible, ui.btn_right.visible, ui.pageList.numItems]).toEqual([false, true, 5]);
  await tap(ui.btn_right, 1000);
  expect([cards(ui).length, ui.btn_left.visible]).toEqual([9, true]);

  await tap(ui.btn_select, 100);
  await tap(ui.filterBox1.cb_5, 100);
  expect([cards(ui).sort(), ui.btn_right.visible]).toEqual([['夜曲', '星河', '星语'], false]);
  ui.filterBox1.input.text = '不存在';
  ui.filterBox1.input.displayObject.event('input');
  await play.pass(100);
  expect([cards(ui), ui.pageList.numItems]).toEqual([[], 1]);
  await tap(ui.rect, 100);
  await tap(ui.tab_1);
  expect([ui.vaseList.numItems, ui.vaseList.getChildAt(0).giftBox.visible]).toEqual([15, true]);
  await tap(ui.tab_0);
  expect(cards(ui).length).toBe(9);
});

it('makes way for the page of a flower only when that opens', async () => {
  const ui = await open(VaseBookModule);
  await play.pass(1000);
  const [first] = cards(ui);
  const card = ui.flowerPages.flowerPage_1.getChild('item_0');
  // A late harvest has brought more seeds.
  const seeds = Number.parseInt(card.txt_num.text, 10);
  const { seedId } = Mgr.cfg.rows('Flower').find(({ flowerId }) => Mgr.cfg.getItemName(flowerId) === first)!;
  change(({ bag }) => bag.add(seedId, 2));
  await play.pass(1000);
  expect(Number.parseInt(card.txt_num.text, 10)).toBe(seeds + 2);
  play.isOnline = false;
  play.cut();
  await play.pass(500);
  await tap(card, 100);
  expect([isShown(), ...isOpen(VFlowerShowModule)]).toEqual([true, false]);
  play.isOnline = true;
  await play.until('the connection', () => Mgr.module.openModule(VaseBookModule));
  await play.pass(1500);
  await tap(ui.flowerPages.flowerPage_1.getChild('item_0'));
  const page = view(VFlowerShowModule);
  expect([isShown(), page.txt_name.text]).toEqual([false, first]);
  await tap(page.btn_back);
  expect([isShown(), ...isOpen(VFlowerShowModule, VaseBookModule)]).toEqual([true, false, true]);
});

it('raises a flower', async () => {
  const ui = await flowerPage(TULIP);
  const [seeds, price] = [Number(ui.seedLab.text.match(/\/(\d+)$/)![1]), Number(ui.btn_uplevel.txt_upCount.text)];
  expect([ui.levelLab.text, ui.txt_b2.text, ui.btn_uplevel.grayed]).toEqual([
    '2',
    'Lv.3  Lv.5  Lv.7  Lv.8  Lv.10',
    count(FixedItemId.Gold) < price,
  ]);
  change(({ bag }) => bag.add(FixedItemId.Gold, price));
  await play.pass(1500);
  const [gold, owned] = [count(FixedItemId.Gold), count(42011003)];
  await tap(ui.btn_uplevel);
  expect([ui.levelLab.text, count(FixedItemId.Gold), count(42011003)]).toEqual(['3', gold - price, owned - seeds]);
  expect(player().bag.flower(TULIP)).toMatchObject({ level: 3, seeds: owned - seeds });
  // What isn't grown yet can't be raised, whatever seeds of it the guild's shop has brought.
  const [{ id }] = Mgr.data.Main.Bag.getSeeds();
  const row = Mgr.cfg.row('Flower', id)!;
  change(({ bag }) => bag.add(row.seedId, 30));
  await play.pass(1500);
  expect([count(row.seedId), Mgr.data.Main.Vase.canRise(row)]).toEqual([30, false]);
});

it('opens a star, and draws another bonus for it', async () => {
  change(({ bag }) => {
    bag.add(FixedItemId.Diamond, 100);
    bag.add(FixedItemId.Gold, 8000);
  });
  await play.pass(1500);
  const ui = await flowerPage(TULIP);
  await tap(ui.tab_3);
  const [first, second] = [0, 1].map((i) => ui.starList.getChildAt(i));
  expect([ui.button.selectedIndex, first.status.selectedIndex, second.btn_do.grayed]).toEqual([3, 1, true]);
  const diamonds = count(FixedItemId.Diamond);
  await tap(first.btn_do);
  await tap(view(AlertModule).btn_sure, 1500);
  expect([first.status.selectedIndex, count(FixedItemId.Diamond)]).toEqual([2, diamonds - 20]);
  expect(Mgr.data.Main.Vase.getFlowerStarCount(TULIP)).toBe(1);

  await tap(first.btn_do);
  const dialog = view(VaseStarInfoModule);
  const [gold, before] = [count(FixedItemId.Gold), Mgr.data.Main.Vase.getFlowerStar(TULIP)!.getInfo(0)];
  // Impatient players pay once.
  play.tap(dialog.btn_right);
  await tap(dialog.btn_right);
  expect([dialog.status.selectedIndex, gold - count(FixedItemId.Gold)]).toEqual([1, 3000]);
  expect(Mgr.data.Main.Vase.getFlowerStar(TULIP)!.getInfo(0)).toEqual(before);
  const drawn = dialog.info2.infoLab.text;
  for (const way of [dialog.btn_left, dialog.btn_close]) {
    await tap(way);
    await tap(view(AlertModule).btn_canel);
  }
  await tap(dialog.btn_right);
  expect([first.desLab1.text, ...isOpen(VaseStarInfoModule)]).toEqual([drawn, false]);

  // The answer finds the next star that was opened, and leaves it open.
  await tap(first.btn_do);
  play.lag = 2000;
  await tap(view(VaseStarInfoModule).btn_right);
  // Not before he has seen what he has paid for.
  await tap(view(VaseStarInfoModule).btn_close, 3000);
  await tap(view(VaseStarInfoModule).btn_right, 100);
  await tap(view(VaseStarInfoModule).btn_close);
  await tap(first.btn_do, 3000);
  play.lag = 0;
  expect(isOpen(VaseStarInfoModule)).toEqual([true]);
});

it('leads from a flower to its vase and back, while the page is open', async () => {
  // Nobody can get it any more.
  Object.assign(Mgr.cfg.row('Flower', RARE)!, { isLimit: 1 });
  await open(VaseBookModule, [RARE, 2]);
  const ui = view(VFlowerShowModule);
  // From its stars the first tab leads back to what it is bred from.
  for (const button of [ui.starGroup, ui.tab_1]) await tap(button);
  expect([ui.txt_name.text, ui.button.selectedIndex, ui.showJB.selectedIndex]).toEqual(['星河', 0, 1]);
  await tap(ui.btn_fm);
  const vase = view(VaseShowModule);
  expect([vase.btn_unlock.visible, vase.btn_getAll.enabled]).toEqual([true, false]);
  const name = vase.item_0.txt_name.text;
  await tap(vase.item_0);
  expect([ui.txt_name.text, ...isOpen(VFlowerShowModule, VaseShowModule)]).toEqual([name, true, false]);
  await tap(ui.btn_back);
  expect([isShown(), ...isOpen(VFlowerShowModule)]).toEqual([true, false]);
  const own = await flowerPage(DAISY);
  await tap(own.tab_4);
  await tap(own.ibtn_help);
  await tap(view(FlowerTypeHelpModule).btn_sure);
  await tap(own.btn_fm);
  expect(isOpen(FlowerMakerModule)).toEqual([true]);
});

it('gives the rewards of a vase once', async () => {
  await open(VaseBookModule);
  const vases = Mgr.cfg.rows('FlowerVase');
  const ui = await open(VaseShowModule, [vases[0], vases]);
  const { Vase } = Mgr.data.Main;
  const states = () => [ui.giftBox, ui.item_0.giftBox, ui.item_1.giftBox].map(({ status }) => status.selectedIndex);
  expect([states(), ui.btn_left.enabled, ui.diomandItem.grayed]).toEqual([[3, 3, 2], false, true]);
  const diamonds = count(FixedItemId.Diamond);
  await tap(ui.item_0.giftBox);
  expect([states(), count(FixedItemId.Diamond), ...isOpen(VFlowerShowModule)]).toEqual([
    [3, 1, 2],
    diamonds + 5,
    false,
  ]);
  await tap(ui.btn_getAll);
  expect([states()[0], Vase.getLeftCount(VASE), ui.btn_getAll.enabled]).toEqual([1, 0, false]);
  expect(count(FixedItemId.Diamond)).toBe(player().bag.count(FixedItemId.Diamond));

  change(({ bag }) => {
    for (const id of vases[0].flowerIds) bag.state.flowers[id] = { level: 1, count: 0, seeds: 0, status: 2 };
  });
  for (const id of vases[0].flowerIds) Object.assign(Mgr.data.Main.Bag.getFlower(id) ?? {}, { status: 2 });
  await tap(ui.btn_right);
  await tap(ui.btn_left);
  expect([ui.diomandItem.grayed, ui.btn_getAll.enabled]).toEqual([false, true]);
  await tap(ui.btn_getAll);
  expect([ui.diomandItem.status.selectedIndex, Vase.isRewardAll(VASE)]).toEqual([1, true]);
  await tap(ui.btn_right);
  await tap(ui.btn_left);
  expect(ui.btn_getAll.text).toBe('已领取');

  // Nor does the next login offer them before its first answer.
  await enter();
  play.lag = 3000;
  const { vaseList } = await open(VaseBookModule, [0, 2]);
  const hasGift = () => vaseList.getChildAt(0).giftBox.visible;
  const before = hasGift();
  await play.pass(3000);
  play.lag = 0;
  expect([before, hasGift()]).toEqual([false, false]);
});
