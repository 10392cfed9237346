import { opensItsScreens } from '../../../../test/openScreens';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { later } from './screens';

const offer = [1510001, 15101] as const;
opensItsScreens(later.screens!, { [ModuleId.GoalExchangeModule]: () => offer }, { scenario: 'all' });
