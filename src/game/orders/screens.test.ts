import { opensItsScreens } from '../../../test/openScreens';
import { Mgr } from '../../core/session/locator/mgr';
import { ModuleId as M } from '../../core/ui/screen/moduleId';
import { OrderNPCInfo } from './orderNpcInfo';
import { later } from './screens';

const first = (table: any): any => Mgr.cfg.rows(table as 'Item')[0];
const recipe = () => Mgr.cfg.rows('Ikebana')[0].id;
const customer = () => [Object.assign(new OrderNPCInfo(), { index: 1, taskId: recipe(), count: 2 }), 'npc_01'];

opensItsScreens(later.screens!, {
  [M.OrderNPCModule]: customer,
  [M.NewFunModule]: () => first('Buildding'),
  [M.NewRoleModule]: () => 'npc_01',
});
