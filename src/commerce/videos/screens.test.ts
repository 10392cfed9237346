/*
 * Hands the screens of `later` to the shared helper: one gets a recharge row, the other a number.
 */
import { opensItsScreens } from '../../../test/openScreens';
import { Mgr } from '../../session/locator/mgr';
import { ModuleId } from '../../ui/screen/moduleId';
import { later } from './screens';

const CARD = 302;
opensItsScreens(later.screens!, {
  [ModuleId.VideoFreeModule]: () => Mgr.cfg.getRechargeCfg(CARD),
  [ModuleId.VideoModule]: () => 1,
});
