import { opensItsScreens } from '../../../../test/openScreens';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { later } from './screens';

const CARD = 302;
opensItsScreens(later.screens!, {
  [ModuleId.VideoFreeModule]: () => Mgr.cfg.row('PaymentGood', CARD),
  [ModuleId.VideoModule]: () => 1,
});
