/*
 * Runs the shared screen-opening check over the league's screens, supplying 1 for two of them.
 */
import { opensItsScreens } from '../../test/openScreens';
import { ModuleId } from '../ui/screen/moduleId';
import { later } from './screens';

opensItsScreens(
  later.screens!,
  { [ModuleId.GuildMatchFlowerInfoModule]: () => 1, [ModuleId.GuildMatchTaskInfoModule]: () => 1 },
  { scenario: 'league' },
);
