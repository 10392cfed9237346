import { expect, it } from 'vitest';
import { mailsOf } from '../../../../server/game/letters';
import { inGarden } from '../../../../test/inGarden';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { votePlan } from './plan';
import { poolSize } from './rules';

const { open, tap, count, player, change, play, view, told, loseAnswer } = inGarden({ level: 12, scenario: 'ending' });
const TICKET = votePlan.items![0];

it('lets the pool grow with votes and gifts, up to a limit', () => {
  const pool = { pollNum: 100, coefficient: 1, addCoefficient: 0.05, maxCoefficient: 1.5 };
  const cases = [
    [67, 12, 251],
    [0, 0, 100],
    [10, 2, 121],
  ];
  for (const [votes, gifts, size] of cases)
    expect([votes, gifts, poolSize(pool, votes, gifts)]).toEqual([votes, gifts, size]);
});

it('takes a side once, counts votes once, and shares the pool among those who chose the winner', async () => {
  let ui = await open(ModuleId.WeekendPkModule);
  await tap(ui.btn_add);
  await tap(view(ModuleId.ItemSourceModule).list.getChildAt(0).btn_go);
  expect(view(ModuleId.TaskModule)).toBeDefined();
  change(({ bag }) => bag.add(TICKET, 60));
  ui = await open(ModuleId.WeekendPkModule);
  expect(ui.putLab1.text).toBe('??????');
  await tap(ui.putItem2.btn_do);
  await tap(view(ModuleId.AlertModule).btn_sure);
  expect([ui.putItem1.btn_do.visible, ui.putItem2.put.selectedIndex]).toEqual([false, 1]);
  await tap(ui.putItem2.btn_max);
  await loseAnswer('C_PK_VOTE', () => tap(ui.putItem2.btn_do));
  expect(ui.putItem2.putLab.text).toBe('0');
  await tap(ui.btn_close);
  ui = await open(ModuleId.WeekendPkModule);
  expect([count(TICKET), player().bag.count(TICKET), ui.valueLab.text]).toEqual([0, 0, '60']);
  await tap(ui.box0);
  expect(Mgr.data.Activity.isTaken(Mgr.way.firstActivity(votePlan.functionId)!.activityId, 18_601)).toBe(true);

  const letters = () => mailsOf(player()).filter(({ letter }) => letter.title === 'mail_vote').length;
  expect(letters()).toBe(0);
  await play.until('the end of the vote', () => ui.timeLab.text === '投票结束', 120_000);
  // Whoever comes too late sees who has won.
  Mgr.module.closeModuleAll([ModuleId.MainModule, ModuleId.WeekendPkModule]);
  change(({ bag }) => bag.add(TICKET, 1));
  await play.pass(700);
  await tap(ui.putItem2.btn_max);
  await tap(ui.putItem2.btn_do);
  expect([ui.putItem2.success.selectedIndex, told.at(-1)]).toEqual([1, '活动已经结束啦']);
  await play.until('the shares', () => letters() > 0, 120_000);
  await play.pass(120_000, 1000);
  expect(letters()).toBe(1);
  // The event has ended meanwhile, and with it what it was played with.
  expect([count(TICKET), player().bag.count(TICKET)]).toEqual([0, 0]);
});
