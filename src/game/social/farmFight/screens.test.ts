import { opensItsScreens } from '../../../../test/openScreens';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { later } from './screens';
import { FFTipParam, FFTipType } from './tip';

opensItsScreens(later.screens!, {
  [ModuleId.FarmFightBoxModule]: () => Mgr.data.CommonActivity.FarmFighting.getBox(Mgr.data.User.userId, 1),
  [ModuleId.FarmFightTipModule]: () => new FFTipParam(FFTipType.single, '提示', '这辆花车已经离开了'),
});
