import { opensItsScreens } from '../../../../test/openScreens';
import { ActAndFunType } from '../../../core/config/ids';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { flowerTiers } from './monthCards';
import { later } from './screens';

opensItsScreens(later.screens!, {
  [ModuleId.BigMonthCardExpModule]: () => 1,
  [ModuleId.BigMonthCardFlowerModule]: () =>
    flowerTiers(Mgr.way.firstActivity(ActAndFunType.Big_MonthCard)!.activityId),
});
