import type { Feature } from '../../core/session/feature';
import { Mgr } from '../../core/session/locator/mgr';
import { ModuleId } from '../../core/ui/screen/moduleId';
import { defineScreen } from '../../core/ui/screen/screen';
import { FlowerMakerMediator } from './flowerMaker';
import { FlowerMakerInputMediator } from './flowerMakerInput';
import { FlowerMakerShowMediator } from './flowerMakerShow';
import { FlowerSoldMediator } from './flowerSold';

const made = { package: 'flowermaker', autoDispose: true } as const;

const screens = [
  defineScreen({
    id: ModuleId.FlowerMakerModule,
    ...made,
    component: 'flowerMakerView',
    title: 'title_dadAduror1',
    mediator: FlowerMakerMediator,
    // The customer who sent the player here waits until he is back.
    onOpened: () => Mgr.module.closeModule(ModuleId.OrderNPCModule),
  }),
  defineScreen({
    id: ModuleId.FlowerMakerInputModule,
    ...made,
    component: 'flowerMakerInputView',
    title: 'title_dadAduror2',
    mediator: FlowerMakerInputMediator,
  }),
  defineScreen({
    id: ModuleId.FlowerMakerShowModule,
    ...made,
    component: 'flowerMakerShowView',
    mediator: FlowerMakerShowMediator,
  }),
  defineScreen({
    id: ModuleId.FlowerSoldModule,
    ...made,
    component: 'flowerSoldView',
    title: 'title_dadAduror1',
    mediator: FlowerSoldMediator,
  }),
];

export const later: Feature = { screens };

declare module '../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
