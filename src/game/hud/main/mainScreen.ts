import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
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
    Mgr.startModule.mainView = Mgr.module.viewOf(ModuleId.MainModule) as MainView;
  },
});

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<(typeof mainScreen)[]> {}
}
