import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { FlowerActMediator } from './allPurchases';

export const later: Feature = {
  screens: [
    defineScreen({
      id: ModuleId.FlowerActModule,
      package: 'floweract',
      component: 'flowerActView',
      autoDispose: true,
      mediator: FlowerActMediator,
    }),
  ],
};
