import { opensItsScreens } from '../../../test/openScreens';
import { ModuleId as M } from '../../core/ui/screen/moduleId';
import { BindTipParam } from './info/bindTip';
import { later } from './screens';

const none = () => {};

opensItsScreens(later.screens!, {
  [M.FlowerHallSettingModule]: () => 1,
  [M.BindTipModule]: () => new BindTipParam(1, 'title', 'text', 'left', none, 'right', none),
});
