import type { Feature } from '../../session/feature';
import { ModuleId } from '../../ui/screen/moduleId';
import { defineScreen } from '../../ui/screen/screen';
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
