import { opensItsScreens } from '../../../test/openScreens';
import { ModuleId as M } from '../../core/ui/screen/moduleId';
import { later } from './screens';

opensItsScreens(later.screens!, {
  [M.FlowerHallSettingModule]: () => 1,
  [M.BindTipModule]: () => ({ text: 'text', left: { words: 'left' }, right: { words: 'right' } }),
});
