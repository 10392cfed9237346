import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { FlowerBookMediator } from './flowerBookScreen';

const screens = [
  defineScreen({
    id: ModuleId.FlowerBookModule,
    package: 'main',
    component: 'flowerBookView',
    autoDispose: true,
    mediator: FlowerBookMediator,
  }),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
