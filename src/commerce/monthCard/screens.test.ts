import { opensItsScreens } from '../../../test/openScreens';
import { ActAndFunType } from '../../config/ids';
import { Mgr } from '../../session/locator/mgr';
import { ModuleId } from '../../ui/screen/moduleId';
import { flowerTiers } from './monthCards';
import { later } from './screens';

opensItsScreens(later.screens!, {
  [ModuleId.BigMonthCardExpModule]: () => 1,
  [ModuleId.BigMonthCardFlowerModule]: () =>
    flowerTiers(Mgr.way.firstActivity(ActAndFunType.Big_MonthCard)!.activityId),
});
