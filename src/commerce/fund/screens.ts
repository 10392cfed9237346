import type { Feature } from '../../session/feature';
import { ModuleId } from '../../ui/screen/moduleId';
import { defineScreen } from '../../ui/screen/screen';
import { PlantingMoneyMediator } from './plantingMoney';

export const later: Feature = {
  screens: [
    defineScreen({
      id: ModuleId.PlantingMoneyModule,
      package: 'plantingmoney',
      component: 'plantingView',
      autoDispose: true,
      mediator: PlantingMoneyMediator,
    }),
  ],
};
