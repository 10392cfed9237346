import { expect, it, vi } from 'vitest';
import { cardOf } from '../../../../content/tables/flowers';
import { diamond, item, type Rows } from '../../../../content/tables/rows';
import { inGarden } from '../../../../test/inGarden';
import { ActAndFunType, FixedItemId, LimitGiftType } from '../../../core/config/ids';
import { serverTime } from '../../../core/framework/time/serverTime';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { RechargeEnum, RechargePage } from '../../../core/session/records/kinds';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { purchase } from '../purchases';

const { GiftAllModule, GiftAllModule2, GiftOneModule, GiftLevelModule, WaterGiftModule, GiftCircleModule } = ModuleId;
const { MainModule, RewardAlertModule, LevelUpModule, FlowerAlertModule, ItemSourceModule } = ModuleId;
const { Diamond, Water, Exp } = FixedItemId;
const F = ActAndFunType;

/** Sold among the others until a quarter past twelve. */
const QUARTER_PAST = new Date(2026, 4, 20, 12, 15).getTime();
const SHORT = 901;
/** The way to a pack among the sources of water. */
const TO_WATER = 1021;
const rows: Rows = {
  Activity: [
    { activityId: 1, funId: F.LIMIT_GIFT2, level: 1, timeType: 1, param: SHORT, endTime: QUARTER_PAST / 1000 },
  ],
  PaymentPrice: [{ id: 99, priceRMB: 1, originalRMB: 2 }],
  PaymentLevel: [
    {
      goodId: SHORT,
      type: 5,
      rewardItems: [diamond(7)],
      rechargeId: 99,
      endTime: QUARTER_PAST / 1000,
      bg: 'gift_lake',
      sIcon: 'gift_care',
      giftIcon: 'gift_care',
      giftName: 'gift_care',
    },
  ],
};

const { play, told, enter, change, view, player, count, open, tap, icon, breakLine } = inGarden({
  level: 30,
  rows: [rows],
});

const both = (id: number) => [Mgr.data.isOwned(id) ? 1 : count(id), player().bag.count(id)];
/** The platform answers, and the goods come. */
const buy = async (button: any) => {
  await tap(button.btnTab, 4000);
  expect(Mgr.module.isOpen(RewardAlertModule)).toBe(true);
  Mgr.module.closeModule(RewardAlertModule);
  await play.pass(700);
};

it('sells a pack once, from its icon beside the garden to what is in it', async () => {
  await tap(icon(F.LIMIT_GIFT));
  const ui = view(GiftAllModule);
  expect([ui.list.numItems, ui.flower.titleLab.text, ui.flower.timeLab.text]).toEqual([
    4,
    '紫雾花礼',
    expect.stringMatching(/^剩余107:\d\d:\d\d$/),
  ]);
  // Another page for each kind of pack, and no way past the last.
  const pages = [];
  for (const _ of [1, 2, 3, 4]) {
    pages.push([ui.statue.selectedIndex, ui.btn_left.visible, ui.btn_right.visible]);
    await tap(ui.btn_right, 100);
  }
  expect(pages).toEqual([
    [0, false, true],
    [0, true, true],
    [2, true, true],
    [1, true, false],
  ]);
  expect(ui.flower2.countLab.text).toBe('+300');

  await tap(ui.list.getChildAt(0), 100);
  const [flower, speedUp] = [cardOf('紫雾'), count(FixedItemId.SpeedUp)];
  await buy(ui.flower.btn_buy);
  expect([both(flower), both(FixedItemId.SpeedUp)]).toEqual([
    [1, 1],
    [speedUp + 8, speedUp + 8],
  ]);
  expect(Mgr.module.isOpen(GiftAllModule)).toBe(false);
  for (const again of [async () => {}, enter]) {
    await again();
    expect((await open(GiftAllModule)).list.numItems).toBe(3);
  }
});

it('leads from a decoration to its pack, with all that is in it', async () => {
  const { wayId } = Mgr.cfg.rows('Toft').find(({ funId }) => funId === F.Dress_Gift)!;
  Mgr.way.goto(wayId);
  await play.pass(700);
  const { statue, dress } = view(GiftAllModule);
  expect([statue.selectedIndex, dress.dressList.numItems]).toEqual([1, 4]);
});

it('goes on with the other packs when one ends before the eyes of the player', async () => {
  const ui = await open(GiftAllModule2);
  expect([ui.list.numItems, ui.flower.priceLab.text, ui.flower.img_zk.visible]).toEqual([4, '￥2', false]);
  await play.pass(QUARTER_PAST - 3000 - serverTime(), 500);
  expect(ui.flower.timeLab.text).toMatch(/^剩余00:00:0[23]$/);
  await play.pass(4000);
  expect([ui.list.numItems, ui.flower.titleLab.text]).toEqual([3, '花匠百宝袋']);

  for (const { param } of Mgr.way.getActivityData(F.LIMIT_GIFT2)) Mgr.data.Main.Gift.addGiftBuy(Number(param));
  Mgr.way.updateActivity();
  Mgr.module.closeModule(GiftAllModule2);
  await play.pass(700);
  await open(GiftAllModule2);
  expect(Mgr.module.isOpen(GiftAllModule2)).toBe(false);
  // One that is sold alone tells its time as well, and has none when it is over.
  Mgr.way.goto(TO_WATER);
  await play.pass(700);
  expect([view(GiftOneModule).titleLab.text, view(GiftOneModule).timeLab.text]).toEqual([
    '清泉水滴',
    expect.stringMatching(/^剩余10\d:/),
  ]);
  Mgr.module.closeModule(GiftOneModule);
  await play.pass(700);
  await open(GiftOneModule, [SHORT, 2]);
  expect(Mgr.module.isOpen(GiftOneModule)).toBe(false);
});

it('offers a pack with a new level, and stays with those that are left', async () => {
  change(({ bag }) => bag.add(Exp, play.game.tables.row('UserLevel', 35)!.exp - bag.count(Exp)));
  await play.until('the new level', () => view(LevelUpModule)?.touchable);
  await tap(view(LevelUpModule).btn_ok);
  Mgr.module.closeModule(FlowerAlertModule);
  await play.pass(700);
  const ui = view(GiftLevelModule);
  const shown = () => [ui.titleLab.text, ui.btn_left.visible, ui.btn_right.visible];
  expect(shown()).toEqual(['园主礼包', true, false]);
  await tap(ui.btn_left, 100);
  expect(shown()).toEqual(['花宴礼包', false, true]);
  await tap(ui.btn_right, 100);

  // The one that he looks at ends, and is the last.
  Mgr.data.Main.Gift.addGiftEndTime(1006, serverTime() + 1500);
  await tap(ui.btn_left, 100);
  await tap(ui.btn_right, 3000);
  expect(shown()).toEqual(['花宴礼包', false, false]);
  const diamonds = count(Diamond);
  await buy(ui.btn_buy);
  expect(both(Diamond)).toEqual([diamonds + 450, diamonds + 450]);
  expect(Mgr.data.User.isRising).toBe(false);
  await open(GiftLevelModule);
  expect(Mgr.module.isOpen(GiftLevelModule)).toBe(false);
});

it('sells water to whoever has run dry, more of it each time', async () => {
  await open(WaterGiftModule, 2);
  expect([Mgr.module.isOpen(WaterGiftModule), Mgr.module.isOpen(ItemSourceModule)]).toEqual([false, true]);
  Mgr.module.closeModule(ItemSourceModule);
  for (const [amount, isLast] of [
    [80, false],
    [260, true],
  ] as const) {
    controllers.main.getLimitGift(LimitGiftType.Water);
    await play.pass(1500);
    const ui = view(WaterGiftModule);
    expect([ui.countLab.text, ui.btn_left.visible, icon(F.WATER_GIFT_LIMIT).visible]).toEqual([
      `${amount}`,
      isLast,
      true,
    ]);
    const water = count(Water);
    await tap(ui.btn_buy, 4000);
    expect(both(Water)).toEqual([water + amount, water + amount]);
    expect([Mgr.module.isOpen(WaterGiftModule), icon(F.WATER_GIFT_LIMIT).visible]).toEqual([false, false]);
  }
});

it('gives a reward for two flowers of a tour, and another for all of them', async () => {
  // It stands below those that the column shows first.
  view(MainModule).rightIcons.icons.scrollPane.scrollToView(icon(F.Circle_Gift));
  await tap(icon(F.Circle_Gift));
  const ui = view(GiftCircleModule);
  const cells = () => [0, 1].map((i) => ui.rewardList.getChildAt(i));
  const buttons = () => cells().map(({ btn_do }) => [btn_do.text, btn_do.grayed]);
  const waiting = ['领取', true];
  const [flowers, names] = [() => ui.flowerList, ['珊瑚', '白蝶', '晚霞']];
  expect([ui.indexLab.text, buttons()]).toEqual(['1/2', [waiting, waiting]]);
  for (const { btn_do } of cells()) await tap(btn_do, 100);
  expect(told).toEqual(['集齐2张花卡才能领取', '集齐3张花卡才能领取']);
  for (const turned of ['2/2', '1/2']) {
    await tap(ui.btn_right, 100);
    expect(ui.indexLab.text).toBe(turned);
  }
  for (const i of [0, 1]) {
    await tap(flowers().getChildAt(i).btn_do);
    // The tour asks again for its rewards.
    await breakLine();
    expect(view(GiftOneModule).timeLab.visible).toBe(false);
    await buy(view(GiftOneModule).btn_buy);
    expect([Mgr.module.isOpen(GiftOneModule), both(cardOf(names[i]))]).toEqual([false, [1, 1]]);
  }
  expect(buttons()).toEqual([['领取', false], waiting]);
  const diamonds = count(Diamond);
  for (const _ of [1, 2]) play.tap(cells()[0].btn_do);
  await play.pass(1500);
  expect([both(Diamond), buttons()[0]]).toEqual([
    [diamonds + 60, diamonds + 60],
    ['已领取', true],
  ]);
  Mgr.module.closeModule(RewardAlertModule);

  // Whoever has what the whole set brings gets something else.
  change(({ bag }) => bag.give(['晚霞', '紫雾'].map((name) => item(cardOf(name), 1))));
  await enter();
  const again = await open(GiftCircleModule, 3001);
  const last = again.rewardList.getChildAt(1);
  expect([last.countLab.text, last.btn_do.grayed]).toEqual(['120', false]);
  await tap(last.btn_do, 1500);
  expect(both(Diamond)).toEqual([diamonds + 180, diamonds + 180]);
});

it('closes a tour when there is none', async () => {
  const tours = vi.spyOn(Mgr.cfg, 'getAbleTourGiftCfg').mockReturnValue([]);
  await open(GiftCircleModule);
  expect(Mgr.module.isOpen(GiftCircleModule)).toBe(false);
  tours.mockRestore();
});

it.each([
  ['a pack that the player has', RechargeEnum.pay_level, 3001],
  ['a pack of a later level', RechargeEnum.pay_level, 1003],
  ['water that nobody offers', RechargeEnum.pay_limit, 4003],
])('refuses %s', async (_, kind, id) => {
  purchase({ id, kind, page: RechargePage.GIFTBAG, priceId: 99 });
  await play.pass(3000);
  expect(told).toEqual([expect.stringMatching(/^下单失败/)]);
});
