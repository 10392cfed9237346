import { expect, it } from 'vitest';
import { cardOf } from '../../../content/tables/flowers';
import { magicFlower } from '../../../server/game/areas/magic/flowers';
import { countWork } from '../../../server/game/areas/progression/tasks';
import { BareClient } from '../../../test/bareClient';
import { inGarden } from '../../../test/inGarden';
import { FixedItemId } from '../../core/config/ids';
import { MapUnit } from '../../core/config/mapIds';
import { controllers } from '../../core/session/controller/controllers';
import { Mgr } from '../../core/session/locator/mgr';
import { ModuleId } from '../../core/ui/screen/moduleId';
import { FriendInfo } from '../social/friends/friendInfo';
import { cardActivity } from './card';
import { MagicItem } from './rules';

const { AlertModule, MagicModule, MagicReward2Module, MagicFlowerInfoModule, MagicFriendModule } = ModuleId;
const { MagicBookModule, MagicUnlockModule, MagicReward1Module, MagicBookInfoModule, MagicBookRecordModule } = ModuleId;
const OPENED = 700;
const ENOUGH = 12;
/** Magic flowers of the tables: a coral daisy, and a tulip like a flame. */
const [CORAL, FLAME] = [71, 31];
const [TICKET, OTHER_TICKET] = MagicItem.tickets;

const { play, told, view, count, change, open, tap, breakLine } = inGarden({
  level: ENOUGH,
  hasTown: true,
  prepare(player) {
    player.bag.add(FixedItemId.Diamond, 500);
    player.bag.add(TICKET, 4);
    player.bag.add(OTHER_TICKET, 1);
    magicFlower(player, CORAL).num = 14;
  },
});

it('lays flowers down, waits or pays, and spends the coins', async () => {
  const ui = await open(MagicModule);
  const places = () => Array.from({ length: 6 }, (_, i) => ui.list1.getChildAt(i).status.selectedIndex);
  expect(places()).toEqual([2, 1, 0, 0, 0, 0]);
  await tap(ui.list1.getChildAt(1).rect, 100);
  expect(places()).toEqual([1, 2, 0, 0, 0, 0]);

  // By hand on the second place: the amount begins with all that it takes.
  await tap(ui.list2.getChildAt(0));
  const amount = view(MagicFlowerInfoModule);
  expect([amount.countLab1.text, amount.countLab2.text, amount.countLab3.text]).toEqual(['10', '10', '100']);
  await tap(amount.btn_sub, 100);
  await tap(amount.btn_do);
  expect([places(), ui.list2.getChildAt(0).countLab.text]).toEqual([[2, 3, 0, 0, 0, 0], '5']);
  await tap(ui.btn_put, 300);
  expect([places(), ui.bagLab.visible]).toEqual([[3, 3, 0, 0, 0, 0], true]);

  const place = ui.list1.getChildAt(1);
  expect([place.valueLab.text, place.btn_do.costLab.text, place.btn_get.visible]).toEqual(['00:29:59', '6', false]);
  await tap(place.btn_do);
  await tap(view(AlertModule).btn_sure);
  expect([place.btn_get.visible, place.btn_do.visible]).toEqual([true, false]);
  await tap(place.btn_get);
  expect(view(MagicReward2Module).reward1.desLab.text).toBe('普通 90');
  expect([count(MagicItem.coin), ui.countLab1.text, places()[1]]).toEqual([90, '90', 2]);

  Mgr.module.closeModule(MagicReward2Module);
  await play.pass(OPENED);
  await tap(ui.tab2);
  const [seeds] = [ui.elist.getChildAt(0)];
  await tap(seeds.btn_cost);
  await tap(view(AlertModule).btn_sure);
  expect([count(MagicItem.coin), count(TICKET), ui.elist.getChildAt(0).limitLab.text]).toEqual([
    60,
    5,
    '活动限购：29/30',
  ]);
});

it('opens flowers in the book, and raises them', async () => {
  change((player) => Object.assign(magicFlower(player, FLAME), { status: 1, seed: 3 }));
  Mgr.data.Main.Magic.unlockFlower(FLAME);
  Mgr.data.Main.Magic.addSeed(FLAME, 3);
  const ui = await open(MagicBookModule);
  const tickets = count(TICKET);
  expect([ui.pageList.numItems, ui.btn_left.visible, ui.btn_right.visible]).toEqual([3, false, true]);
  await tap(ui.btn_useB.btn_do, 100);
  expect(view(MagicReward1Module)).toBeUndefined();
  await tap(ui.useItem1, 100);
  play.lag = 1500;
  await tap(ui.btn_useB.btn_do, 400);
  // Another kind before the answer would cover what this one brings.
  await tap(ui.useItem2, 100);
  await tap(ui.btn_useB.btn_do, 3000);
  play.lag = 0;
  expect([view(MagicReward1Module).nameLab.text.slice(0, 3), count(TICKET)]).toEqual(['魔法·', tickets - 1]);
  expect(count(OTHER_TICKET)).toBe(1);
  Mgr.module.closeModule(MagicReward1Module);
  await play.pass(OPENED);

  await tap(ui.btn_select, 200);
  ui.filterBox.input.text = '焰心';
  ui.filterBox.input.displayObject.event('input');
  await play.pass(100);
  expect([ui.list.numItems, ui.list.getChildAt(0).nameLab.text]).toEqual([1, '焰心']);
  const flower = Mgr.cfg.row('GildingVariationFlower', FLAME)!;
  Mgr.module.openModule(MagicBookInfoModule, [flower, [flower]]);
  await play.pass(OPENED);
  const page = view(MagicBookInfoModule);
  expect([page.valueLab1.text, page.valueLab4.text, page.btn_uplevel.txt_upCount.text]).toEqual(['1', '6%', '100']);
  await tap(page.btn_uplevel, 300);
  expect([page.valueLab1.text, page.btn_uplevel.grayed]).toEqual(['2', true]);

  const record = await open(MagicBookRecordModule);
  expect(record.des.desLab.text).toContain('打开了');
});

it('asks friends for help and takes the bonus', async () => {
  const ui = await open(MagicFriendModule);
  expect([ui.btn_do.visible, ui.btn_get.grayed, ui.head0.visible]).toEqual([true, true, false]);
  await tap(ui.btn_do, 61_000);
  expect([ui.btn_do.visible, ui.btn_get.grayed, ui.head0.visible]).toEqual([false, false, true]);
  Mgr.module.closeModule(MagicFriendModule);
  await play.pass(OPENED);
  const later = await open(MagicFriendModule);
  expect([later.head0.visible, later.head1.visible, later.pbImg.width, later.btn_get.grayed]).toEqual([
    true,
    false,
    76.8,
    false,
  ]);
  await tap(later.btn_get, 300);
  expect(later.btn_get.text).toMatch(/^01:59:5/);
});

it('brings points for the day’s tasks, which open the tiers of the month card', async () => {
  const help = await open(MagicFriendModule);
  expect([help.btn_add.visible, help.desLab6.text]).toEqual([true, '今天收获的魔法花：0/10']);
  const ui = await open(MagicModule);
  expect(ui.tab3.visible).toBe(true);
  change((player) => player.bag.add(FixedItemId.MagicCardPoint, 8));
  await play.pass(1500);
  await breakLine(() => tap(ui.tab3));
  expect([ui.countLab3.text, ui.list5.numItems, told.pop()]).toEqual(['8', 3, '请确认网络连接是否正常']);
  await tap(ui.tab1);

  const { id, count: need } = Mgr.task.getTasks(cardActivity()!.activityId)[0];
  const { taskType } = Mgr.cfg.row('ContractTask', id)!;
  change((player) => countWork(player, taskType, need));
  Mgr.task.addTaskValue(taskType, need);
  await play.pass(1500);
  expect(ui.countLab3.text).toBe('10');

  await tap(ui.tab3);
  const tier = ui.list4.getChildAt(0);
  const before = count(FixedItemId.Gold);
  expect([tier.reward1.status.selectedIndex, tier.reward2.lock.selectedIndex]).toEqual([1, 0]);
  for (let i = 0; i < 2; i++) await tap(tier.reward1);
  expect([count(FixedItemId.Gold) - before, tier.reward1.status.selectedIndex, told]).toEqual([2000, 2, ['已领取']]);
  // The other reward is for the owner of the card. Whoever has its flower is promised something else.
  change(({ bag }) => bag.add(cardOf('星语'), 1));
  await play.pass(1500);
  await tap(tier.reward2);
  expect(view(MagicUnlockModule).list.getChildAt(3).desLab.text).toBe('还能得到钻石');
  await tap(view(MagicUnlockModule).btn_buy.btnTab, 3000);
  expect([Mgr.module.isOpen(MagicUnlockModule), ui.countLab3.text]).toEqual([false, '30']);
  const owned = ui.list4.getChildAt(0).reward2;
  expect([owned.lock.selectedIndex, owned.status.selectedIndex]).toEqual([1, 1]);
  expect([help.btn_add.visible, help.desLab6.text]).toEqual([false, '今天收获的魔法花：0/15']);
});

it('goes with its season, as the next one has another card', async () => {
  const card = cardActivity()!;
  const { endTime } = card;
  Object.assign(card, { endTime: play.now / 1000 + 3 });
  await open(MagicModule);
  await play.pass(5000);
  expect(Mgr.module.isOpen(MagicModule)).toBe(false);
  Object.assign(card, { endTime });
});

it('leaves nothing to do at a friend whom others have helped enough meanwhile', async () => {
  const [friend, ...others] = [1, 2, 3, 4, 5, 6].map((id) => new BareClient({ server: play.game }, id));
  for (const one of [friend, ...others]) one.ask('C_GAME_INFO');
  friend.ask('C_GILDING_HELP_OPEN');
  controllers.main.visitFriend(Object.assign(FriendInfo.of(friend.id), { canHelp: true }));
  await play.pass(3000);
  for (const one of others) one.ask('C_GILDING_HELP', { friendId: friend.id });
  const house = Mgr.sceneView.getNpc(MapUnit.MagicHouse) as any;
  Mgr.scene.setMapPosition(house.mapX, house.mapY);
  await play.pass(100);
  const { friendIcon } = house;
  const couldHelp = friendIcon.visible;
  await tap(friendIcon);
  expect([couldHelp, friendIcon.visible]).toEqual([true, false]);
});
