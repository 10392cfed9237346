import { opensItsScreens } from '../../../../test/openScreens';
import { ItemInfo } from '../../../core/config/itemInfo';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { Thing } from './plan';
import { later } from './screens';

const gains = () => ItemInfo.createItemsI(new Map([[Thing.bell, 2]]));
opensItsScreens(later.screens!, { [ModuleId.ChrisRewardAlertModule]: gains }, { scenario: 'all' });
