import type { Feature } from '../../session/feature';
import { ModuleId } from '../../ui/screen/moduleId';
import { defineScreen } from '../../ui/screen/screen';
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
