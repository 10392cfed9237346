import type { Feature } from '../../session/feature';
import { ModuleId } from '../../ui/screen/moduleId';
import { defineScreen } from '../../ui/screen/screen';
import { DailyRechargeMediator } from './dailyRecharge';

export const later: Feature = {
  screens: [
    defineScreen({
      id: ModuleId.DailyRechargeModule,
      package: 'activity',
      component: 'dailyRechargeView',
      autoDispose: true,
      mediator: DailyRechargeMediator,
    }),
  ],
};
