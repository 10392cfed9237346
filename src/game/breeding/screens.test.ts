import { opensItsScreens } from '../../../test/openScreens';
import { Mgr } from '../../core/session/locator/mgr';
import { ModuleId as M } from '../../core/ui/screen/moduleId';
import { later } from './screens';

const TULIP = 40011003;
const first = (table: any): any => Mgr.cfg.rows(table as 'Item')[0];

opensItsScreens(later.screens!, {
  [M.HarvestModle]: () => TULIP,
  [M.FlowerAlertModule]: () => [TULIP, 1],
  [M.VaseAlertModule]: () => [first('FlowerVase').vaseId],
  [M.CultivateTipModule]: () => 'done',
});
