import { diamond, gold } from '../../../../content/tables/rows';
import { opensItsScreens } from '../../../../test/openScreens';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { later } from './screens';

opensItsScreens(later.screens!, {
  [ModuleId.CardExchangeModule]: () => [{ id: 1, costItems: [gold(5)], rewardItems: [diamond(1)], limit: 3 }],
});
