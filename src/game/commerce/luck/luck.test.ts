import { expect, it, vi } from 'vitest';
import { differences } from '../../../../test/agreement';
import { inGarden } from '../../../../test/inGarden';
import { FixedItemId } from '../../../core/config/ids';
import { Mgr } from '../../../core/session/locator/mgr';
import { UserInfo } from '../../../core/session/records/userInfo';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { lampRun } from './luckDraw';
import { winText } from './luckTurnRecord';
import { stopAngle } from './wheel';

const { LuckTurnModule, LuckTurnGiftModule, LuckDrawModule } = ModuleId;
const { Diamond, Coupon } = FixedItemId;
const SPUN = 14_000;

const { play, told, count, change, open, tap, view, enter } = inGarden({ level: 12, scenario: 'all' });
const parts = ({ btn_do, timeLab }: any) => [btn_do.visible, timeLab.visible];

it('keeps a prize until the player has chosen, and turns again the next day', async () => {
  Mgr.data.User.addBind('wx', 1);
  const wheel = await open(LuckTurnModule);
  expect(parts(wheel)).toEqual([true, false]);
  const luck = vi.spyOn(play.game, 'random').mockReturnValue(0);
  await tap(wheel.btn_do.btnTab, SPUN);
  luck.mockRestore();
  expect([wheel.itemPanel.rotation, Mgr.module.isOpen(LuckTurnGiftModule)]).toEqual([stopAngle(1), true]);

  // He goes away without a choice, and comes back the next day.
  await tap(view(LuckTurnGiftModule).btn_close);
  expect(Mgr.module.isOpen(LuckTurnModule)).toBe(false);
  await play.midnight();
  await enter();
  await open(LuckTurnModule);
  const gift = view(LuckTurnGiftModule);
  const coupons = count(Coupon);
  await tap(gift.reward6);
  await tap(gift.btn_ok, 1500);
  expect([count(Coupon) - coupons, Mgr.module.isOpen(LuckTurnGiftModule)]).toEqual([20, false]);
  expect(parts(view(LuckTurnModule))).toEqual([false, true]);

  Mgr.module.closeModuleAll([ModuleId.MainModule]);
  await play.midnight();
  const next = await open(LuckTurnModule);
  expect(parts(next)).toEqual([true, false]);
  // What it wins is told also when it has come with a new level.
  Mgr.data.User.levelUp.isRunning = true;
  await tap(next.btn_do.btnTab, SPUN);
  expect(Mgr.module.isOpen(ModuleId.RewardAlertModule)).toBe(true);
});

it('lets the lamp run to a prize, and can be asked again after a refusal', async () => {
  change(({ bag }) => bag.add(Diamond, 10 - bag.count(Diamond)));
  await play.pass(1500);
  const ui = await open(LuckDrawModule);
  const lit = () => Array.from({ length: 10 }, (_, i) => ui[`item${i}`].show.selectedIndex);
  await tap(ui.btn_do, 1000);
  expect(lit()).toContain(1);
  await play.pass(7000);
  expect([lit().filter((show) => show === 2).length, ui.costLab.text]).toEqual([1, '10']);
  // The diamonds are gone, and the client hasn't heard of it.
  const diamonds = count(Diamond);
  Mgr.data.setItem(Diamond, 100);
  change(({ bag }) => bag.add(Diamond, -bag.count(Diamond)));
  await tap(ui.btn_do);
  expect(told.length).toBe(1);
  change(({ bag }) => bag.add(Diamond, Math.max(10, diamonds)));
  await play.pass(1500);
  await tap(ui.btn_do, 8000);
  expect(lit().filter((show) => show === 2).length).toBe(2);
  // The server has drawn, and the screen hasn't shown it yet: an impatient tap pays for nothing.
  change(({ bag }) => bag.add(Diamond, 500 - bag.count(Diamond)));
  await play.pass(1500);
  const { LuckTurn } = Mgr.data.CommonActivity;
  const [owned, [last]] = [count(Diamond), LuckTurn.takenId.splice(-1)];
  await tap(ui.btn_do, 1500);
  LuckTurn.addTaken(last);
  expect(count(Diamond)).toBe(owned);
  // Nor is it free, as the first one is, while the line hasn't told how many there were.
  await enter();
  play.lag = 1000;
  const { btn_do, costLab } = await open(LuckDrawModule);
  await tap(btn_do, 2500);
  play.lag = 0;
  expect([costLab.text, count(Diamond)]).toEqual(['20', owned]);
  await play.pass(2000);
  expect(differences(play)).toEqual([]);
});

it('shows what was drawn to whoever waits neither for the lamp nor for the line', async () => {
  change(({ bag }) => bag.add(Diamond, 5000));
  await play.pass(1500);
  const shown = vi.spyOn(Mgr.ani, 'showItemsGet');
  const drawn = () => Mgr.data.CommonActivity.LuckTurn.takenId.length;
  const before = drawn();
  for (const [lag, away] of [
    [0, 3000],
    [1500, 3000],
    [1500, 400],
  ]) {
    play.lag = 0;
    const { btn_do, btn_close } = await open(LuckDrawModule);
    play.lag = lag;
    await tap(btn_do, 200);
    await tap(btn_close, away);
  }
  // He is back before the last answer, and would draw again while the lamp runs.
  const { btn_do } = await open(LuckDrawModule);
  await play.pass(1500);
  await tap(btn_do, 12_000);
  play.lag = 0;
  expect([drawn() - before, shown.mock.calls.length]).toEqual([3, 3]);
  shown.mockRestore();
});

it('runs over all that was open', () => {
  expect([lampRun([0, 2, 5], 2), lampRun([7], 7)]).toEqual([
    [0, 2, 5, 0, 2, 5, 0, 2],
    [7, 7, 7],
  ]);
});

it('tells who won what, with his name as he wrote it', () => {
  Mgr.data.Main.addPlayer(Object.assign(new UserInfo(), { id: 7, name: '<b>' }));
  const card = Number(Mgr.cfg.row('Turntable', 1)!.rewardItems[0].entityID);
  const time = new Date(2026, 0, 2, 3, 4).getTime();
  const cases: [id: number, amount: number, isGrand: boolean, words: string][] = [
    [Diamond, 300, false, '<font color="#FF0000">300钻石</font>'],
    [Diamond, 80, false, '80钻石'],
    [card, 1, true, `<font color="#FF0000">${Mgr.cfg.getItemName(card)}</font>`],
  ];
  for (const [id, amount, isGrand, words] of cases) {
    const line = { userId: 7, time, ifPrize: Number(isGrand), item: new Map([[id, amount]]), indexId: 0 };
    expect(winText(line)).toBe(`01-02 03:04,恭喜<font color="#3AC1FE">&lt;b&gt;</font>转到了${words}`);
  }
});
