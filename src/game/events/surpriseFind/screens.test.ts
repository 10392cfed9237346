import { opensItsScreens } from '../../../../test/openScreens';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { later } from './screens';

const row = () => Mgr.cfg.row('TreasureExchange', 15_903);
opensItsScreens(later.screens!, { [ModuleId.SurpriseFindExchangeModule]: row }, { scenario: 'one:Surprise_Find' });
