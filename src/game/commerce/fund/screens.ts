import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { PlantingMoneyMediator } from './plantingMoney';

const screens = [
  defineScreen({
    id: ModuleId.PlantingMoneyModule,
    package: 'plantingmoney',
    component: 'plantingView',
    title: 'title_rob',
    autoDispose: true,
    mediator: PlantingMoneyMediator,
  }),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
