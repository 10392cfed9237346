import { opensItsScreens } from '../../../test/openScreens';
import { messages } from '../../core/net/messages';
import { Mgr } from '../../core/session/locator/mgr';
import { ModuleId as M } from '../../core/ui/screen/moduleId';
import { later } from './screens';

const none = () => {};
const recipe = () => Mgr.cfg.rows('Ikebana')[0].id;
const message = (name: keyof typeof messages, values: object) => new (messages[name] as any)(values);

opensItsScreens(later.screens!, {
  [M.FlowerMakerInputModule]: () => [1, none],
  [M.FlowerMakerShowModule]: () => [message('S_IKEBANA_MAKE', { ikebanaId: recipe(), count: 1 }), none],
  [M.FlowerSoldModule]: () => Mgr.data.Scene.getTabel(1),
});
