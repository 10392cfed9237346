import { expect, it } from 'vitest';
import { inGarden } from '../../../../test/inGarden';
import { FixedItemId } from '../../../core/config/ids';
import { MapUnit } from '../../../core/config/mapIds';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { Claim } from '../../../widgets/claims';
import { FOOD, flowerGodPlan, POINT } from './plan';
import { GOOD } from './rules';
import { claimOfGift } from './states';

const [NECTAR, CAKE, , WINE] = FOOD;
const { Gold, Diamond } = FixedItemId;
const { functionId } = flowerGodPlan;
const HOUSE = [32, 82] as const;

/** The feast ends two minutes after the start, and the next one follows. */
const { play, told, tap, view, icon, count, player, change, breakLine, loseAnswer } = inGarden({
  level: 8,
  scenario: 'next:FLOWER_GOD',
  hasTown: true,
});
const god = () => Mgr.data.Activity.FlowerGod;
const activityId = () => Mgr.way.firstActivity(functionId)!.activityId;
const both = (id: number) => [count(id), player().bag.count(id)];
/** She was fed before a page was opened, and the answer comes after it. */
async function feedLate(): Promise<void> {
  change(({ bag }) => bag.add(CAKE, 20));
  requests().flowerGodFeed(activityId(), CAKE, 20);
  await play.pass(700);
}

it('is entered by its icon, takes what it is brought and gives for it, and the next one begins with nothing', async () => {
  change(({ bag }) => {
    bag.add(CAKE, 3);
    bag.add(WINE, 2);
  });
  const first = activityId();
  await tap(icon(functionId));
  const page = view(ModuleId.FlowerGodModule);
  const texts = () => [page.countLab.text, page.item2.countLab.text, page.item4.countLab.text];
  expect([texts(), page.btn_gift.redPoint.visible, page.redPoint.visible]).toEqual([['0', '3', '2'], true, true]);

  await tap(page.btn_do);
  for (const item of [page.item2, page.item4]) {
    await tap(item);
    const asked = view(ModuleId.FlowerGodUseModule);
    await tap(asked.btn_max, 100);
    await tap(asked.btn_use);
  }
  const points = god().point;
  expect([points >= 690, texts(), both(POINT), both(CAKE)]).toEqual([
    true,
    [`${points}`, '0', '0'],
    [points, points],
    [0, 0],
  ]);
  await tap(page.item2);
  expect(told.at(-1)).toContain('供品');

  // Her gifts: for the player's own points, and for what all have brought.
  expect(page.btn_reward.redPoint.visible).toBe(true);
  const gold = both(Gold);
  await tap(page.btn_reward);
  const { countLab, panel } = view(ModuleId.FlowerGodRewardModule);
  await feedLate();
  expect([god().point > points, countLab.text]).toEqual([true, `${god().point}`]);
  const rung = panel.getChildAt(0);
  for (let i = 0; i < 2; i++) await tap(rung, 400);
  expect([both(Gold), rung.status.selectedIndex]).toEqual([gold.map((before) => before + 3000), 2]);
  Mgr.module.closeModuleAll([ModuleId.MainModule, ModuleId.FlowerGodModule]);
  await play.pass(700);
  await tap(page.btn_gift);
  const flowerGift = Mgr.cfg.rows('FlowerGodGift').find(({ giftType }) => giftType > GOOD)!;
  expect(claimOfGift(flowerGift)).toBe(Claim.closed);
  const all = view(ModuleId.FlowerGodRewardAllModule);
  const before = Number.parseFloat(all.valueLab.text);
  const { rewardItems } = Mgr.cfg.row('PaymentLevel', flowerGift.giftId)!;
  change(({ bag }) => bag.give(rewardItems.slice(0, 1)));
  await feedLate();
  expect(claimOfGift(flowerGift)).toBe(Claim.taken);
  const fed = Number.parseFloat(all.valueLab.text);
  expect(fed).toBeGreaterThan(before);
  // Others have fed her while the line was away.
  await breakLine(() =>
    change((one) => {
      one.bag.add(CAKE, 20);
      play.game.handlers.get('C_FLOWER_GOD_FEEDING')!(one, { activityId: first, itemId: CAKE, num: 20 }, play.game);
    }),
  );
  expect(Number.parseFloat(all.valueLab.text)).toBeGreaterThan(fed);
  const gift = all.panel.getChildAt(0);
  for (let i = 0; i < 2; i++) await tap(gift, 400);
  expect([both(Gold), gift.status.selectedIndex]).toEqual([gold.map((before) => before + 8000), 2]);
  Mgr.module.closeModuleAll([ModuleId.MainModule, ModuleId.FlowerGodModule]);

  await play.until('the next feast', () => activityId() !== first, 120_000);
  await play.until('its page', () => page.countLab.text === '0');
  expect([god().isFreeGet(1), both(POINT), texts(), page.btn_reward.redPoint.visible]).toEqual([
    false,
    [0, 0],
    ['0', '0', '0'],
    false,
  ]);
});

it('has a house in the garden, whose spirit gives food for flowers', async () => {
  Mgr.scene.move2MapPos(...HOUSE);
  await play.pass(1500);
  const { x, y } = Mgr.scene.mapToStage(...HOUSE);
  Mgr.scene.tapAt(x, y);
  await play.pass(1500);
  const { countLab, costList, btn_do } = view(ModuleId.FlowerGodDailyModule);
  const [wish] = Mgr.cfg.row('FlowerGodTask', god().id)!.costItems;
  expect([countLab.text.slice(-2), costList.numItems > 0, btn_do.grayed]).toEqual(['/5', true, false]);
  await tap(btn_do);
  expect(told.at(-1)).toContain(Mgr.cfg.getItemName(Number(wish.entityID)));

  // It comes and goes with the feast, also while he plays.
  const feast = Mgr.way.firstActivity(functionId)!;
  const isThere = (endTime: number) => {
    Object.assign(feast, { endTime });
    Mgr.way.updateActivity();
    return Mgr.sceneView.getNpc(MapUnit.Mushroom)!.isMouseIn(...HOUSE);
  };
  expect([0, feast.endTime].map(isThere)).toEqual([false, true]);
});

/** A request that pays, what it changes on the client, and by how much; and the same when it has to be refused. */
type Deed = [name: string, act: () => void, worth: () => number, by: number, refused?: () => void];
const requests = () => controllers.events;
const deeds: Deed[] = [
  ['C_FLOWER_GOD_FEEDING', () => requests().flowerGodFeed(activityId(), NECTAR, 2), () => count(NECTAR), -2],
  [
    'C_FLOWER_GOD_FREE_REWARD',
    () => requests().getFlowerGodReward(activityId(), 1),
    () => count(Gold),
    5000,
    () => requests().getFlowerGodReward(activityId(), 13),
  ],
  ['C_FLOWER_GOD_TASK_COMMIT', () => requests().flowerGodDailyCommit(activityId()), () => god().times, 1],
  ['C_FLOWER_GOD_TASK_CLEAR_CD', () => requests().flowerGodDailyClear(activityId()), () => count(Diamond), -10],
];

it.each(deeds)(
  '%s is refused for nothing, done once when it is sent twice and the answer is lost, and can be done again',
  async (...deed) => {
    const [name, act, worth, by, refused = act] = deed;
    const wishes = player()
      .game.tables.rows('FlowerGodTask')
      .flatMap(({ costItems }) => costItems.map(({ entityID }) => Number(entityID)));
    const needed = [NECTAR, Diamond, ...wishes];
    const learn = async () => {
      requests().getFlowerGodInfo(activityId());
      requests().getFlowerGodDailyInfo(activityId());
      await play.pass(1500);
    };
    const state = () => [...needed, Gold].map((id) => player().bag.count(id));

    change(({ bag }) => {
      for (const id of new Set(needed)) if (bag.count(id) > 0) bag.take(id, bag.count(id));
      bag.add(WINE, 10);
    });
    // The first gift is there for all.
    requests().flowerGodFeed(activityId(), WINE, 10);
    await play.pass(1500);
    told.length = 0;
    await learn();
    const poor = state();
    refused();
    await play.pass(1500);
    expect([state(), told.length]).toEqual([poor, 1]);

    change(({ bag }) => {
      for (const id of new Set(needed)) bag.add(id, 30);
    });
    await learn();
    const before = worth();
    await loseAnswer(name, () => {
      act();
      act();
    });
    await learn();
    expect([worth() - before, needed.map(count)]).toEqual([by, needed.map((id) => player().bag.count(id))]);

    const sent: string[] = [];
    play.onSend = (message) => sent.push(message);
    act();
    play.onSend = null;
    expect(sent).toContain(name);
  },
);
