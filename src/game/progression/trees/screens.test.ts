import { opensItsScreens } from '../../../../test/openScreens';
import { ModuleId as M } from '../../../core/ui/screen/moduleId';
import { Offering } from './levels/offerings';
import { later } from './screens';

opensItsScreens(later.screens!, {
  [M.TreeGetModule]: () => 3,
  [M.TreeReplaceModule]: () => 4,
  [M.TreeSelectModule]: () => Offering.wish,
});
