import { opensItsScreens } from '../../../../test/openScreens';
import { later } from './screens';

opensItsScreens(later.screens!);
