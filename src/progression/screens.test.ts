/*
 * Runs the shared opening check on these screens, with 30 supplied for the level-up screen.
 */
import { opensItsScreens } from '../../test/openScreens';
import { ModuleId as M } from '../ui/screen/moduleId';
import { later } from './screens';

opensItsScreens(later.screens!, {
  [M.LevelUpModule]: () => 30,
});
