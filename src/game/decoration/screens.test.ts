import { opensItsScreens } from '../../../test/openScreens';
import { Mgr } from '../../core/session/locator/mgr';
import { ModuleId as M } from '../../core/ui/screen/moduleId';
import { later } from './screens';

const first = (table: any): any => Mgr.cfg.rows(table as 'Item')[0];

opensItsScreens(later.screens!, {
  [M.SuitPreviewModule]: () => first('ToftGroup'),
  [M.ToftSuitModule]: () => first('ToftGroup'),
  [M.ToftBuyModule]: () => Mgr.cfg.rows('Toft').find(({ costItems }) => costItems.length > 0),
  [M.DressUpgradeModule]: () => 1,
  [M.DressAlertModule]: () => [first('Toft').id],
});
