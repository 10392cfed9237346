import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { TrainGiftMediator } from './trainGift';

const screens = [
  defineScreen({
    id: ModuleId.TrainGiftModule,
    package: 'traingift',
    component: 'trainGiftView',
    title: 'title_train',
    autoDispose: true,
    mediator: TrainGiftMediator,
  }),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
