import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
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
