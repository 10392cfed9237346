import { opensItsScreens } from '../../../../test/openScreens';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { later } from './screens';

const CHOICE = 402;
opensItsScreens(later.screens!, { [ModuleId.ChooseGiftModule]: () => Mgr.cfg.row('PaymentGood', CHOICE) });
