import { Mgr } from '../../session/locator/mgr';
import { ModuleId } from '../../ui/screen/moduleId';
import { ModuleMgr } from '../../ui/screen/moduleMgr';
import { defineScreen } from '../../ui/screen/screen';
import { MainMediator } from './mainMediator';
import { MainView } from './mainView';

/** The hub of the game: opened once, and never closed. */
export const mainScreen = defineScreen({
  id: ModuleId.MainModule,
  package: 'main',
  component: 'main',
  layer: 'lobby',
  animation: 'none',
  mask: false,
  mediator: MainMediator,
  view: MainView,
  onOpened() {
    Mgr.startModule.onMainComplete();
    Mgr.startModule.mainView = ModuleMgr.me.viewOf(ModuleId.MainModule) as MainView;
  },
});
