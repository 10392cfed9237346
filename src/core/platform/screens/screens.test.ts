import { opensItsScreens } from '../../../../test/openScreens';
import { loginScreens } from './loginScreens';

opensItsScreens(loginScreens);
