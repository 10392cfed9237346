import { opensItsScreens } from '../../../../test/openScreens';
import { record } from '../../../../test/testSession';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { later } from './screens';

opensItsScreens(later.screens!, {
  [ModuleId.FlowerRankResultModule]: () =>
    record('S_RANK_CYCLE_LAST_WEEK_INFO', { list: new Map([['FLOWER_SEED', 1]]) }),
});
