import { opensItsScreens } from '../../../../test/openScreens';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { RightsCard } from '../purchase/goods';
import { later } from './screens';

opensItsScreens(later.screens!, {
  [ModuleId.VideoFreeModule]: () => Mgr.cfg.row('PaymentGood', RightsCard.videoFree),
  [ModuleId.VideoModule]: () => 1,
});
