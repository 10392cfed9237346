import { opensItsScreens } from '../../../test/openScreens';
import { Mgr } from '../../core/session/locator/mgr';
import { ModuleId as M } from '../../core/ui/screen/moduleId';
import { later } from './screens';

const first = (table: any): any => Mgr.cfg.rows(table as 'Item')[0];
const recipe = () => Mgr.cfg.rows('Ikebana')[0].id;
const customer = () => [{ indexId: 1, taskId: recipe(), num: 2, time: 0, showTime: 0 }, 'npc_01'];

opensItsScreens(later.screens!, {
  [M.OrderNPCModule]: customer,
  [M.NewFunModule]: () => first('Buildding'),
  [M.NewRoleModule]: () => 'npc_01',
});
