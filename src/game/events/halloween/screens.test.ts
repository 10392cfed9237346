import { opensItsScreens } from '../../../../test/openScreens';
import { ModuleId as M } from '../../../core/ui/screen/moduleId';
import { later } from './screens';

const STREET = 1820001;
const GHOSTS = 1840001;
opensItsScreens(
  later.screens!,
  {
    [M.HalloweenRankInfoModule]: () => STREET,
    [M.HalloweenMakeModule]: () => [STREET, 1],
    [M.HalloweenShootRankModule]: () => GHOSTS,
    [M.HalloweenShootRewardModule]: () => GHOSTS,
    [M.HalloweenShootResultModule]: () => [10, 20, GHOSTS],
  },
  { scenario: 'all' },
);
