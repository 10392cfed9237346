import type { Feature } from '../../session/feature';
import { ModuleId } from '../../ui/screen/moduleId';
import { defineScreen } from '../../ui/screen/screen';
import { TrainGiftMediator } from './trainGift';

export const later: Feature = {
  screens: [
    defineScreen({
      id: ModuleId.TrainGiftModule,
      package: 'traingift',
      component: 'trainGiftView',
      autoDispose: true,
      mediator: TrainGiftMediator,
    }),
  ],
};
