import { opensItsScreens } from '../../../test/openScreens';
import { Mgr } from '../../core/session/locator/mgr';
import { ModuleId as M } from '../../core/ui/screen/moduleId';
import { later } from './screens';

const TULIP = 40011003;
const first = (table: any): any => Mgr.cfg.rows(table as 'Item')[0];

opensItsScreens(later.screens!, {
  [M.VFlowerShowModule]: () => [first('Flower'), Mgr.cfg.rows('Flower')],
  [M.VaseShowModule]: () => [first('FlowerVase'), Mgr.cfg.rows('FlowerVase')],
  [M.VaseStarInfoModule]: () => [TULIP, 0],
  [M.FlowerTypeModule]: () => TULIP,
  [M.FlowerTypeHelpModule]: () => TULIP,
});
