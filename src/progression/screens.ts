import { ModuleId } from '../ui/screen/moduleId';
import { defineScreen, type Screen } from '../ui/screen/screen';
import { levelUpScreen } from './levelUp/levelUpScreen';
import { NewPlayerMediator } from './tasks/newPlayer';

export const progressionScreens: readonly Screen[] = [
  levelUpScreen,
  defineScreen({
    id: ModuleId.NewPlayerModule,
    package: 'main',
    component: 'newPlayerView',
    autoDispose: true,
    mediator: NewPlayerMediator,
  }),
];
