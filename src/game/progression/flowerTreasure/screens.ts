import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { FlowerBookMediator } from './flowerBookScreen';

export const later: Feature = {
  screens: [
    defineScreen({
      id: ModuleId.FlowerBookModule,
      package: 'main',
      component: 'flowerBookView',
      autoDispose: true,
      mediator: FlowerBookMediator,
    }),
  ],
};
