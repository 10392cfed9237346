import { opensItsScreens } from '../../../test/openScreens';
import { FixedItemId } from '../../core/config/ids';
import { ModuleId as M } from '../../core/ui/screen/moduleId';
import { later } from './screens';

opensItsScreens(later.screens!, {
  [M.TipModule]: () => ['title', 'text', 'button'],
  [M.AnimationModule]: () => 'peiyushouce',
  [M.FarmUnlockModule]: () => ({ name: 'plot', rewards: { entityID: FixedItemId.Gold, value: 100 } }),
});
