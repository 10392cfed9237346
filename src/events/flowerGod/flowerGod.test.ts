import { expect, it } from 'vitest';
import { inGarden } from '../../../test/inGarden';
import { FixedItemId } from '../../config/ids';
import { controllers } from '../../session/controller/controllers';
import { Mgr } from '../../session/locator/mgr';
import { ModuleId } from '../../ui/screen/moduleId';
import { FOOD, flowerGodPlan, POINT } from './plan';

const [NECTAR, CAKE, , WINE] = FOOD;
const { Gold, Diamond } = FixedItemId;
const { functionId, icon } = flowerGodPlan;

/** The feast ends two minutes after the start, and the next one follows. */
const { play, told, tap, view, count, player, change, loseAnswer } = inGarden({
  level: 8,
  scenario: 'next:FLOWER_GOD',
});
const god = () => Mgr.data.Activity.FlowerGod;
const activityId = () => Mgr.way.firstActivity(functionId)!.activityId;
const both = (id: number) => [count(id), player().bag.count(id)];

it('is entered by its icon, takes what it is brought and gives for it, and the next one begins with nothing', async () => {
  change(({ bag }) => {
    bag.add(CAKE, 3);
    bag.add(WINE, 2);
  });
  const first = activityId();
  const mainIcon: any = Mgr.startModule.mainMediator?.getMainIcon(icon!)?.ui;
  await tap(mainIcon);
  const page = view(ModuleId.FlowerGodModule);
  const texts = () => [page.countLab.text, page.item2.countLab.text, page.item4.countLab.text];
  expect([texts(), page.btn_gift.redPoint.visible, page.redPoint.visible]).toEqual([['0', '3', '2'], false, true]);

  await tap(page.btn_do);
  for (const item of [page.item2, page.item4]) {
    await tap(item);
    const asked = view(ModuleId.FlowerGodUseModule);
    await tap(asked.btn_max, 100);
    await tap(asked.btn_use);
  }
  const points = god().Point;
  expect([points >= 690, texts(), both(POINT), both(CAKE)]).toEqual([
    ...[true, [`${points}`, '0', '0'], [points, points], [0, 0]],
  ]);
  await tap(page.item2);
  expect(told.at(-1)).toContain('供品');

  // Her gifts: for the player's own points, and for what all have brought.
  expect([page.btn_reward.redPoint.visible, mainIcon.redPoint.visible]).toEqual([true, true]);
  const gold = both(Gold);
  await tap(page.btn_reward);
  const rung = view(ModuleId.FlowerGodRewardModule).panel.getChildAt(0);
  for (let i = 0; i < 2; i++) await tap(rung, 400);
  expect([both(Gold), rung.status.selectedIndex]).toEqual([gold.map((before) => before + 300), 2]);
  Mgr.module.closeModuleAll([ModuleId.MainModule, ModuleId.FlowerGodModule]);
  await play.pass(700);
  await tap(page.btn_gift);
  const gift = view(ModuleId.FlowerGodRewardAllModule).panel.getChildAt(0);
  for (let i = 0; i < 2; i++) await tap(gift, 400);
  expect([both(Gold), gift.status.selectedIndex]).toEqual([gold.map((before) => before + 800), 2]);
  Mgr.module.closeModuleAll([ModuleId.MainModule, ModuleId.FlowerGodModule]);

  await play.until('the next feast', () => activityId() !== first, 120_000);
  await play.until('its page', () => page.countLab.text === '0');
  expect([god().IsFreeGet(1), both(POINT), texts(), page.btn_reward.redPoint.visible]).toEqual([
    ...[false, [0, 0], ['0', '0', '0'], false],
  ]);
});

/** What the player needs for it, the request, and how often it was done by then. */
type Deed = [name: string, act: () => void, done: () => number];
const deeds: Deed[] = [
  ['C_FLOWER_GOD_FEEDING', () => controllers.events?.FlowerGodFeed(activityId(), NECTAR, 2), () => god().Point],
  [
    'C_FLOWER_GOD_FREE_REWARD',
    () => controllers.events?.GetFlowerGodReward(activityId(), 1),
    () => Number(god().IsFreeGet(1)),
  ],
  ['C_FLOWER_GOD_TASK_COMMIT', () => controllers.events?.FlowerGodDailyCommit(activityId()), () => god().Times],
  [
    'C_FLOWER_GOD_TASK_CLEAR_CD',
    () => controllers.events?.FlowerGodDailyClear(activityId()),
    () => Number(god().Time === 0),
  ],
];

it.each(deeds)('%s: refused it changes nothing, doubled and lost it is done once', async (name, act, done) => {
  const things = [...FOOD, POINT, Gold, Diamond];
  const amounts = () => things.map((id) => player().bag.count(id));
  const isTold = () => things.map((id) => count(id));
  const ask = async () => {
    act();
    await play.pass(1500);
  };
  controllers.events?.GetFlowerGodInfo(activityId());
  controllers.events?.GetFlowerGodDailyInfo(activityId());
  await play.pass(500);

  // Without what it takes.
  const poor = [amounts(), done()];
  await ask();
  expect([amounts(), done(), told.length > 0]).toEqual([...poor, true]);

  change((owner) => {
    owner.bag.add(NECTAR, 4);
    owner.bag.add(WINE, 10);
    owner.bag.add(Diamond, 20);
    for (const { entityID } of owner.game.tables.rows('FlowerGodTask').flatMap(({ costItems }) => costItems)) {
      owner.bag.add(Number(entityID), 20);
    }
  });
  if (name.endsWith('FREE_REWARD')) controllers.events?.FlowerGodFeed(activityId(), WINE, 10);
  if (name.endsWith('CLEAR_CD')) controllers.events?.FlowerGodDailyCommit(activityId());
  await play.pass(1500);
  const [rich, before] = [amounts(), done()];
  await loseAnswer(name, act);
  const after = amounts();
  expect(after).not.toEqual(rich);
  act();
  await ask();
  expect([amounts(), isTold()]).toEqual([after, after]);
  expect(done()).toBeGreaterThan(before);
});
