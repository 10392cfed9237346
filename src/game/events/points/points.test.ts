import { expect, it, vi } from 'vitest';
import { boxTasks } from '../../../../server/game/areas/events/points';
import { inGarden } from '../../../../test/inGarden';
import { ActAndFunType, FixedItemId } from '../../../core/config/ids';
import { controllers } from '../../../core/session/controller/controllers';
import { pointPlans } from '../../../core/session/events/pointPlans';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { TopEffectPlay } from '../../../widgets/topEffectPlay';

const { open, tap, count, player, change, play, loseAnswer, view } = inGarden({ level: 12, scenario: 'all' });
const [GOAL, , , INVITATION, BADGE] = pointPlans.map(({ points }) => points!);
const WATERING = 15_702;
const DAISY = 40011001;
const { Gold, Diamond } = FixedItemId;
const workOf = (taskId: number): [counter: number, amount: number, itemId: number] => {
  const { taskType, itemId } = Mgr.cfg.row('SurpriseBoxTask', taskId)!;
  return [taskType, 1, itemId];
};
const both = (id: number) => [count(id), player().bag.count(id)];

it('exchanges points, also when the answer is lost', async () => {
  change(({ bag }) => bag.give({ [GOAL]: 12, [Diamond]: 100 }));
  const ui = await open(ModuleId.GoalsModule);
  expect(ui.countLab.text).toBe('12');
  const gold = count(Gold);
  await tap(ui.list.getChildAt(0).btn_do);
  const amount = view(ModuleId.GoalExchangeModule)!;
  await loseAnswer('C_GOALS_EXCHANGE', () => tap(amount.btn_cost));
  expect([both(GOAL), both(Gold)]).toEqual([
    [7, 7],
    [gold + 3000, gold + 3000],
  ]);
});

it('shows no clock at the pack once its wait is paid for', async () => {
  change(({ bag }) => bag.add(Diamond, 100));
  const ui = await open(ModuleId.GoalsModule);
  const shown = () => [ui.timeBox, ui.timeLab, ui.btn_fresh].map(({ visible }) => visible);
  await tap(ui.btn_buy);
  await tap(view(ModuleId.AlertModule).btn_sure);
  expect(shown()).toEqual([true, true, true]);
  await tap(view(ModuleId.RewardAlertModule).btn_ok, 2500);
  await tap(ui.btn_fresh);
  expect(shown()).toEqual([false, false, false]);
});

it('pays for flowers, lets the next order wait, and turns all points into gold', async () => {
  change(({ bag, game }) => {
    for (const { flowerId } of game.tables.rows('Flower')) bag.add(flowerId, 30);
    bag.add(INVITATION, 5);
  });
  const ui = await open(ModuleId.HunddadAdurorModule);
  const orders = Mgr.data.Activity.HunddadAduror.order;
  const [{ target, reward }] = orders.getValues();
  const [flower, asked] = [target[0].id, target[0].count];
  const points = reward.find(({ id }) => id === INVITATION)!.count;
  const had = count(flower);
  const row = ui.list.getChildAt(0);
  await tap(row.btn_do);
  expect([both(flower), both(INVITATION)]).toEqual([
    [had - asked, had - asked],
    [5 + points, 5 + points],
  ]);
  expect(row.status.selectedIndex).toBe(1);
  await tap(row.btn_cost, 2500);
  expect(row.status.selectedIndex).toBe(1);
  await tap(row.btn_cost);
  expect(row.status.selectedIndex).toBe(0);

  const gold = count(Gold);
  await tap(ui.btn_right);
  const { btn_sure, countLab } = view(ModuleId.HunddadAdurorExchangeModule);
  // One more comes while he is asked.
  change(({ bag }) => bag.add(INVITATION, 1));
  await play.pass(1000);
  const told = Number(countLab.text);
  await tap(btn_sure);
  expect([told, both(INVITATION), both(Gold)]).toEqual([100 * (6 + points), [0, 0], [gold + told, gold + told]]);
});

it('opens a box once its task is done, and counts the work as the server does', async () => {
  const [{ activityId }] = Mgr.way.getActivityData(ActAndFunType.Amazing_Box);
  const ui = await open(ModuleId.AmazingBoxModule);
  const progress = Mgr.cfg.row('SurpriseBoxTask', WATERING)!.progress - 1;
  change((player) => Object.assign(boxTasks(player).places, { 1: { taskId: WATERING, quality: 3, progress } }));
  controllers.events.getBoxInfo(activityId);
  await play.pass(500);
  expect([ui.btn_speed.visible, ui.btn_finish.visible]).toEqual([true, false]);

  const garden = controllers.garden;
  garden.plantFarm(DAISY, [1]);
  await play.pass(500);
  garden.waterFarm(Mgr.data.Scene.getAllWaterFarms());
  await play.pass(500);
  expect(Mgr.data.Activity.AmazingBox.getBoxTask(1)!.isComplete).toBe(true);
  await tap(ui.list.getChildAt(0).rect);
  const points = count(BADGE);
  await tap(ui.btn_finish);
  expect(both(BADGE)).toEqual([points + 8, points + 8]);
  // The chest of the third quality opens.
  expect(TopEffectPlay.me.isPlaying('surprise_box3')).toBe(true);
  await tap(ui.list.getChildAt(1).btn_do);
  const { AmazingBox } = Mgr.data.Activity;
  const task = AmazingBox.getBoxTask(2)!;
  const work = () => AmazingBox.addTaskValue(...workOf(task.id));
  vi.spyOn(Mgr.way, 'checkOpen').mockReturnValueOnce(false);
  work();
  expect(task.finishCount).toBe(0);
  work();
  expect(task.finishCount).toBe(1);
});

it('changes a task for another one each time', async () => {
  change(({ bag }) => bag.add(Diamond, 100));
  const ui = await open(ModuleId.AmazingBoxModule);
  const taskIds: number[] = [];
  for (let i = 0; i < 15; i++) {
    taskIds.push(Mgr.data.Activity.AmazingBox.getBoxTask(1)!.id);
    await tap(ui.btn_fresh);
  }
  expect(taskIds.filter((id, i) => id === taskIds[i - 1])).toEqual([]);
});
