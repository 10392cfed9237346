import { expect, it } from 'vitest';
import { needsPoints } from '../../../../server/game/areas/commerce/monthCard';
import { countWork } from '../../../../server/game/areas/progression/tasks';
import { inGarden } from '../../../../test/inGarden';
import { ActAndFunType, FixedItemId } from '../../../core/config/ids';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { flowerTiers, isTaken, tiersOf } from './monthCards';
import { Track } from './tracks';

const { BigMonthCardModule, BigMonthCardBuyModule, BigMonthCardExpModule } = ModuleId;
const { MonthCardPoint, Gold, Diamond } = FixedItemId;
const { Big_MonthCard } = ActAndFunType;
const POINTS = 22;

const { play, told, view, count, change, player, open, tap, icon, enter } = inGarden({
  level: 8,
  prepare: (player) => player.bag.add(MonthCardPoint, POINTS),
});

it('gives a reward for points, and two to the owner of the card', async () => {
  Mgr.data.User.addBind('wx', 1);
  expect(icon(Big_MonthCard).redPoint.visible).toBe(true);
  await tap(icon(Big_MonthCard));
  const ui = view(BigMonthCardModule);
  const rows = () => [0, 1, 2].map((i) => ui.rewardList.getChildAt(i));
  const claims = () =>
    rows().map(({ reward1, reward2 }) => [reward1.status.selectedIndex, reward2.status.selectedIndex]);
  expect([ui.levelLab.text, ui.desLab.text, claims()]).toEqual([
    '22',
    expect.stringContaining('/200'),
    [[1, 0], [1, 0], [0, 0]], // biome-ignore format: one line
  ]);

  const gold = count(Gold);
  for (let i = 0; i < 2; i++) await tap(rows()[0].reward1);
  await tap(rows()[2].reward1);
  expect([count(Gold) - gold, told]).toEqual([2000, ['已领取', '积分还不够']]);

  // What the card gives is for sale; bought, it holds also for the tiers that were reached before.
  await tap(rows()[0].reward2);
  const diamonds = count(Diamond);
  await tap(view(BigMonthCardBuyModule).btn_do.btnTab, 8000);
  expect([count(Diamond) - diamonds, ui.levelLab.text]).toEqual([300, '42']);
  expect(claims()).toEqual([
    [2, 1],
    [1, 1],
    [1, 1],
  ]);
  // The card makes him a VIP, who is given something each day.
  Mgr.module.closeModule(ModuleId.VipPrivilegeModule);
  await play.pass(1000);
  await tap(rows()[1].reward2);
  expect([count(Diamond) - diamonds, claims()[1]]).toEqual([300 + 30 + 30, [1, 2]]);

  await tap(ui.btn_exp);
  await tap(view(BigMonthCardExpModule).sureBtn.btnTab, 8000);
  expect(ui.levelLab.text).toBe('72');

  // Tasks give their points by themselves.
  await tap(ui.tab2);
  const task = ui.taskList.getChildAt(0);
  expect([task.nameLab.text, task.btn_go.visible, ui.redPoint1.visible]).toEqual(['丰收时节', true, true]);
  const [{ id, count: need }] = Mgr.task.getTasks(Mgr.way.firstActivity(141)!.activityId);
  const { taskType } = Mgr.cfg.row('ContractTask', id)!;
  change((player) => countWork(player, taskType, need));
  Mgr.task.addTaskValue(taskType, need);
  await play.pass(2000);
  expect(ui.levelLab.text).toBe('74');

  // It stays so for whoever comes back.
  await enter();
  const again = await open(BigMonthCardModule);
  await tap(again.tab2);
  // What is done stands last.
  const done = again.taskList.getChildAt(3);
  expect([again.levelLab.text, done.btn_go.visible, done.ylqImg.visible]).toEqual(['74', false, true]);
});

it('has nothing more for whoever took all that its page gives', async () => {
  change(({ bag }) => bag.add(MonthCardPoint, 200));
  const { activityId } = Mgr.way.firstActivity(141)!;
  const tiers = tiersOf(activityId);
  const free = tiers.slice(0, -1).map((tier) => [Track.common, tier] as const);
  for (const [track, tier] of [...free, ...tiers.map((one) => [Track.senior, one] as const)]) {
    if (isTaken(tier, track)) continue;
    controllers.offers.getBMCReward(activityId, track, tier.id);
    await play.pass(1000);
  }
  expect([icon(Big_MonthCard).redPoint.visible, flowerTiers(activityId), told]).toEqual([false, [], []]);
  // Nor are more points for sale.
  const { btn_exp } = await open(BigMonthCardModule);
  expect([btn_exp.visible, needsPoints(player(), Big_MonthCard)]).toEqual([false, false]);
});

it('is no longer for sale when it is over', async () => {
  Object.assign(Mgr.way.firstActivity(Big_MonthCard)!, { endTime: play.now / 1000 + 2 });
  await open(BigMonthCardBuyModule);
  await open(BigMonthCardExpModule, 1);
  const areOpen = () => [BigMonthCardBuyModule, BigMonthCardExpModule].map((id) => Mgr.module.isOpen(id));
  expect(areOpen()).toEqual([true, true]);
  await play.pass(2000);
  expect(areOpen()).toEqual([false, false]);
});
