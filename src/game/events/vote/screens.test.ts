import { opensItsScreens } from '../../../../test/openScreens';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { later } from './screens';

opensItsScreens(later.screens!, { [ModuleId.WeekendPkRecordModule]: () => 1860001 }, { scenario: 'all' });
