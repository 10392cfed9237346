import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { FlowerActMediator } from './allPurchases';

const screens = [
  defineScreen({
    id: ModuleId.FlowerActModule,
    package: 'floweract',
    component: 'flowerActView',
    title: 'title_rob',
    autoDispose: true,
    mediator: FlowerActMediator,
  }),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
