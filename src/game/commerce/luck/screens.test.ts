import { opensItsScreens } from '../../../../test/openScreens';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { later } from './screens';

const CHOICE = 1;
opensItsScreens(later.screens!, { [ModuleId.LuckTurnGiftModule]: () => CHOICE }, { scenario: 'all' });
