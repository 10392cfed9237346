import { expect, it } from 'vitest';
import { inGarden } from '../../../../test/inGarden';
import { FixedItemId } from '../../../core/config/ids';
import { serverTime } from '../../../core/framework/time/serverTime';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';

const { VIPModule, VipPrivilegeModule, VIPShopModule, VIPShopBuyModule } = ModuleId;
const { Gold, Diamond, Exp, Water } = FixedItemId;
const HOUR = 3_600_000;
const REWARD = 30;
/** 40 drops of water for 400 gold, three times a day. */
const WATER = 101;

const { play, view, open, tap, count, told, loseAnswer, breakLine, change } = inGarden({
  level: 6,
  prepare({ bag }) {
    bag.add(Gold, 10_000);
    bag.add(Diamond, 1000);
  },
});
const cell = (place: number) => view(VIPShopModule).list.getChildAt(place);
const bought = () => Mgr.data.Main.VIP.getHasBuy(WATER);

it('makes a VIP of whoever buys the card, and greets him with a present once a day', async () => {
  await open(VIPShopModule);
  await tap(cell(0).btn_cost);
  expect([told, view(VIPShopBuyModule)]).toEqual([['未开通贵宾'], undefined]);
  const before = count(Diamond);
  // Whoever comes back from paying may have lost the line.
  play.onAsk = (path) => path.endsWith('deliver') && play.cut();
  await tap(view(VIPModule).btn_buy.btnTab, 100);
  await play.until('the present', () => view(VipPrivilegeModule));
  play.onAsk = null;
  await play.pass(700);
  await loseAnswer('C_VIP_REWARD', () => tap(view(VipPrivilegeModule).btn_get));
  expect([view(VipPrivilegeModule), count(Diamond) - before, Mgr.data.User.isVipReward]).toEqual([
    undefined,
    REWARD,
    true,
  ]);
});

it('sells as many as its limit allows, and again after midnight', async () => {
  await open(VIPShopModule);
  await tap(cell(0).btn_cost);
  const dialog = view(VIPShopBuyModule);
  await tap(dialog.labelRect);
  view(ModuleId.InputNumModule).input.text = '2';
  await tap(view(ModuleId.InputNumModule).sureBtn);
  expect(dialog.buyLab.text).toBe('2');
  await tap(dialog.btn_max);
  expect([dialog.buyLab.text, dialog.btn_cost.costLab.text]).toEqual(['3', '1200']);
  const [gold, water] = [count(Gold), count(Water)];
  await loseAnswer('C_VIP_SHOP_BUY', () => tap(dialog.btn_cost));
  expect([bought(), count(Gold) - gold, count(Water) - water]).toEqual([3, -1200, 120]);
  expect(view(VIPShopBuyModule)).toBeUndefined();
  await tap(view(ModuleId.RewardAlertModule).btn_ok);
  await tap(cell(0).btn_cost);
  expect(told.at(-1)).toBe('已售罄');

  const special = Mgr.data.Main.VIP.specialDayId;
  await play.pass(13 * HOUR, HOUR / 6);
  await play.pass(2000);
  expect([bought(), Mgr.data.Main.VIP.specialDayId === special, Mgr.data.User.isVipReward]).toEqual([0, false, false]);
  expect(cell(0).btn_cost.countLab.text).toBe('400');
  // The new day's present has waited for him to leave the shop.
  Mgr.module.closeModule(VIPShopModule);
  await play.pass(2000);
  const diamonds = count(Diamond);
  // The line has died, and nobody knows it yet.
  play.isOnline = false;
  await tap(view(VipPrivilegeModule).btn_close);
  await breakLine();
  expect(count(Diamond) - diamonds).toBe(REWARD);

  await play.midnight();
  // Left open until the next day, it doesn't come again on a slow line.
  await play.midnight();
  play.lag = 3000;
  await tap(view(VipPrivilegeModule).btn_close, 2500);
  expect(view(VipPrivilegeModule)).toBeUndefined();
  play.lag = 0;

  await play.midnight();
  expect(view(VipPrivilegeModule)).toBeDefined();
  // A harvest that was still on its way brings a new level, whose screens take the place of all others.
  change(({ bag }) => bag.add(Exp, play.game.tables.row('UserLevel', 7)!.exp));
  await play.pass(3000);
  expect([view(VipPrivilegeModule), Mgr.data.User.isVipReward]).toEqual([undefined, true]);
});

it('leads to what the player is short of', async () => {
  await open(VIPShopModule);
  change(({ bag }) => bag.take(Gold, bag.count(Gold)));
  await play.pass(200);
  await tap(cell(0).btn_cost);
  await tap(view(VIPShopBuyModule).btn_cost);
  expect([view(ModuleId.ItemSourceModule) !== undefined, bought()]).toEqual([true, 0]);
});

it('tells on each page when the time as a VIP is over', async () => {
  const pages: [id: number, label: (ui: any) => { text: string }, data?: number][] = [
    [ModuleId.RechargeModule, ({ list }) => list.getChildAt(0).txt_des, 2],
    [VIPModule, ({ timeLab }) => timeLab],
    [VipPrivilegeModule, ({ timeLab }) => timeLab],
    [ModuleId.PersonalInfoModule, ({ vipLab }) => vipLab],
  ];
  for (const [id, label, data] of pages) {
    Mgr.data.User.vipTime = serverTime() + 90_000;
    Mgr.data.User.updateVIP();
    const ui = await open(id, data);
    const before = label(ui).text;
    await play.pass(90_000);
    expect([id, before, label(ui).text]).toEqual([id, '贵宾剩余01分钟', '未开通贵宾']);
    Mgr.module.closeModule(id);
  }
});
