import { expect, it } from 'vitest';
import { diamond, gold, item, type Rows } from '../../../../content/tables/rows';
import { inGarden } from '../../../../test/inGarden';
import { exchangePage, rankPage, taskPage } from '../../../game/events/pages/lists';
import { FixedItemId, ItemKind, TaskType } from '../../config/ids';
import { ModuleId } from '../../ui/screen/moduleId';
import { screensIn } from '../../ui/screen/screen';
import { controllers } from '../controller/controllers';
import { Mgr } from '../locator/mgr';
import { eventFeature } from './eventFeature';
import type { EventPlan } from './plan';

const LANTERNS = 990;
const LIGHT = 20079900;
const SNOW = 40011001;
/** The lanterns are lit for a quarter of an hour, then anew. */
const FIRST = 9_900_001;
const NEXT = 9_900_002;
const QUARTER = 900;
const noon = new Date(2026, 4, 20, 12).getTime() / 1000;
const Page = { tasks: 99_001, shop: 99_002, ranks: 99_003 };

const plan: EventPlan = { functionId: LANTERNS, tasks: { table: 'Task', isOnIcon: true }, points: LIGHT };

/** Rows of one activity have its number as their own. */
function season(activityId: number, startTime: number) {
  return {
    Activity: [{ activityId, funId: LANTERNS, level: 1, timeType: 1, startTime, endTime: startTime + QUARTER }],
    Task: [
      {
        taskId: activityId,
        activityId,
        taskType: TaskType.planted,
        need: 2,
        rewardItems: [item(LIGHT, 5), gold(10)],
      },
    ],
    TaskProgressReward: [{ indexId: activityId, activityId, itemId: LIGHT, target: 5, rewardItems: [diamond(3)] }],
    ActivityProgressReward: [{ indexId: activityId, activityId, itemId: LIGHT, num: 5, rewardItems: [diamond(7)] }],
    RankActivity: [{ activityId, rankItemId: LIGHT, target: 1 }],
    ExchangeShop: [
      {
        id: activityId,
        activityId,
        limitType: 1,
        limit: 4,
        endTime: startTime + QUARTER,
        costItems: [item(LIGHT, 1)],
        rewardItems: [gold(3)],
      },
    ],
  } satisfies Rows;
}

const rows: Rows[] = [
  {
    FunOpen: [{ funId: LANTERNS, condtions: 1, minLevel: 1, isCommon: 2 }],
    FunBtn: [{ id: 9900, funId: LANTERNS, isShowMain: 1, posType: 1, needTime: 1, soucePath: 1, effectRes: '-1' }],
    Item: [{ itemId: LIGHT, type: ItemKind.EventPoint, icon: 'star' }],
  },
  season(FIRST, noon - 300),
  season(NEXT, noon - 300 + QUARTER),
];
const page = screensIn({ package: 'widgets' });
const { play, told, count, player, enter, open, tap, view, icon } = inGarden({
  rows,
  areas: [{ events: [plan] }],
  features: [
    eventFeature([{ plan, ask: (activityId) => controllers.events.getWorkerInfo(activityId) }], {
      screens: [
        page(Page.tasks, 'taskView', taskPage(LANTERNS)),
        page(Page.shop, 'shopView', exchangePage(LANTERNS)),
        page(Page.ranks, 'rankView', rankPage(LANTERNS)),
      ],
    }),
  ],
});

const taskOf = (activityId: number) =>
  Mgr.task.getTasks(activityId).map(({ finishCount, count: need, status }) => [finishCount, need, status]);
const ask = async (work: () => unknown) => {
  work();
  await play.pass(500);
};

it('adds an event by its plan and its rows alone, and begins anew with the next activity', async () => {
  await play.until('the tasks', () => taskOf(FIRST).length > 0);
  const { redPoint } = icon(LANTERNS);
  expect([taskOf(FIRST), icon(LANTERNS).visible, redPoint.visible]).toEqual([[[0, 2, 0]], true, false]);
  expect(icon(LANTERNS).timeBox.txt_time.text).toMatch(/^00:0\d:\d\d$/);

  // A task is done by playing, and gives its reward once.
  await ask(() => controllers.garden.sendPlant(SNOW, [1, 2]));
  expect([taskOf(FIRST), redPoint.visible]).toEqual([[[2, 2, 0]], true]);
  const before = count(FixedItemId.Gold);
  const { btn_get } = (await open(Page.tasks)).list.getChildAt(0);
  for (let i = 0; i < 2; i++) await tap(btn_get);
  await ask(() => controllers.main.getTaskReward(FIRST, FIRST, 1));
  expect([taskOf(FIRST), count(FixedItemId.Gold) - before, count(LIGHT), told.length]).toEqual([[[2, 2, 1]], 10, 5, 1]);

  // So do the box and the rung that its points open.
  const diamonds = count(FixedItemId.Diamond);
  for (let i = 0; i < 2; i++) await ask(() => controllers.main.getTaskPReward(FIRST, 1));
  expect(count(FixedItemId.Diamond) - diamonds).toBe(3);
  for (let i = 0; i < 2; i++) await ask(() => controllers.events.getActivityReward(FIRST, FIRST));
  expect([count(FixedItemId.Diamond) - diamonds, Mgr.data.Activity.isTaken(FIRST, FIRST)]).toEqual([10, true]);
  expect(told.length).toBe(3);

  // With its things one buys, several at once, as long as there are some.
  Mgr.module.closeModuleAll([ModuleId.MainModule]);
  const offer = (await open(Page.shop)).list.getChildAt(0);
  await tap(offer.btn_cost);
  const question = view(ModuleId.CardExchangeModule);
  await tap(question.btn_max);
  await tap(question.btn_cost);
  expect([count(LIGHT), player().bag.count(LIGHT), offer.sold.selectedIndex]).toEqual([1, 1, 1]);
  expect(view(ModuleId.CardExchangeModule)).toBeUndefined();
  const { myInfo } = await open(Page.ranks);
  expect(myInfo.valueLab.text).toBe('5');

  // It stays taken for whoever comes back.
  await enter();
  await play.until('the tasks', () => taskOf(FIRST).length > 0);
  await play.pass(500);
  expect([taskOf(FIRST), count(LIGHT), Mgr.data.Activity.pointAll(FIRST)]).toEqual([[[2, 2, 1]], 1, 5]);
  await ask(() => controllers.events.getRankActivity(FIRST));
  expect(Mgr.data.Activity.getRank(FIRST).map(({ id, value }) => [id, value])).toContainEqual([player().id, 5]);

  await play.pass(QUARTER * 1000, 1000);
  await play.until('the next tasks', () => taskOf(NEXT).length > 0);
  expect([taskOf(NEXT), Mgr.data.Activity.pointAll(NEXT), count(LIGHT), player().bag.count(LIGHT)]).toEqual([
    [[0, 2, 0]],
    0,
    0,
    0,
  ]);
  expect(icon(LANTERNS).visible).toBe(true);
  await ask(() => controllers.events.getActivityReward(FIRST, FIRST));
  await ask(() => controllers.events.getActivityReward(NEXT, NEXT));
  expect([told.length, Mgr.data.Activity.isTaken(NEXT, NEXT)]).toEqual([5, false]);
  // A page that is open at the end goes with the event.
  expect(await open(Page.shop)).toBeDefined();
  await play.pass(QUARTER * 1000, 1000);
  expect([icon(LANTERNS).visible, view(Page.shop), await open(Page.tasks), told.length]).toEqual([
    false,
    undefined,
    undefined,
    6,
  ]);
});
