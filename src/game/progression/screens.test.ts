import { opensItsScreens } from '../../../test/openScreens';
import { ModuleId as M } from '../../core/ui/screen/moduleId';
import { later as handbook } from './flowerTreasure/screens';
import { later as limitTask } from './limitTask/screens';
import { later as signIn } from './loginReward/screens';
import { later as progression } from './screens';

opensItsScreens(
  [progression, limitTask, signIn, handbook].flatMap(({ screens = [] }) => screens),
  { [M.LevelUpModule]: () => 30 },
);
