import { expect, it } from 'vitest';
import { cardOf, SECOND_DAY_FLOWER } from '../../../../content/tables/flowers';
import { inGarden } from '../../../../test/inGarden';
import { ActAndFunType, FixedItemId } from '../../../core/config/ids';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';

const { play, view, count, change, tap, icon } = inGarden({ level: 5, scenario: 'one:MAGIC' });

it("gives the second day's reward also when the first week's event is over, or its flower is there", async () => {
  await play.midnight();
  change(({ bag }) => bag.add(cardOf(SECOND_DAY_FLOWER), 1));
  await tap(icon(ActAndFunType.SECOND_DAY_REWARD));
  await tap(view(ModuleId.SecondDayModule).btn_get, 3000);
  const diamonds = count(FixedItemId.Diamond);
  await tap(view(ModuleId.SevenDayModule).btn_do2, 1500);
  expect([Mgr.data.CommonActivity.SevenDay.isTaken(2), count(FixedItemId.Diamond) - diamonds]).toEqual([true, 50]);
});
