/*
 * Gathers the level-up screen, defined beside its mediator, and the new player screen, defined
 * here, into one feature.
 */
import type { Feature } from '../session/feature';
import { ModuleId } from '../ui/screen/moduleId';
import { defineScreen } from '../ui/screen/screen';
import { levelUpScreen } from './levelUp/levelUpScreen';
import { NewPlayerMediator } from './tasks/newPlayer';

export const later: Feature = {
  screens: [
    levelUpScreen,
    defineScreen({
      id: ModuleId.NewPlayerModule,
      package: 'main',
      component: 'newPlayerView',
      autoDispose: true,
      mediator: NewPlayerMediator,
    }),
  ],
};
