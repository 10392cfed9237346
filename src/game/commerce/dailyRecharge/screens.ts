import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { DailyRechargeMediator } from './dailyRecharge';

const screens = [
  defineScreen({
    id: ModuleId.DailyRechargeModule,
    package: 'activity',
    component: 'dailyRechargeView',
    autoDispose: true,
    mediator: DailyRechargeMediator,
  }),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
