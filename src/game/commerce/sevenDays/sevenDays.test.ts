import { expect, it } from 'vitest';
import { inGarden } from '../../../../test/inGarden';
import { ActAndFunType } from '../../../core/config/ids';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';

const { play, view, tap, icon } = inGarden({ level: 5, scenario: 'one:MAGIC' });

it("gives the second day's flower also when the first week's event is over", async () => {
  await play.midnight();
  await tap(icon(ActAndFunType.SECOND_DAY_REWARD));
  await tap(view(ModuleId.SecondDayModule).btn_get, 3000);
  await tap(view(ModuleId.SevenDayModule).btn_do2, 1500);
  expect(Mgr.data.CommonActivity.SevenDay.isTaken(2)).toBe(true);
});
