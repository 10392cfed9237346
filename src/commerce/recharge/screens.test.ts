/*
 * Hands the screens of `later` to the shared helper, with a recharge row for the gift chooser.
 */
import { opensItsScreens } from '../../../test/openScreens';
import { Mgr } from '../../session/locator/mgr';
import { ModuleId } from '../../ui/screen/moduleId';
import { later } from './screens';

const CHOICE = 402;
opensItsScreens(later.screens!, { [ModuleId.ChooseGiftModule]: () => Mgr.cfg.getRechargeCfg(CHOICE) });
