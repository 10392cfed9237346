import { expect, it } from 'vitest';
import { differences } from '../../../../test/agreement';
import { inGarden } from '../../../../test/inGarden';
import { ActAndFunType } from '../../../core/config/ids';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { mapState } from '../../scene/garden';
import { CardItem } from './plan';
import { openPools } from './pools';

const { CardModule, CardShowAlertModule, CardStoryModule, CardCallModule, CardGiftModule, Card2Module } = ModuleId;
const { CardShopModule, CardOnlyModule, CardBookModule } = ModuleId;
const { AlertModule, ItemSourceModule } = ModuleId;
const { ticket, stamp, recall, craftTicket } = CardItem;
const { CARD } = ActAndFunType;
const WAY = 1074;
const EVENING = 1;
const DRAWN = 3000;

const { play, told, count, change, enter, open, tap, view, icon, loseAnswer } = inGarden({
  level: 12,
  scenario: 'next',
  prepare: ({ bag }) => bag.give({ [ticket]: 40, [recall]: 1 }),
});
const luck = () => Number(view(CardModule).luckLab.text);

it('draws one or ten, turns the cards over, and gives them once', async () => {
  const ui = await open(CardModule, EVENING);
  expect([ui.tabList.numItems, ui.btn_1.touchable, ui.countLab.text]).toEqual([3, true, '40']);
  await tap(ui.btn_2, 300);
  // Nothing else is drawn meanwhile.
  await tap(ui.btn_1, 100);
  // The cards are there before they are seen.
  expect([count(ticket), ui.rect.visible, view(CardShowAlertModule)]).toEqual([30, true, undefined]);
  await play.pass(DRAWN);
  const cards = view(CardShowAlertModule);
  expect([ui.rect.visible, count(stamp) >= 10, cards.card1.card.isBack.selectedIndex]).toEqual([false, true, 1]);
  await tap(cards.card1, 4500);
  expect([cards.card1, cards.card2].map(({ card }) => card.isBack.selectedIndex)).toEqual([0, 1]);
  for (const _ of [1, 2, 3]) if (view(CardShowAlertModule)) await tap(cards.btn_get);
  expect(view(CardShowAlertModule)).toBeUndefined();

  await tap(ui.btn_1, DRAWN);
  await tap(view(CardShowAlertModule).btn_get, 200);
  await tap(view(CardShowAlertModule).btn_get);
  expect([count(ticket), ui.countLab.text, ui.btn_1.touchable]).toEqual([29, '29', true]);
  await play.pass(2000);
  expect(differences(play)).toEqual([]);
});

it('shows what was drawn before it draws again, also to whoever has left the page meanwhile', async () => {
  await tap((await open(CardModule, EVENING)).btn_1, 300);
  Mgr.module.closeModule(CardModule);
  await play.pass(400);
  const { rect } = await open(CardModule, EVENING);
  expect(rect.visible).toBe(true);
  await play.pass(DRAWN);
  expect([rect.visible, !!view(CardShowAlertModule)]).toEqual([false, true]);
});

it('shows what was drawn after the story for which the player has left', async () => {
  await tap((await open(CardModule, EVENING)).btn_1, 300);
  Mgr.module.closeModule(CardModule);
  mapState.isStoryShowing = true;
  await play.pass(DRAWN);
  expect(Mgr.module.getOpenModules()).toEqual([]);
  mapState.isStoryShowing = false;
  await play.pass(1500);
  expect(Mgr.module.getOpenModules()).toEqual([CardShowAlertModule]);
});

it('can draw again after a refusal, and is paid once when the answer got lost', async () => {
  const ui = await open(CardModule, EVENING);
  const tickets = count(ticket);
  // They were spent elsewhere, and the client hasn't heard of it.
  change(({ bag }) => bag.add(ticket, -tickets));
  Mgr.data.setItem(ticket, tickets);
  await tap(ui.btn_1, 500);
  expect([told.length, ui.btn_1.touchable, view(CardShowAlertModule)]).toEqual([1, true, undefined]);
  change(({ bag }) => bag.add(ticket, 5));
  await play.pass(1500);

  await loseAnswer('C_LOTTERY', () => tap(ui.btn_1));
  await play.pass(DRAWN);
  expect([count(ticket), ui.btn_1.touchable, ui.rect.visible]).toEqual([4, true, false]);
  expect(view(CardShowAlertModule)).toBeDefined();
  expect(differences(play)).toEqual([]);
});

it('turns a rare card over by itself, and once more when it was there already', async () => {
  const [best] = Mgr.cfg.rowsBy('LotteryItem', 'activityId', 1740001);
  const { card100 } = await open(CardShowAlertModule, [{ lotteryId: best.id, isReplace: 1 }]);
  const { isBack, nameLab, replaceLab } = card100.card;
  const seen = () => [isBack.selectedIndex, nameLab.text, replaceLab.text];
  const name = Mgr.cfg.getItemName(Number(best.rewardItems[0].entityID));
  expect(isBack.selectedIndex).toBe(1);
  await play.pass(2500);
  expect(seen()).toEqual([0, name, '']);
  await play.pass(1500);
  expect(seen()).toEqual([0, '花签', name]);
});

it('goes on with the next pool when one has ended, and with its luck', async () => {
  const ui = await open(CardModule, EVENING);
  await play.pass(500);
  const before = luck();
  const shown = () => Mgr.way.firstActivity(174)?.activityId;
  const first = shown();
  // What was sold for its flower goes with it, and the book of the stars with its own event.
  await open(CardOnlyModule, Mgr.cfg.row('Lottery', first!));
  expect(await open(CardBookModule)).toBeDefined();
  await play.pass(150_000, 200);
  expect(before).toBeGreaterThan(0);
  expect([first, shown(), ui.tabList.numItems, luck()]).toEqual([1740001, 1740101, 3, before]);
  expect([view(CardOnlyModule), view(CardBookModule)]).toEqual([undefined, undefined]);
});

it('tells where tickets come from, and pays once for each story', async () => {
  expect([icon(CARD).visible, icon(CARD).redPoint.visible]).toEqual([true, true]);
  Mgr.way.goto(WAY);
  await play.pass(700);
  const ui = view(CardModule);
  await tap(ui.btn_2);
  await tap(view(ItemSourceModule).list.getChildAt(0).btn_go);
  expect(view(CardGiftModule).titleLab.text).toBe('夜色花牌');
  await tap(view(CardGiftModule).btn_close);

  const tickets = count(ticket);
  for (const page of [0, 2]) {
    await tap(ui.tabList.getChildAt(page));
    await tap(ui.btn_show);
    const story = view(CardStoryModule);
    for (const _ of [1, 2]) play.tap(story.btn_get);
    await play.pass(1500);
    expect([story.status.selectedIndex, ui.btn_show.redPoint.visible]).toEqual([1, false]);
    await tap(story.btn_sure);
  }
  expect([count(ticket) - tickets, icon(CARD).redPoint.visible]).toEqual([5, false]);
});

it('gives the same on both ends, whatever the pools hold', async () => {
  change(({ bag }) => bag.give({ [ticket]: 200, [craftTicket]: 100 }));
  const { btn_book } = await open(CardModule);
  expect(btn_book.redPoint.visible).toBe(false);
  for (const { pool } of openPools()) {
    for (let i = 0; i < 10; i++) {
      controllers.events.getCard(pool.activityId, 10);
      await play.pass(DRAWN);
    }
  }
  // New stars fill a box of the book.
  expect([differences(play), count(craftTicket), btn_book.redPoint.visible]).toEqual([[], 0, true]);
});

it('brings a star of the past back for a ticket', async () => {
  const ui = await open(CardCallModule);
  const tile = ui.panel.getChildAt(0);
  const tickets = count(recall);
  await tap(tile.btn_cost);
  await tap(view(AlertModule).btn_sure, 1500);
  expect([tickets - count(recall), tile.btn_cost.visible, tile.btn_do.text]).toEqual([
    1,
    false,
    expect.stringMatching(/^71:59:/),
  ]);
  // So it is after the next login, wherever he comes from.
  await enter();
  const { panel } = await open(CardCallModule);
  await play.pass(500);
  await tap(panel.getChildAt(0).btn_do);
  const pool = view(Card2Module);
  await tap(pool.btn_1, DRAWN);
  expect([view(CardShowAlertModule) !== undefined, told]).toEqual([true, []]);
  // Its shop closes with it, three days later.
  Mgr.module.closeModule(CardShowAlertModule);
  await play.pass(700);
  await tap(pool.btn_shop, 3000);
  expect(view(CardShopModule).list.numChildren).toBeGreaterThan(0);
  await play.pass(3 * 86_400_000, 600_000);
  expect(view(CardShopModule)).toBeUndefined();
});

it('shows whoever comes for the first time where tickets are', async () => {
  const ui = await open(CardModule);
  Mgr.guide.isOpen = true;
  Mgr.data.guide.startupWeak(Mgr.cfg.row('Lottery', 1740001)!.firstGuide);
  // The old lady has said it.
  for (let taps = 0; taps < 4 && Mgr.data.guide.stepId < 2; taps++) await tap(ui.desLab, 1500);
  expect([Mgr.guide.isRunning, Mgr.data.guide.stepId]).toEqual([true, 2]);
  await tap(ui.btn_show, 1500);
  expect([Mgr.guide.isRunning, Mgr.module.isOpen(CardStoryModule)]).toEqual([false, true]);
  Mgr.guide.isOpen = false;
});
