import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { DailyWaterMediator } from './dailyWater';

export const later: Feature = {
  screens: [
    defineScreen({
      id: ModuleId.DailyWaterModule,
      package: 'floweract',
      component: 'waterDailyView',
      autoDispose: true,
      mediator: DailyWaterMediator,
    }),
  ],
};
