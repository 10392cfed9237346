import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { DailyWaterMediator } from './dailyWater';

const screens = [
  defineScreen({
    id: ModuleId.DailyWaterModule,
    package: 'floweract',
    component: 'waterDailyView',
    title: 'title_dadAduror2',
    autoDispose: true,
    mediator: DailyWaterMediator,
  }),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
