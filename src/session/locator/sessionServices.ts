import { ConfigCenter } from '../../config/tableCentre';
import { PathCenter } from '../../framework/assets/paths';
import { PlatMgr } from '../../platform/platMgr';
import { ModuleMgr } from '../../ui/screen/moduleMgr';
import { BuffMgr } from '../player/buffMgr';
import { LocalStorageMgr } from '../settings/localStorageMgr';
import { GameTimer } from '../start/gameTimer';
import { StartModule } from '../start/startModule';
import { DataCenter } from './dataCenter';

/** The services that need no feature, for `Mgr.register`. */
export const sessionServices = {
  plat: () => PlatMgr.me,
  module: () => ModuleMgr.me,
  cfg: () => ConfigCenter.me,
  data: () => DataCenter.me,
  path: () => PathCenter,
  local: () => LocalStorageMgr.me,
  buff: () => BuffMgr.me,
  timer: () => GameTimer.me,
  startModule: () => StartModule.me,
};
