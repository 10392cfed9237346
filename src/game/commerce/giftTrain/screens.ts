import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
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
