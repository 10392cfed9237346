import { expect, it } from 'vitest';
import { inGarden } from '../../../../test/inGarden';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { COIN, DICE, dragonBoatPlan } from './plan';

const { play, open, tap, count, change, view } = inGarden({ level: 12, scenario: 'next:DRAGON_BOAT' });
const id = () => Mgr.way.firstActivity(dragonBoatPlan.functionId)!.activityId;

it('closes with the festival, and begins anew with the next one', async () => {
  const first = id();
  change(({ bag }) => bag.give({ [DICE]: 3, [COIN]: 40 }));
  const days = await open(ModuleId.DragonBoatLoginModule);
  await tap(days.item1);
  await tap(days.btn_close);
  controllers.events.dbMapPlay(first, 1);
  await open(ModuleId.DragonBoatMapModule);
  expect([Mgr.data.Activity.loginCount(first), Mgr.data.Activity.DragonBoat.index > 101]).toEqual([1, true]);

  await play.pass(130_000, 500);
  expect([view(ModuleId.DragonBoatMapModule), id() === first, count(COIN), count(DICE)]).toEqual([
    undefined,
    false,
    0,
    0,
  ]);
  await open(ModuleId.DragonBoatMapModule);
  const { Activity } = Mgr.data;
  expect([Activity.DragonBoat.index, Activity.DragonBoat.point, Activity.loginCount(id())]).toEqual([101, 0, 0]);
  // Who was still rowing when it ended has won all the same.
  change((me) => {
    Object.assign(
      me.part('dragonBoat', () => ({})),
      { activityId: first, prize: { storyId: 0 } },
    );
  });
  controllers.events.dbMapReward(first, 0);
  await play.pass(500);
  expect(count(COIN)).toBe(30);
});
